using Brenk;
using static SampAnimSystem;

/// <summary>
/// Plays clips that were made into meshes before, for crowds: a frame costs one copy. Scripts know it without a namespace.
/// </summary>
[Lua]
public sealed class MeshAnimation : SBehaviourForUpdate
{
    public static readonly string[] MILITARY_PREFAB_NAMES = ["Battle/Role/10003", "", "", "", "", "", ""];

    public static readonly List<string>[] MILITARY_ANIM_NAMES = [["stand", "run", "hurt", "die", "diefly"], [], [], [], [], [], []];

    static readonly Dictionary<string, string> Replacements = new() { ["attack2"] = "attack1", ["idle2"] = "idle1" };

    int m_eMilitype;
    PrefabAnimInfo? m_kPrefabAnimInfo;
    MeshAnimInfo? m_kMeshAnimInfo;
    bool m_bPlay = true;
    float m_fSpeedScale = 1, m_fTime, m_nIndex;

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

    public void SetPrefab(int eMilitype)
    {
        m_eMilitype = eMilitype;
        m_kPrefabAnimInfo = Instance.GetPrefabAnimInfo(MILITARY_PREFAB_NAMES[eMilitype]);
        if (m_kPrefabAnimInfo == null)
            Logger.LogError("m_kPrefabAnimInfo init error");
    }

    public void PlayAnimation(string strAnimation)
    {
        if (m_kPrefabAnimInfo == null)
            SetPrefab(m_eMilitype);
        if (m_kPrefabAnimInfo is not { } prefab || m_kMeshHolder == null)
            return;

        if (!prefab.m_kVertices.TryGetValue(strAnimation, out var clip) &&
            !(Replacements.TryGetValue(strAnimation, out var other) && prefab.m_kVertices.TryGetValue(other, out clip)))
        {
            Logger.LogError($"prefab: [{prefab.m_strPrefab}] doesn't have animation: [{strAnimation}]");
            return;
        }

        m_kMeshAnimInfo = clip;
        mVertexList = new Vector3[clip.m_iNumVertices];
        Show(0);
        (mMesh.Normals, mMesh.Uv, mMesh.Colors, mMesh.Triangles) = (prefab.m_kNormals, prefab.m_kUV, prefab.m_kColors, prefab.m_kTriangles);
        m_kMeshHolder.Mesh = mMesh;
        m_fTime = 0;
        Enabled = true;
    }

    public void SetSpeedScale(float fSpeedScale) => m_fSpeedScale = fSpeedScale;
    public void Stop() => m_bPlay = false;
    public void Resume() => m_bPlay = true;

    protected override void InitMono()
    {
        Enabled = false;
        m_kBounds = new Bounds(m_kBounds.Center, Vector3.One);
        SetPrefab(0);
    }

    protected override void DestroyMono()
    {
        (m_kPrefabAnimInfo, m_kMeshAnimInfo) = (null, null);
        mMesh.Destroy();
    }

    protected override void OnFrame()
    {
        if (!m_bPlay || m_kMeshAnimInfo is not { } clip || m_kPrefabAnimInfo is not { } prefab)
            return;

        var position = m_fTime / prefab.m_fFrequency;
        var index = position % clip.m_iNumFrames;
        if ((int)index != (int)m_nIndex)
        {
            var isAtEnd = position > clip.m_iNumFrames - 1;
            if (isAtEnd && clip.m_eWrapMode == WrapMode.Once)
                return;
            if (isAtEnd)
                m_fTime = 0;
            m_nIndex = index;
            Show((int)index);
        }

        m_fTime += Clock.Delta * m_fSpeedScale;
        m_kBounds = mMesh.Bounds;
    }

    void Show(int frame)
    {
        var clip = m_kMeshAnimInfo!;
        Array.Copy(clip.m_kMeshList, frame * clip.m_iNumVertices, mVertexList, 0, clip.m_iNumVertices);
        mMesh.Vertices = mVertexList;
    }
}
