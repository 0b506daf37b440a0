// One entry of a list: its texts, its tags and the object that it stands for. Screens make items with UIListView::AddItem
// and keep them to refresh single rows: the row that shows an item is told of every change by a key.
#pragma once
#include <memory>
#include <string>
#include <string_view>

#include "engine/core/Event.hpp"
#include "engine/scene/SceneObject.hpp"
#include "ui/list/Payload.hpp"

namespace Tillgrove::UI {

class UIListItemViewBase;
class UIListView;

class ListItem : public std::enable_shared_from_this<ListItem> {
public:
    explicit ListItem(UIListView& owner);

    const std::string& Caption() const { return caption_; }
    const std::string& Content() const { return content_; }
    const std::string& Tag() const { return tag_; }
    int32_t IntTag() const { return intTag_; }  // often the kind of the row
    const Payload& CustomObject() const { return customObject_; }
    bool Interactable() const { return interactable_; }
    template <class T>
    T CustomObjectAs() const {
        return customObject_.As<T>();
    }

    // Each tells the row when the value changes, by a key: "caption", "content", "tag" (both), "customObject" or "interactable".
    void SetCaption(std::string caption) { Set(caption_, std::move(caption), "caption"); }
    void SetContent(std::string content) { Set(content_, std::move(content), "content"); }
    void SetTag(std::string tag) { Set(tag_, std::move(tag), "tag"); }
    void SetIntTag(int32_t tag) { Set(intTag_, tag, "tag"); }
    void SetInteractable(bool interactable) { Set(interactable_, interactable, "interactable"); }
    void SetCustomObject(Payload object);

    // Key, new and old value. Screens raise it with keys of their own to have a part of the row drawn again.
    Event<std::string_view, const Payload&, const Payload&> OnPropertyChanged;
    void NotifyPropertyChanged(std::string_view key, const Payload& newValue = {}, const Payload& oldValue = {});

    // --- Its place; -1 once it was removed ------------------------------------------------------------
    int ItemIndex() const;
    int RowIndex() const;
    int ColIndex() const;
    bool Selected() const;

    UIListItemViewBase* view() const { return view_.get(); }  // null while it is out of view
    SceneObject* gameObject() const;
    std::string ToString() const;

private:
    friend class UIListItemViewBase;
    friend class UIListView;

    template <class T>
    void Set(T& value, T other, std::string_view key) {
        if (value == other) return;
        std::swap(value, other);
        NotifyPropertyChanged(key, value, other);
    }

    Ref<UIListView> owner_;
    Ref<UIListItemViewBase> view_;
    mutable int lastIndex_ = -1;  // where the list found it last
    std::string caption_, content_, tag_;
    int32_t intTag_ = 0;
    bool interactable_ = true;
    Payload customObject_;
};

}  // namespace Tillgrove::UI

namespace Kestrune {
using Tillgrove::UI::ListItem;
}
