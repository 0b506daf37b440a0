// Cuts the installed Noto Sans CJK SC down to assets/fonts/Regular.otf and Bold.otf.
//     make-fonts assets
#include <fontconfig/fontconfig.h>
#include <hb-subset.h>
#include <hb.h>

#include <cstdio>
#include <filesystem>
#include <fstream>
#include <memory>
#include <stdexcept>
#include <string>

#include "Characters.hpp"

namespace {

constexpr const char* kFamily = "Noto Sans CJK SC";

template <auto Free>
struct Freer {
    void operator()(auto* thing) const { Free(thing); }
};
using Pattern = std::unique_ptr<FcPattern, Freer<FcPatternDestroy>>;
using Face = std::unique_ptr<hb_face_t, Freer<hb_face_destroy>>;
using Blob = std::unique_ptr<hb_blob_t, Freer<hb_blob_destroy>>;
using SubsetInput = std::unique_ptr<hb_subset_input_t, Freer<hb_subset_input_destroy>>;

// The installed font of that weight: a collection file, in which each language's shapes have a number.
Face FindFace(int weight) {
    Pattern wanted(FcPatternBuild(nullptr, FC_FAMILY, FcTypeString, kFamily, FC_WEIGHT, FcTypeInteger, weight, nullptr));
    FcConfigSubstitute(nullptr, wanted.get(), FcMatchPattern);
    FcDefaultSubstitute(wanted.get());
    FcResult result;
    Pattern found(FcFontMatch(nullptr, wanted.get(), &result));

    FcChar8 *family = nullptr, *file = nullptr;
    int index = 0, foundWeight = 0;
    if (!found || FcPatternGetString(found.get(), FC_FAMILY, 0, &family) != FcResultMatch || std::string(reinterpret_cast<char*>(family)) != kFamily ||
        FcPatternGetInteger(found.get(), FC_WEIGHT, 0, &foundWeight) != FcResultMatch || foundWeight != weight ||
        FcPatternGetString(found.get(), FC_FILE, 0, &file) != FcResultMatch || FcPatternGetInteger(found.get(), FC_INDEX, 0, &index) != FcResultMatch) {
        throw std::runtime_error(std::string(kFamily) + " is not installed in this weight (packages fonts-noto-cjk and fonts-noto-cjk-extra)");
    }
    Blob blob(hb_blob_create_from_file_or_fail(reinterpret_cast<char*>(file)));
    if (!blob) throw std::runtime_error(std::string("can't read ") + reinterpret_cast<char*>(file));
    return Face(hb_face_create(blob.get(), unsigned(index)));
}

void Fill(hb_set_t* set, std::initializer_list<hb_codepoint_t> values) {
    hb_set_clear(set);
    for (hb_codepoint_t value : values) hb_set_add(set, value);
}

// Keeps the shapes for Simplified Chinese only, and of the layout rules those that our texts use.
SubsetInput DescribeSubset() {
    SubsetInput input(hb_subset_input_create_or_fail());
    if (!input) throw std::bad_alloc();
    Art::AddCharacters(hb_subset_input_unicode_set(input.get()));
    Fill(hb_subset_input_set(input.get(), HB_SUBSET_SETS_LAYOUT_FEATURE_TAG), {HB_TAG('k', 'e', 'r', 'n'), HB_TAG('l', 'i', 'g', 'a'), HB_TAG('c', 'c', 'm', 'p')});
    for (hb_tag_t vertical : {HB_TAG('v', 'h', 'e', 'a'), HB_TAG('v', 'm', 't', 'x'), HB_TAG('V', 'O', 'R', 'G')}) {
        hb_set_add(hb_subset_input_set(input.get(), HB_SUBSET_SETS_DROP_TABLE_TAG), vertical);
    }
    hb_set_add_range(hb_subset_input_set(input.get(), HB_SUBSET_SETS_NAME_ID), 0, 14);  // copyright to licence
    return input;
}

void MakeFont(const std::filesystem::path& file, int weight) {
    Face whole = FindFace(weight);
    Face subset(hb_subset_or_fail(whole.get(), DescribeSubset().get()));
    if (!subset) throw std::runtime_error("can't make " + file.string());
    Blob blob(hb_face_reference_blob(subset.get()));
    unsigned length = 0;
    const char* data = hb_blob_get_data(blob.get(), &length);
    std::ofstream out(file, std::ios::binary);
    if (!out.write(data, length).flush()) throw std::runtime_error("can't write " + file.string());
    std::printf("%s: %u glyphs, %.1f MB\n", file.c_str(), hb_face_get_glyph_count(subset.get()), length / 1e6);
}

}  // namespace

int main(int count, char** arguments) try {
    if (count != 2) throw std::runtime_error("usage: make-fonts ASSETS");
    std::filesystem::path folder = std::filesystem::path(arguments[1]) / "fonts";
    std::filesystem::create_directories(folder);
    MakeFont(folder / "Regular.otf", FC_WEIGHT_REGULAR);
    MakeFont(folder / "Bold.otf", FC_WEIGHT_BLACK);  // headings, numbers and buttons have to carry
} catch (const std::exception& error) {
    std::fprintf(stderr, "make-fonts: %s\n", error.what());
    return 1;
}
