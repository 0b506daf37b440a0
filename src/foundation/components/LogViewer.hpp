// Shows the last lines of the log over everything else: prefabs/ui/LogViewer. For testers, whose devices have no console.
#pragma once
#include "config/Names.hpp"
#include "engine/scene/Component.hpp"
#include "engine/ui/Text.hpp"

namespace Kestrune {

class LogViewer : public Component {
public:
    static void Open();  // shows the frame rate too; the log stays when the scene changes

    void Update() override;

private:
    static inline Ref<LogViewer> instance;

    Ref<Text> label;
    FIELDS(label)
};

}  // namespace Kestrune
