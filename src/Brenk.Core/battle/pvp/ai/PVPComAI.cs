namespace Brenk;

/// <summary>Lets somebody act by himself.</summary>
public sealed class PVPComAI : ComUpdateBase
{
    PVPAI? mAI;

    public PVPAI? AI { get => mAI; set => mAI = value; }

    /// <summary>What he is doing, a value of <see cref="eConstAI"/>.</summary>
    public int CurrentName { get; private set; } = PVPAI.Nothing;

    public override void Update(AttributeBase data, int now, IBattleData datas)
    {
        if (mAI != null)
            CurrentName = mAI.Run((PVPEntity)data, (PVPDatas)datas);
    }

    protected override void OnDispose()
    {
        mAI = null;
        CurrentName = PVPAI.Nothing;
    }
}
