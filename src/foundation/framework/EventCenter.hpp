// Tells all texts on the screen that the language has changed.
#pragma once
#include "engine/core/Event.hpp"

class EventCenter {
public:
    static inline Engine::Event<> OnChangeLanguage;
};
