namespace Brenk;

/// <summary>A general: a spirit who fights by himself.</summary>
public class PVPEntityRole : PVPEntity
{
    public override eAutoIdKey IdKind => eAutoIdKey.General;

    public PVPStationItem? StationItem { get; set; }
    public PVPSkillBase? NormalSkill => SkillData?.NormalSkill;
    public int BeAttackedCounter { get; private set; }
    public List<HpSkillTrigger> HpSkillTriggerList { get; } = [];

    /// <summary>The effects of his buffs, those of one point of the model in turn.</summary>
    public SlotMap<PVPBuffRotater> DictBuffRotater { get; } = new();

    public override float AddDamageMark { get; set; }
    public override int AddDamageMarkLevel { get; set; }

    /// <summary>Gives him what makes a general of him.</summary>
    public void SetData()
    {
        Category = eEntityCategory.Generals;
        AddComp<PVPComBaseData>();
        AddComp<ComBasicData>().SetData(eAttribute.Scale, 1);
        AddComp<ComTarget>();
        AddComp<PVPComFear>();
        AddComp<ComPVPSkills>();
        AddComp<ComBuff>();
        AddComp<PVPComMove>();
        InitRenderComp();
    }

    public override void Init(PVPDatas datas)
    {
        MoveData!.Init(ID, datas.GetMap());
        AddTrigger<TriggerCastHpChangeSkill>();
        AddComp<ComDigitData<int>>();
    }

    public void SetInitPos(Vector3 position)
    {
        InitPos(position);
        MoveData!.Clear();
        MoveData.SetCellByWorld(position.X, position.Z);
    }

    public void AddHpTriiger(float hpPercent, int skillId, int type) => HpSkillTriggerList.Add(new HpSkillTrigger(hpPercent, skillId, (eHpSkillTrigger)type));
    public void AddBuffEffect(int effectId, PVPEntity? attacker, PVPEntity? defense, PVPSkillBase? sourceSkill) { }
    public void RemoveBuffEffect(int effectId) { }
    public void ForceClearBuffEffect() { }
    public void TryRevive() { }
    public void OnDie() { }
    public void AddCloneEntity(PVPEntity clone) { }
    public override void OnGotDelete() { }

    protected override void OnDispose()
    {
        base.OnDispose();
        StationItem = null;
        BeAttackedCounter = 0;
        HpSkillTriggerList.Clear();
        DictBuffRotater.Clear();
        AddDamageMark = 0;
        AddDamageMarkLevel = 0;
    }
}

/// <summary>What happens once when the health of a general falls so low.</summary>
public readonly record struct HpSkillTrigger(float Percent, int ConfigId, eHpSkillTrigger TriggerType);

public enum eHpSkillTrigger
{
    Buff = 0,
    CastSkill = 1,
}
