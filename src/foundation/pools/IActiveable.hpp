// What can be switched on and off without being deactivated in the scene.
#pragma once

namespace Kestrune::Common {

class IActiveable {
public:
    virtual ~IActiveable() = default;
    virtual void SetActive(bool value) = 0;
    virtual bool isActive() const = 0;
};

}  // namespace Kestrune::Common
