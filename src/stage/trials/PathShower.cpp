/*
 * Turns a hand-placed path into a smoother one and into text that lists its points. Smoothing
 * works on a copy, so the placed points stay as they were; after a change to them, the result is
 * old until RefreshSmoothPath runs again.
 */
#include "stage/trials/PathShower.hpp"

#include "engine/core/Format.hpp"
#include "engine/core/Log.hpp"
#include "foundation/helpers/GameUtil.hpp"

namespace Kestrune {

COMPONENT(PathShower, Component)

void PathShower::Start() {
    RefreshSmoothPath();
    Log::Info(output);
    if (line) line->points = pathSmooth;
}

void PathShower::SetDefPath(std::string_view json) {
    JsonPath text;
    FromJsonText(text, json);
    path = std::move(text.root);
}

std::string PathShower::GetDefPath() const {
    JsonPath text;
    text.root = path;
    return ToJsonText(text);
}

void PathShower::DeletPath(int32_t index) {
    if (index >= 0 && size_t(index) < path.size()) path.erase(path.begin() + index);
}

void PathShower::RefreshSmoothPath() {
    pathSmooth = path;
    output.clear();
    if (smooth >= 2 && path.size() >= 3) {
        std::vector<Vector3> control = path;
        control.insert(control.begin(), path.front());
        control.push_back(path.back());
        // Four placed points with smooth 5 give 20 points, and i / 19 then runs from 0 to 1, both
        // ends included.
        pathSmooth.resize(path.size() * size_t(smooth));
        for (size_t i = 0; i < pathSmooth.size(); ++i) pathSmooth[i] = GameUtil::Interp3D(control, float(i) / float(pathSmooth.size() - 1));
    }
    for (const Vector3& point : pathSmooth) {
        tempPoint = Format("{{x:{0:F3},y:{1:F3},z:{2:F3}}}", point.x, point.y, point.z);
        if (!output.empty()) output += ',';
        output += tempPoint;
    }
}

}  // namespace Kestrune
