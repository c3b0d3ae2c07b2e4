namespace Brenk;

/// <summary>What the guests are after: the end of their lanes. It lives as long as they leave something of it.</summary>
public sealed class AttributeEndPoint : AttributeSkiller
{
    const string EnptyFlagPath = "Battle/Pendant/EmptyFlag.tmpl";

    /// <summary>Its number; lanes lead to it by this.</summary>
    public int PathIndex { get; set; }

    public override bool IsDead => Hp < 1;
    public bool IsProtect => IsCanTrriger(eAttribute.EndPointProtect);
    public override bool IsAngleOkNow() => true;

    public override void InitAttri(int configId)
    {
        base.InitAttri(configId);
        SetAI(AIKinds.EndPoint);
        AddComp<ComDamage>();
        AddComp<ComAttack>();
        AddComp<ComBuff>();
        AddComp<CompTrigger>();
        Category = eEntityCategory.EndPoint;
    }

    public override void SetAutoId() => SetGeneralId(BattleProxy.Instance.Datas.EndPointID);
    public override void LoadConfig() => ViewAssetPath = EnptyFlagPath;

    public override void SetBuffData(int type, double value)
    {
        base.SetBuffData(type, value);
        IsModify = true;
    }

    /// <summary>What all towers can do, together.</summary>
    public override int PhysicalAttack
    {
        get
        {
            var towers = BattleProxy.Instance.Datas.Towers;
            var attack = 0;
            for (var i = 0; i < towers.Count; i++)
                attack += towers.GetIndex(i).PhysicalAttack;
            return attack;
        }
    }

    /// <summary>A guest has taken something, and it answers.</summary>
    public void OnDamaged()
    {
        if (Skills is not { GotDamageSkill: { } answers } skills)
            return;

        for (var i = 0; i < answers.Count; i++)
        {
            var skill = answers[i];
            skills.SkillCurrent = skill;
            skill.ActivePos = PosCurrent;
            skill.SelectTarget(this, BattleProxy.Instance.Datas);
            skill.Cast(this, BattleProxy.Instance.Datas);
        }
    }

    protected override void OnDispose()
    {
        base.OnDispose();
        PathIndex = 0;
    }
}
