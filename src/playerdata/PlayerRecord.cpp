#include "playerdata/PlayerRecord.hpp"

#include "playerdata/LocalUserDataProxy.hpp"
#include "playerdata/NotBuiltYet.hpp"
#include "playerdata/VersionData.hpp"

namespace Kestrune::Data {

// NOT BUILT YET

std::shared_ptr<IUserDataProxy> PlayerRecord::CreateProxy() { NotBuiltYet(); }
std::shared_ptr<VersionData> PlayerRecord::CreateVersionData() { NotBuiltYet(); }
void PlayerRecord::InitProxy(IUserDataProxy&, Callback<bool>, Callback<std::string_view>) { NotBuiltYet(); }
std::string PlayerRecord::CurrLanguage(IUserDataProxy&) { NotBuiltYet(); }
void PlayerRecord::SetCurrLanguage(IUserDataProxy&, const std::string&) { NotBuiltYet(); }
bool PlayerRecord::IsStageFinished(IUserDataProxy&, int32_t) { NotBuiltYet(); }

}  // namespace Kestrune::Data
