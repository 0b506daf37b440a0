#include "engine/graphics/Sprite.hpp"

#include <algorithm>

#include "engine/assets/Assets.hpp"
#include "engine/assets/JsonFile.hpp"
#include "engine/core/Format.hpp"
#include "engine/core/Mistakes.hpp"
#include "engine/core/Record.hpp"

namespace Engine {

namespace {

struct SpriteRow {
    Rect rect;
    Vector4 border{0};
    Vector2 pivot{0.5f};
    float pixelsPerUnit = 100;
    FIELDS(rect, border, pivot, pixelsPerUnit)
};

std::string ArtPath(std::string_view name) {
    std::string path = Assets::Map(name);
    return path.starts_with("art/") ? path : "art/" + path;
}

std::shared_ptr<const Sprite> MakeSprite(const JsonValue::Member& member, const std::string& file, const std::shared_ptr<Texture>& texture) {
    SpriteRow row;
    for (const ReadProblem& problem : ReadRecord(&row, RecordOf<SpriteRow>(), member.value))
        ReportMistake({file, problem.line}, Format("{0}.{1}: {2}", member.name, problem.path, problem.what));
    auto sprite = std::make_shared<Sprite>();
    sprite->name = member.name;
    sprite->texture = texture;
    sprite->rect = row.rect;
    sprite->border = row.border;
    sprite->pivot = row.pivot;
    sprite->pixelsPerUnit = row.pixelsPerUnit;
    return sprite;
}

}  // namespace

std::shared_ptr<const SpriteSheet> SpriteSheet::Load(std::string_view name) {
    static AssetCache<const SpriteSheet> cache;
    return cache.Get(ArtPath(name), [](std::string_view path) -> std::shared_ptr<const SpriteSheet> {
        const std::string file = std::string(path) + ".json";
        const std::shared_ptr<Texture> texture = Assets::Exists(file) ? Texture::Load(path) : nullptr;
        if (!texture) return nullptr;
        const auto sheet = std::make_shared<SpriteSheet>();
        sheet->name_ = path.substr(4);
        ReadJsonFile(file, [&](const JsonValue& json) {
            if (const JsonValue* sprites = json.Find("sprites"))
                for (const JsonValue::Member& member : sprites->members) sheet->sprites_.push_back(MakeSprite(member, file, texture));
        });
        std::sort(sheet->sprites_.begin(), sheet->sprites_.end(), [](const auto& a, const auto& b) { return a->name < b->name; });
        return sheet;
    });
}

std::shared_ptr<const Sprite> SpriteSheet::Find(std::string_view sprite) const {
    const auto found = std::lower_bound(sprites_.begin(), sprites_.end(), sprite, [](const auto& a, std::string_view wanted) { return a->name < wanted; });
    return found != sprites_.end() && (*found)->name == sprite ? *found : nullptr;
}

std::shared_ptr<const Sprite> Sprite::Whole(std::shared_ptr<const Texture> texture) {
    if (!texture) return nullptr;
    auto sprite = std::make_shared<Sprite>();
    sprite->name = texture->name();
    sprite->rect = {0, 0, float(texture->width()), float(texture->height())};
    sprite->texture = std::move(texture);
    return sprite;
}

std::vector<std::string> Sprite::Names() {
    std::vector<std::string> names = Texture::Names();
    for (const std::string& name : Assets::List("art/", ".json"))
        if (const std::shared_ptr<const SpriteSheet> sheet = SpriteSheet::Load(name))
            for (const auto& sprite : sheet->sprites()) names.push_back(name + '/' + sprite->name);
    return names;
}

std::shared_ptr<const Sprite> Sprite::Load(std::string_view name) {
    const std::string path = ArtPath(name);
    // The sheet's own name may contain a slash, and so may a sprite's.
    for (size_t slash = path.find('/', 4); slash != path.npos; slash = path.find('/', slash + 1))
        if (const std::shared_ptr<const SpriteSheet> sheet = SpriteSheet::Load(path.substr(0, slash)))
            if (std::shared_ptr<const Sprite> sprite = sheet->Find(path.substr(slash + 1))) return sprite;
    static AssetCache<const Sprite> pictures;
    return pictures.Get(path, [](std::string_view picture) { return Whole(Texture::Load(picture)); });
}

}  // namespace Engine
