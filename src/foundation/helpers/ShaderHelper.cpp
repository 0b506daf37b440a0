/*
 * Warms up the shader collections one after another and gives the frame back after each, so that
 * the work is spread out.
 */
#include "foundation/helpers/ShaderHelper.hpp"

#include "engine/graphics/Shader.hpp"

namespace Kestrune::Common {

Routine ShaderHelper::WarmUpAsync(IProgressCollection* progressColl, int32_t progressSegment) {
    const std::vector<std::shared_ptr<const ShaderCollection>> collections = ShaderCollection::LoadAll("WarmupShaderVariants");
    for (size_t i = 0; i < collections.size(); ++i) {
        collections[i]->WarmUp();
        // Counts from one, so the last of four collections reports 1, not 0.75.
        if (progressColl) progressColl->SetProgress(progressSegment, float(i + 1) / float(collections.size()));
        co_await NextFrame();
    }
    Shader::ReleaseCompiler();
}

}  // namespace Kestrune::Common
