namespace Brenk;

// What is to be seen of his buffs.
public partial class PVPEntityRole
{
    /// <summary>The effects of his buffs, those of one point of the model in turn.</summary>
    public SlotMap<PVPBuffRotater> DictBuffRotater { get; } = new();

    /// <summary>Words of his buffs that his view has yet to show, and when it showed the last ones.</summary>
    public Queue<BuffAttriData> _queueBuffTip { get; } = [];
    public int _lastShowBuffFrame { get; set; }

    public override void InitRenderComp()
    {
        base.InitRenderComp();
        AddComp<ComRenderAnimEffect>();
    }

    public override void AddBuffTip(BuffTipData tipData, IBattleData datas)
    {
        if (PVPController.IsRender)
            _queueBuffTip.Enqueue(new BuffAttriData(tipData, PVPRenderCtrl.Instance.GetTipTextPoint(ID, (PVPDatas)datas), (int)Side));
    }

    public void AddBuffEffect(int effectId, PVPEntity? attacker, PVPEntity? defense, PVPSkillBase? sourceSkill)
    {
        if (effectId != 0)
            GetBuffRotator(effectId).AddBuffEffect(effectId, attacker, defense, sourceSkill);
    }

    public void RemoveBuffEffect(int effectId)
    {
        if (effectId != 0)
            GetBuffRotator(effectId).MinusEffectCount(effectId);
    }

    PVPBuffRotater GetBuffRotator(int fxId)
    {
        var point = ConfigMgr.GetEffectConfig().GetItem(fxId)?.point ?? 0;
        if (DictBuffRotater.TryGet(point) is not { } rotater)
            DictBuffRotater.Add(point, rotater = new PVPBuffRotater());
        return rotater;
    }

    void UpdateBuffEffect(IBattleData datas)
    {
        if (!PVPController.IsRender)
            return;

        foreach (var rotater in DictBuffRotater)
            rotater.UpdateBuffEffect((PVPDatas)datas);
    }

    public void ForceClearBuffEffect()
    {
        foreach (var rotater in DictBuffRotater)
            rotater.ForceClearBuffEffect();
    }

    void ClearLooks()
    {
        DictBuffRotater.Clear();
        _queueBuffTip.Clear();
        _lastShowBuffFrame = 0;
    }
}
