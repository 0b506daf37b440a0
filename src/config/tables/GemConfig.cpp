/*
 * Loads the gem kinds and slot groups, looks kinds up, and lets an owned gem pass on the attribute
 * lines of its kind. SetDef ties a GemEntity to its row through GetGemDef; the bonus, power and
 * description methods then read the lines through LinesOf. A gem without a row contributes
 * nothing.
 */
#include "config/tables/GemConfig.hpp"

#include <algorithm>

#include "engine/core/Format.hpp"

namespace KRConfig {

using namespace Engine;

void GemConfig::FromJson(const TableText& gemDefJson, const TableText& gemGroupDefJson) {
    ReadRowsById(gemDefDic, gemDefJson, &GemData::GemDef::id);
    // maxRating is static and IsMaxLevel reads it, so it starts from 0 again here; otherwise a
    // table with lower levels would keep the old maximum.
    maxRating = 0;
    for (const auto& [id, gem] : gemDefDic) maxRating = std::max(maxRating, gem.level);
    ReadRowsById(gemGoupDefDic, gemGroupDefJson, &GemData::GemGroupDef::id);
}

const GemData::GemDef* GemConfig::GetGemDefById(int32_t id) const {
    const GemData::GemDef* gem = gemDefDic.Find(id);
    if (!gem) Log::Error(Format("No gemdef Id:{0}", id));
    return gem;
}

const GemData::GemDef* GemConfig::GetGemDef(int32_t gemType, int32_t level) const {
    for (const auto& [id, gem] : gemDefDic)
        if (gem.type == gemType && gem.level == level) return &gem;
    Log::Error(Format("Not find gemdef gemType:{0} level:{1}", gemType, level));
    return nullptr;
}

}  // namespace KRConfig

namespace Kestrune::Data::GemData {

namespace {

// The span borrows the lines from the row that ownDef points to; with a null ownDef it is empty,
// so the callers' loops need no check.
std::span<const CombineAttr::CombineAttrDef> LinesOf(const GemEntity& gem) {
    if (gem.ownDef) return gem.ownDef->cmbAttrDefs;
    return {};
}

}  // namespace

// ownDef isn't updated by itself: call this again after type or level changes.
void GemEntity::SetDef(const GemConfig& gemConfig) { ownDef = gemConfig.GetGemDef(type, level); }

std::shared_ptr<GemEntity> GemEntity::Clone() const {
    auto clone = std::make_shared<GemEntity>(uniqueId, slotId, type, level);
    clone->ownDef = ownDef;
    return clone;
}

bool GemEntity::IsMaxLevel() const { return level >= GemConfig::maxRating; }

void GemEntity::AddBattleAttr(BattleAttribute& attr) const {
    for (const CombineAttr::CombineAttrDef& line : LinesOf(*this)) line.AddToBattleAttrOrShooterBufff(&attr, nullptr);
}

// Takes just the lines for this weapon part, so a line for another part doesn't leak into buff.
void GemEntity::AddShootBuff(EmittingPartType shooterType, ShooterBuff& buff) const {
    const EquipData::CompType compType = CombineAttr::CombineAttrUtil::ConvertEmittingPartTypeToEquipCompType(shooterType);
    for (const CombineAttr::CombineAttrDef& line : LinesOf(*this))
        if (line.compType == compType) line.AddToBattleAttrOrShooterBufff(nullptr, &buff);
}

// Fills the parts that buffs already holds and adds no new keys.
void GemEntity::AddShootBuff(OrderedMap<EmittingPartType, ShooterBuff>& buffs) const {
    for (auto& [part, buff] : buffs) AddShootBuff(part, buff);
}

int32_t GemEntity::GetExtraCombatPower() const {
    int32_t power = 0;
    for (const CombineAttr::CombineAttrDef& line : LinesOf(*this)) power += line.extraCombatPower;
    return power;
}

void GemEntity::ExtractAttrDefToAttrs(std::vector<CombineAttr>& combineAttrs) const {
    for (const CombineAttr::CombineAttrDef& line : LinesOf(*this)) CombineAttr::CombineAttrUtil::ExtractAttrDefToAttrs(combineAttrs, line, 0, true);
}

std::string GemEntity::GetAttrDescString() const {
    std::vector<CombineAttr> lines;
    ExtractAttrDefToAttrs(lines);
    return CombineAttr::CombineAttrUtil::GetFormatedDescStringList(lines, "white", false);
}

}  // namespace Kestrune::Data::GemData
