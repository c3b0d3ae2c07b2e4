namespace Brenk;

// Numbers and words over the field.
public sealed partial class PVPMotorBridging
{
    /// <summary>A general's face, as his model has it, and his bar on the screen, both from the top of his head.</summary>
    static readonly Vector2 Face = new(1.55f, 1.4f), ToFace = new(0, -1.1f), Bar = new(88, 16), ToBar = new(0, 12);

    /// <summary>How much of the screen texts leave free at the lower edge, for the heads and cups there.</summary>
    const float LowerEdge = 130;

    /// <summary>How long somebody who dodges one hit after the other waits until he says so again.</summary>
    const float SecondsOfSilence = 0.7f;

    static readonly TextPlaces Places = new(HudRoot.See);

    /// <summary>When each has last said how he escaped.</summary>
    readonly Dictionary<(int Id, eDamageTextType Word), float> mEscapes = [];

    public override Vector3 GetTipTextPoint(int targetId, PVPDatas datas)
    {
        var spread = Const.vPVP_BUFF_OFFSET;
        var beside = new Vector3(Spread(spread.X, spread.Y), Spread(spread.Z, spread.W), 0);
        return GetPoint(targetId, (int)eHangingPoint.Top) + beside + Const.vPVP_SCENE_UI_OFFSET;

        // The battle's own dice are not for this.
        static float Spread(float low, float high) => low + Random.Shared.NextSingle() * (high - low);
    }

    /// <summary>
    /// Room for a text about somebody: in a column at his back, over his bar, in a column before him, or in a second one at his
    /// back. It is taken from then on.
    /// </summary>
    public static Vector3 FindPlace(PVPEntity general, Vector2 size, float seconds, ISkillAdpator? skill = null)
    {
        LookAround();
        var top = general.TopPoint;
        var beside = MetreOf(general) + size.X / 2;
        var back = general.Side == eBattleSide.Attack ? -1 : 1;

        ReadOnlySpan<float> column = [-34, -58, -10, -64, -4, -88, -114];
        Span<Vector2> steps = stackalloc Vector2[column.Length * 3 + 1];
        steps[column.Length] = new Vector2(0, 34);
        for (var i = 0; i < column.Length; i++)
        {
            steps[i] = new Vector2(back * beside, column[i]);
            steps[column.Length + 1 + i] = new Vector2(-back * beside, column[i]);
            steps[column.Length * 2 + 1 + i] = new Vector2(back * (beside + size.X + TextPlaces.BesideTexts), column[i]);
        }

        var place = Places.Find(HudRoot.See(top), steps, size, out var isFree);
        if (!isFree)
            place = Places.Find(HudRoot.See(top) + ToFace * MetreOf(general), TextPlaces.AllAround, size, out _);
        return Places.Take(HudRoot.PointAt(place, top), size, seconds, skill);
    }

    static void LookAround()
    {
        if (!Places.IsNewFrame(ViewMgr.Instance.ScreenSize, LowerEdge))
            return;

        Slips.KeepIn(Places);
        var datas = PVPController.Instance.DatasInstance;
        foreach (var general in datas.AttackGenerals)
            Keep(general);
        foreach (var general in datas.DefenseGenerals)
            Keep(general);
    }

    static void Keep(PVPEntity general)
    {
        if (general.IsDead)
            return;

        var (top, metre) = (HudRoot.See(general.TopPoint), MetreOf(general));
        Places.Keep(top + ToFace * metre, Face * metre);
        Places.Keep(top + ToBar, Bar);
    }

    /// <summary>How many units of the interface a metre of his model takes. It grows while he shows off a skill.</summary>
    static float MetreOf(PVPEntity general) => HudRoot.MetreAt(general.TopPoint) * (Views.Get(general.ID)?.Owner.LocalScale.X ?? general.Scale);

    void ShowTips(PVPEntity general)
    {
        while (general.TipQueue.TryDequeue(out var tip))
        {
            switch (tip)
            {
                case { Type: eTipType.InvinsibleText }:
                    UIPoolableFactory.Get<InvinsibleText, MissTextData>(new MissTextData(FindPlace(general, TableWords.Area, TableWords.Seconds)));
                    break;
                case { Type: eTipType.Buff, Data: DamageTipQueueInfo hit }:
                    ShowDamage(general, hit, eDamageTextType.BuffDamage);
                    break;
                case { Type: eTipType.Damage, Data: DamageTipQueueInfo hit }:
                    ShowDamage(general, hit, GetTextType(hit));
                    break;
            }
        }
    }

    static eDamageTextType GetTextType(DamageTipQueueInfo hit) => hit switch
    {
        { Type: not eDamageTextType.PVPNormal } or { IsNormalSkill: true } => hit.Type,
        { IsProbabilitySkill: true } => eDamageTextType.PVPProbability,
        _ => eDamageTextType.PVPSkill,
    };

    void ShowDamage(PVPEntity general, DamageTipQueueInfo hit, eDamageTextType type)
    {
        var damage = Math.Abs(hit.Damage);
        var isEscape = type is eDamageTextType.Guard or eDamageTextType.Dodge;
        if (isEscape ? HasJustSaid(general.ID, type) : damage == 0)
            return;

        if (DamageTextMgr.Instance.HasRoom && DamageTextLook.Of(type) is { } look)
            DamageTextMgr.Instance.ShowDamage(FindPlace(general, look.Area(damage), look.Seconds, hit.SourceSkill), damage, type, general, hit.SourceSkill);
    }

    bool HasJustSaid(int id, eDamageTextType word)
    {
        var now = Clock.Game;
        if (mEscapes.TryGetValue((id, word), out var last) && now - last is >= 0 and < SecondsOfSilence)
            return true;

        mEscapes[(id, word)] = now;
        return false;
    }

    public override void ShowPVPDamgeText(int frame, PVPEntity en, eDamageTextType type, int damage, ISkillAdpator? sourceSkill) =>
        BattleModel.Instance.RunFrame(frame, _ => en.AddDamageTip(en.ID, damage, type, sourceSkill, eTipType.Damage));

    public override void ShowTip(string strTip)
    {
        if (strTip != "" && PVPController.IsRender)
            Try(strTip, RewardTipMgr.Instance.Show);
    }

    public override void ShowFloatEffect(int id)
    {
        if (PVPController.IsRender)
            Try(new FloatEffectData(Const.PVP_EFFECT_ID_SKILL, GetPoint(id, (int)eHangingPoint.Hit)), static effect => UIPoolableFactory.Get<FloatEffect, FloatEffectData>(effect));
    }
}
