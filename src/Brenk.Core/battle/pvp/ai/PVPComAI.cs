namespace Brenk;

/// <summary>Lets somebody act by himself.</summary>
public sealed class PVPComAI : ComUpdateBase
{
    public PVPAI? AI { get; set; }

    /// <summary>What he is doing, a value of <see cref="eConstAI"/>.</summary>
    public int CurrentName { get; private set; } = PVPAI.Nothing;

    public override void Update(AttributeBase data, int now, IBattleData datas)
    {
        if (AI != null)
            CurrentName = AI.Run((PVPEntity)data, (PVPDatas)datas);
    }

    protected override void OnDispose()
    {
        AI = null;
        CurrentName = PVPAI.Nothing;
    }
}
