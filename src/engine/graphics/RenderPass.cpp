#include "engine/graphics/RenderPass.hpp"

#include <algorithm>
#include <memory>

#include "engine/core/Log.hpp"
#include "engine/graphics/FrameValues.hpp"
#include "engine/graphics/Graphics.hpp"
#include "engine/graphics/MeshRenderer.hpp"
#include "engine/graphics/OpenGl.hpp"
#include "engine/graphics/Shader.hpp"

namespace Engine {

namespace {

// The layers and, below the flying units, their shadows: each has its slice of the depth, the last one nearest.
constexpr int shadowSlice = int(SortingLayer::Units);
constexpr int sliceCount = int(SortingLayer::EnemyBullets) + 2;

void UseSlice(int slice) { glDepthRangef(float(sliceCount - 1 - slice) / sliceCount, float(sliceCount - slice) / sliceCount); }
int SliceOf(SortingLayer layer) { return int(layer) + (layer >= SortingLayer::Units); }

// Thousands of renderers, with their objects and transforms, are scattered over the memory: fetches the next ones ahead of time.
void FetchLater(const std::vector<Renderer*>& all, size_t from) {
    const auto fetch = [](const void* place, size_t size) {
        for (size_t line = 0; line < size; line += 64) __builtin_prefetch(static_cast<const char*>(place) + line);
    };
    const auto at = [&](size_t index) { return index < all.size() ? all[index] : nullptr; };
    if (const Renderer* next = at(from + 24)) fetch(next, sizeof(Renderer));
    if (const Renderer* next = at(from + 16)) fetch(&next->object(), sizeof(SceneObject));
    if (const Renderer* next = at(from + 8)) fetch(&next->transform(), sizeof(Transform));
}

bool Sees(const Camera& camera, const FrustumPlanes& planes, const Renderer* renderer) {
    if (!renderer || renderer->isDrawnByCanvas || !(camera.layerMask >> renderer->object().layer & 1)) return false;
    const Sphere bounds = renderer->Bounds();
    return bounds.radius >= 0 && IsSeen(planes, bounds);
}

bool IsBlended(const Material* material) { return material && material->shader() && (material->shader()->isTransparent() || material->HasKeyword("TRANSPARENT")); }

}  // namespace

void RenderPass::Draw(Camera& camera) {
    // A renderer that is about to be drawn may let another camera draw first, into a texture that it shows.
    static std::vector<std::unique_ptr<RenderPass>> passes;
    static size_t depth = 0;
    if (!Graphics::isOpen()) return;
    if (depth == passes.size()) passes.push_back(std::make_unique<RenderPass>());
    RenderPass& pass = *passes[depth++];
    Guard("drawing", [&] {
        pass.Collect(camera);
        pass.Send(camera);
    });
    --depth;
}

bool RenderPass::IsEmpty(const Camera& camera) {
    const FrustumPlanes planes = PlanesOf(camera.cullingMatrix());
    return std::ranges::none_of(Renderer::All(), [&](const Renderer* renderer) { return Sees(camera, planes, renderer); });
}

void RenderPass::Collect(Camera& camera) {
    FindVisible(camera);
    Gather();
    Fill(camera.view());
}

void RenderPass::Send(Camera& camera) {
    const View view = camera.view();
    RenderTexture& target = camera.target ? *camera.target : *Graphics::frame();
    target.BeginDrawing();
    Clear(camera);
    FrameValues values = FrameValues::Of(view);
    if (!camera.fog) values.fog.w = 0;
    values.Send();
    meshBatches_.Upload();
    quadBatches_.Upload(quads_);
    DrawGroups(camera.shadows);
    if (camera.target) target.EndDrawing();
    if (Graphics::measuresBlending) Graphics::CountBlending(quads_, view.worldToClip);
}

void RenderPass::FindVisible(Camera& camera) {
    visible_.clear();
    const FrustumPlanes planes = PlanesOf(camera.cullingMatrix());
    const std::vector<Renderer*>& all = Renderer::All();
    for (size_t i = 0; i < all.size(); ++i) {
        FetchLater(all, i);
        if (Sees(camera, planes, all[i])) visible_.push_back(all[i]);
    }
    for (size_t i = 0; i < visible_.size(); ++i)
        if (visible_[i]->onBeforeDraw.ListenerCount()) visible_[i]->onBeforeDraw.Invoke(camera);
    std::erase_if(visible_, [](const Renderer* renderer) { return !renderer->isActiveAndEnabled(); });
}

void RenderPass::Gather() {
    for (size_t i = 0; i < groupCount_; ++i) groups_[i].members.clear();
    groupCount_ = 0;
    for (Renderer* renderer : visible_) GroupFor(*renderer).members.push_back(renderer);

    sorted_.resize(groupCount_);
    for (uint32_t i = 0; i < groupCount_; ++i) sorted_[i] = i;
    std::sort(sorted_.begin(), sorted_.end(), [this](uint32_t a, uint32_t b) {
        const auto key = [this](uint32_t i) { return std::tuple(groups_[i].layer, groups_[i].isBlended, groups_[i].order, i); };
        return key(a) < key(b);
    });
}

RenderPass::Group& RenderPass::GroupFor(Renderer& renderer) {
    const MeshRenderer* mesh = renderer.AsMesh();
    const Material* material = renderer.material.get();
    const uint64_t materialLook = material ? material->batch() : 0;
    const uint64_t look = renderer.overrides.empty() ? materialLook : renderer.overrides.SharedHash(materialLook);
    const void* source = mesh ? static_cast<const void*>(mesh->mesh.get()) : renderer.texture().get();
    const bool isBlended = !mesh || IsBlended(material);
    const bool castsShadow = mesh && mesh->castsShadow && !isBlended && renderer.sortingLayer >= SortingLayer::Units;
    const auto fits = [&](const Group& group) {
        return group.source == source && group.look == look && group.layer == renderer.sortingLayer && group.order == renderer.sortingOrder &&
               group.isBlended == isBlended && group.castsShadow == castsShadow;
    };
    for (size_t i = groupCount_; i-- > 0;)  // the latest group first: most bullets look like the one before
        if (fits(groups_[i])) return groups_[i];
    if (groupCount_ == groups_.size()) groups_.emplace_back();
    Group& group = groups_[groupCount_++];
    group.layer = renderer.sortingLayer;
    group.isBlended = isBlended;
    group.order = renderer.sortingOrder;
    group.look = look;
    group.source = source;
    group.castsShadow = castsShadow;
    return group;
}

void RenderPass::Fill(const View& view) {
    meshBatches_.Clear();
    quads_.Clear();
    const Group* previous = nullptr;
    for (const uint32_t index : sorted_) {
        Group& group = groups_[index];
        if (group.isMesh()) {
            group.first = meshBatches_.count();
            for (const Renderer* renderer : group.members) meshBatches_.Add(*renderer->AsMesh());
        } else {
            const bool continues = previous && !previous->isMesh() && previous->layer == group.layer;
            if (!continues) quads_.BeginBatch();
            quads_.Use(group.members[0]->texture(), group.members[0]->material);
            for (Renderer* renderer : group.members) renderer->Draw(quads_, view);
            group.end = quads_.batches().size();
        }
        previous = &group;
    }
}

void RenderPass::Clear(const Camera& camera) const {
    if (camera.clearing == Camera::Clearing::None) return;
    glDepthRangef(0, 1);
    glDepthMask(GL_TRUE);
    const Color color = camera.background;
    glClearColor(color.r * color.a, color.g * color.a, color.b * color.a, color.a);
    glClear(camera.clearing == Camera::Clearing::Color ? GL_COLOR_BUFFER_BIT | GL_DEPTH_BUFFER_BIT : GL_DEPTH_BUFFER_BIT);
}

void RenderPass::DrawGroups(bool withShadows) {
    glEnable(GL_DEPTH_TEST);
    glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
    bool shadowsDrawn = !withShadows;
    size_t nextBatch = 0;
    for (const uint32_t index : sorted_) {
        const Group& group = groups_[index];
        if (group.layer >= SortingLayer::Units && !std::exchange(shadowsDrawn, true)) DrawShadows();
        UseSlice(SliceOf(group.layer));
        glDepthMask(!group.isBlended);
        glDepthFunc(GL_LEQUAL);
        (group.isBlended ? glEnable : glDisable)(GL_BLEND);
        if (group.isMesh()) DrawMeshes(group);
        // Groups that differ only in their order share a batch, which was drawn with the first of them.
        else
            for (; nextBatch < group.end; ++nextBatch) quadBatches_.Draw(quads_, quads_.batches()[nextBatch]);
    }
}

void RenderPass::DrawMeshes(const Group& group) {
    const Renderer& renderer = *group.members[0];
    const auto draw = [&] { meshBatches_.Draw(*renderer.AsMesh()->mesh, renderer.material.get(), &renderer.overrides, group.first, group.members.size()); };
    if (group.isBlended) {
        // A transparent mesh shows only its nearest facets, not those behind: a first pass, which writes only depth, finds them.
        glDepthMask(GL_TRUE);
        glColorMask(GL_FALSE, GL_FALSE, GL_FALSE, GL_FALSE);
        draw();
        glColorMask(GL_TRUE, GL_TRUE, GL_TRUE, GL_TRUE);
    }
    draw();
}

void RenderPass::DrawShadows() {
    static std::shared_ptr<Material> shadow;
    if (!shadow && !(shadow = Material::Load("shadow"))) return;
    UseSlice(shadowSlice);
    // All lie at one depth, so that each pixel is darkened once.
    glDepthMask(GL_TRUE);
    glDepthFunc(GL_LESS);
    glEnable(GL_BLEND);
    for (const uint32_t index : sorted_) {
        const Group& group = groups_[index];
        if (group.castsShadow) meshBatches_.Draw(*group.members[0]->AsMesh()->mesh, shadow.get(), nullptr, group.first, group.members.size());
    }
}

}  // namespace Engine
