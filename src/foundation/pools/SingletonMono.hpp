// A component of which there is one, found by its type: BulletUpdater::instance().
// The first call looks for it in the scenes, and makes it if there is none. A second one destroys itself.
// After it has been destroyed, instance() gives null and makes no new one, so nothing comes to life while a scene is closed. The
// component of the next scene takes the place in its Awake; once the game quits, none does.
#pragma once
#include <string>

#include "config/Names.hpp"
#include "engine/core/Log.hpp"
#include "engine/scene/Scene.hpp"

namespace Kestrune::Common {

// Makes all singletons be looked for again: between two tests, or when a scene with singletons of its own is opened anew.
void ForgetSingletons();

namespace Detail {
void RememberSingleton(void (*forget)());
}

template <class T, class Base = Component>
class SingletonMono : public Base {
public:
    static T* instance() {
        if (!m_instanceCached) [[unlikely]]
            Resolve();
        return m_instance;
    }

    virtual void DoAwake() {}  // a derived class starts up here

    // --- Hooks ---------------------------------------------------------------------------------------
    void Awake() override {
        const bool isPlaceFree = m_instanceCached && !m_instance && !hasQuit;
        if (isMaking || isPlaceFree) m_instance = static_cast<T*>(this);
        if (instance() == this) DoAwake();
        else Destroy(&this->object());
    }
    void OnDestroy() override {
        if (m_instance == this) m_instance = nullptr;
    }
    void OnAppQuit() override {
        m_instance = nullptr;
        m_instanceCached = hasQuit = true;
    }

private:
    static void Resolve() {
        m_instanceCached = true;
        Detail::RememberSingleton([] {
            m_instance = nullptr;
            m_instanceCached = hasQuit = false;
        });
        m_instance = Scene::FindFirst<T>();
        if (m_instance) return;
        const std::string name(TypeName<T>());
        Log::Info("Created " + name);
        isMaking = true;
        SceneObject::Create(name).template Add<T>();
        isMaking = false;
    }

    static inline T* m_instance = nullptr;
    static inline bool m_instanceCached = false;
    static inline bool isMaking = false;
    static inline bool hasQuit = false;
};

}  // namespace Kestrune::Common
