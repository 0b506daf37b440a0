/*
 * Turns named Bezier path files into vertex paths and keeps them by name, so that later lookups
 * share one object and load nothing. The loading is a routine that spreads its work over frames.
 */
#include "stage/loading/UnitPathManager.hpp"

#include "config/GameConst.hpp"
#include "foundation/helpers/ResourceManager.hpp"

namespace Kestrune {

Routine UnitPathManager::InitAsyncByNames(Ref<Transform> rootTrans, Paths names, int32_t countPerFrame, IProgressCollection* progressColl, int32_t progressSegment) {
    int32_t loaded = 0;
    for (const std::string& name : names) {
        if (vertexPathDic.Contains(name)) continue;
        const auto path = ResourceManager::LoadBezierPathData(GameConst::PathDataBasePath + name);
        if (path) vertexPathDic.Add(name, std::make_shared<VertexPath>(*path, rootTrans.get()));
        else Log::Error("Path data not found:" + name);
        // With countPerFrame 5, counts 1 to 4 go straight on, and 5 reports progress and waits for
        // the next frame. A failed load counts, a name already held doesn't. countPerFrame must
        // not be 0, as it divides here.
        if (++loaded % countPerFrame) continue;
        if (progressColl) progressColl->SetProgress(progressSegment, float(loaded) / float(names.size()));
        co_await EndOfFrame();
    }
}

std::shared_ptr<const VertexPath> UnitPathManager::GetVertexPath(std::string_view pathRes) const {
    const auto* path = pathRes.empty() ? nullptr : vertexPathDic.Find(pathRes);
    return path ? *path : nullptr;
}

}  // namespace Kestrune
