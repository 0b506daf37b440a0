// Says which part of which unit fights, by its place in the wave: such as the fourth part of the second step of the third unit
// of a batch. Drops are looked up by this id.
#pragma once
#include <cstdint>
#include <functional>
#include <string>

#include "config/Names.hpp"
#include "engine/core/Format.hpp"

namespace Kestrune::Data {

// A part's place within its unit.
struct BattleEntityId {
    int32_t s = 0;  // step
    int32_t e = 0;  // entity

    static const BattleEntityId Null;
    bool operator==(const BattleEntityId&) const = default;
    std::string ToString() const { return Format("s.{0}, e.{1}", s, e); }
};
inline constexpr BattleEntityId BattleEntityId::Null{-1, -1};

struct BattleObjectId {
    int32_t b = 0;  // batch of the wave
    int32_t u = 0;  // unit of the batch
    int32_t s = 0;  // step; -1: the unit as a whole
    int32_t e = 0;  // entity

    static const BattleObjectId Null;  // the id of the fighter and of all that it brings along
    bool operator==(const BattleObjectId&) const = default;
    std::string ToString() const { return Format("bath.{0}, unit.{1}, step.{2}, enity.{3}", b, u, s, e); }
};
inline constexpr BattleObjectId BattleObjectId::Null{-1, -1, -1, -1};

}  // namespace Kestrune::Data

template <>
struct std::hash<Kestrune::Data::BattleEntityId> {
    size_t operator()(const Kestrune::Data::BattleEntityId& id) const { return size_t(uint32_t(id.s) * 100 + uint32_t(id.e)); }
};
template <>
struct std::hash<Kestrune::Data::BattleObjectId> {
    size_t operator()(const Kestrune::Data::BattleObjectId& id) const {
        return size_t(uint32_t(id.b) * 1000000 + uint32_t(id.u) * 10000 + uint32_t(id.s) * 100 + uint32_t(id.e));
    }
};
