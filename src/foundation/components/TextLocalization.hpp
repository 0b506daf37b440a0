// A text in the player's language: it shows the language table's entry of its key, and follows when the language changes.
// Templates give the key; with numbers or names in the text, code does:
//   wave->SetKeyAndParams("battle_wave", true, 3, 10);
// Use a plain Text for what code fills in altogether, like a counter: without a key this one goes blank on a change of language.
#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "config/Names.hpp"
#include "engine/core/Format.hpp"
#include "engine/ui/Text.hpp"

namespace Kestrune::UI {

class TextLocalization : public Text {
public:
    // --- Any text by its key, for all code -------------------------------------------------------------
    static std::string GetLocalization(std::string_view key);  // the key itself if there is no such text
    template <class... Args>
    static std::string FormatLocalization(std::string_view key, const Args&... args) {
        return FormatWithParams(key, {MakeFormatValue(args)...});
    }

    // --- The text on the screen --------------------------------------------------------------------------
    std::string key;
    bool isDynamic = false;       // only SetDynamic and a change of the language fill it, not its activation
    std::vector<FormatValue> aP;  // what the entry is filled with
    FIELDS_OF(Text, key, isDynamic)

    void SetKey(std::string aKey, bool aRefresh);
    template <class... Args>
    void SetKeyAndParams(std::string aKey, bool aRefresh, const Args&... args) {
        key = std::move(aKey);
        aP = {MakeFormatValue(args)...};
        if (aRefresh) RefreshText();
    }
    template <class... Args>
    void SetDynamic(const Args&... args) {
        aP = {MakeFormatValue(args)...};
        RefreshText();
    }
    void ShowLocalization();  // unless it is dynamic, has no key, or there are no texts yet
    void RefreshText();

    // --- Hooks ---------------------------------------------------------------------------------------
    void OnEnable() override;
    void OnDisable() override;
    void CheckTemplate(FilePlace place) override;

    static inline std::vector<std::string> checkedKeys;  // all keys there are; set by the checker of assets, which reports unknown ones

private:
    static std::string FormatWithParams(std::string_view key, const std::vector<FormatValue>& aP);
};

}  // namespace Kestrune::UI
