/*
 * Builds a small binary glTF file in memory and checks what reading makes of it: meshes and places
 * found by name with x mirrored, an exception from Model::Read for damaged bytes, and from
 * Mesh::Load a null with a logged error. ShipFile makes the good file, and broken ones by swapping
 * one piece of its JSON. Files that are loaded by name are written through an AssetFolder first,
 * while Model::Read takes the bytes directly.
 */
#include "engine/graphics/Model.hpp"

#include <gtest/gtest.h>

#include "AssetFolder.hpp"
#include "ExpectNear.hpp"
#include "engine/core/Log.hpp"

using namespace Engine;

namespace {

// Appends the bytes as they lie in memory, so the type of the loop variable at the call decides
// how wide a number gets in the file.
void Put(std::string& to, const auto& value) { to.append(reinterpret_cast<const char*>(&value), sizeof value); }

// A ship with one wing, whose single triangle looks up; as a modelling program writes it, right-handed.
// replaced, by: a piece of its description that is a lie
std::string ShipFile(std::string_view replaced = {}, std::string_view by = {}) {
    std::string data;
    for (const float value : {0.f, 0.f, 0.f, 0.f, 0.f, 2.f, 3.f, 0.f, 0.f}) Put(data, value);  // counter-clockwise from above
    for (int i = 0; i < 3; ++i)
        for (const float value : {0.f, 1.f, 0.f}) Put(data, value);
    for (int i = 0; i < 3; ++i)
        for (const uint8_t value : {255, 128, 0, 0}) Put(data, value);
    // The fourth index only fills the block up to 8 bytes; the accessor counts three.
    for (const uint16_t index : {0, 1, 2, 0}) Put(data, index);
    std::string json =
        R"({"scenes":[{"nodes":[0]}],"nodes":[{"name":"Ship","children":[1]},)"
        R"({"name":"Wing","mesh":0,"translation":[-4,0,5],"rotation":[0,0.70710678,0,0.70710678],"children":[2]},{"name":"Gun","translation":[-1,0,0]}],)"
        R"("meshes":[{"primitives":[{"attributes":{"POSITION":0,"NORMAL":1,"COLOR_0":2},"indices":3}]}],"accessors":[)"
        R"({"bufferView":0,"componentType":5126,"count":3,"type":"VEC3"},{"bufferView":1,"componentType":5126,"count":3,"type":"VEC3"},{"bufferView":2,"count":3,"componentType":5121,"type":"VEC4","normalized":true},{"bufferView":3,"componentType":5123,"count":3,"type":"SCALAR"}],"bufferViews":[)"
        R"({"byteLength":36},{"byteOffset":36,"byteLength":36},{"byteOffset":72,"byteLength":12},{"byteOffset":84,"byteLength":8}]})";
    // Only the first match is replaced, so a text that occurs several times, such as the count,
    // changes in the first accessor.
    if (!replaced.empty()) json.replace(json.find(replaced), replaced.size(), by);
    json.resize((json.size() + 3) / 4 * 4, ' ');
    std::string file = "glTF";
    // 28 is the 4 letters, these four numbers and the two before the data, all in bytes; the
    // lengths must be taken after the JSON is padded.
    for (const uint32_t number : {2u, uint32_t(28 + json.size() + data.size()), uint32_t(json.size()), 0x4E4F534Au}) Put(file, number);
    file += json;
    for (const uint32_t number : {uint32_t(data.size()), 0x004E4942u}) Put(file, number);
    return file + data;
}

TEST(Model, PartsAndPointsAreFoundByNameInTheGamesSpace) {
    const AssetFolder assets;
    assets.Write("art/models/TestShip.glb", ShipFile());
    const std::shared_ptr<const Mesh> whole = Mesh::Load("TestShip"), wing = Mesh::Load("TestShip/Wing");
    ASSERT_TRUE(whole && wing);
    ASSERT_EQ(wing->indices().size(), 3u);

    // x points the other way, and the triangle still looks up.
    const auto corner = [](const Mesh& mesh, size_t i) { return mesh.vertices()[mesh.indices()[i]].position; };
    ExpectNear(wing->min(), {-3, 0, 0});
    ExpectNear(wing->max(), {0, 0, 2});
    // Mirroring x alone would make this product point down: (0, 0, 2) x (-3, 0, 0) has y = -6. So
    // the order of the corners has to turn as well.
    ExpectNear(Normalize(glm::cross(corner(*wing, 1) - corner(*wing, 0), corner(*wing, 2) - corner(*wing, 0))), {0, 1, 0});
    EXPECT_EQ(wing->vertices()[0].normal[1], 127);
    EXPECT_EQ(wing->vertices()[0].color, (std::array<uint8_t, 4>{255, 128, 0, 0}));

    // A quarter turn to the left in the file is one to the right in the game.
    const std::optional<ModelPlace> place = ModelPoint("TestShip/Wing"), gun = ModelPoint("TestShip/Gun");
    ASSERT_TRUE(place && gun);
    ExpectNear(place->position, {4, 0, 5});
    ExpectNear(ToEuler(place->rotation), {0, 270, 0});
    ExpectNear(gun->position, place->position + place->rotation * Vector3(1, 0, 0));
    // The whole ship holds the wing in its place: its corner (0, 0, 2) turns to (-2, 0, 0) and
    // (-3, 0, 0) to (0, 0, -3), and with (4, 0, 5) added the lowest x and z are both 2.
    ExpectNear(whole->min(), {2, 0, 2});

    EXPECT_FALSE(Mesh::Load("TestShip/Tail"));
    EXPECT_FALSE(ModelPoint("TestShip/Tail"));
    EXPECT_FALSE(Mesh::Load("NoShip"));
}

TEST(Model, ABrokenFileIsToldAndNothingElse) {
    const std::string file = ShipFile();
    // Cuts fall in the header, the JSON and the data; the full length is never reached.
    for (size_t length = 0; length < file.size(); length += 3) EXPECT_ANY_THROW(Model::Read(std::string_view(file).substr(0, length))) << length;
    const std::pair<const char*, const char*> lies[] = {
        {R"("count":3,"componentType":5121)", R"("count":9,"componentType":5126)"},                       // reaches over the end of the file
        {R"("count":3,"type":"VEC3")", R"("count":3,"type":"SCALAR")"},                                   // places of one number
        {R"("componentType":5123,"count":3,"type":"SCALAR")", R"("componentType":5120,"count":8,"type":"SCALAR")"},  // corners of an unknown kind
        {R"({"byteLength":36})", R"({"byteStride":-1})"},
        {R"("byteOffset":36)", R"("byteOffset":-2)"},
        {R"("count":3)", R"("count":"three")"},
        {R"("name":"Gun")", R"("name":"Gun","children":[0])"},  // the ship hangs on its own gun
    };
    for (const auto& [truth, lie] : lies) EXPECT_ANY_THROW(Model::Read(ShipFile(truth, lie))) << lie;

    const AssetFolder assets;
    assets.Write("art/models/BrokenShip.glb", "glTF, more or less");
    LogCapture log;
    EXPECT_FALSE(Mesh::Load("BrokenShip"));
    EXPECT_NE(log.errors().find("art/models/BrokenShip.glb"), std::string::npos) << log.errors();
}

}  // namespace
