/*
 * Builds the tree of scene objects for one model. Build first makes an object for each node from
 * the tops down, then gives the nodes their renderers, and last adds the clips. Three tables join
 * these passes: objects and paths are indexed by node number, while meshes and materials are kept
 * so that repeated uses share one. The finished meshes, materials and clips are handed to the
 * file's store.
 */
namespace Motor;

/// <summary>Makes a template of a model: one object per node, below a root that plays its clips.</summary>
internal sealed class ModelBuilder
{
    const int MostLevels = 256;

    readonly AssetFile file;
    readonly GltfFile model;
    readonly SceneObject[] objects;
    readonly string[] paths;
    readonly Dictionary<(int, int), Mesh> meshes = [];
    readonly Dictionary<string, Material> materials = [];

    ModelBuilder(AssetFile file, GltfFile model)
    {
        this.file = file;
        this.model = model;
        objects = new SceneObject[model.Nodes.Length];
        paths = new string[model.Nodes.Length];
    }

    public static SceneObject Build(AssetFile file, GltfFile model)
    {
        var builder = new ModelBuilder(file, model);
        var root = Templates.Make(file.Name);
        foreach (var node in model.Tops)
            builder.AddNode(node, root, "", 1);
        // Waits until the whole tree stands, because a skin may name bones anywhere in it.
        for (var node = 0; node < model.Nodes.Length; node++)
            builder.Dress(node);
        if (model.Clips.Length > 0)
            builder.AddClips(root.Add<ClipPlayer>());
        return root;
    }

    void AddNode(int index, SceneObject parent, string above, int level)
    {
        // Bounds the recursion below, so that a very deep model gives an error that can be caught
        // and not a stack overflow.
        if (level > MostLevels)
            throw new InvalidDataException($"its nodes stand on more than {MostLevels} levels");
        // A node already made has two parents, is named twice by one, or is part of a ring; this
        // also ends the walk around a ring.
        if (objects[index] != null)
            throw new InvalidDataException($"its node {index} stands in two places");

        var node = model.Nodes[index];
        objects[index] = new SceneObject(node.Name, parent) { LocalPosition = node.At, LocalRotation = node.Turn, LocalScale = node.Scale };
        // The root's name is left out: a node "leg" below the top "hips" has the path "hips/leg".
        // AddClips names its targets by these paths, so they must be those seen from the root,
        // where the player sits.
        paths[index] = above + node.Name;
        foreach (var child in node.Children)
            AddNode(child, objects[index], paths[index] + "/", level + 1);
    }

    void Dress(int index)
    {
        if (model.Nodes[index].Mesh is not { } mesh)
            return;

        // A renderer has one material, so further parts sit on objects of their own.
        for (var part = 0; part < model.Meshes[mesh].Length; part++)
        {
            var shader = model.Meshes[mesh][part].Shader;
            // The first part sits on the node itself; each further one gets a child named after
            // the last element of its shader, without a shift or turn of its own.
            var owner = part == 0 ? objects[index] : new SceneObject(AssetPath.LastElement(shader), objects[index]);
            owner.Add(RendererFor(model.Nodes[index], mesh, part)).SharedMaterial = MaterialOf(shader);
        }
    }

    Renderer RendererFor(GltfNode node, int mesh, int part)
    {
        if (node.Skin is not { } number)
            return new MeshRenderer { Mesh = MeshOf(mesh, part) };

        var skin = model.Skins[number];
        var skinned = MeshOf(mesh, part);
        var last = skin.Joints.Length - 1;
        // Weights hold positions in the skin's joints list, not node numbers, so the largest of
        // the four must not pass the last joint.
        if (skinned.Weights.Any(bones => Math.Max(Math.Max(bones.A, bones.B), Math.Max(bones.C, bones.D)) > last))
            throw new InvalidDataException("a corner hangs on a bone that is not there");

        skinned.ToBones = skin.ToBones;
        // Bones follow the order of the joints list, as ToBones does; the two must stay in step.
        return new SkinnedRenderer { Mesh = skinned, Bones = Array.ConvertAll(skin.Joints, joint => objects[joint]) };
    }

    Mesh MeshOf(int mesh, int part)
    {
        // Nodes that name the same mesh share one Mesh per part, so a change to it shows on all of
        // them.
        if (meshes.TryGetValue((mesh, part), out var made))
            return made;

        var from = model.Meshes[mesh][part];
        made = new Mesh { Name = file.Name, Vertices = from.Vertices, Normals = from.Normals, Uv = from.Uv, Colors = from.Colors, Triangles = from.Triangles, Weights = from.Weights };
        file.Store.Own(made);
        return meshes[(mesh, part)] = made;
    }

    Material MaterialOf(string shader)
    {
        // The material's name in the model is also the shader's name and the key here, so parts
        // with equal names share one material.
        if (materials.TryGetValue(shader, out var made))
            return made;

        made = new Material(Shader.FindFor(file.Path, shader)) { Name = shader };
        file.Store.Own(made);
        return materials[shader] = made;
    }

    void AddClips(ClipPlayer player)
    {
        foreach (var from in model.Clips)
        {
            var clip = new Clip(from.Name, from.Length, from.Wrap);
            foreach (var track in from.Tracks)
            {
                // A track fills one of the three lists, and the node number becomes a path because
                // clips know nothing of the model's numbering.
                if (track.At != null)
                    clip.AddPlaces(paths[track.Node], track.Times, track.At);
                if (track.Turns != null)
                    clip.AddTurns(paths[track.Node], track.Times, track.Turns);
                if (track.Scales != null)
                    clip.AddScales(paths[track.Node], track.Times, track.Scales);
            }

            file.Store.Own(clip, partOf: file.Path);
            player.Add(clip);
        }
    }
}
