// Draws contact sheets of the models: each from above, from ahead and from the side, and as the phone shows it.
//     show-models FOLDER [group or model...]    writes <FOLDER>/<group>.png; "wrecks" shows what is left of broken parts,
//                                               "large" shows them larger
#include <algorithm>
#include <cstdio>
#include <string_view>

#include "Models.hpp"
#include "Preview.hpp"

namespace Art {
namespace {

constexpr float phonePixels = 62;  // a unit on a phone that is 780 pixels wide
const glm::mat4 turnedRound = Placed(glm::vec3(0), {0, 180, 0});

bool IsWreck(const Node& node) { return node.name.ends_with("Wreck"); }

// One picture of a group: a row for each model, as wide and high as the largest needs on the phone.
class ContactSheet {
public:
    ContactSheet(const ModelGroup& group, bool wrecked, bool large) : group_(group), wrecked_(wrecked) {
        for (const Node& model : group.models) {
            const glm::vec3 size = model.Merged().Measure().size();
            phoneWidth_ = std::max(phoneWidth_, int(size.x * phonePixels) + 30);
            rowHeight_ = std::max(rowHeight_, int(size.z * phonePixels) + 30);
        }
        if (large) rowHeight_ = std::max(rowHeight_, 460);
        cell_ = rowHeight_;
    }

    Picture Draw() {
        const int count = int(group_.models.size()), columns = count > 4 ? 2 : 1, rowWidth = 3 * cell_ + phoneWidth_;
        Preview preview(columns * rowWidth, (count + columns - 1) / columns * rowHeight_, Rgb(0x35465c));
        for (int i = 0; i < count; i++) {
            const Node& model = group_.models[size_t(i)];
            DrawRow(preview, model, i % columns * rowWidth, i / columns * rowHeight_);
            std::printf("%-20s %5zu triangles\n", model.name.c_str(), CountTriangles(model));
        }
        return preview.Finish();
    }

private:
    // Darkened coast, desert, ice and city, in patches, so that an outline has to hold on all of them.
    void DrawGround(Preview& preview, int left, int top) const {
        const uint32_t colours[] = {0x2c5a76, 0x44624f, 0x6f6c62, 0x8796a8, 0x252d42, 0x355069};
        const int width = phoneWidth_ / 2, height = rowHeight_ / 3 + 1;
        for (int i = 0; i < 6; i++) preview.Fill(left + i % 2 * width, top + i / 2 * height, width, height, Rgb(colours[i]));
    }

    void DrawRow(Preview& preview, const Node& model, int left, int top) const {
        const Preview::Filter shown = [&](const Node& node) {
            if (IsWreck(node)) return wrecked_;
            // ClawLeftWreck takes the place of ClawLeft and ClawLeftPincer, Wreck that of everything.
            const auto isItsWreck = [&](const Node& other) {
                return &node != &model && IsWreck(other) && node.name.starts_with(other.name.substr(0, other.name.size() - 5));
            };
            return !wrecked_ || std::ranges::none_of(model.children, isItsWreck);
        };
        const Bounds bounds = model.Merged().Measure();
        const glm::vec3 size = bounds.size();
        const float scale = .92f * float(cell_) / std::max({size.x, size.z, size.y, .3f});
        const glm::mat4 centred = Placed(-bounds.middle());
        const auto at = [&](float column) { return glm::vec2(float(left) + (column + .5f) * float(cell_), float(top) + float(rowHeight_) / 2); };
        preview.Draw(model, {at(0), scale, 90, 0}, centred, shown);
        preview.Draw(model, {at(1), scale * .95f, 35, 215}, centred, shown);
        preview.Draw(model, {at(2), scale, 8, 90}, centred, shown);

        DrawGround(preview, left + 3 * cell_, top);
        const View phone{{float(left + 3 * cell_) + float(phoneWidth_) / 2, at(0).y}, phonePixels, 68, 0};
        const glm::mat4 heading = group_.isEnemy ? turnedRound : glm::mat4(1);
        preview.DrawShadow(model, phone, 1.2f, heading, shown);
        preview.Draw(model, phone, heading, shown);
    }

    const ModelGroup& group_;
    bool wrecked_;
    int phoneWidth_ = 150, rowHeight_ = 230, cell_ = 0;  // the cell is a square for each of the three views
};

}  // namespace
}  // namespace Art

int main(int count, char** arguments) {
    if (count < 2) {
        std::fprintf(stderr, "usage: show-models FOLDER [group or model...] [wrecks] [large]\n");
        return 2;
    }
    std::vector<std::string_view> wanted(arguments + 2, arguments + count);
    const bool wrecked = std::erase(wanted, "wrecks") > 0, large = std::erase(wanted, "large") > 0;
    const auto isWanted = [&](std::string_view name) { return wanted.empty() || std::ranges::find(wanted, name) != wanted.end(); };
    for (Art::ModelGroup& group : Art::MakeAllModels()) {
        if (!isWanted(group.name)) std::erase_if(group.models, [&](const Art::Node& model) { return !isWanted(model.name); });
        if (group.models.empty()) continue;
        const std::string file = std::string(group.name) + (wrecked ? "-wrecks.png" : ".png");
        Art::SavePng(std::filesystem::path(arguments[1]) / file, Art::ContactSheet(group, wrecked, large).Draw());
    }
}
