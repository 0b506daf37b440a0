// Registers a function before main(), so that no other file has to name it: AT_START(ScreenBinder, TalentProperties& props) { ... }
// makes a global ScreenBinder from the function whose body follows.
#pragma once
#include "engine/scene/ClassInfo.hpp"

#define AT_START(Registrar, parameter) AT_START_AS(Registrar, parameter, __COUNTER__)
#define AT_START_AS(Registrar, parameter, number)                                           \
    static void ENGINE_JOIN(registered, number)(parameter);                                 \
    static const Registrar ENGINE_JOIN(registrar, number)(ENGINE_JOIN(registered, number)); \
    static void ENGINE_JOIN(registered, number)(parameter)
