// Gives a screen's record its type, and nothing else. Base: WindowController or PanelController.
#pragma once
#include <memory>

#include "engine/core/Record.hpp"
#include "ui/framework/ScreenController.hpp"

namespace Quillmere::UIFramework {

template <class TProps, class Base>
class AUIScreenController : public Base {
public:
    std::shared_ptr<IScreenProperties> NewProperties() const final { return std::make_shared<TProps>(); }

protected:
    // The record shown last, or the template's own before the screen has ever shown.
    TProps& Properties() const { return *properties; }
    const std::shared_ptr<TProps>& SharedProperties() const { return properties; }  // for callbacks that still need this record when another one shows

    bool SetProperties(const std::shared_ptr<IScreenProperties>& props) final {
        auto wanted = std::dynamic_pointer_cast<TProps>(props);
        if (!wanted) return this->RefuseProperties(*props, TypeName<TProps>());
        this->TakeOver(*wanted);
        properties = std::move(wanted);
        return true;
    }
    const typename Base::BaseProperties& record() const final { return *properties; }

private:
    std::shared_ptr<TProps> properties = std::make_shared<TProps>();
    FIELDS_OF(Base, properties)
};

}  // namespace Quillmere::UIFramework
