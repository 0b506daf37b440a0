/*
 * Reads binary glTF files into a flat list of nodes with their triangles, and finds a node by a
 * path such as "Mantis/Hull". Model::Find splits the name into file and node path, LoadFile
 * fetches the file or takes it from a short list, and GltfReader walks the node tree. On the way,
 * the right-handed data is mirrored in x, which touches positions, normals, rotations and the
 * order of corners alike; changing one without the others would turn surfaces inside out or tilt
 * parts. Faults in a file are thrown through Fail, and LoadFile wraps the reading in Guard.
 */
#include "engine/graphics/Model.hpp"

#include <algorithm>
#include <cstring>
#include <deque>
#include <stdexcept>
#include <unordered_set>

#include "engine/assets/Assets.hpp"
#include "engine/core/Format.hpp"
#include "engine/core/JsonValue.hpp"
#include "engine/core/Log.hpp"

namespace Engine {

namespace {

[[noreturn]] void Fail(const std::string& what) { throw std::runtime_error(what); }

uint32_t ReadNumber(std::string_view bytes, size_t at) {
    uint32_t number = 0;
    if (at + 4 > bytes.size()) Fail("the file is cut off");
    // Copies the bytes instead of casting the pointer, since at may not be a multiple of 4.
    std::memcpy(&number, bytes.data() + at, 4);
    return number;
}

// Reads a file's nodes and their triangles. Whatever a modelling program writes about materials, cameras
// and animation is left out; a missing colour is white.
class GltfReader {
public:
    // Walks the chunks after the 12-byte header; each has 8 bytes of length and kind before its
    // data. bytes_ points into the given text, which must outlive the reader.
    explicit GltfReader(std::string_view file) {
        if (ReadNumber(file, 0) != 0x46546C67) Fail("it is no glTF binary");
        for (size_t at = 12; at + 8 <= file.size();) {
            const size_t length = ReadNumber(file, at);
            const uint32_t kind = ReadNumber(file, at + 4);
            if (at + 8 + length > file.size()) Fail("the file is cut off");
            const std::string_view chunk = file.substr(at + 8, length);
            if (kind == 0x4E4F534A) json_ = ParseJson(chunk);
            else if (kind == 0x004E4942) bytes_ = chunk;
            // A chunk at 12 with 20 bytes of data is followed by one at 40.
            at += 8 + length;
        }
    }

    // Each node once, parents before their children, otherwise in the file's order.
    Model Read() {
        struct Step {
            int64_t node;
            int parent;
        };
        std::vector<Step> waiting;  // the next one last
        // Pushes from the last to the first, so that the first is taken next. For children A and
        // B, A comes out, then all below A, then B.
        const auto add = [&waiting](const JsonValue* nodes, int parent) {
            for (size_t i = nodes ? nodes->items.size() : 0; i-- > 0;) waiting.push_back({nodes->items[i].AsInt(), parent});
        };
        add(Item(json_, "scenes", Number(json_, "scene", 0)).Find("nodes"), -1);
        std::unordered_set<const JsonValue*> known;
        while (!waiting.empty()) {
            const Step step = waiting.back();
            waiting.pop_back();
            const JsonValue& json = Item(json_, "nodes", step.node);
            // This also stops a node that is its own ancestor, which would otherwise keep the loop
            // going for ever.
            if (!known.insert(&json).second) Fail("one of its nodes has several parents");
            add(json.Find("children"), AddNode(json, step.parent));
        }
        return std::move(model_);
    }

private:
    enum Kind { Byte = 5120, UnsignedByte, Short, UnsignedShort, UnsignedInt = 5125, Float };

    // Where the values of an accessor lie.
    struct Values {
        const char* data;
        size_t count, stride;
        int component;
        int parts;

        // Whole numbers stand for fractions here: 51 as an UnsignedByte gives 0.2. Kinds without a
        // case fail.
        float Get(size_t index, int part) const {
            const char* at = data + index * stride;
            switch (component) {
                case UnsignedByte: return float(uint8_t(at[part])) / 255;
                case UnsignedShort: return float(Whole<uint16_t>(at, part)) / 65535;
                case Float: return Whole<float>(at, part);
                default: FailAbout(component);
            }
        }
        Vector3 Get3(size_t index) const { return {Get(index, 0), Get(index, 1), Get(index, 2)}; }
        uint32_t GetIndex(size_t index) const {
            const char* at = data + index * stride;
            switch (component) {
                case UnsignedByte: return uint8_t(*at);
                case UnsignedShort: return Whole<uint16_t>(at, 0);
                case UnsignedInt: return Whole<uint32_t>(at, 0);
                default: FailAbout(component);
            }
        }
        template <class T>
        static T Whole(const char* at, int part) {
            T value;
            std::memcpy(&value, at + size_t(part) * sizeof(T), sizeof(T));
            return value;
        }
    };

    [[noreturn]] static void FailAbout(int component) { Fail(Format("values of kind {0} aren't known there", component)); }

    static size_t SizeOf(int component) {
        switch (component) {
            case Byte:
            case UnsignedByte: return 1;
            case Short:
            case UnsignedShort: return 2;
            case UnsignedInt:
            case Float: return 4;
            default: FailAbout(component);
        }
    }

