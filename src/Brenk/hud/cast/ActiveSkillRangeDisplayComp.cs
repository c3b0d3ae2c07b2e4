/*
 * Draws the aiming marks on the ground from one template, whose parts InitBody looks up and files
 * by flag. OnRefresh puts the whole body at the centre that the data gives, Show and Hide switch
 * single marks, and the other setters place and size them. Until the body exists those placing
 * calls are dropped, not kept for later, so the caller has to repeat them. Set the data before
 * placing marks, since moving the body carries its parts along.
 */
namespace Brenk;

/// <summary>Shows on the ground how and where a trick will land while it is aimed.</summary>
public sealed class ActiveSkillRangeDisplayComp : UIPoolableBase<ActiveSkillRangeData>
{
    const float Height = 0.1f;
    /// <summary>
    /// The rectangle is sized through its UIRect, so an area of 3 by 2 becomes 192 by 128.
    /// </summary>
    const float UIUnits = 64;

    // The bands and circles of the template are one unit wide.
    static readonly (AimMarks Mark, string Name)[] Names =
    [
        (AimMarks.SelfRange, "Range"), (AimMarks.SingleTarget, "range_singleTarget"), (AimMarks.Area, "AOEArea"), (AimMarks.FullScreen, "AOEFullScreen"),
        (AimMarks.Scrape, "ScrapeParent"), (AimMarks.ScrapeHorizontal, "ScrapeHorizontal"), (AimMarks.EightDirections, "EightDirRange"),
        (AimMarks.FanSplit, "FanSplit"), (AimMarks.AllySelfRange, "Ally_Range"), (AimMarks.AllySingleTarget, "Ally_range_singleTarget"),
        (AimMarks.AllyArea, "AllyAOEArea"), (AimMarks.AllyFullScreen, "Ally_AOEFullScreen"), (AimMarks.TargetMarks, "TargetMarks"),
    ];

    readonly Dictionary<AimMarks, SceneObject> mMarks = [];
    readonly List<Tween> mPulses = [];
    SceneObject mCircle = null!, mRect = null!, mBand = null!, mArrow = null!, mAllyCircle = null!;
    /// <summary>
    /// Kept apart from the body, because SetShowState may come before there is one; OnRefresh then
    /// applies it.
    /// </summary>
    bool mShow = true;

    protected override string MainAsset => "Battle/Pendant/ActiveSkillRange.tmpl";
    protected override bool IsUI => false;

    public AttributeTower? Attr => Data?.Owner;

    protected override void InitBody()
    {
        SceneRoot.Instance.AddTo(RootTag.Entity, Owner).LocalPosition = Vector3.Zero;
        // A flag without an entry in Names gets no mark, and looking it up in mMarks throws.
        foreach (var (mark, name) in Names)
            mMarks[mark] = _goMain!.Find(name)!;
        mCircle = mMarks[AimMarks.Area].Find("AOECircle")!;
        mRect = mMarks[AimMarks.Area].Find("AOEForRect")!;
        mBand = mMarks[AimMarks.Scrape].Find("scrapeRange")!;
        mArrow = mMarks[AimMarks.Scrape].Find("scrapeArrow")!;
        mAllyCircle = mMarks[AimMarks.AllyArea].Find("AllyAOECircle")!;

        // Over the darkness.
        _goMain!.SetLayers(ConstLayer.FxLayer);
        // One rate other than 0 is enough. OnRefresh does not look at the rates, so data set later
        // leaves the fading as it is.
        if (Data is { } data and not { AlphaRate: 0, TweenAlphaRate: 0 })
            Fade(data);
    }

    void Fade(ActiveSkillRangeData data)
    {
        // Inactive parts count too, since Show may switch them on later.
        foreach (var renderer in _goMain!.GetAllInChildren<Renderer>(inactive: true))
        {
            var material = renderer.Material;
            var tint = material.Has("_TintColor") ? "_TintColor" : "_Color";
            Fade(() => material.GetColor(tint), color => material.SetColor(tint, color), data);
        }

        foreach (var image in _goMain.GetAllInChildren<Image>(inactive: true))
            Fade(() => image.Color, color => image.Color = color, data);
    }

    void Fade(Func<Color> get, Action<Color> set, ActiveSkillRangeData data)
    {
        // Read before anything changes, so both shares refer to the full strength: with alpha 0.8,
        // AlphaRate 0.5 and TweenAlphaRate 0.25 the mark is set to 0.4 and then fades to 0.2 and
        // back without end.
        var color = get();
        if (data.AlphaRate != 0)
            set(color.WithAlpha(color.A * data.AlphaRate));
        if (data.TweenAlphaRate != 0)
            mPulses.Add(Tween.Run(get, set, color.WithAlpha(color.A * data.TweenAlphaRate), 1, _goMain).Loops(-1, backAndForth: true));
    }

    protected override void OnRefresh()
    {
        if (_goMain is not { } body || Data is not { } data)
            return;

        body.Active = mShow;
        body.Position = data.Center with { Y = Height };
        // The marks are one unit wide, so a radius of 3 needs a scale of 6. The height stays 1.
        mMarks[AimMarks.SelfRange].LocalScale = mMarks[AimMarks.AllySelfRange].LocalScale = Flat(2 * data.Radius);
    }

    /// <summary>Whoever turns to another window aims no longer.</summary>
    protected override void OnFocus(bool focused) => CastRangeMgr.Instance.OnClickCancelRect();

    public void SetShowState(bool isShow)
    {
        mShow = isShow;
        _goMain?.Active = isShow;
        // The pulses never end by themselves, so they rest while nothing is to be seen.
        foreach (var pulse in mPulses)
        {
            if (isShow)
                pulse.Play();
            else
                pulse.Pause();
        }
    }

