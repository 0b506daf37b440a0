// How objects say what size they would like, and what runs the groups that place them.
// Groups notice by themselves when something has changed and place their children anew before the next picture;
// code that needs the new places at once calls Rebuild.
#pragma once
#include <cstdint>
#include <cstring>

#include "engine/core/Math.hpp"
#include "engine/scene/RectTransform.hpp"

namespace Engine {

struct LayoutSizes {
    Vector2 min{-1}, preferred{-1}, flexible{-1};  // -1: no opinion
    int priority = 0;                              // the opinion with the highest priority counts; among equal priorities the largest value
};

// Texts, images, layout groups, list rows, and LayoutElement for all others.
class LayoutSized {
public:
    virtual ~LayoutSized() = default;
    virtual LayoutSizes layoutSizes() const = 0;
    virtual bool ignoreLayout() const { return false; }  // groups pass over the object
};

// A hash: it changes as soon as one of the added values does.
class Fingerprint {
public:
    template <class T>
    Fingerprint& Add(const T& value) {
        static_assert(std::is_trivially_copyable_v<T> && sizeof(T) % 4 == 0);
        uint32_t parts[sizeof(T) / 4];
        std::memcpy(parts, &value, sizeof value);
        for (const uint32_t part : parts) hash_ = (hash_ ^ part) * 0x9E3779B97F4A7C15u, hash_ ^= hash_ >> 29;
        return *this;
    }
    uint64_t value() const { return hash_; }

private:
    uint64_t hash_ = 0x243F6A8885A308D3u;
};

// Whatever sizes or places rectangles: layout groups, ContentSizeFitter.
class LayoutController {
public:
    virtual ~LayoutController() = default;
    virtual void SetLayoutHorizontal() = 0;
    virtual void SetLayoutVertical() = 0;
    virtual uint64_t LayoutInputs() const = 0;  // the Fingerprint of all that its work depends on

private:
    friend class Layout;
    uint64_t seenInputs_ = 0;
};

class Layout {
public:
    // What all components of an object ask for together; 0 where none has an opinion.
    static LayoutSizes SizesOf(const RectTransform& rect);

    static void Rebuild(RectTransform& rect);  // now: at this object and below, also while it is inactive
    static void Update();                      // called for each picture

private:
    static bool Run(LayoutController& controller);  // false: nothing has changed
};

}  // namespace Engine
