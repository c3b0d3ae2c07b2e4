namespace Brenk;

// Numbers and words over the field.
public sealed partial class PVPMotorBridging
{
    /// <summary>From the upper edge of the screen: the clock is above.</summary>
    const float Highest = 88;

    /// <summary>How far numbers and words fly up.</summary>
    const float Rise = 0.9f;

    /// <summary>Whoever is hit by one trick several times has its numbers beside each other, not one over the other.</summary>
    static readonly Vector3[] Fan = [Vector3.Zero, new(2.5f, 0.8f, 0), new(-2.5f, 0.8f, 0), new(0, 1.9f, 0)];

    /// <summary>How many numbers of the trick each has had.</summary>
    readonly Dictionary<int, int> mNumbersOfTrick = [];

    public override Vector3 GetTipTextPoint(int targetId, PVPDatas datas)
    {
        var spread = Const.vPVP_BUFF_OFFSET;
        var beside = new Vector3(Spread(spread.X, spread.Y), Spread(spread.Z, spread.W), 0);
        return BelowClock(GetPoint(targetId, (int)eHangingPoint.Top) + beside + Const.vPVP_SCENE_UI_OFFSET);

        // The battle's own dice are not for this.
        static float Spread(float low, float high) => low + Random.Shared.NextSingle() * (high - low);
    }

    /// <summary>What begins in the last row must not end behind the clock.</summary>
    static Vector3 BelowClock(Vector3 place)
    {
        var (camera, up) = (MainCamera.Instance.Camera, DamageTextMgr.Instance.Root.Up);
        var (begin, end) = (camera.ToScreen(place).Y, camera.ToScreen(place + up * Rise).Y);
        var beyond = end - Screen.Height * (1 - Highest / ViewMgr.Instance.ScreenSize.Y);
        return beyond > 0 && end > begin ? place - up * (Rise * beyond / (end - begin)) : place;
    }

    void ShowTips(PVPEntity general)
    {
        while (general.TipQueue.TryDequeue(out var tip))
        {
            switch (tip)
            {
                case { Type: eTipType.InvinsibleText }:
                    UIPoolableFactory.Get<InvinsibleText, MissTextData>(new MissTextData(GetTipTextPoint(general.ID, PVPController.Instance.DatasInstance)));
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
        if (damage == 0 && type is not (eDamageTextType.Guard or eDamageTextType.Dodge))
            return;

        var place = GetTipTextPoint(general.ID, PVPController.Instance.DatasInstance);
        if (type is eDamageTextType.PVPSkill or eDamageTextType.PVPSkillCrit)
        {
            var count = mNumbersOfTrick.GetValueOrDefault(general.ID);
            mNumbersOfTrick[general.ID] = count + 1;
            place = BelowClock(place + Fan[count % Fan.Length]);
        }

        DamageTextMgr.Instance.ShowDamage(place, damage, type, general, hit.SourceSkill);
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
