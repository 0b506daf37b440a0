// Fetches the text of every table from the asset catalogue, and hands them out by name.
#pragma once
#include <cstdint>
#include <span>
#include <string>
#include <string_view>

#include "engine/core/OrderedMap.hpp"
#include "engine/core/Routine.hpp"
#include "foundation/IProgressCollection.hpp"
#include "foundation/Names.hpp"

namespace Kestrune::Data {

class ConfigLoader {
public:
    static constexpr const char* CONFIG_LABEL = "Config";
    static std::span<const std::string_view> allConfigKeys();

    explicit ConfigLoader(std::u16string decryptKey) : decryptKey(std::move(decryptKey)) {}

    // A failure ends the routine as Failed, with its reason in the log; it may be run again.
    Routine LoadAllConfig(IProgressCollection* progressCollection, int32_t progressSegment);

    // The text of a table, unmixed if it was mixed; null, and logged, if there is none.
    const std::string* GetConfigText(std::string_view key, bool skipDecrypt);

private:
    void Add(std::string_view name, const std::string& text);

    std::u16string decryptKey;
    OrderedMap<std::string, std::string> contentDic;
};

}  // namespace Kestrune::Data
