namespace Brenk;

/// <summary>One thing that a player does, at its frame.</summary>
[Lua]
public abstract class BattleEventUnit : ICom
{
    /// <summary>A value of <see cref="ePVPBattleEvent"/>.</summary>
    public int Type { get; set; }
    public string Argument { get; set; } = "";

    /// <summary>Takes what the argument says; false: it makes no sense.</summary>
    internal abstract bool Read();
    public abstract void Run(PVPDatas datas);

    protected override void OnDispose()
    {
        Type = 0;
        Argument = "";
    }
}
