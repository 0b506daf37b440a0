// A theme of the check. Whatever is logged as an error or a warning while it runs is a mistake in the assets:
//   CHECK(templates) { Template::CheckAll(...); }
#pragma once
#include <string>

namespace CheckAssets {

struct Theme {
    Theme(std::string name, void (*run)());
};

}  // namespace CheckAssets

#define CHECK(name)                                                  \
    static void name##Check();                                       \
    static const CheckAssets::Theme name##Theme(#name, name##Check); \
    static void name##Check()
