// The battle's classes by name. Their headers need each other in a circle, so they name the others from here and hold them
// by Ref; only the source files include them.
//
// Who owns what:
//   a pool        units, bullets, effects, pickups       everybody else keeps a Ref, or a Leased if it must end with the use
//   a unit        its behaviour                          shared: it may be dropped while it runs
//   a system      its emitters                           shared with the bullets in flight, which outlive a change of pattern
//   an emitter    its pattern                            shared with all who play it; what is written there counts for all
// Functions take and give plain pointers, good for that call only. After calling other code, check that the objects still live.
#pragma once
#include "config/Names.hpp"

namespace Engine {
class Animation;
class AudioSource;
class BoxCollider;
class Camera;
class Collider;
class Light;
class LineRenderer;
class MeshRenderer;
class Path;
class Renderer;
class SceneObject;
class SphereCollider;
class StateMachine;
class Transform;
class VertexPath;
}  // namespace Engine

namespace Kestrune {

namespace BattleCore {

class IBattleEntity;
class IBattleExtensionObj;
class IBattleManager;
class IBattleModelProxy;
class IBattleUnitAI;
class IEffectPlayer;
class IObjManagerProxy;
class ISubBattleUnit;

class BulletUpdater;
class Emitter;
class EmittingSystem;
class EmittingSystemPreset;
class EmittingUpdater;
class StandardEmitter;

struct ActiveSkillData;

}  // namespace BattleCore

namespace Obj {

class BattleActionExecuter;
class BattleEffect;
class BattleEntity;
class BattleEntityBase;
class BattleExtensionObj;
class BattleItem;
class BattlePet;
class BattlePetController;
class BattleUnit;
class BattleUnitBase;
class CombinedAnimator;
class LinkEffect;
class PlayerAircraft;
class Satellite;
class Shield;
class UAV;

class BattleBullet;
class BattleBulletBase;
class BlastBullet;
class RefractBullet;

struct BattleAction;
struct BeAttackedEffect;
struct FireEffect;

}  // namespace Obj

}  // namespace Kestrune

struct UltimateSkillData;
