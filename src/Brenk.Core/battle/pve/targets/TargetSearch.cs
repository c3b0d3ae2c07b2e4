namespace Brenk;

/// <summary>Who looks for targets, where, and for which guests (none named: all).</summary>
sealed class TargetSearch
{
    public AttributeEntity Owner { get; set; } = null!;
    public BattleDatas Datas { get; set; } = null!;
    public ComTarget Range { get; set; } = null!;
    public List<int>? MonsterTypes { get; set; }
}
