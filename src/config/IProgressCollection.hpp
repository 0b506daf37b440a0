// Long loading steps report their progress here: each fills a segment, and each segment has a weight in the whole.
#pragma once
#include <cstdint>

namespace Kestrune::Common {

class IProgressCollection {
public:
    virtual ~IProgressCollection() = default;
    virtual void RegisterSegment(int32_t segment, float weight) = 0;
    virtual void SetProgress(int32_t segment, float value) = 0;  // 0 to 1
    virtual float GetTotalProgress() = 0;
    virtual void Clear() = 0;
};

}  // namespace Kestrune::Common
