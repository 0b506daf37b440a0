// Adds up the progress of weighted segments. The sum of the weights is taken at the first reading and stays.
#pragma once
#include "config/IProgressCollection.hpp"
#include "config/Names.hpp"
#include "engine/core/OrderedMap.hpp"

namespace Kestrune::Common {

class ProgressCollection : public IProgressCollection {
public:
    void RegisterSegment(int32_t segment, float weight) override;
    void SetProgress(int32_t segment, float value) override;  // ignored for a segment that isn't registered
    float GetTotalProgress() override;
    void Clear() override;

private:
    OrderedMap<int32_t, float> weightDic, progressDic;
    float totalWeight = -1;
};

}  // namespace Kestrune::Common
