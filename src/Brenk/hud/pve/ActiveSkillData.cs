namespace Brenk;

/// <summary>The tower whose trick is shown.</summary>
public readonly record struct ActiveSkillData(int OwnerId) : UIPoolableData
{
    public AttributeTower? Owner => BattleProxy.Instance.Datas.GetEntity(OwnerId) as AttributeTower;
}
