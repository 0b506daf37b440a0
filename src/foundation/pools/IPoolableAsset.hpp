// What the asset sets tell the pools about a template: how many to make ahead.
#pragma once
#include <cstdint>
#include <string_view>

namespace Kestrune::BattleCore {

class IPoolableAsset {
public:
    virtual ~IPoolableAsset() = default;
    virtual int32_t InitialPoolNum() const = 0;
    virtual int32_t MaxPoolMaxNum() const = 0;
};

class IPoolableAssetSet {
public:
    virtual ~IPoolableAssetSet() = default;
    virtual const IPoolableAsset* GetPoolableAsset(std::string_view resName) const = 0;  // null, and logged, if it isn't listed
};

}  // namespace Kestrune::BattleCore
