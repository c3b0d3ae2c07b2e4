namespace Brenk;

// Numbers and words over the field.
public sealed partial class PveStage
{
    /// <summary>What takes so much has to be told, even if there is no room.</summary>
    const int LargeHit = 60;

    /// <summary>Where a guest's bar ends, over the top of his head.</summary>
    const float OverBar = 17;

    /// <summary>The bars of usual guests, of strong ones and of kings.</summary>
    static readonly Vector2 Bar = new(42, 8), EliteBar = new(70, 8), BossBar = new(114, 12), ToBar = new(0, 12);

    /// <summary>What the Pot says, and the king's own bar.</summary>
    const float LowerEdge = 56;

    /// <summary>Around a helper, with the tag at his feet, and where the sign of his trick is.</summary>
    static readonly Vector2 Helper = new(80, 116), Sign = new(36, 36), ToSign = new(-42, 46);

    /// <summary>The store that the guests are after, with its lives.</summary>
    static readonly Vector2 Store = new(92, 112), ToStore = new(0, 18);

    /// <summary>The sum of a trick is shown there, so far below the upper edge.</summary>
    static readonly Vector2 Sum = new(240, 34);
    const float ToSum = 88;

    static readonly TextPlaces Places = new(HudRoot.See);

    readonly Bubbles mBubbles = new();

    partial void ClearTexts()
    {
        mBubbles.Clear();
        Places.Clear();
    }

    public override void FrameDone() => Shown.Try(0, static _ => BattleHud.FrameDone());
    public override void Bubble(int entityId, BattleBubbleData? bubble) => Shown.Try((mBubbles, entityId, bubble), static it => it.mBubbles.Say(it.entityId, it.bubble));

    public override void DamageText(Vector3 at, int damage, eDamageTextType type, ISkillAdpator? skill) =>
        Shown.Try((at, damage, type, skill), static text => DamageTextMgr.Instance.ShowDamage(text.at, text.damage, text.type, null, text.skill));

    public override void DamageText(AttributeEntity guest, int damage, eDamageTextType type, ISkillAdpator? skill) =>
        Shown.Try((guest, damage, type, skill), static text => ShowDamage(text.guest, text.damage, text.type, text.skill));

    static void ShowDamage(AttributeEntity guest, int damage, eDamageTextType type, ISkillAdpator? skill)
    {
        if (!DamageTextMgr.Instance.HasRoom || DamageTextLook.Of(type) is not { } look)
            return;

        var size = damage switch { < 20 => 0.75f, < LargeHit => 0.9f, < 150 => 1.05f, _ => 1.3f };
        if (FindPlace(guest.TopPoint, look.Area(damage) * size, look.Seconds, damage >= LargeHit) is { } place)
            DamageTextMgr.Instance.ShowDamage(place, damage, type, null, skill, size);
    }

    /// <summary>Over somebody's head, or as near to it as there is room. What is not needed may find none.</summary>
    public static Vector3? FindPlace(Vector3 top, Vector2 size, float seconds, bool isNeeded)
    {
        KeepWhatStays();
        var (seen, width, over) = (HudRoot.See(top), size.X + TextPlaces.BesideTexts, OverBar + size.Y / 2);
        ReadOnlySpan<Vector2> steps =
        [
            new(0, over), new(-width, over), new(width, over), new(0, over + 18),
            new(0, -44), new(-1.4f * width, 0), new(1.4f * width, 0), new(0, -70),
        ];
        var place = Places.Find(seen, steps, size, out var isFree);
        if (!isFree && isNeeded)
            place = Places.Find(seen, TextPlaces.AllAround, size, out isFree);
        return isFree || isNeeded ? Places.Take(HudRoot.PointAt(place, top), size, seconds) : null;
    }

    /// <summary>On somebody's body, or as near to it as there is room.</summary>
    public static Vector3 PlaceOn(Vector3 body, Vector2 size, float seconds)
    {
        KeepWhatStays();
        return Places.Take(HudRoot.PointAt(Places.Find(HudRoot.See(body), TextPlaces.AllAround, size, out _), body), size, seconds);
    }

    static void KeepWhatStays()
    {
        var screen = ViewMgr.Instance.ScreenSize;
        if (!Places.IsNewFrame(screen, LowerEdge))
            return;

        Places.Keep(new Vector2(screen.X / 2, screen.Y - ToSum), Sum);
        Slips.KeepIn(Places);
        var datas = BattleProxy.Instance.Datas;
        for (var i = 0; i < datas.EndPoints.Count; i++)
            Places.Keep(HudRoot.See(datas.EndPoints.GetIndex(i).PosCurrent) + ToStore, Store);
        for (var i = 0; i < datas.Towers.Count; i++)
        {
            var feet = HudRoot.See(datas.Towers.GetIndex(i).PosCurrent);
            Places.Keep(feet, Helper);
            Places.Keep(feet + ToSign, Sign);
        }

        for (var i = 0; i < datas.Attacks.Count; i++)
        {
            if (datas.Attacks.GetIndex(i) is { IsDead: false, IsFinishRender: true } guest && guest.Hp < guest.MaxHp)
                Places.Keep(HudRoot.See(guest.TopPoint) + ToBar, BarOf(guest));
        }
    }

    static Vector2 BarOf(AttributeEntity guest) => (eHpType)((guest as AttributeEnemy)?.HpBarType ?? 0) switch
    {
        eHpType.Elite => EliteBar,
        eHpType.Boss => BossBar,
        _ => Bar,
    };

    public override bool IsSeen(AttributeBase entity) =>
        entity is AttributeEntity { IsFinishRender: true, IsDeleteFun: false } one && one.GetVisible();
}
