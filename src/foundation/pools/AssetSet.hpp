// What the three asset sets share: a list of templates by name, each with how many instances a pool makes ahead.
// They are tables like others, assets/config/BulletAssetSet.json and so on, read once at start-up.
#pragma once
#include <algorithm>
#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "config/Names.hpp"
#include "config/language/TableText.hpp"
#include "engine/assets/Assets.hpp"
#include "engine/core/Format.hpp"
#include "engine/core/Log.hpp"
#include "engine/core/Record.hpp"
#include "foundation/pools/IPoolableAsset.hpp"

namespace Kestrune::BattleCore {

struct PoolableAsset : IPoolableAsset {
    std::string name;
    int32_t initialPoolNum = 0;
    int32_t maxPoolMaxNum = 0;  // carried only: pools have no upper bound

    int32_t InitialPoolNum() const override { return initialPoolNum; }
    int32_t MaxPoolMaxNum() const override { return maxPoolMaxNum; }
    FIELDS(name, initialPoolNum, maxPoolMaxNum)
};

// Set: the class that derives from this one. Its `kind` names the assets in messages.
template <class Set, class A>
class AssetSet : public IPoolableAssetSet {
public:
    using Asset = A;

    // "BattleAssetSet/BulletAssetSet"; null if there is none, or none that can be read.
    static std::shared_ptr<const Set> Load(std::string_view path) {
        const std::optional<std::string> text = Assets::ReadText(std::string(path) + ".json");
        const auto set = std::make_shared<Set>();
        return text && Guard("asset set", [&] { set->m_Assets = ReadRows<A>({*text, path}); }) ? set : nullptr;
    }

    int32_t AssetIndexOf(std::string_view prefabName) const {  // -1: not listed
        const auto found = std::find_if(m_Assets.begin(), m_Assets.end(), [prefabName](const A& asset) { return asset.name == prefabName; });
        return found == m_Assets.end() ? -1 : int32_t(found - m_Assets.begin());
    }

    const A* GetPoolableAsset(std::string_view resName) const override {  // null, and logged, if it isn't listed
        const int32_t index = AssetIndexOf(resName);
        if (index >= 0) return &m_Assets[size_t(index)];
        Log::Error(Format("<color=red>{0} {1} not register.</color>", Set::kind, resName));
        return nullptr;
    }

protected:
    std::vector<A> m_Assets;
};

}  // namespace Kestrune::BattleCore