    // Whole numbers up to 4,000,000,000, so that sums and products of them can't overflow.
    static int64_t Number(const JsonValue& json, std::string_view name, int64_t fallback) {
        const JsonValue* value = json.Find(name);
        if (!value) return fallback;
        const int64_t number = value->AsInt();
        if (!value->IsNumber() || number < 0 || number > 4'000'000'000) Fail(Format("{0} can't be {1}", name, value->Describe()));
        return number;
    }

    static const JsonValue& Item(const JsonValue& json, std::string_view list, int64_t index) {
        const JsonValue* items = json.Find(list);
        if (!items || index < 0 || size_t(index) >= items->items.size()) Fail(Format("number {0} is missing in {1}", index, list));
        return items->items[size_t(index)];
    }

    // parts: how many numbers a value must have at least
    Values Find(int64_t accessor, int parts) const {
        const JsonValue& about = Item(json_, "accessors", accessor);
        const JsonValue& view = Item(json_, "bufferViews", Number(about, "bufferView", -1));
        const JsonValue* type = about.Find("type");
        Values values{};
        values.component = int(Number(about, "componentType", 0));
        values.count = size_t(Number(about, "count", 0));
        values.parts = !type || type->text == "SCALAR" ? 1 : type->text == "VEC2" ? 2 : type->text == "VEC3" ? 3 : 4;
        if (values.parts < parts) Fail("a place, direction or colour needs three numbers");
        const size_t size = size_t(values.parts) * SizeOf(values.component);
        values.stride = size_t(Number(view, "byteStride", int64_t(size)));
        const size_t start = size_t(Number(view, "byteOffset", 0) + Number(about, "byteOffset", 0));
        // With no values, data stays null; the loops over count never touch it.
        if (!values.count) return values;
        // The count is checked first, so that the product after it can't overflow. The last value
        // needs only its own size: 3 values of 12 bytes, 16 apart from 100 on, end at 100 + 32 +
        // 12 = 144.
        if (values.count > bytes_.size() || start + (values.count - 1) * values.stride + size > bytes_.size()) Fail("the file is cut off");
        values.data = bytes_.data() + start;
        return values;
    }

    // Returns the node's number, which its children get as their parent. Children are added later
    // by Read and not from here, so the reference to the new node holds throughout.
    int AddNode(const JsonValue& json, int parent) {
        Model::Node& node = model_.nodes.emplace_back();
        if (const JsonValue* name = json.Find("name")) node.name = name->text;
        node.parent = parent;
        // The parent's place is already relative to the model because parents are read first, so
        // one product is enough.
        node.place = (parent < 0 ? Matrix4(1) : model_.nodes[size_t(parent)].place) * LocalPlace(json);
        if (const JsonValue* mesh = json.Find("mesh"))
            if (const JsonValue* primitives = Item(json_, "meshes", mesh->AsInt()).Find("primitives"))
                for (const JsonValue& primitive : primitives->items) AddTriangles(node, primitive);
        return int(model_.nodes.size()) - 1;
    }

    // The file is right-handed: x changes its sign.
    static Matrix4 LocalPlace(const JsonValue& json) {
        const auto read = [&json](std::string_view name, auto value) {
            const JsonValue* list = json.Find(name);
            for (int i = 0; list && i < value.length() && size_t(i) < list->items.size(); ++i) value[i] = float(list->items[size_t(i)].AsDouble());
            return value;
        };
        if (const JsonValue* matrix = json.Find("matrix"); matrix && matrix->items.size() == 16) {
            Matrix4 place;
            // Mirroring x on both sides flips the entries where just one of column and row is x:
            // place[3][0], the x of the position, changes its sign, place[0][0] doesn't.
            for (int i = 0; i < 16; ++i) place[i / 4][i % 4] = float(matrix->items[size_t(i)].AsDouble()) * ((i / 4 == 0) != (i % 4 == 0) ? -1.0f : 1.0f);
            return place;
        }
        const Vector3 position = read("translation", Vector3(0)), scale = read("scale", Vector3(1));
        const Vector4 turn = read("rotation", Vector4(0, 0, 0, 1));
        // The file gives a rotation as x, y, z, w. Mirrored in x, a turn about x stays as it is
        // and turns about y and z go the other way.
        return MakeMatrix({-position.x, position.y, position.z}, Quaternion(turn.w, turn.x, -turn.y, -turn.z), scale);
    }

    void AddTriangles(Model::Node& node, const JsonValue& primitive) const {
        const JsonValue* attributes = primitive.Find("attributes");
        const JsonValue* position = attributes ? attributes->Find("POSITION") : nullptr;
        if (!position || Number(primitive, "mode", 4) != 4) return;
        const Values positions = Find(position->AsInt(), 3);
        if (positions.component != Float) Fail("its positions are no floating-point numbers");
        // A node may have several primitives in one list, so later indices are shifted by the
        // vertices already there.
        const uint32_t first = uint32_t(node.vertices.size());
        // Until NORMAL and COLOR_0 are read, the facet points up and is white; a primitive without
        // them keeps that.
        for (size_t i = 0; i < positions.count; ++i) node.vertices.push_back({positions.Get3(i) * Vector3(-1, 1, 1), {0, 127, 0, 0}, {255, 255, 255, 255}});
        if (const JsonValue* normal = attributes->Find("NORMAL")) ReadNormals(node, first, Find(normal->AsInt(), 3));
        if (const JsonValue* color = attributes->Find("COLOR_0")) ReadColors(node, first, Find(color->AsInt(), 3));

        const JsonValue* list = primitive.Find("indices");
        const Values indices = list ? Find(list->AsInt(), 1) : Values{};
        const size_t count = list ? indices.count : positions.count;
        // Corners that don't fill a triangle are dropped: of 7, the seventh. The last two corners
        // change places because the mirrored x would otherwise turn the triangle's front to the
        // back.
        for (size_t i = 0; i + 2 < count; i += 3)
            for (const size_t corner : {i, i + 2, i + 1}) {
                const uint32_t index = list ? indices.GetIndex(corner) : uint32_t(corner);
                if (index >= positions.count) Fail("a triangle has a corner that isn't there");
                node.indices.push_back(first + index);
            }
    }

    static void ReadNormals(Model::Node& node, uint32_t first, const Values& normals) {
        for (size_t i = 0; i < normals.count && first + i < node.vertices.size(); ++i) {
            const Vector3 normal = normals.Get3(i) * Vector3(-1, 1, 1);
            // Clamped first, since 1.01 * 127 rounds to 128, which an int8_t can't hold.
            for (int part = 0; part < 3; ++part) node.vertices[first + i].normal[size_t(part)] = int8_t(std::lround(std::clamp(normal[part], -1.0f, 1.0f) * 127));
        }
    }

    // Colours of three parts leave the fourth at 255, which marks a lit surface.
    static void ReadColors(Model::Node& node, uint32_t first, const Values& colors) {
        for (size_t i = 0; i < colors.count && first + i < node.vertices.size(); ++i)
            for (int part = 0; part < colors.parts; ++part)
                node.vertices[first + i].color[size_t(part)] = uint8_t(std::lround(std::clamp(colors.Get(i, part), 0.0f, 1.0f) * 255));
    }

    JsonValue json_;
    std::string_view bytes_;
    Model model_;
};

// Keeps the latest few files, since a template asks for parts of several models in turn. Once the meshes are made, no file is
// needed any more.
std::shared_ptr<const Model> LoadFile(const std::string& file) {
    constexpr size_t kept = 4;
    static std::deque<std::pair<std::string, std::shared_ptr<const Model>>> latest;
    // A hit doesn't move the file to the front, so the one that was loaded first goes first.
    for (const auto& [known, model] : latest)
        if (known == file) return model;
    const std::optional<std::string> bytes = Assets::ReadText(file);
    if (!bytes) return nullptr;
    std::shared_ptr<const Model> model;
    Guard(file, [&] { model = Model::Read(*bytes); });
    // A null model is kept too, so a file that gave none isn't read again while it is on the list.
    latest.emplace_front(file, model);
    if (latest.size() > kept) latest.pop_back();
    return model;
}

int FindNode(const Model& model, std::string_view path) {
    // "Arm/Hand": Hand below Arm; steps between them may be left out.
    int above = -1;
    while (true) {
        const size_t slash = path.find('/');
        const std::string_view name = path.substr(0, slash);
        int found = -1;
        for (size_t i = 0; i < model.nodes.size() && found < 0; ++i)
            if (model.nodes[i].name == name && (above < 0 || model.IsAtOrBelow(int(i), above))) found = int(i);
        // The first node that fits a step is kept for the next one, with no way back to a later
        // node of the same name.
        if (found < 0 || slash == path.npos) return found;
        above = found;
        path.remove_prefix(slash + 1);
    }
}

}  // namespace

std::shared_ptr<const Model> Model::Read(std::string_view file) { return std::make_shared<Model>(GltfReader(file).Read()); }

// Climbs from node through its parents. The parent of a root is -1, so above = -1 is true for each
// node.
bool Model::IsAtOrBelow(int node, int above) const {
    while (node >= 0 && node != above) node = nodes[size_t(node)].parent;
    return node == above;
}

// Tries ever longer file names: for "ground/CoastA" first ground.glb with a node CoastA in it,
// then ground/CoastA.glb, each in art/models/ before art/. A file that lacks the node doesn't end
// the search.
Model::Part Model::Find(std::string_view name) {
    for (size_t slash = name.find('/');; slash = name.find('/', slash + 1)) {
        for (const char* folder : {"art/models/", "art/"}) {
            const std::shared_ptr<const Model> model = LoadFile(folder + std::string(name.substr(0, slash)) + ".glb");
            if (!model) continue;
            if (slash == name.npos) return {model, -1};
            if (const int node = FindNode(*model, name.substr(slash + 1)); node >= 0) return {model, node};
        }
        if (slash == name.npos) return {};
    }
}

}  // namespace Engine
