/*
 * Takes a name and an identity number, checks their form locally and sends them to the server,
 * whose answer picks the next window. While the player types, the checks are lenient; the submit
 * button sets m_isSubmit, which makes them strict until the next edit. Both server callbacks take
 * the loading window away. Only the button of the success window stores that the player has passed
 * and calls m_OnVerifySuccess, which must be set by then.
 */
#include "app/screens/hub/startup/AntiIndulgenceView.hpp"

#include <algorithm>
#include <regex>

#include "config/DataManager.hpp"
#include "engine/core/Log.hpp"
#include "engine/core/Time.hpp"
#include "engine/core/Utf8.hpp"
#include "engine/platform/Platform.hpp"
#include "playerdata/IUserDataProxy.hpp"
#include "playerdata/records/PostData.hpp"
#include "server/requests/ServiceRequest.hpp"

namespace Kestrune {

COMPONENT(AntiIndulgenceView, Component)

namespace {

constexpr int32_t adult = 18;
constexpr size_t idLength = 18;

// U+4E00 to U+9FBB, three bytes each.
bool EndsInIdeograph(std::string_view name) {
    // Fewer than three bytes can't hold such a sign, and the reads below would run past the start
    // of the name.
    if (name.size() < 3) return false;
    const auto byte = [&](size_t fromEnd) { return uint32_t(uint8_t(name[name.size() - fromEnd])); };
    // Puts the last three bytes together as UTF-8: E4 B8 80 gives 4000, 0E00 and 0, in sum 4E00,
    // the lowest sign accepted.
    const uint32_t sign = (byte(3) & 0x0f) << 12 | (byte(2) & 0x3f) << 6 | (byte(1) & 0x3f);
    return byte(3) >> 4 == 0xe && sign >= 0x4e00 && sign <= 0x9fbb;
}

// An empty number fails too, so submitting without one is reported as wrong signs, not as too
// short.
bool HasOnlyIdSigns(std::string_view id) {
    return !id.empty() && std::ranges::all_of(id, [](char c) { return (c >= '0' && c <= '9') || c == 'x' || c == 'X'; });
}

// Region, year, month, day, a number, and a check sign.
bool MayExist(const std::string& id) {
    // The whole text must fit, which makes exactly 18 signs. [0-2][1-9] covers the days 01 to 09,
    // 11 to 19 and 21 to 29, so 10, 20, 30 and 31 are listed apart and 00 never fits.
    static const std::regex pattern(R"([1-9]\d{5}(18|19|20|3\d)\d{2}(0[1-9]|1[0-2])([0-2][1-9]|10|20|30|31)\d{3}[0-9Xx])");
    return std::regex_match(id, pattern);
}

}  // namespace

// The first mistake found is the one shown, so the order matters: name before number, signs before
// length, length before pattern. With a good name, "1101" is no mistake while typing but
// "verify_id_short" on submit. The keys returned are literals, so the view stays valid.
std::string_view AntiIndulgenceView::FindMistake(std::string_view name, std::string_view id, bool isSubmit) {
    if (name.empty()) return "verify_name_empty";
    if (!EndsInIdeograph(name)) return "verify_name_signs";
    if ((isSubmit || !id.empty()) && !HasOnlyIdSigns(id)) return "verify_id_signs";
    if (isSubmit && id.size() < idLength) return "verify_id_short";
    // A submitted number longer than 18 signs passes the length check above and is refused here by
    // the pattern.
    if ((isSubmit || id.size() == idLength) && !MayExist(std::string(id))) return "verify_id_unknown";
    return {};
}

void AntiIndulgenceView::Awake() {
    m_NameInput->onValueChanged.AddListener(this, &AntiIndulgenceView::OnCheckEditName);
    m_IDInput->onValueChanged.AddListener(this, &AntiIndulgenceView::OnCheckEditID);
    for (const Ref<InputField>& input : {m_NameInput, m_IDInput}) input->onEndEdit.AddListener(this, &AntiIndulgenceView::OnEndEdit);
    m_ComitBtn->onClick.AddListener(this, &AntiIndulgenceView::OnComitBtnClick);
    m_CloseUnder18Btn->onClick.AddListener(this, &AntiIndulgenceView::OnCloseUnder18BtnClick);
    m_CloseVerifySuccessBtn->onClick.AddListener(this, &AntiIndulgenceView::OnCloseVerifySuccessBtnClick);
    m_CloseVerifyFailBtn->onClick.AddListener(this, &AntiIndulgenceView::OnCloseVerifyFailBtnClick);
    m_CloseVerifyingBtn->onClick.AddListener(this, &AntiIndulgenceView::OnCloseVerifyingBtnClick);
    ResetInputText();
}

void AntiIndulgenceView::Update() {
    // Unscaled time keeps the picture turning even if the game's clock is slowed or stopped.
    if (m_LoadingWindow->activeInHierarchy()) m_LoadingTrans->Rotate({0, 0, -1}, 180 * Time::unscaledDeltaTime());
}

// --- The form -------------------------------------------------------------------------------------------

bool AntiIndulgenceView::EndCheckInfo() {
    // Also runs when the player leaves a field. The check is then strict only if nothing has been
    // edited since the last submit.
    const std::string_view mistake = FindMistake(m_NameInput->text(), m_IDInput->text(), m_isSubmit);
    SetWarnText(mistake);
    return mistake.empty();
}

// A player who types his number first isn't told that his name is missing until the number is complete.
void AntiIndulgenceView::OnCheckEditID(const std::string& id) {
    m_isSubmit = false;
    // Counts characters, not bytes. Eighteen characters with a foreign sign among them still get
    // the right message, since FindMistake tests the signs before the length in bytes.
    if (Utf8::Count(id) == idLength) EndCheckInfo();
    else SetWarnText(id.empty() || HasOnlyIdSigns(id) ? "" : "verify_id_signs");
}

void AntiIndulgenceView::SetWarnText(std::string_view key) {
    m_WarningObj->SetActive(!key.empty());
    if (!key.empty()) m_WarningText->SetKey(std::string(key), true);
}

void AntiIndulgenceView::ResetInputText() {
    m_isSubmit = false;
    m_NameInput->SetText("", false);
    m_IDInput->SetText("", false);
    CloseWarnText();
}

void AntiIndulgenceView::OnComitBtnClick() {
    // Must be set before the check, which reads it to decide whether an unfinished number is a
    // mistake.
    m_isSubmit = true;
    if (!EndCheckInfo()) return;
    PostData::AntiIndulgenceData question;
    question.verifyName = m_NameInput->text();
    question.verifyID = m_IDInput->text();
    m_LoadingWindow->SetActive(true);
    ServiceRequest::Send<RmtUserData::AntiIndulgenceResult>(ToJsonText(question), {this, &AntiIndulgenceView::OnAntiIndulgenceSuccess},
                                                            {this, &AntiIndulgenceView::OnAntiIndulgenceError});
}

// --- The answer -----------------------------------------------------------------------------------------

void AntiIndulgenceView::ShowWindow(SceneObject& window) {
    // Exactly one of these five is left on. The loading window and the warning aren't among them
    // and are switched separately.
    for (const Ref<SceneObject>& other : {m_VerifyWindow, m_Under18Window, m_VerifySuccessWindow, m_VerifyFailWindow, m_VerifyingWindow})
        other->SetActive(other == &window);
}

void AntiIndulgenceView::OnAntiIndulgenceSuccess(int32_t, const RmtUserData::AntiIndulgenceResult& answer) {
    m_LoadingWindow->SetActive(false);
    // At 18 the player is welcomed, at 17 he gets the other window. A result other than 0, 1 or 2
    // leaves the form as it is.
    if (answer.result == 0) ShowWindow(answer.age >= adult ? *m_VerifySuccessWindow : *m_Under18Window);
    if (answer.result == 1) ShowWindow(*m_VerifyingWindow);
    if (answer.result == 2) ShowWindow(*m_VerifyFailWindow);
}

void AntiIndulgenceView::OnAntiIndulgenceError(int32_t, const ServiceError& error) {
    m_LoadingWindow->SetActive(false);
    m_WarningObj->SetActive(true);
    // Written straight into the label, without a text key. The form and its entries stay, so the
    // player can submit again.
    m_WarningText->text = Format("Error Type:{0},code:{1},msg:{2}", std::string(NameOf(error.type)), error.code, error.message);
}

// Nothing is stored and the start isn't continued; the only way on from this window is out of the
// game.
void AntiIndulgenceView::OnCloseUnder18BtnClick() { Platform::Quit(); }

void AntiIndulgenceView::OnCloseVerifySuccessBtnClick() {
    // Without a callback the start couldn't go on, so the window stays open and the pass isn't
    // stored.
    if (!m_OnVerifySuccess) return Log::Error("OnVerifySuccess is Null!");
    // Stored before the callback runs, so whatever continues the start already finds the player
    // marked as passed.
    DataManager::Instance().userDataProxy().SetIsAntiIndulgencePassed(true);
    object().SetActive(false);
    m_OnVerifySuccess();
}

void AntiIndulgenceView::OnCloseVerifyFailBtnClick() {
    // After a refusal both fields are emptied. Closing the window for a pending answer, by
    // contrast, returns to the form with its entries kept.
    ResetInputText();
    ShowWindow(*m_VerifyWindow);
}

}  // namespace Kestrune
