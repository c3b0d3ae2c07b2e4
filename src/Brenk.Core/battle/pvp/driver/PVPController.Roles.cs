namespace Brenk;

// What the scripts say about a general that they have added. An unknown id is their mistake and told to them.
public sealed partial class PVPController
{
    PVPEntity Named(int id) => DatasInstance.Get(id) ?? throw new ArgumentException($"Nobody in the contest has the id {id}.");

    PVPEntityRole General(int id) => Named(id) as PVPEntityRole ?? throw new ArgumentException($"The one with the id {id} is no general.");

    // How he looks.
    public void SetRoleName(int id, string name) => Named(id).BaseData.Name = name;
    public void SetRoleIcon(int id, string icon) => Named(id).BaseData.Icon = icon;
    public void SetRoleQuality(int id, string quality) => Named(id).BaseData.Quality = quality;
    public void SetRoleQualityIcon(int id, string icon) => Named(id).BaseData.QualityIcon = icon;
    public void SetRoleResPath(int id, string path) => Named(id).BaseData.Path = path;
    public void SetRoleConfigId(int id, int configId) => Named(id).ConfigId = configId;
    public void SetRoleScaleAndBoss(int id, float scale, bool isBoss) => Named(id).Scale = scale;
    public void SetRoleEscapeBubble(int id, BubbleUnit bubble) => General(id).EscapeBubbleData = bubble;

    public void SetRoleRandomBubble(int id, BubbleData bubble, float interval)
    {
        var general = General(id);
        general.RandomBubbleData = bubble;
        general.RndBubbleInterval = interval;
    }

    public void AddWeapon(int id, string key, string value) =>
        (DatasInstance.Get(id) ?? (PVPEntity?)DatasInstance.HeroDelayList.GetEntityById(id))?.BaseData.AddWeapon(key, value);

    /// <summary>Only before he has entered.</summary>
    public void AddDecoration(int id, string key, string value) =>
        ((PVPEntity?)DatasInstance.HeroDelayList.GetEntityById(id))?.BaseData.AddDecoration(key, value);

    /// <summary>He is the last of his side to fall: all slows down for a moment, and the camera leans towards him.</summary>
    public void ShowLastFall(int id)
    {
        const float Slow = 0.4f, SlowSeconds = 0.5f;
        if (DatasInstance.Get(id) is not { } fallen)
            return;

        SlowMotion.Begin(Slow, SlowSeconds);
        PVPRenderCtrl.Instance.ShowLastFall(fallen);
    }

    /// <summary>He has won, and jumps for joy from now on.</summary>
    public void Cheer(int id) => PVPRenderCtrl.Instance.Cheer(id);

    // Where he stands and how he fights.
    public void SetRolePos(int id, float x, float y, float z) => General(id).SetInitPos(new Vector3(x, y, z));
    public void SetRoleDamageType(int id, int type) => Named(id).DamageType = (eAttackDamageType)type;
    public void SetRoleUnHurt(int id, float value) => Named(id).GetBasicData()?.SetData(eAttribute.UnHurt, value);
    public void SetRolePenetration(int id, float value) => Named(id).GetBasicData()?.SetData(eAttribute.Penetration, value);
    public void SetRolePhyDef(int id, float value) => General(id).SetBasicData(eAttribute.PhysicalDefense, value);
    public void SetRoleMagDef(int id, float value) => General(id).SetBasicData(eAttribute.MagicDefense, value);
    public void SetRoleCritFactor(int id, float value) => General(id).SetBasicData(eAttribute.AddCritFactor, value);
    public void SetTalentSkillProbability(int id, float value) => General(id).SetBasicData(eAttribute.CastProbability, value);
    public void SetRoleAtkSpeed(int id, float value) { }

    public void SetRoleSearchRange(int id, float value)
    {
        var role = Named(id);
        role.SearchTargetRange = StationNumber("PVPPosData_SearchRange", role.PosIndex) + value;
    }

    static float StationNumber(string key, int index) => UtilObject.ToFloat(ConfigMgr.GetConfig<ConfigOther>().GetArray(key)![index - 1]);

    public void SetDataByID(int id, int attributeType, float data) => DatasInstance.Get(id)?.SetBaseData(data, attributeType);
    public float GetDataByID(int id, int attributeType) => DatasInstance.Get(id)?.GetBasicData(attributeType, 0) ?? 0;

    // His skills.
    PVPEntity? Waiting(int id) => DatasInstance.GetEntityByDelay(id) ?? DatasInstance.Get(id);

    public PVPSkillBase? AddSkill(int id, int skillId)
    {
        var owner = Waiting(id);
        return owner?.SkillData?.AddSkillByID(skillId, owner);
    }

    public PVPSkillBase? GetActiveSkill(int id) => Waiting(id)?.SkillData?.ActiveSkill;

    public void AddRoundSkill(int id, int skillID, int roundIndex)
    {
        var owner = Waiting(id);
        owner?.SkillData?.AddRoundSkill(skillID, roundIndex, owner);
    }

    public void SetSkillRound(int id, int round) => Waiting(id)?.SkillData?.RoundCount = round;
}
