namespace Brenk;

/// <summary>One thing that a player does, at its frame.</summary>
public abstract class BattleEventUnit : ICom
{
    public int Type { get; set; }
    public string Argument { get; set; } = "";

    public abstract void Run(PVPDatas datas);

    protected override void OnDispose()
    {
        Type = 0;
        Argument = "";
    }
}
