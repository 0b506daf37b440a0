// Sends a wave's air units. Each batch has its moment; then its units follow one by one, each with its behaviour and at the
// beginning of its path. The stage fills it with a wave's batches, steps it while the wave is fought, and empties it after.
#pragma once
#include <vector>

#include "config/Events.hpp"
#include "stage/spawning/BatchData.hpp"

namespace Kestrune {

class BatchFactory {
public:
    BattleGenUnitEvent onUnitGenerated;

    void Init(CreateUnitFunc createUnit) { createUnitFunc = std::move(createUnit); }
    void AddBatch(BatchData batch);  // in the order of their times
    void Launch() { isRunning = true; }
    void Update(float deltaTime);
    bool HasCountedUnits() const { return batchCount > 0; }
    bool IsFinished() const { return batchCount > 0 && finishedBatchCount >= batchCount; }  // all batches that count have been sent
    void Clear();

    static void PositionUnit(BattleUnit& unit, const StandardUnitAI::Data& behaviour);  // where its path begins, if it has one

private:
    struct Sending {
        BatchData data;
        int32_t sent = 0;
        float sinceLast = 0;
    };

    void SendNext(size_t index);
    void GenerateOneUnit(int32_t index, int32_t number);

    CreateUnitFunc createUnitFunc;
    std::vector<Sending> batches;
    size_t launched = 0;                             // how many of the batches have begun, from the first on
    int32_t batchCount = 0, finishedBatchCount = 0;  // only batches that count
    float timeElapsed = 0;
    bool isRunning = false;
};

}  // namespace Kestrune
