// Things that sources register before main() and that nobody calls by name: AT_START(ScreenBinder, TalentProperties& props) { ... }
// makes a ScreenBinder from the function whose body follows.
#pragma once
#include "engine/scene/ClassInfo.hpp"

#define AT_START(Registrar, parameter) AT_START_AS(Registrar, parameter, __COUNTER__)
#define AT_START_AS(Registrar, parameter, number)                                           \
    static void ENGINE_JOIN(registered, number)(parameter);                                 \
    static const Registrar ENGINE_JOIN(registrar, number)(ENGINE_JOIN(registered, number)); \
    static void ENGINE_JOIN(registered, number)(parameter)
