namespace Brenk;

/// <summary>The lives that are left to an end of the lanes, where the scripts want them seen.</summary>
public sealed class EndPointFlag(AttributeEntity endPoint, SceneObject node) : RenderComp
{
    Flag? mFlag = BattleProxy.Instance.Datas.IsShowEndPoint
        ? UtilLua.SetFlag(node, BattleProxy.Instance.Map.MapId, (int)endPoint.MaxHp, (int)endPoint.Hp)
        : null;

    public override void OnFrame()
    {
        if (mFlag == null)
            return;

        mFlag.MaxValue = (int)endPoint.MaxHp;
        mFlag.CurValue = (int)endPoint.Hp;
        mFlag.PlaceLabel();
    }

    public override void Clear()
    {
        if (mFlag != null)
            UtilLua.RemoveFlag(mFlag);
        mFlag = null;
    }
}
