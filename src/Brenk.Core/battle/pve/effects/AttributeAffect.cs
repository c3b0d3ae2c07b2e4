/*
 * Runs a place on the battlefield that uses a skill of its own, can carry health that hits wear
 * down, and may push guests out of its radius. InitAttri gives it its components, and LoadConfig
 * fills in look, skills, health and lifetime from its row; UtilAffect adds the source skill and
 * the radius. OnUpdate hands on ownership and sends guests back, while AddHp and IsDead settle how
 * hits end it. The hit counts kept by Add raise the damage that ModifyTargetDamageAsAttacker
 * returns.
 */
namespace Brenk;

/// <summary>A place that does something to whoever is near: it has a skill, and health of its own.</summary>
public sealed class AttributeAffect : AttributeEffect
{
    const int OnePointEach = 1;

    /// <summary>On the ground and in the air.</summary>
    const int ReachesAll = 3;

    readonly Dictionary<int, int> mDamageRecord = [];

    public int SouceSkillId { get; set; }

    /// <summary>1: every hit takes one point.</summary>
    public int HpDamageType { get; set; }

    public int ToTalDamage { get; private set; }
    public Vector3 LastDamagePos { get; private set; }

    public void AddDamage(Vector3 pos, int d)
    {
        LastDamagePos = pos;
        ToTalDamage += d;
    }

    /// <summary>How often it has hit this one.</summary>
    public int GetDamageRecord(int id) => mDamageRecord.GetValueOrDefault(id);
    /// <summary>
    /// The count drives ModifyTargetDamageAsAttacker: with damage 100 and a ratio of 1, a count of
    /// 0 gives 200 and a count of 1 gives 300.
    /// </summary>
    public void Add(int id) => mDamageRecord[id] = GetDamageRecord(id) + 1;

    public bool IsCanAttacked() => Hp > 0;

    /// <summary>Guests who come nearer than this are pushed back; 0: none.</summary>
    public int ReturnRaius { get; set; }

    public bool IsShowClock { get; set; }
    public int fadeInFrame { get; set; }
    public int fadeOutFrame { get; set; }

    protected override void SetupAI() => SetAI(AIKinds.Affect);

    public override void InitAttri(int configId)
    {
        base.InitAttri(configId);
        // Has to follow the base call, which sets the category to Effect. That call also runs
        // SetupAI, so the override above has already chosen the AI.
        Category = eEntityCategory.Affect;
        AddComp<ComForward>();
        AddComp<ComBuff>();
        AddComp<ComBeAttack>();
        AddComp<ComDamage>();
        AddComp<ComTarget>();
    }

    public override void LoadConfig()
    {
        // Added before the row is looked up, because ChangeSkillId and the calls below use Skills
        // without a null check.
        AddComp<ComPVESkills>();
        if (ConfigMgr.GetConfigCfgAffect().GetItem(ConfigId) is not { } row)
            return;

        if (ConfigMgr.GetEffectConfig().GetItem(row.effectId) is { } effect)
        {
            chaseType = (eEffectChaseType)effect.type;
            ChaseTargetPoint = (eHangingPoint)effect.point;
            ViewAssetPath = UtilBattle.GetEffectPathByResId(effect.res);
        }

        if (row.skillId != 0)
            SetOnlySkill(row.skillId);
        if (row.deadSkillID != 0)
            Skills!.AddSkill(eSkillTriggerType.DieSkill, row.deadSkillID, 1);

        SetBase(eAttribute.MaxHp, row.hp);
        SetHp(row.hp);
        AttackType = ReachesAll;
        DefenseType = ReachesAll;
        IsShowClock = row.showCountDown == 1;
        DelayFrame = UtilBattle.GetFrameByTime(row.delay);
        // The lifetime starts when the delay is over. With a time of 0 or less no end is set, and
        // the place stays until something else ends it, such as its health reaching 0.
        if (row.time > 0)
            SetDisappearTime(BattleModel.Instance.Now + DelayFrame, UtilBattle.GetFrameByTime(row.time));
        else
            SetAsNotDisapear();
    }

    /// <summary>It does something else from now on.</summary>
    public void ChangeSkillId(int skillId)
    {
        // SetOnlySkill merely adds, so without this the old skill would stay in the list beside
        // the new one.
        Skills!.NormalSkillList?.Clear();
        SetOnlySkill(skillId);
    }

    void SetOnlySkill(int skillId)
    {
        if (Skills!.AddSkill(eSkillTriggerType.NormalSkill, skillId, 1) is { } skill)
            skill.IsShowNormalBuffTip = false;
    }

    public override long AddHp(long addHp, ISkillAdpator? sourceSkill, bool isFromSelf)
    {
        // With one point each, a hit of -250 becomes -1, so health counts hits, not damage;
        // healing is not changed. In the other cases health below zero hands the amount back and
        // nothing is applied.
        if (addHp < 0 && HpDamageType == OnePointEach)
            addHp = -1;
        else if (Hp < 0)
            return addHp;

        return base.AddHp(addHp, sourceSkill, false);
    }

    /// <summary>
    /// Exactly 0, not less: a place with negative health is not dead and lasts until its time is
    /// up, while IsCanAttacked says no to it.
    /// </summary>
    public override bool IsDead => Hp == 0 || IsToDisappear();

    /// <summary>Hurts the same one more with every hit.</summary>
    public override int ModifyTargetDamageAsAttacker(int damage, AttributeEntity def, ConfigItemCfgDamage? damageConfig) =>
        damageConfig == null ? damage : (int)(damage * (damageConfig.danageCountRatio * (GetDamageRecord(def.ID) + 1) + 1));

    public override void OnUpdate(BattleDatas datas)
    {
        // The tower that laid it has left, and will be forgotten while it still lies here. It belongs to whoever came after him.
        if (Source is { IsDeleteFun: true, Source: { } next })
            Source = next;

        base.OnUpdate(datas);
        if (fadeInFrame > 0 || fadeOutFrame > 0)
            IsModify = true;
        if (ReturnRaius >= 1)
            SendBack(datas);
    }

    void SendBack(BattleDatas datas)
    {
        if (ConfigMgr.GetSkillConfig().GetItem(SouceSkillId) is not { } skill)
            return;

        for (var i = 0; i < datas.Attacks.Count; i++)
        {
            var guest = datas.Attacks.GetIndex(i);
            // The edge counts as inside: with a radius of 3, a guest at distance 3 is sent back.
            // The test runs again on each update.
            if (!guest.IsDead && !guest.IsDeleteFun && Vec.FlatDistance(guest.PosCurrent, PosCurrent) <= ReturnRaius)
                ActionExplodeResult.DoMonsterReturn(guest, skill);
        }
    }

    protected override void OnDispose()
    {
        base.OnDispose();
        // The counts go by entity id, so if they outlived this use they would raise the damage of
        // a later one.
        mDamageRecord.Clear();
        SouceSkillId = 0;
        HpDamageType = 0;
        ToTalDamage = 0;
        LastDamagePos = default;
        ReturnRaius = 0;
        IsShowClock = false;
        fadeInFrame = 0;
        fadeOutFrame = 0;
    }
}
