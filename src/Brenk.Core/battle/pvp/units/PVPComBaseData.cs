/*
 * Holds the display data, side, positions, animation state and planned disappearance of one
 * entity. A move is written to mNextPos by SetPos and becomes visible in Position only through
 * Sync, so entities that act in the same round see each other's old places. OnDispose puts every
 * field back, so a new field needs its reset there too.
 */
namespace Brenk;

/// <summary>The side, the place and the looks of somebody in the contest.</summary>
public sealed class PVPComBaseData : ICom
{
    const string SomeModel = "Battle/Role/410010" + ConstString.Template;

    // What is shown of a general.
    public string Name { get; set; } = "";
    public string Icon { get; set; } = "";
    public string Quality { get; set; } = "";
    public string QualityIcon { get; set; } = "";
    public int HeroQuality { get; set; } = 3;
    public string Path { get; set; } = SomeModel;
    public Dictionary<string, object?>? WeaponDict { get; set; }
    public Dictionary<string, object?>? DecorationDict { get; set; }
    public void AddWeapon(string key, object? value) => (WeaponDict ??= [])[key] = value;
    public void AddDecoration(string key, object? value) => (DecorationDict ??= [])[key] = value;
    /// <summary>
    /// Copies from the argument into this one. The dictionaries themselves are shared, so a later
    /// addition to an existing one shows on both.
    /// </summary>
    public void CopyDecorationAndWeapon(PVPComBaseData target) => (WeaponDict, DecorationDict) = (target.WeaponDict, target.DecorationDict);

    public eBattleSide Side { get; set; }

    // Where it is. The next place becomes the present one when all have had their turn.
    Vector3 mNextPos;
    public Vector3 Position { get; private set; }
    public void SetPos(Vector3 position) => mNextPos = position;
    /// <summary>
    /// Leaves mNextPos alone, so the next Sync overwrites this place unless SetPos is called as
    /// well.
    /// </summary>
    public void ChangeCurPos(Vector3 position) => Position = position;
    /// <summary>
    /// Sets both places, so that a following Sync does not move it back.
    /// </summary>
    public void InitPos(Vector3 position) => Position = mNextPos = position;
    public void Sync() => Position = mNextPos;

    public Vector3 NextTargetPos { get; set; }
    public Vector3 TargetPosition { get; set; }
    public bool IsUsedRenderPos { get; set; }
    public Vector3 RenderPos { get; set; }
    public Vector3 GetRenderPos() => IsUsedRenderPos ? RenderPos : Position;

    public eAnimationState PrevState { get; set; }
    public eAnimationState AnimationState { get; set; } = eAnimationState.Idle;
    public bool IsMoveing { get; set; }

    // When it goes, by its own clock.
    const int Never = -1;
    public bool IsDelete { get; set; }
    public int DisappearFrame { get; set; }
    public int LastDisappearFrame { get; set; } = Never;

    /// <summary>
    /// Takes a frame on the entity's own clock, not a duration.
    /// </summary>
    public void SetDisappear(int t)
    {
        DisappearFrame = LastDisappearFrame = t;
        IsDelete = true;
    }

    public void SetAsNotDisapear()
    {
        IsDelete = false;
        // This alone calls the departure off; DisappearFrame keeps its old value, which the two
        // methods below then ignore.
        LastDisappearFrame = Never;
    }

    public bool IsToDisappear(PVPEntity entity) => LastDisappearFrame != Never && entity.Now >= DisappearFrame;
    /// <summary>
    /// Planned for 290, this gives 40 at frame 250 and goes negative after 290. Zero means either
    /// due now or nothing planned, so ask IsToDisappear to tell them apart.
    /// </summary>
    public int FramesToDisappear(PVPEntity entity) => LastDisappearFrame == Never ? 0 : DisappearFrame - entity.Now;

    protected override void OnDispose()
    {
        Name = Icon = Quality = QualityIcon = "";
        HeroQuality = 3;
        Path = SomeModel;
        // Dropped rather than emptied, because another entity may hold the same dictionaries.
        WeaponDict = DecorationDict = null;
        Side = eBattleSide.Attack;
        InitPos(default);
        NextTargetPos = TargetPosition = RenderPos = default;
        IsUsedRenderPos = false;
        PrevState = eAnimationState.Null;
        AnimationState = eAnimationState.Idle;
        IsMoveing = false;
        SetAsNotDisapear();
        DisappearFrame = 0;
    }
}
