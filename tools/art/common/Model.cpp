/*
 * Handles the tree of named parts and writes it as one binary glTF file. Node places its mesh and
 * children relative to its parent, and Merged, Resize and CountTriangles walk that tree
 * recursively. For saving, a GltfWriter walks it once in its constructor, gathering JSON fragments
 * in lists and vertex data in one byte buffer, where entries refer to each other by index. Only
 * then are the fragments joined, and Save puts headers, JSON and bytes into the file.
 */
#include "Model.hpp"

#include <cmath>
#include <fstream>
#include <glm/gtc/quaternion.hpp>
#include <limits>
#include <map>
#include <sstream>
#include <stdexcept>
#include <tuple>

namespace Art {

using glm::vec3;

Node& Node::Add(Node child) { return children.emplace_back(std::move(child)); }

void Node::AddPoint(const std::string& pointName, vec3 at, vec3 turned) { Add({.name = pointName, .pos = at, .euler = turned}); }

// Takes the right-hand place; the left one is the same with x negated, and neither is turned.
void Node::AddPoints(const std::string& pointName, vec3 right) {
    AddPoint(pointName + "Left", {-right.x, right.y, right.z});
    AddPoint(pointName + "Right", right);
}

glm::mat4 Node::Matrix() const { return Placed(pos, euler, scale); }

Mesh Node::Merged() const {
    Mesh below = mesh, merged;
    // A child's result is already in this node's coordinates, so this node's matrix is applied
    // once, to its own mesh and everything below together.
    for (const Node& child : children) below.Add(child.Merged());
    merged.Add(below, Matrix());
    return merged;
}

void Node::Resize(float factor) {
    // Scaling places and meshes at every level is enough. With factor 2, a child at x = 1 with a
    // corner at .5 goes from 1.5 to 2 + 1 = 3; changing `scale` as well would apply the factor
    // twice.
    pos *= factor;
    Mesh resized;
    resized.Add(mesh, Placed(vec3(0), vec3(0), vec3(factor)));
    mesh = resized;
    for (Node& child : children) child.Resize(factor);
}

size_t CountTriangles(const Node& root) {
    size_t count = root.mesh.triangles().size();
    for (const Node& child : root.children) count += CountTriangles(child);
    return count;
}

namespace {

// glTF's numbers for what an accessor holds and what a buffer view is for.
enum Component { UnsignedByte = 5121, UnsignedShort = 5123, UnsignedInt = 5125, Float = 5126 };
enum Target { Vertices = 34962, Indices = 34963 };

// Puts values one after the other: Text("[", 1.5f, "]").
template <class... Values>
std::string Text(const Values&... values) {
    std::ostringstream out;
    // Enough digits for a float to be read back as exactly the same value.
    out.precision(std::numeric_limits<float>::max_digits10);
    (out << ... << values);
    return out.str();
}
std::string Text(vec3 v) { return Text('[', v.x, ',', v.y, ',', v.z, ']'); }

// Collects the nodes of a model as JSON and its vertices as bytes. glTF is right-handed:
// x changes its sign on the way out, and with it the winding of the triangles.
class GltfWriter {
public:
    explicit GltfWriter(const Node& root) {
        // Must run first: it fills all the lists joined below. The root is added last, and its
        // index is what the scene names.
        const size_t index = AddNode(root);
        json_ = Text(R"({"asset":{"version":"2.0"},"scene":0,"scenes":[{"nodes":[)", index, R"(]}],"nodes":)", List(nodes_));
        // A model made only of points has no meshes or bytes, and these keys are left out, since
        // glTF doesn't allow empty arrays there.
        if (!meshes_.empty())
            json_ += Text(R"(,"meshes":)", List(meshes_), R"(,"accessors":)", List(accessors_), R"(,"bufferViews":)", List(views_), R"(,"buffers":[{"byteLength":)",
                          bytes_.size(), "}]");
        json_ += '}';
    }

