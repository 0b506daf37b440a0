// Asks once who plays and how old he is, where the law wants that, before the game begins. It lies over the loading picture;
// the start goes on only when the player has closed the window that welcomes him.
#pragma once
#include <string>

#include "engine/core/Callback.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/InputField.hpp"
#include "foundation/components/TextLocalization.hpp"
#include "playerdata/records/Results.hpp"
#include "services/ServiceError.hpp"

namespace Kestrune {

class AntiIndulgenceView : public Component {
public:
    Callback<> m_OnVerifySuccess;

    // The text key of the mistake in the two answers; empty if there is none. Until the player submits them, an unfinished
    // number is no mistake.
    static std::string_view FindMistake(std::string_view name, std::string_view id, bool isSubmit);

    // --- Hooks ---------------------------------------------------------------------------------------
    void Awake() override;
    void Update() override;

private:
    void OnCheckEditName(const std::string&) { m_isSubmit = false; }
    void OnCheckEditID(const std::string& id);
    void OnEndEdit(const std::string&) { EndCheckInfo(); }
    bool EndCheckInfo();
    void OnComitBtnClick();
    void OnAntiIndulgenceSuccess(int32_t sendId, const RmtUserData::AntiIndulgenceResult& answer);
    void OnAntiIndulgenceError(int32_t sendId, const ServiceError& error);
    void OnCloseUnder18BtnClick();
    void OnCloseVerifySuccessBtnClick();
    void OnCloseVerifyFailBtnClick();
    void OnCloseVerifyingBtnClick() { ShowWindow(*m_VerifyWindow); }
    void ShowWindow(SceneObject& window);
    void ResetInputText();
    void SetWarnText(std::string_view key);  // empty: nothing is wrong
    void CloseWarnText() { m_WarningObj->SetActive(false); }

    Ref<SceneObject> m_VerifyWindow, m_Under18Window, m_VerifySuccessWindow, m_VerifyFailWindow, m_VerifyingWindow, m_LoadingWindow, m_WarningObj;
    Ref<InputField> m_NameInput, m_IDInput;
    Ref<Button> m_ComitBtn, m_CloseUnder18Btn, m_CloseVerifySuccessBtn, m_CloseVerifyFailBtn, m_CloseVerifyingBtn;
    Ref<TextLocalization> m_WarningText;
    Ref<Transform> m_LoadingTrans;  // turns while the server is asked
    FIELDS(m_VerifyWindow, m_Under18Window, m_VerifySuccessWindow, m_VerifyFailWindow, m_VerifyingWindow, m_LoadingWindow, m_WarningObj, m_NameInput, m_IDInput,
           m_ComitBtn, m_CloseUnder18Btn, m_CloseVerifySuccessBtn, m_CloseVerifyFailBtn, m_CloseVerifyingBtn, m_WarningText, m_LoadingTrans)

    bool m_isSubmit = false;  // nothing has been changed since the player asked for the check
};

}  // namespace Kestrune
