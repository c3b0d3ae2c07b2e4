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
        Category = eEntityCategory.EndPoint;
    }

    public override void SetAutoId() => SetGeneralId(BattleProxy.Instance.Datas.EndPointID);
    public override void LoadConfig() => ViewAssetPath = EnptyFlagPath;

    public override void SetBuffData(int type, float value)
    {
        base.SetBuffData(type, value);
        IsModify = true;
    }

    /// <summary>A guest has taken something.</summary>
    public void OnDamaged() => throw new NotImplementedException();

    protected override void OnDispose()
    {
        base.OnDispose();
        PathIndex = 0;
    }
}