    void Save(const std::filesystem::path& file) {
        // Chunks must be multiples of four bytes long, and JSON may be padded with spaces: 101
        // bytes become 104. This has to happen before the lengths are written.
        json_.resize((json_.size() + 3) / 4 * 4, ' ');
        std::string out = "glTF";
        const size_t binaryChunk = bytes_.empty() ? 0 : 8 + bytes_.size();
        // The total counts the 12 bytes of the file header and 8 bytes of header for each chunk.
        // The buffer needs no padding here, as AddAccessor keeps it aligned.
        PutNumbers(out, {2, uint32_t(12 + 8 + json_.size() + binaryChunk)});
        PutNumbers(out, {uint32_t(json_.size()), 0x4e4f534a});  // "JSON"
        out += json_;
        if (binaryChunk) PutNumbers(out, {uint32_t(bytes_.size()), 0x004e4942});  // "BIN"
        out += bytes_;
        std::ofstream stream(file, std::ios::binary);
        stream.write(out.data(), std::streamsize(out.size()));
        // One check covers opening, writing and flushing, because a stream that failed earlier
        // stays failed.
        if (!stream.flush()) throw std::runtime_error("can't write " + file.string());
    }

private:
    struct Vertex {
        vec3 position, normal;
        std::array<uint8_t, 4> colour;
        // Position, normal and colour all count, so corners that meet at a hard edge or a change
        // of colour stay separate and the shading stays flat.
        auto Key() const { return std::tuple(position.x, position.y, position.z, normal.x, normal.y, normal.z, colour); }
        bool operator<(const Vertex& other) const { return Key() < other.Key(); }
    };

    static std::string List(const std::vector<std::string>& items) {
        std::string result;
        for (const std::string& item : items) result += (result.empty() ? "" : ",") + item;
        return "[" + result + "]";
    }

    static void PutNumbers(std::string& out, std::initializer_list<uint32_t> numbers) {
        // Lowest byte first, whatever the machine's own order, as the format demands.
        for (uint32_t number : numbers)
            for (int shift = 0; shift < 32; shift += 8) out += char(number >> shift & 255);
    }

    // Children come first in the file, so that a node can name them.
    size_t AddNode(const Node& node) {
        std::string json = Text(R"({"name":")", node.name, '"');
        if (node.pos != vec3(0)) json += R"(,"translation":)" + Text(node.pos * vec3(-1, 1, 1));
        if (node.euler != vec3(0)) {
            const glm::quat turn = glm::normalize(glm::quat_cast(glm::mat3(Placed(vec3(0), node.euler))));
            // Mirroring x keeps turns about x and reverses those about y and z, hence the two
            // signs. A yaw of 90 degrees, (0, .707, 0, .707), is written with y = -.707.
            json += Text(R"(,"rotation":[)", turn.x, ',', -turn.y, ',', -turn.z, ',', turn.w, ']');
        }
        if (node.scale != vec3(1)) json += R"(,"scale":)" + Text(node.scale);
        if (!node.mesh.empty()) json += Text(R"(,"mesh":)", AddMesh(node));
        if (!node.children.empty()) {
            std::vector<std::string> children;
            for (const Node& child : node.children) children.push_back(std::to_string(AddNode(child)));
            json += R"(,"children":)" + List(children);
        }
        nodes_.push_back(json + "}");
        // Taken after the push, so it is this node's own index and higher than those of its
        // children.
        return nodes_.size() - 1;
    }

    // Clamping first keeps over-bright paint from wrapping round in a byte; .5 becomes 127.5 and
    // rounds to 128.
    static uint8_t ToByte(float value) { return uint8_t(std::lround(glm::clamp(value, 0.0f, 1.0f) * 255)); }

    static Vertex MakeVertex(const Mesh::Triangle& triangle, size_t corner) {
        const vec3 mirror(-1, 1, 1);
        const Paint& paint = triangle.paint;
        // Adding zero turns -0 into 0: the same corner is written once.
        return {triangle.corners[corner] * mirror + 0.0f, triangle.normal * mirror + 0.0f, {ToByte(paint.r), ToByte(paint.g), ToByte(paint.b), ToByte(1 - paint.glow)}};
    }

