#include "stage/loading/UnitPathManager.hpp"

#include "config/GameConst.hpp"
#include "foundation/helpers/ResourceManager.hpp"

namespace Kestrune {

Routine UnitPathManager::InitAsyncByNames(Ref<Transform> rootTrans, Paths names, int32_t countPerFrame, IProgressCollection* progressColl, int32_t progressSegment) {
    int32_t loaded = 0;
    for (size_t i = 0; i < names.size(); ++i) {
        if (vertexPathDic.Contains(names[i])) continue;
        const auto path = ResourceManager::LoadBezierPathData(GameConst::PathDataBasePath + names[i]);
        if (path) vertexPathDic.Add(names[i], std::make_shared<VertexPath>(*path, rootTrans.get()));
        else Log::Error("Path data not found:" + names[i]);
        if (++loaded % countPerFrame) continue;
        if (progressColl) progressColl->SetProgress(progressSegment, float(i + 1) / float(names.size()));
        co_await EndOfFrame();
    }
    if (progressColl) progressColl->SetProgress(progressSegment, 1);
}

std::shared_ptr<const VertexPath> UnitPathManager::GetVertexPath(std::string_view pathRes) const {
    const auto* path = pathRes.empty() ? nullptr : vertexPathDic.Find(pathRes);
    return path ? *path : nullptr;
}

}  // namespace Kestrune
