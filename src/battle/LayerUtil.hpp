// The layers that decide who can hit whom; assets/layers.jsonc says which of them meet.
#pragma once
#include "config/Names.hpp"
#include "engine/physics/Layers.hpp"

namespace Kestrune {

class LayerUtil {
public:
    static constexpr const char* PLAYER = "Player";
    static constexpr const char* ENEMY = "Enemy";
    static constexpr const char* PLAYER_BULLET = "Player_Bullet";
    static constexpr const char* ENEMY_BULLET = "Enemy_Bullet";
    static constexpr const char* ITEM = "Item";

    static int32_t playLayer() { return Layers::Find(PLAYER); }
    static int32_t enemyLayer() { return Layers::Find(ENEMY); }
    static int32_t playerBulletLayer() { return Layers::Find(PLAYER_BULLET); }
    static int32_t enemyBulletLayer() { return Layers::Find(ENEMY_BULLET); }
};

}  // namespace Kestrune
