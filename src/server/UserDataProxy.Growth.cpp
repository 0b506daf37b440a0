// Equipment, fighters, talents and gems: nothing changes before the server has agreed. Then pieces are looked up again by
// their ids, because the answer to a report may have replaced them all meanwhile. What something costs is taken here first, and
// then replaced by the counts that the answer tells.
#include "server/UserDataProxy.hpp"
#include "config/GameConst.hpp"
#include "playerdata/AnalyticsProxy.hpp"
#include "playerdata/growth/FighterModel.hpp"
#include "playerdata/growth/GemModel.hpp"

namespace Kestrune::Data {

using namespace RmtUserData;
using PostData::ComposeEquip, PostData::DecomposeEquip, PostData::MergeGemData, PostData::UpgradeEquip, PostData::UpgradeTalentSkill;

// --- Equipment

void UserDataProxy::UpgradeEquipComp(int32_t entityId, const ItemBundles& cost) {
    // Only the id and the cost go out. No pointer to the piece is kept, so the answer is applied
    // to whatever piece has that id by then.
    UpgradeEquip question;
    question.equip_id = entityId;
    question.upgrade_consume.FromItemBundlesOverwrite(cost);
    // The cost is captured by value because the caller's list may be gone when the answer arrives.
    Ask<UpgradeEquipResult>(Wait::Blocking, OnFail::Verify, question, [this, cost](const UpgradeEquip& asked, const UpgradeEquipResult& result) {
        if (!IsGranted(result.upgraded_result)) return;
        // This answer is used only for its verdict, so the cost comes off this record's own
        // counts. A refusal returns above and leaves both the items and the piece untouched.
        ConsumeItem(cost);
        ApplyEquipUpgrade(asked.equip_id, cost);
    });
}

UserDataProxy::CompEntities UserDataProxy::FindPieces(const std::vector<int32_t>& ids) {
    // All or nothing: with three ids of which one is no longer owned, two pieces are found, 2
    // differs from 3, and the result is empty. Callers therefore have to read an empty list as
    // "change nothing". The order of the ids is kept.
    CompEntities pieces;
    for (const int32_t id : ids)
        if (const auto piece = GetOwnedEquipEntity(id)) pieces.push_back(piece);
    // An empty list of ids also ends here and returns an empty list, but without asking for
    // verification. Otherwise the flag set below stays up until OnLogin or other code lowers it.
    if (pieces.size() == ids.size()) return pieces;
    userdataVerifying = true;  // the server has changed pieces that this record has no more
    return {};
}

void UserDataProxy::ComposeEquipComp(const CompEntities& entities) {
    ComposeEquip question;
    // The outcome is worked out before asking and travels within the question, so the handler
    // applies the same outcome that the server was told of. It must contain a newCompEntity, which
    // is dereferenced below.
    question.composeData = CalcEquipCompCompose(entities);
    for (const auto& piece : entities) question.equip_ids.push_back(piece->id);
    question.new_equip_comp = EquipComp::FromCompEntity(*question.composeData.newCompEntity);
    question.return_items.FromItemBundlesOverwrite(question.composeData.returnItems);
    Ask<ComposeEquipResult>(Wait::Blocking, OnFail::Verify, question, [this](const ComposeEquip& asked, const ComposeEquipResult& result) {
        if (!IsGranted(result.composed_result)) return;
        // The question is const here, hence the copy. Only its pieces are exchanged for those
        // owned now; the new piece and the returned items stay as calculated.
        EquipData::ComposeData data = asked.composeData;
        data.compEntities = FindPieces(asked.equip_ids);
        // The order of the test matters: ApplyCompose is never called without pieces, and the
        // equipment is marked only if it reports success.
        if (!data.compEntities.empty() && ApplyCompose(data)) MarkMinor(true, TypeFlag::EQUIP);
    });
}

void UserDataProxy::DecomposeEquipComp(const CompEntities& entities) {
    DecomposeEquip question;
    // As in composing, levels and returned items are fixed before the request, and the handler
    // reuses them instead of calculating again from pieces that may have changed.
    question.decomposeData = CalcEquipCompDecompose(entities);
    for (const auto& piece : entities) question.equip_ids.push_back(piece->id);
    question.new_levels = question.decomposeData.newLevels;
    question.return_items.FromItemBundlesOverwrite(question.decomposeData.returnItems);
    Ask<DecomposeEquipResult>(Wait::Blocking, OnFail::Verify, question, [this](const DecomposeEquip& asked, const DecomposeEquipResult& result) {
        if (!IsGranted(result.decomposed_result)) return;
        EquipData::DecomposeData data = asked.decomposeData;
        data.compEntities = FindPieces(asked.equip_ids);
        // FindPieces has already asked for verification if a piece was missing, so there is
        // nothing left to do but leave the record alone.
        if (data.compEntities.empty()) return;
        ApplyDecompose(data);
        MarkMinor(true, TypeFlag::EQUIP);
    });
}

// --- Talents

void UserDataProxy::UpgradeTalentSkill(int32_t skillId, int32_t costStars) {
    PostData::UpgradeTalentSkill question;
    question.upgrade_skill_id = skillId;
    Ask<UpgradeTalentSkillResult>(Wait::Blocking, OnFail::Verify, question,
                                  [this, skillId, costStars](const PostData::UpgradeTalentSkill&, const UpgradeTalentSkillResult& result) {
                                      if (!IsGranted(result.upgraded_result)) return;
                                      // The stars are settled before the talent rises. Both the
                                      // server's remaining count and the local cost are handed
                                      // over.
                                      SyncItemCount(ItemType::Star, result.remaining_stars, costStars);
                                      ApplyTalentUpgrade(skillId);
                                  });
}

// --- Fighters

void UserDataProxy::UpgradeFighterLevel(int32_t fighterId, const ItemBundles& cost) {
    PostData::UpgradeFighterLevel question;
    question.fighter_id = fighterId;
    question.upgrade_consume.FromItemBundlesOverwrite(cost);
    Ask<UpgradeFighterLevelResult>(Wait::Blocking, OnFail::Verify, question,
                                   [this, fighterId, cost](const PostData::UpgradeFighterLevel&, const UpgradeFighterLevelResult& result) {
                                       if (!IsGranted(result.upgraded_result)) return;
                                       // Items are settled and announced first, then the fighter
                                       // changes.
                                       SyncItemData(result.current_items, cost);
                                       onItemDataChanged.Invoke(ItemChangeFlag::All);
                                       // The level is raised locally first because the fighter's
                                       // record is optional in the answer. If it is there,
                                       // SyncFighter runs afterwards and the server's values have
                                       // the last word; if not, the local upgrade stands.
                                       fighterModel->UpgradeFighter(fighterId);
                                       if (result.current_fighter_record) SyncFighter(fighterId, *result.current_fighter_record);
                                       // Raised only after SyncFighter, so that listeners read the
                                       // final level and not the provisional one.
                                       onCoreDataChanged.Invoke(CoreDataChangeFlag::FighterLevel);
                                       onFighterLevelUpgraded.Invoke(fighterId);
                                       AnalyticsProxy::TrackItemCost(GameConst::ItemCostPoint::FighterLvUpgrade, cost);
                                   });
}

void UserDataProxy::UpgradeFighterStar(int32_t fighterId, const ItemBundles& cost) {
    PostData::UpgradeFighterStar question;
    question.fighter_id = fighterId;
    question.upgrade_consume.FromItemBundlesOverwrite(cost);
    Ask<UpgradeFighterStarResult>(Wait::Blocking, OnFail::Verify, question,
                                  [this, fighterId, cost](const PostData::UpgradeFighterStar&, const UpgradeFighterStarResult& result) {
                                      if (!IsGranted(result.upgraded_result)) return;
                                      SyncItemData(result.current_items, cost);
                                      // Unlike a level upgrade, no fighter record is taken from
                                      // this answer: the new star is worked out locally.
                                      ApplyFighterStar(fighterId, cost);
                                  });
}

void UserDataProxy::ExchangeFighter(int32_t fighterId, const ItemBundles& cost) {
    PostData::ExchangeFighter question;
    question.fighter_id = fighterId;
    question.exchange_consume.FromItemBundlesOverwrite(cost);
    Ask<ExchangeFighterResult>(Wait::Blocking, OnFail::Verify, question, [this, fighterId, cost](const PostData::ExchangeFighter&, const ExchangeFighterResult& result) {
        if (!IsGranted(result.exchange_result)) return;
        SyncItemData(result.current_items, cost);
        onItemDataChanged.Invoke(ItemChangeFlag::All);
        // The fighter has to be gained before SyncFighter can put the server's values on it.
        // Without a record in the answer he keeps what GainFighter gave him.
        GainFighter(fighterId);
        if (result.fighter_record) SyncFighter(fighterId, *result.fighter_record);
        onCoreDataChanged.Invoke(CoreDataChangeFlag::NewFighter);
        AnalyticsProxy::TrackFighterGet(fighterId, cost);
    });
}

void UserDataProxy::ResetFighter(const UnitData::FighterEntity& fighterEntity) {
    PostData::ResetFighterData question;
    // A reference to the question's own member, not to a temporary. The fields filled below repeat
    // its values for the request, while the handler uses the whole calculation.
    const UnitData::ResetFighterData& data = question.resetFighterData = fighterModel->CalcFighterReset(fighterEntity);
    question.fid = fighterEntity.def->id;
    question.level = data.newLevel;
    question.star = data.newStar;
    question.starProgress = data.newStarProgress;
    question.return_items.FromItemBundlesOverwrite(data.returnItems);
    Ask<ResetFighterResult>(Wait::Blocking, OnFail::Verify, question, [this](const PostData::ResetFighterData& asked, const ResetFighterResult& result) {
        if (!IsGranted(result.reset_result)) return;
        fighterModel->ResetFighterData(asked.fid);
        onCoreDataChanged.Invoke(CoreDataChangeFlag::FighterLevel | CoreDataChangeFlag::FighterStar);
        // The price isn't a parameter here as in the other requests: it is the FighterReset entry
        // of the fighter's definition, wrapped into a list of one.
        SyncItemData(result.current_items, ItemBundles{asked.resetFighterData.fighterEntity->def->FighterReset});
        onItemDataChanged.Invoke(ItemChangeFlag::All);
        onResetFighterEvent.Invoke(asked.resetFighterData);
    });
}

// --- Gems

void UserDataProxy::MergeGems(const GemEntities& gems) {
    // The size is tested first, so gems[0] exists below. Anything but three gems, or a null among
    // them, ends silently with no request.
    if (gems.size() != 3 || std::count(gems.begin(), gems.end(), nullptr) > 0) return;
    MergeGemData question;
    // Type and rating come from the first gem alone, so callers have to pass three alike: three of
    // rating 2 give one of rating 3. The gem is made before asking because its id is part of the
    // question.
    question.newGemEntity = GenerateGemEntity(gems[0]->GetGemType(), gems[0]->GetRating() + 1);
    if (!question.newGemEntity) return;
    for (const auto& gem : gems) question.gemIds.push_back(gem->uniqueId);
    question.newGem = GemComp::FromEntity(*question.newGemEntity);
    Ask<MergeGemResult>(Wait::Blocking, OnFail::Verify, question, [this](const MergeGemData& asked, const MergeGemResult& result) {
        if (!IsGranted(result.result)) return;
        GemEntities spent;
        // Gems are looked up again by id, but leniently, unlike FindPieces: if only two of the
        // three are still owned, those two are destroyed and the new gem is gained all the same.
        for (const std::string& id : asked.gemIds)
            if (const auto gem = GetOwnedGem(id)) spent.push_back(gem);
        gemModel->AquireGems({asked.newGemEntity});
        gemModel->DestroyOwnedGemEntities(spent);
        // Both events wait until the new gem is in and the spent ones are out, so listeners never
        // see the state between.
        onGemDataChanged.Invoke(GemDataChangedFlag::All);
        onGemMergeEnd.Invoke(asked.newGemEntity);
    });
}

}  // namespace Kestrune::Data
