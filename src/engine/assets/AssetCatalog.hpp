// The catalogue of assets that could also be downloaded: open it, load its list, fetch the files of a label, load its texts.
// In this game all assets lie in a folder, so each step ends in the next frame; a test can make a step fail.
#pragma once
#include <memory>
#include <string>
#include <string_view>

#include "engine/core/Callback.hpp"
#include "engine/core/Routine.hpp"

namespace Engine {

class AssetCatalog {
public:
    enum class Step { Open, LoadList, Fetch, LoadTexts };

    class Result : public Operation {
    public:
        bool IsDone() const override { return done; }
        bool done = false;
        bool succeeded = false;
        std::string error;
        float progress = 0;
    };

    static std::shared_ptr<Result> Open();
    static std::shared_ptr<Result> LoadList();
    static std::shared_ptr<Result> Fetch(std::string_view label);
    // Calls onText(name, text) for every text of the label, "Config" for instance.
    static std::shared_ptr<Result> LoadTexts(std::string_view label, Callback<std::string_view, const std::string&> onText);

    static void FailNext(Step step, std::string error);  // for tests
};

}  // namespace Engine
