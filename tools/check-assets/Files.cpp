// Pictures and sounds that tables name.
#include "Checks.hpp"
#include "Values.hpp"
#include "engine/assets/Assets.hpp"
#include "engine/core/Mistakes.hpp"
#include "engine/graphics/Sprite.hpp"

namespace Check {

namespace {

using Engine::Assets;

// sheet: as code names it, "UISprite/Battling".
bool HasPicture(std::string_view sheet, const std::string& name) {
    std::string path = Assets::Map(std::string(sheet) + '/' + name);
    if (path.starts_with("art/")) path.erase(0, 4);
    return Engine::Sprite::Load(path) != nullptr;
}

template <class Row>
void CheckPictures(const Table<Row>& table, std::string_view sheet, std::string Row::*member) {
    std::vector<std::string_view> names;
    const auto drawn = Engine::SpriteSheet::Load(sheet);
    if (drawn)
        for (const auto& sprite : drawn->sprites()) names.push_back(sprite->name);
    for (const auto& row : table)
        table.Expect((row.*member).empty() || HasPicture(sheet, row.*member), row, "there is no picture \"{0}\" in {1}, which tools/art/pictures draws{2}", row.*member,
                     Assets::Map(sheet), DidYouMean(row.*member, names));
}

}  // namespace

void CheckFiles(const Tables& t) {
    for (const std::string ending : {".png", ".jpg"})
        for (const std::string& name : Assets::List("art/", ending)) {
            const std::string file = "art/" + name + ending;
            if (!Engine::Texture::FromBytes(Assets::ReadText(file).value_or(""))) Report(file, 1, "no picture that can be read");
        }
    for (const auto& sound : t.sounds) t.sounds.Expect(Assets::Exists(sound.res + ".ogg"), sound, "there is no {0}.ogg", sound.res);
    for (const auto& item : t.items)  // the wheel's prizes show larger pictures
        t.items.Expect(HasPicture(GameConst::UI_SPRITE_ATLAS_BATTLING, item.iconRes) || HasPicture(GameConst::UI_SPRITE_ATLAS_DAILYGIFT, item.iconRes), item,
                       "there is no picture \"{0}\"", item.iconRes);
    CheckPictures<EquipData::CompDef>(t.equipment, GameConst::UI_SPRITE_ATLAS_EQUIP_COMP, &EquipData::CompDef::iconRes);
    CheckPictures<EquipData::CompDef>(t.equipment, GameConst::UI_SPRITE_ATLAS_EQUIP_COMP, &EquipData::CompDef::typeRes);
    CheckPictures<GemData::GemDef>(t.gems, GameConst::UI_SPRITE_ATLAS_GEMS, &GemData::GemDef::iconRes);
    CheckPictures<TalentSkillTemplate>(t.talents, GameConst::UI_SPRITE_ATLAS_TALENT, &TalentSkillTemplate::iconRes);
    CheckPictures<BattleSkillDef>(t.skills, GameConst::UI_SPRITE_ATLAS_BATTLE_REWARD, &BattleSkillDef::iconRes);
    CheckPictures<UnitData::FighterDef>(t.fighters, GameConst::UI_SPRITE_ATLAS_FIGHTER, &UnitData::FighterDef::iconRes);
    CheckPictures<UltimateSkillDef>(t.ultimates, GameConst::UI_SPRITE_ATLAS_BATTLING, &UltimateSkillDef::iconRes);
    CheckPictures<UltimateSkillDef>(t.ultimates, GameConst::UI_SPRITE_ATLAS_BATTLING, &UltimateSkillDef::deactiveIconRes);
    CheckPictures<DailyGiftTemplate>(t.gifts, GameConst::UI_SPRITE_ATLAS_DAILYGIFT, &DailyGiftTemplate::iconRes);
    for (const auto& row : t.sevenDays)
        for (const std::string& icon : {row.icon, row.extraicon})
            t.sevenDays.Expect(icon.empty() || HasPicture(icon.substr(0, icon.rfind('/')), icon.substr(icon.rfind('/') + 1)), row, "there is no picture \"{0}\"", icon);
    for (const auto& row : t.previews)
        t.previews.Expect(HasPicture(row.atlas_path, row.file_name), row, "there is no picture \"{0}\" in {1}", row.file_name, row.atlas_path);
}

}  // namespace Check
