namespace Brenk;

/// <summary>The living guests at one moment, for the scripts to put them back later.</summary>
[Lua]
public sealed class BattleMonsterInfo
{
    public void InitData() => throw new NotImplementedException();
}
