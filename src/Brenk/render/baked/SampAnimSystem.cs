/*
 * Turns a model's clips into lists of vertex positions that many players can share. Add clones the
 * model, and Bake takes the triangles, colours and normals once from the rest pose. Film then
 * steps through each wanted clip, and Pose joins the parts into one mesh for every frame. The
 * result stays in the pool under the model's path until Remove; MeshAnimation reads it through
 * GetPrefabAnimInfo.
 */
using Brenk;

/// <summary>
/// Clips of models as ready meshes, frame by frame, shared by all who play them. Scripts know it without a namespace.
/// </summary>
[Lua]
public sealed class SampAnimSystem
{
    static SampAnimSystem? mInstance;

    readonly Dictionary<string, PrefabAnimInfo> mMeshPool = [];

    public static SampAnimSystem Instance => mInstance ??= new SampAnimSystem();

    /// <summary>Takes these clips of a model, with a frame every so many seconds.</summary>
    public void Add(string strPrefab, float fFrequency, List<string> kAnimName)
    {
        // A second call adds no further clips to a model that is there; it has to be removed
        // first.
        if (mMeshPool.ContainsKey(strPrefab))
        {
            Logger.LogError($"prefab: [{strPrefab}] already loaded");
            return;
        }

        // With a step of 0 the loop in Film would never end.
        if (fFrequency <= 0)
            throw new ArgumentOutOfRangeException(nameof(fFrequency), fFrequency, "There must be time between two frames.");
        if (Assets.BuiltIn.Load(strPrefab) is not SceneObject template)
        {
            Logger.LogError($"Load prefab: [{strPrefab}] failed");
            return;
        }

        // The template itself stays as it is.
        var model = template.Clone();
        try
        {
            // Bake takes only active renderers, so the clone has to be active before.
            model.Active = true;
            if (Bake(model, strPrefab, fFrequency, kAnimName) is { } info)
                mMeshPool.Add(strPrefab, info);
        }
        finally
        {
            model.Destroy();
        }
    }

    /// <summary>
    /// Whoever already holds the clips can play on; only new lookups fail.
    /// </summary>
    public void Remove(string strPrefab)
    {
        if (!mMeshPool.Remove(strPrefab))
            Logger.LogWarning($"prefab: [{strPrefab}] not loaded");
    }

    public PrefabAnimInfo? GetPrefabAnimInfo(string strPrefab)
    {
        if (mMeshPool.TryGetValue(strPrefab, out var info))
            return info;

        Logger.LogError($"prefab: [{strPrefab}] not loaded");
        return null;
    }

    /// <summary>
    /// Null when there is nothing to play or to show. Add then leaves the pool as it was, so the
    /// model can be tried again.
    /// </summary>
    static PrefabAnimInfo? Bake(SceneObject model, string path, float step, List<string> names)
    {
        if (model.GetInChildren<ClipPlayer>(inactive: true) is not { } player)
        {
            Logger.LogError($"Prefab: [{path}] no component: [clip animation]");
            return null;
        }

        // This one list serves the rest pose and all frames. The same parts in the same order keep
        // the vertices where the triangles of the rest pose expect them.
        var parts = model.GetAllInChildren<Renderer>(inactive: false);
        if (parts.Count == 0)
        {
            Logger.LogError($"Prefab: [{path}] no component: [skinned mesh renderer]");
            return null;
        }

        player.Stop();
        var rest = Pose(parts);
        var info = new PrefabAnimInfo
        {
            m_strPrefab = path, m_fFrequency = step, m_kTriangles = rest.Triangles, m_kUV = rest.Uv, m_kNormals = rest.Normals, m_kColors = rest.Colors,
        };
        rest.Destroy();

        foreach (var state in player)
        {
            // Wanted names that the model lacks are passed over without a word. Of two states with
            // the same clip name, the first is kept.
            if (names.Contains(state.Clip.Name))
                info.m_kVertices.TryAdd(state.Clip.Name, Film(player, state, parts, step));
        }

        return info;
    }

    static MeshAnimInfo Film(ClipPlayer player, ClipState state, List<Renderer> parts, float step)
    {
        var frames = new List<Vector3[]>();
        player.Play(state.Clip.Name);
        // The end counts too: a clip of 1 second with a step of 0.25 gives 5 frames. One shorter
        // than the step still gives the frame at 0, which frames[0] below relies on.
        for (var time = 0f; time <= state.Clip.Length; time += step)
        {
            state.Time = time;
            // Poses the model at once, since the whole clip is filmed within one call.
            player.Sample();
            var pose = Pose(parts);
            frames.Add(pose.Vertices);
            pose.Destroy();
        }

        player.Stop();
        // The state's own wrap mode goes before the clip's, unless it is Default.
        return new MeshAnimInfo
        {
            m_strAnimation = state.Clip.Name, m_eWrapMode = state.Wrap == WrapMode.Default ? state.Clip.Wrap : state.Wrap, m_iNumFrames = frames.Count, m_iNumVertices = frames[0].Length,
            m_kMeshList = [.. frames.SelectMany(frame => frame)],
        };
    }

    // Models consist of bodies with bones or of stiff parts that move as a whole.
    static Mesh Pose(List<Renderer> parts)
    {
        var meshes = new List<(Mesh, Matrix4x4)>();
        var baked = new List<Mesh>();
        foreach (var part in parts)
        {
            if (part is SkinnedRenderer skinned)
                baked.Add(skinned.Bake());
            // A stiff part lends the mesh it shows, which must not be destroyed here; only those
            // in baked were made for this pose. Parts without a mesh are left out.
            if ((part is MeshRenderer stiff ? stiff.Mesh : part is SkinnedRenderer ? baked[^1] : null) is { } mesh)
                meshes.Add((mesh, part.Owner.ToWorld));
        }

        var whole = Mesh.Combine(meshes);
        // Only after Combine, which still reads them.
        baked.ForEach(mesh => mesh.Destroy());
        return whole;
    }

    /// <summary>The clips of one model.</summary>
    public sealed class PrefabAnimInfo
    {
        public string m_strPrefab = "";

        /// <summary>Seconds from one frame to the next.</summary>
        public float m_fFrequency;

        /// <summary>
        /// Triangles, like the other lists beside the clips, are held once for the model, because
        /// only positions differ between frames.
        /// </summary>
        public int[] m_kTriangles = [];
        public Vector2[] m_kUV = [];

        /// <summary>As at rest, for all frames.</summary>
        public Vector3[] m_kNormals = [];

        public Color32[] m_kColors = [];
        public Dictionary<string, MeshAnimInfo> m_kVertices = [];
    }

    /// <summary>One clip.</summary>
    public sealed class MeshAnimInfo
    {
        public string m_strAnimation = "";
        public WrapMode m_eWrapMode;

        /// <summary>The corners of all frames, one frame after the other.</summary>
        public Vector3[] m_kMeshList = [];

        /// <summary>
        /// Their product is the length of m_kMeshList: 3 frames of 200 vertices make 600.
        /// </summary>
        public int m_iNumFrames, m_iNumVertices;
    }
}
