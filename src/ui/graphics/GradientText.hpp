// Colours a text from one side to the other: every character by itself, or the text as a whole. Change the colours at any time.
#pragma once
#include "config/Names.hpp"
#include "engine/core/Enum.hpp"
#include "engine/ui/Graphic.hpp"

namespace Kestrune::UI {

class GradientText : public MeshEffect {
public:
    MEMBER_ENUM(Whole, EveryLine, Whole)  // colours each group of m_Everyword vertices by itself, or the whole text
    MEMBER_ENUM(GradientType, TopToDown, DownToTop, LeftToRight, RightToLeft, LeftSlope, RightSlope)

    Color OneColor = Color::white;  // where the gradient begins
    Color TwoColor = Color::black;
    Whole m_Whole = Whole::EveryLine;
    GradientType m_GradientType = GradientType::TopToDown;
    int m_Everyword = 6;  // vertices in a group: 6 are a character
    FIELDS(OneColor, TwoColor, m_Whole, m_GradientType, m_Everyword)

    void Modify(std::vector<DrawVertex>& triangles) override;

private:
    void ColorGroup(std::span<DrawVertex> group) const;
    float ShareAt(Vector2 place, Vector2 low, Vector2 high) const;
};

}  // namespace Kestrune::UI
