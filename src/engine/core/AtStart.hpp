// Things that sources register before main() and that nobody calls by name: they need names all the same, each another one.
#pragma once

#define ENGINE_JOIN2(a, b) a##b
#define ENGINE_JOIN(a, b) ENGINE_JOIN2(a, b)

// A registrar made from the function whose body follows: AT_START(ScreenBinder, TalentProperties& props) { ... }
#define AT_START(Registrar, parameter) AT_START_AS(Registrar, parameter, __COUNTER__)
#define AT_START_AS(Registrar, parameter, number)                                           \
    static void ENGINE_JOIN(registered, number)(parameter);                                 \
    static const Registrar ENGINE_JOIN(registrar, number)(ENGINE_JOIN(registered, number)); \
    static void ENGINE_JOIN(registered, number)(parameter)
