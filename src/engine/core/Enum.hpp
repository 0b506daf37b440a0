// Enumerations that know the names of their values, so that templates can write them:
//   ENUM(Impact, Light, Medium, Heavy)              ENUM(Fruit, Apple = 1, Pear = 4)
// Inside a class: MEMBER_ENUM. For values that are combined bit by bit: FLAGS(Badge, None = 0, Gem = 1, Store = 1 << 1).
#pragma once
#include <cstdint>
#include <string_view>
#include <type_traits>
#include <utility>
#include <vector>

namespace Engine {

class EnumNames {
public:
    // text: what stands between the brackets of the macro
    explicit EnumNames(std::string_view text);

    const int64_t* Find(std::string_view name) const;
    std::string_view NameOf(int64_t value) const;  // empty if the value has no name
    const std::vector<std::pair<std::string_view, int64_t>>& all() const { return values_; }

private:
    std::vector<std::pair<std::string_view, int64_t>> values_;
};

template <class E>
concept NamedEnum = std::is_enum_v<E> && requires(E value) {
    EnumText(value);
};

template <NamedEnum E>
const EnumNames& NamesOf() {
    static const EnumNames names(EnumText(E{}));
    return names;
}

template <NamedEnum E>
std::string_view NameOf(E value) {
    return NamesOf<E>().NameOf(int64_t(value));
}

}  // namespace Engine

#define ENUM(Name, ...)                        \
    enum class Name : int32_t { __VA_ARGS__ }; \
    constexpr std::string_view EnumText(Name) { return #__VA_ARGS__; }

#define MEMBER_ENUM(Name, ...)                 \
    enum class Name : int32_t { __VA_ARGS__ }; \
    friend constexpr std::string_view EnumText(Name) { return #__VA_ARGS__; }

#define FLAGS(Name, ...)                                                                                \
    ENUM(Name, __VA_ARGS__)                                                                             \
    [[maybe_unused]] constexpr Name operator|(Name a, Name b) { return Name(int32_t(a) | int32_t(b)); } \
    [[maybe_unused]] constexpr Name operator&(Name a, Name b) { return Name(int32_t(a) & int32_t(b)); } \
    [[maybe_unused]] constexpr Name operator~(Name a) { return Name(~int32_t(a)); }                     \
    [[maybe_unused]] constexpr Name& operator|=(Name& a, Name b) { return a = a | b; }                  \
    [[maybe_unused]] constexpr Name& operator&=(Name& a, Name b) { return a = a & b; }                  \
    /* Whether a holds any bit of b. */                                                                 \
    [[maybe_unused]] constexpr bool Has(Name a, Name b) { return (int32_t(a) & int32_t(b)) != 0; }
