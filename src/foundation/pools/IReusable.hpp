// What a pool hands out and takes back.
#pragma once

namespace Kestrune::Common {

class IReusable {
public:
    virtual ~IReusable() = default;
    virtual void OnRelease() = 0;
    virtual void OnRetrieve() = 0;
    virtual bool isReleased() const = 0;
};

}  // namespace Kestrune::Common
