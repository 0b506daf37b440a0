// For sources that are compiled together (tools/setup/JoinSources.cmake), where two may have a COMPONENT on the same line.
#pragma once
#include "engine/scene/ClassInfo.hpp"

#undef COMPONENT
#define COMPONENT(Class, Base) static const ::Engine::Detail::Registration<Class, Base> ENGINE_JOIN(registration, __COUNTER__);
