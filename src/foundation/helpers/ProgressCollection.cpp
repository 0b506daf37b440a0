/*
 * Keeps a weight and the latest progress for each segment and folds them into one number on
 * demand. A segment must be registered before its progress is taken.
 */
#include "foundation/helpers/ProgressCollection.hpp"

namespace Kestrune::Common {

void ProgressCollection::RegisterSegment(int32_t segment, float weight) { weightDic[segment] = weight; }

void ProgressCollection::SetProgress(int32_t segment, float value) {
    if (weightDic.Contains(segment)) progressDic[segment] = value;
}

float ProgressCollection::GetTotalProgress() {
    if (totalWeight <= 0) {
        totalWeight = 0;
        for (const auto& [segment, weight] : weightDic) totalWeight += weight;
    }
    float total = 0;
    const bool isWeighted = totalWeight > 0;  // without any weight all count alike
    // Weights 1 and 3 with progress 1 and 0.5 give 1 * 1 / 4 + 0.5 * 3 / 4 = 0.625.
    for (const auto& [segment, progress] : progressDic) total += isWeighted ? progress * weightDic.At(segment) / totalWeight : progress / float(weightDic.size());
    return total;
}

void ProgressCollection::Clear() {
    weightDic.Clear();
    progressDic.Clear();
}

}  // namespace Kestrune::Common
