/*
 * Keeps fill functions by record type and runs the one for a record's exact class.
 */
#include "ui/framework/SampleRecord.hpp"

#include <typeindex>
#include <unordered_map>

namespace Quillmere::UIFramework {

namespace {

std::unordered_map<std::type_index, SampleRecords::Fill>& Samples() {
    // Made on first use, so it exists whichever source adds its sample first.
    static std::unordered_map<std::type_index, SampleRecords::Fill> samples;
    return samples;
}

}  // namespace

// A second sample for the same record replaces the first.
void SampleRecords::Add(const std::type_info& record, Fill fill) { Samples()[record] = std::move(fill); }

void SampleRecords::Apply(IScreenProperties& record) {
    if (const auto found = Samples().find(typeid(record)); found != Samples().end()) found->second(record);
}

}  // namespace Quillmere::UIFramework
