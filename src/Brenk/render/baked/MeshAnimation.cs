/*
 * Shows a unit by copying ready vertex positions from SampAnimSystem into a mesh of its own.
 * GenerateAnimationCache has to fill the shared pool first, since SetPrefab only looks there.
 * PlayAnimation then picks a clip, shows its first frame and enables the component; from then on
 * OnFrame moves the time and copies a frame when the whole frame number changes.
 */
using Brenk;
using static SampAnimSystem;

/// <summary>
/// Plays clips that were made into meshes before, for crowds: a frame costs one copy. Scripts know it without a namespace.
/// </summary>
[Lua]
public sealed class MeshAnimation : SBehaviourForUpdate
{
    /// <summary>
    /// The place in this array is the number SetPrefab takes, and the clip names are found at the
    /// same place in the next one. Empty names are skipped when the cache is filled or released.
    /// </summary>
    public static readonly string[] MILITARY_PREFAB_NAMES = ["Battle/Role/10003", "", "", "", "", "", ""];

    public static readonly List<string>[] MILITARY_ANIM_NAMES = [["stand", "run", "hurt", "die", "diefly"], [], [], [], [], [], []];

    /// <summary>
    /// Used only when the model lacks the clip on the left.
    /// </summary>
    static readonly Dictionary<string, string> Replacements = new() { ["attack2"] = "attack1", ["idle2"] = "idle1" };

    int mMilitype;
    PrefabAnimInfo? mPrefabAnimInfo;
    MeshAnimInfo? mMeshAnimInfo;
    bool mPlay = true;
    float mSpeedScale = 1, mTime, mIndex;

    // Its own, because others show another frame of the same clip.
    readonly Mesh mMesh = new();
    Vector3[] mVertexList = [];

    /// <summary>What shows it.</summary>
    public MeshRenderer? m_kMeshHolder { get; set; }

    public Bounds m_kBounds { get; private set; }

    public static void GenerateAnimationCache()
    {
        for (var i = 0; i < MILITARY_PREFAB_NAMES.Length; i++)
        {
            // A step of 1 takes one frame a second: a clip of 2.5 seconds gives frames at 0, 1 and
            // 2.
            if (MILITARY_PREFAB_NAMES[i] != "")
                Instance.Add(MILITARY_PREFAB_NAMES[i], 1, MILITARY_ANIM_NAMES[i]);
        }
    }

    public static void ReleaseAnimationCache()
    {
        foreach (var prefab in MILITARY_PREFAB_NAMES)
        {
            if (prefab != "")
                Instance.Remove(prefab);
        }
    }

    /// <summary>
    /// Changes only the model's data. A clip that already plays runs on, with the new model's step,
    /// until PlayAnimation picks one from the new model.
    /// </summary>
    public void SetPrefab(int eMilitype)
    {
        mMilitype = eMilitype;
        mPrefabAnimInfo = Instance.GetPrefabAnimInfo(MILITARY_PREFAB_NAMES[eMilitype]);
        if (mPrefabAnimInfo == null)
            Logger.LogError("m_kPrefabAnimInfo init error");
    }

    public void PlayAnimation(string strAnimation)
    {
        // The cache may have been empty when InitMono looked, so the remembered type is looked up
        // once more.
        if (mPrefabAnimInfo == null)
            SetPrefab(mMilitype);
        if (mPrefabAnimInfo is not { } prefab || m_kMeshHolder == null)
            return;

        if (!prefab.m_kVertices.TryGetValue(strAnimation, out var clip) &&
            !(Replacements.TryGetValue(strAnimation, out var other) && prefab.m_kVertices.TryGetValue(other, out clip)))
        {
            Logger.LogError($"prefab: [{prefab.m_strPrefab}] doesn't have animation: [{strAnimation}]");
            return;
        }

        mMeshAnimInfo = clip;
        mVertexList = new Vector3[clip.m_iNumVertices];
        // Needs the clip and the array from the two lines before, and sets the vertices before the
        // triangles that point into them.
        Show(0);
        (mMesh.Normals, mMesh.Uv, mMesh.Colors, mMesh.Triangles) = (prefab.m_kNormals, prefab.m_kUV, prefab.m_kColors, prefab.m_kTriangles);
        m_kMeshHolder.Mesh = mMesh;
        mTime = 0;
        // Does not undo Stop: after that, the first frame stands still until Resume.
        Enabled = true;
    }

    public void SetSpeedScale(float fSpeedScale) => mSpeedScale = fSpeedScale;
    public void Stop() => mPlay = false;
    public void Resume() => mPlay = true;

    protected override void InitMono()
    {
        Enabled = false;
        m_kBounds = new Bounds(m_kBounds.Center, Vector3.One);
        SetPrefab(0);
    }

    /// <summary>
    /// The clips belong to the pool and stay there; only its own mesh goes.
    /// </summary>
    protected override void DestroyMono()
    {
        (mPrefabAnimInfo, mMeshAnimInfo) = (null, null);
        mMesh.Destroy();
    }

    protected override void OnFrame()
    {
        if (!mPlay || mMeshAnimInfo is not { } clip || mPrefabAnimInfo is not { } prefab)
            return;

        var position = mTime / prefab.m_fFrequency;
        var index = position % clip.m_iNumFrames;
        if ((int)index != (int)mIndex)
        {
            // With 3 frames and a step of 1, a time of 2.02 lies past index 2. A clip that plays
            // once returns here in every update and keeps its picture; others show frame 2 and
            // start again from 0.
            var isAtEnd = position > clip.m_iNumFrames - 1;
            if (isAtEnd && clip.m_eWrapMode == WrapMode.Once)
                return;
            if (isAtEnd)
                mTime = 0;
            mIndex = index;
            Show((int)index);
        }

        mTime += Clock.Delta * mSpeedScale;
        m_kBounds = mMesh.Bounds;
    }

    void Show(int frame)
    {
        var clip = mMeshAnimInfo!;
        // With 200 vertices, frame 2 starts at 400. The shared list is only read.
        Array.Copy(clip.m_kMeshList, frame * clip.m_iNumVertices, mVertexList, 0, clip.m_iNumVertices);
        mMesh.Vertices = mVertexList;
    }
}
