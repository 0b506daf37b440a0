// Skill cards, assistants, what infinite battles offer, and the values of enemies.
#include "Checks.hpp"
#include "Values.hpp"

namespace Check {

namespace {

bool IsKnownKind(const Tables& t, int32_t kind) {
    return std::any_of(t.skills.begin(), t.skills.end(), [kind](const BattleSkillDef& card) { return card.kindId == kind; });
}

// Lists of ids where none, or -1 first, stands for all.
template <class Row>
bool AreKnownOrAll(const std::vector<int32_t>& ids, const Table<Row>& table) {
    return ids.empty() || ids[0] < 0 || std::all_of(ids.begin(), ids.end(), [&table](int32_t id) { return table.Find(id) != nullptr; });
}

void CheckCards(const Tables& t) {
    for (const auto& piece : t.equipment)
        t.equipment.Expect(std::ranges::any_of(t.skills, [&piece](const BattleSkillDef& card) { return Contains(card.canUseEquipIds, piece.id); }), piece,
                           "no card is for equipment {0}: the lists of gear in tools/tables/Cards.cpp lack it", piece.id);
    for (const auto& card : t.skills) {
        t.skills.Expect(AreKnownOrAll(card.canUseEquipIds, t.equipment), card, "canUseEquipIds names equipment that isn't there");
        t.skills.Expect(AreKnownOrAll(card.canUseFighterIds, t.fighters), card, "canUseFighterIds names a fighter that isn't there");
        t.skills.Expect(card.type != BattleSkillType::Weapon || !card.emittingPart.empty(), card, "for which weapon part?");
        const bool isForAll = card.canUseEquipIds.empty() || card.canUseEquipIds[0] < 0;
        const bool fitsAll = card.type != BattleSkillType::Weapon || card.emittingPart == std::vector{EmittingPartType::Sub};  // guns on the wings
        t.skills.Expect(!isForAll || fitsAll, card, "not everybody has that weapon: canUseEquipIds must name those that it is for");
        t.skills.Expect(card.type != BattleSkillType::Assist || t.assistants.Find(card.assistConfigId), card, "there is no assistant {0}", card.assistConfigId);
        for (const ItemBundle& price : card.battleCostItems) t.skills.Expect(HasItemOfType(t, price.itemType), card, "its price can't be paid");
    }
}

template <class Row>
void CheckDeck(const Tables& t, const Table<Row>& table, const typename Table<Row>::Entry& deck, const std::vector<BattleSkillData::ConfItem>& cards) {
    table.Expect(cards.size() >= 3, deck, "three cards are offered at a time; the deck has {0} kinds", cards.size());
    for (const BattleSkillData::ConfItem& item : cards) {
        table.Expect(IsKnownKind(t, item.kindId), deck, "there is no card of kind {0}", item.kindId);
        table.Expect(item.weight > 0 && item.quantity > 0, deck, "cards of kind {0} never come", item.kindId);
    }
}

void CheckDecks(const Tables& t) {
    const auto checkRestraints = [&t](const auto& table, const auto& deck, const std::vector<BattleSkillData::WaveRestraint>& restraints) {
        for (const BattleSkillData::WaveRestraint& restraint : restraints)
            for (const int32_t kind : restraint.kindIds) table.Expect(IsKnownKind(t, kind), deck, "level {0}: there is no card of kind {1}", restraint.level, kind);
    };
    for (const auto& deck : t.decks) {
        CheckDeck(t, t.decks, deck, deck.cardConf);
        if (!deck.cardAfterAdsConf.empty()) CheckDeck(t, t.decks, deck, deck.cardAfterAdsConf);
        checkRestraints(t.decks, deck, deck.waveCardConf);
    }
    for (const auto& deck : t.infiniteDecks) {
        CheckDeck(t, t.infiniteDecks, deck, deck.cardConf);
        checkRestraints(t.infiniteDecks, deck, deck.waveRestraints);
        for (const int32_t group : {deck.normalGroup, deck.afterAdsGroup})
            t.infiniteDecks.Expect(std::any_of(deck.cardConf.begin(), deck.cardConf.end(), [group](const auto& item) { return item.group == group; }), deck,
                                   "group {0} has no cards", group);
    }
    for (const auto& price : t.skillPrices) {
        t.skillPrices.Expect(IsKnownKind(t, price.kindId), price, "there is no card of kind {0}", price.kindId);
        t.skillPrices.Expect(!price.costItems.empty() && AreRealItems(t, price.costItems), price, "the price can't be paid");
    }
}

void CheckOfferedEquipment(const Tables& t) {
    for (const auto& pool : t.equipmentPools) {
        for (const int32_t group : {pool.normalGroup, pool.entryGroup})
            t.equipmentPools.Expect(std::any_of(pool.equipConf.begin(), pool.equipConf.end(), [group](const auto& item) { return item.group == group; }), pool,
                                    "group {0} offers nothing", group);
        for (const BattleEquipData::ConfItem& item : pool.equipConf) {
            const auto* piece = t.equipment.Find(item.equipId);
            t.equipmentPools.Expect(piece, pool, "there is no equipment {0}", item.equipId);
            const bool hasLevel = piece && std::any_of(t.equipmentBattleLevels.begin(), t.equipmentBattleLevels.end(), [&](const EquipData::BattleAttrLevel& row) {
                                      return row.equipType == piece->compType && row.rawLevelValue == item.equipLv;
                                  });
            t.equipmentPools.Expect(!piece || hasLevel, pool, "equipment {0} comes with level {1}, which is none of the battle's", item.equipId, item.equipLv);
            t.equipmentPools.Expect(item.weight > 0, pool, "equipment {0} never comes", item.equipId);
            t.equipmentPools.Expect(item.group != pool.entryGroup || !piece || piece->compType <= EquipData::CompType::Missile, pool,
                                    "whoever begins with equipment {0} has nothing to shoot with", item.equipId);
        }
    }
    for (const auto& pool : t.equipmentUpgradePools)
        t.equipmentUpgradePools.Expect(
            std::any_of(pool.updConf.begin(), pool.updConf.end(), [&pool](const auto& item) { return item.group == pool.normalGroup && item.weight > 0; }), pool,
            "group {0} offers nothing", pool.normalGroup);
}

// An assistant's "config" is read into the record of its type.
template <class Config>
void CheckAssistant(const Tables& t, const Table<AssistRow>::Entry& row) {
    CheckMembers("config/assist_skill_config.json", row.config.json, RecordOf<Config>(), "");
    Config config;
    for (const ReadProblem& problem : ReadRecord(&config, RecordOf<Config>(), row.config.json)) t.assistants.Expect(false, row, "{0}: {1}", problem.path, problem.what);
}

void CheckAssistants(const Tables& t) {
    for (const auto& row : t.assistants) {
        switch (row.type) {
            case BattleAssistSkillType::Satellite: CheckAssistant<SatelliteConfig>(t, row); break;
            case BattleAssistSkillType::Pet: CheckAssistant<PetConfig>(t, row); break;
            case BattleAssistSkillType::Banshee: CheckAssistant<BansheeSkillConfig>(t, row); break;
            case BattleAssistSkillType::Phantom: CheckAssistant<PhantomSkillConfig>(t, row); break;
            default: t.assistants.Expect(false, row, "type {0} is none of 1, 2, 4 and 5", int64_t(row.type));
        }
    }
    for (const auto& skill : t.ultimates) {
        t.ultimates.Expect(skill.duration > 0 && skill.pointLimit > 0, skill, "an ultimate skill lasts some seconds and costs power");
        t.ultimates.Expect(t.sounds.Find(skill.skillAudioId), skill, "there is no sound {0}", skill.skillAudioId);
    }
}

void CheckEnemies(const Tables& t) {
    for (const auto& entity : t.entities) {
        t.entities.Expect(t.entityLevels.Find(entity.id), entity, "it has no values in entity_property_levels");
        t.entities.Expect(entity.dropWeight > 0, entity, "without a dropWeight its share of the drops is undefined");
    }
    std::set<std::pair<int32_t, int32_t>> seen;
    for (const auto& level : t.entityLevels) {
        t.entityLevels.Expect(t.entities.Find(level.id), level, "there is no entity {0}", level.id);
        t.entityLevels.Expect(seen.emplace(level.id, level.levelValue).second, level, "entity {0} has level {1} already", level.id, level.levelValue);
        t.entityLevels.Expect(level.hpMAX > 0, level, "it would be dead from the start");
    }
}

}  // namespace

void CheckBattles(const Tables& tables) {
    CheckCards(tables);
    CheckDecks(tables);
    CheckOfferedEquipment(tables);
    CheckAssistants(tables);
    CheckEnemies(tables);
}

}  // namespace Check
