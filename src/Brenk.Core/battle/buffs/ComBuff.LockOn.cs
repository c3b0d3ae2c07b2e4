namespace Brenk;

// What somebody has for as long as he keeps to one target.
public sealed partial class ComBuff
{
    const int UntilCleared = 999_999_999;

    Buff? mLockOnTargetBuff;

    /// <summary>Gives the owner this buff, unless he still has the last one of this kind.</summary>
    public void CheckHasLocckBuff(int buffId, AttributeBase entity, IBattleData datas)
    {
        if (mLockOnTargetBuff is { State: not BuffState.Exit })
            return;

        mLockOnTargetBuff = null;
        if (BuffMgr.GetBuff(buffId, entity.GetMyTimeNow(), false, entity, entity, null, datas, UntilCleared) is not { } buff)
            return;

        buff.SourceAttr = datas.GetSource(entity, null);
        if (AddBuff(buff, entity, datas))
            mLockOnTargetBuff = buff;
    }

    public void ClearLockonBuff(AttributeBase entity, IBattleData datas)
    {
        if (mLockOnTargetBuff is { } buff)
            RemoveBuff(buff, entity, datas);
    }
}
