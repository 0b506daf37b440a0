/*
 * Runs a clock over a queue of batches and creates their units when they are due. Nothing moves
 * until Launch; then Update first continues the batches that have begun and afterwards begins
 * those whose time has come. Both ways lead through SendNext, which counts before it creates, so
 * IsFinished speaks of units sent and not of units defeated.
 */
#include "stage/spawning/BatchFactory.hpp"

#include "battle/units/BattleUnit.hpp"

namespace Kestrune {

void BatchFactory::AddBatch(BatchData batch) {
    batchCount += !batch.unitProperty.notCounted;
    batches.push_back({std::move(batch)});
}

void BatchFactory::Clear() {
    batches.clear();
    launched = 0;
    batchCount = finishedBatchCount = 0;
    timeElapsed = 0;
    isRunning = false;
}

// Listeners to a new unit may clear the spawner, so the loops check the batches anew each time.
void BatchFactory::Update(float deltaTime) {
    if (!isRunning) return;
    timeElapsed += deltaTime;
    // A batch sends at most one unit per call, even if deltaTime spans several intervals.
    for (size_t i = 0; i < launched && i < batches.size(); ++i) {
        Sending& batch = batches[i];
        batch.sinceLast += deltaTime;
        if (batch.sent < batch.data.unitCount && batch.sinceLast >= batch.data.generateInterval) SendNext(i);
    }
    // Only the front of the queue is tested, so a batch with an early time behind a later one has
    // to wait for it.
    while (launched < batches.size() && timeElapsed >= batches[launched].data.generateTime) {
        const size_t next = launched++;
        if (batches[next].data.unitCount > 0) SendNext(next);
    }
}

void BatchFactory::SendNext(size_t index) {
    Sending& batch = batches[index];
    const int32_t number = batch.sent++;
    // All counting is done before the unit is created, as a listener may clear the batches and
    // leave this reference dangling.
    batch.sinceLast = 0;
    if (batch.sent == batch.data.unitCount) finishedBatchCount += !batch.data.unitProperty.notCounted;
    GenerateOneUnit(int32_t(index), number);
}

void BatchFactory::GenerateOneUnit(int32_t index, int32_t number) {
    if (!createUnitFunc) return;
    const BatchData& batch = batches[size_t(index)].data;
    BattleUnit* unit = createUnitFunc({index, number, -1, -1}, batch.unitName, batch.unitLevel, batch.unitProperty);
    if (!unit) return Log::Error(Format("<color=red>Empty unit:{0}</color>", batch.unitName));
    unit->AddAttribute(batch.attribute);
    unit->CurEntitiesFullHP();
    unit->AI = std::make_shared<StandardUnitAI>(unit, batch.AIData);
    unit->transform().SetLocalPosition(Vector3(0));
    PositionUnit(*unit, batch.AIData);
    unit->SetState(BattleUnit::BattleUnitState::Pose);
    // Stays last, because batch may no longer exist once the listeners have run.
    onUnitGenerated.Invoke(index, unit);
}

void BatchFactory::PositionUnit(BattleUnit& unit, const StandardUnitAI::Data& behaviour) {
    constexpr auto end = EndOfPathInstruction::Stop;
    // The path for entering goes before the one for walking; with neither, the unit stays where it
    // is.
    const auto& path = behaviour.enterVertexPath ? behaviour.enterVertexPath : behaviour.walkVertexPath;
    if (path) unit.transform().SetPositionAndRotation(path->GetPointAtDistance(0, end), path->GetRotationAtDistance(0, end, unit.transform().rotation()));
}

}  // namespace Kestrune