    size_t AddMesh(const Node& node) {
        std::map<Vertex, uint32_t> known;
        std::vector<Vertex> vertices;
        std::vector<uint32_t> indices;
        // Two triangles of a flat quad with equal normals and paint share two corners, giving four
        // vertices and six indices.
        for (const Mesh::Triangle& triangle : node.mesh.triangles())
            for (size_t corner : {0, 2, 1}) {
                const Vertex vertex = MakeVertex(triangle, corner);
                // The map offers the next free index, which is kept only if the vertex is new; it
                // must be pushed right away so that index and position in the list agree.
                const auto [place, isNew] = known.try_emplace(vertex, uint32_t(vertices.size()));
                if (isNew) vertices.push_back(vertex);
                indices.push_back(place->second);
            }

        const size_t position = AddPositions(vertices);
        const size_t normal = AddAccessor(vertices, Vertices, Float, "VEC3", "", [](const Vertex& vertex) { return vertex.normal; });
        const size_t colour = AddAccessor(vertices, Vertices, UnsignedByte, "VEC4", R"(,"normalized":true)", [](const Vertex& vertex) { return vertex.colour; });
        // With 65535 vertices the highest index is 65534. The value 65535 itself is reserved in
        // glTF, so one vertex more switches to 32 bits.
        const size_t index = vertices.size() <= std::numeric_limits<uint16_t>::max()
                                 ? AddAccessor(indices, Indices, UnsignedShort, "SCALAR", "", [](uint32_t value) { return uint16_t(value); })
                                 : AddAccessor(indices, Indices, UnsignedInt, "SCALAR", "", [](uint32_t value) { return value; });
        meshes_.push_back(Text(R"({"name":")", node.name, R"(","primitives":[{"attributes":{"POSITION":)", position, R"(,"NORMAL":)", normal, R"(,"COLOR_0":)", colour,
                               R"(},"indices":)", index, "}]}"));
        return meshes_.size() - 1;
    }

    size_t AddPositions(const std::vector<Vertex>& vertices) {
        // Starts inside out, so that the first vertex sets both bounds. There is at least one,
        // because AddNode skips empty meshes. glTF requires these bounds for positions.
        vec3 low(std::numeric_limits<float>::max()), high(std::numeric_limits<float>::lowest());
        for (const Vertex& vertex : vertices) {
            low = glm::min(low, vertex.position);
            high = glm::max(high, vertex.position);
        }
        const std::string bounds = Text(R"(,"min":)", Text(low), R"(,"max":)", Text(high));
        return AddAccessor(vertices, Vertices, Float, "VEC3", bounds, [](const Vertex& vertex) { return vertex.position; });
    }

    template <class T, class Get>
    size_t AddAccessor(const std::vector<T>& items, Target target, Component component, std::string_view type, std::string_view more, Get get) {
        const size_t offset = bytes_.size();
        for (const T& item : items) {
            // The type that `get` returns decides how many bytes each item takes, so it must agree
            // with `component` and `type`.
            const auto value = get(item);
            bytes_.append(reinterpret_cast<const char*>(&value), sizeof value);
        }
        views_.push_back(Text(R"({"buffer":0,"byteOffset":)", offset, R"(,"byteLength":)", bytes_.size() - offset, R"(,"target":)", int(target), '}'));
        // Pads after the view has noted its length, so that the next one begins aligned: three
        // 16-bit indices are listed as 6 bytes and take up 8.
        bytes_.resize((bytes_.size() + 3) / 4 * 4);
        accessors_.push_back(
            Text(R"({"bufferView":)", views_.size() - 1, R"(,"componentType":)", int(component), R"(,"count":)", items.size(), R"(,"type":")", type, '"', more, '}'));
        return accessors_.size() - 1;
    }

    std::vector<std::string> nodes_, meshes_, accessors_, views_;
    std::string json_, bytes_;
};

}  // namespace

// Everything is collected in memory before the file is opened.
void SaveModel(const std::filesystem::path& file, const Node& root) { GltfWriter(root).Save(file); }

}  // namespace Art