    /// <summary>Shows these marks and no others.</summary>
    public void Show(AimMarks marks)
    {
        // AimMarks.None switches all marks off. It must stay out of Names, for HasFlag is true for
        // 0 whatever the marks are.
        foreach (var (mark, part) in mMarks)
            part.Active = marks.HasFlag(mark);
    }

    public void Hide(AimMarks marks)
    {
        foreach (var (mark, part) in mMarks)
        {
            if (marks.HasFlag(mark))
                part.Active = false;
        }
    }

    /// <summary>An area around a point.</summary>
    public void SetAOEDrag(Vector3 point, eRangeType rangeType, float width, float height)
    {
        if (!IsCreated)
            return;

        mMarks[AimMarks.Area].Position = OnGround(point);
        mCircle.Active = rangeType == eRangeType.Circle;
        mRect.Active = rangeType == eRangeType.Rect;
        // For a circle the width is a radius, for a rectangle the whole side: a width of 2 gives a
        // circle 4 across, but a rectangle 2 across. A circle ignores the height.
        if (rangeType == eRangeType.Circle)
            mCircle.LocalScale = new Vector3(2 * width);
        else
            mRect.Rect!.SizeDelta = new Vector2(width, height) * UIUnits;
    }

    public void SetAllyAOEDrag(Vector3 point, float width)
    {
        if (!IsCreated)
            return;

        // Moves the circle alone, whereas SetAOEDrag moves the group that holds its shapes.
        mAllyCircle.Position = OnGround(point);
        mAllyCircle.LocalScale = new Vector3(2 * width);
    }

    /// <summary>A band from the tower towards a point.</summary>
    public void SetScrapeDirection(Vector3 point, float width)
    {
        if (!IsCreated)
            return;

        // Turn the group first: the arrow hangs below it and would be swung away from its point
        // afterwards. The group itself is not moved, so the band starts where the data put the
        // body.
        Face(mMarks[AimMarks.Scrape], point);
        mBand.LocalScale = mBand.LocalScale with { X = width };
        // A little above the band, so that the two do not lie in one plane.
        mArrow.Position = point with { Y = mBand.Position.Y + 0.01f };
    }

    /// <summary>A band across the whole field.</summary>
    public void SetShowScrapeHorizontalPos(float width, float z)
    {
        if (!IsCreated)
            return;

        var band = mMarks[AimMarks.ScrapeHorizontal];
        band.Position = new Vector3(0, Height, z);
        // Here the width runs along Z; X keeps the length that the template gave it.
        band.LocalScale = new Vector3(band.LocalScale.X, 1, width);
    }

    public void SetShowEightDirRangeWidthAndPos(Vector3 point, float width)
    {
        if (!IsCreated)
            return;

        var star = mMarks[AimMarks.EightDirections];
        star.Position = OnGround(point);
        star.LocalScale = new Vector3(width);
    }

    public void SetFanSplitPosAndDir(Vector3 point, Vector3 target)
    {
        if (!IsCreated)
            return;

        // Place it first, because Face reckons the direction from where the mark stands.
        mMarks[AimMarks.FanSplit].Position = OnGround(point);
        Face(mMarks[AimMarks.FanSplit], target);
    }

    /// <summary>One mark on each of these places. The first one is the pattern of all.</summary>
    public void SetTargetMarksPosition(List<Vector3> places)
    {
        if (!IsCreated)
            return;

        var holder = mMarks[AimMarks.TargetMarks];
        // Marks are added but never removed: after five places, two leave three marks switched
        // off. The template must hold at least one child to copy as soon as there is a place.
        while (holder.Children.Count < places.Count)
            UtilGameObject.Clone(holder.Children[0], null, holder);
        for (var i = 0; i < holder.Children.Count; i++)
        {
            holder.Children[i].Active = i < places.Count;
            if (i < places.Count)
                holder.Children[i].Position = OnGround(places[i]);
        }
    }

    /// <summary>Joins the tower with the one that it would meet; null: with nobody.</summary>
    public void SetTargetLink(Vector3 towerPos, float towerRange, Vector3? targetPos) => Link(AimMarks.SingleTarget, towerPos, towerRange, targetPos);

    public void SetAllyTargetLink(Vector3 towerPos, float towerRange, Vector3? targetPos) => Link(AimMarks.AllySingleTarget, towerPos, towerRange, targetPos);

    void Link(AimMarks mark, Vector3 from, float width, Vector3? to)
    {
        if (!IsCreated)
            return;

        var link = mMarks[mark];
        // This switches the same part as Show does, so whichever is called last decides.
        link.Active = to != null;
        if (to is not { } target)
            return;

        var way = Vec.Normalize(target - from);
        link.Find("SelfRange")!.LocalScale = new Vector3(width);
        link.Find("target_dot")!.Position = OnGround(target);
        // The line runs from the rim of the tower's circle to half a unit before the target: with
        // a width of 4 and a target 10 away on level ground, from 2 to 9.5.
        link.Get<LineRenderer>()!.SetPoints([OnGround(from + way * (width * 0.5f)), OnGround(target - way * 0.5f)]);
    }

    static Vector3 Flat(float width) => new(width, 1, width);
    static Vector3 OnGround(Vector3 point) => point with { Y = Height };

    static void Face(SceneObject what, Vector3 point)
    {
        // A point right on the mark gives no direction, so it stays turned as it was. Levelling
        // the point keeps the mark from tilting.
        if (Vec.FlatDistance(what.Position, point) > 0.001f)
            what.LookAt(point with { Y = what.Position.Y });
    }
}
