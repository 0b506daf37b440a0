// What a screen shows when it is opened by itself: by ./play --screen ShopView, on the sheet of tools/show-screens, and in the
// test that taps each of its buttons. One line in the screen's own source, for what only its opener would know:
//   SAMPLE_RECORD(DialogViewProperties& record) { record.content = "Leave the battle?"; }
// The rest comes from its binder and from the sample player.
#pragma once
#include <functional>
#include <typeinfo>

#include "engine/scene/AtStart.hpp"
#include "ui/framework/IScreenProperties.hpp"

namespace Quillmere::UIFramework {

class SampleRecords {
public:
    using Fill = std::function<void(IScreenProperties&)>;

    static void Add(const std::type_info& record, Fill fill);
    static void Apply(IScreenProperties& record);  // does nothing if the record has no sample
};

template <class Props>
struct SampleRecord {
    explicit SampleRecord(void (*fill)(Props&)) {
        SampleRecords::Add(typeid(Props), [fill](IScreenProperties& record) { fill(static_cast<Props&>(record)); });
    }
};

}  // namespace Quillmere::UIFramework

#define SAMPLE_RECORD(record) AT_START(::Quillmere::UIFramework::SampleRecord, record)
