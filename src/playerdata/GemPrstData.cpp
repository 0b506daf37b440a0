/*
 * Gives the GemPrstData methods bodies that only call NotBuiltYet(), so saved gems are neither
 * read nor changed by them.
 */
#include "playerdata/GemPrstData.hpp"

#include "playerdata/NotBuiltYet.hpp"

namespace Kestrune::Data {

// NOT BUILT YET

std::shared_ptr<GemData::GemEntity> GemPrstData::GetOwnedGemEntity(std::string_view) const { NotBuiltYet(); }
void GemPrstData::GetUsedGemEntities(GemData::GemEntities&) const { NotBuiltYet(); }
void GemPrstData::SetDefOfGemEntities(const GemConfig&) { NotBuiltYet(); }
void GemPrstData::RecordUseGem(int32_t, const std::string&) { NotBuiltYet(); }
void GemPrstData::RecordUnUseGem(std::string_view) { NotBuiltYet(); }
void GemPrstData::RemoveOwnedGems(const GemData::GemEntities&) { NotBuiltYet(); }
void GemPrstData::AquireGems(const GemData::GemEntities&) { NotBuiltYet(); }
void GemPrstData::ClearSave() { NotBuiltYet(); }
// The list comes in by value, so this method has its own copy and the caller's vector can't be
// changed through it.
void GemPrstData::SaveRedDot(std::vector<int32_t>, bool) { NotBuiltYet(); }
void GemPrstData::ReplaceSavedData(const GemData::GemEntities&, const GemConfig&) { NotBuiltYet(); }

}  // namespace Kestrune::Data
