// Fetches the text of every table from the asset catalogue, and hands them out by name.
#pragma once
#include <cstdint>
#include <memory>
#include <span>
#include <string>
#include <string_view>
#include <utility>

#include "config/IProgressCollection.hpp"
#include "config/Names.hpp"
#include "engine/core/OrderedMap.hpp"
#include "engine/core/Routine.hpp"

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
    using Texts = OrderedMap<std::string, std::string>;

    std::u16string decryptKey;
    std::shared_ptr<Texts> contentDic = std::make_shared<Texts>();  // as the catalogue has them; shared with its loading steps
    Texts unmixedDic;                                               // the texts that were mixed and have been asked for
};

}  // namespace Kestrune::Data
