/*
 * Copies buffs drawn at random from one group of targets to another. Run picks givers and
 * receivers by two target ids of the row, Take draws from one giver at a time into mChosen, and
 * each receiver then gets each chosen buff. Both lists are working space kept on the instance:
 * mChosen is emptied for each run, mLeft for each giver.
 */
namespace Brenk;

/// <summary>Takes buffs, chosen by the dice, from some and gives the same to others.</summary>
sealed class TriggerActionCopyBuff : TriggerAction
{
    /// <summary>
    /// Stands in for a frame count when the row asks for the configured duration. Real counts are
    /// held at zero or above in Take, so the two cannot be confused.
    /// </summary>
    const int AsInRow = -1;

    readonly List<Buff> mLeft = [];
    readonly List<(Buff Buff, int Frames)> mChosen = [];

    public override bool Run(AttributeBase en, IBattleData battleDatas, ReadOnlySpan<object?> datas)
    {
        var battle = (PVPDatas)battleDatas;
        if (Config is not { } row || TriggerActionWithSelectTarget.GetSelector(this, en) is not { } selector)
            return false;

        // Both groups are settled before Take removes anything, so a lost buff cannot change who
        // receives.
        var givers = PVPTargetMgr.Instance.GetTargetWithList(selector, row.targetID, battle, [], false);
        var receivers = PVPTargetMgr.Instance.GetTargetWithList(selector, row.buffTransferTargetID, battle, [], false);
        mChosen.Clear();
        for (var i = 0; i < givers.Count && (i == 0 || mChosen.Count < row.totalTransferBuffCount); i++)
            Take(row, givers[i], battle);

        foreach (var receiver in receivers)
        {
            foreach (var (buff, frames) in mChosen)
            {
                UtilBattle.Debug($"[TriggerActionCopyBuff] ");
                BuffMgr.AddBuff(buff.BuffConfigId, en, receiver, SourceSkill as PVPSkillBase, battle, frames, receiver);
            }
        }

        return true;
    }

    /// <summary>Looks at one buff of this one at least, whatever the limits say.</summary>
    void Take(ConfigItemCfgTriggerEffect row, PVPEntity giver, PVPDatas datas)
    {
        if (giver.GetBuff() is not { Buffs.Count: > 0 } buffs)
            return;

        mLeft.Clear();
        mLeft.AddRange(buffs.Buffs);
        var first = mChosen.Count;
        do
        {
            var index = PVPRndUtil.RangeIncludeEnd(0, mLeft.Count - 1);
            var buff = mLeft[index];
            mLeft.RemoveAt(index);
            // A buff that is not free is used up without counting towards the limits, so drawing
            // goes on.
            if (IsFree(row, buff))
                mChosen.Add((buff, row.isUseConfigDuration > 0 ? AsInRow : Math.Max(0, buff.GetLeftTime(giver.Now))));
        }
        while (mChosen.Count - first < row.singleUnitTransferBuffCount && mChosen.Count < row.totalTransferBuffCount && mLeft.Count > 0);

        // Starts at first, so this giver loses only what was drawn from him.
        for (var i = first; i < mChosen.Count && row.isDeleteBuff > 0; i++)
            buffs.RemoveBuff(mChosen[i].Buff, giver, datas);
    }

    /// <summary>
    /// The steal check decides alone when it is on; with both checks off nothing may be taken.
    /// </summary>
    static bool IsFree(ConfigItemCfgTriggerEffect row, Buff buff) =>
        row.isCheckBuffCanSteal > 0 ? buff.BuffConfig.isCantSteal == 0 : row.isCheckBuffCanTransfer > 0 && buff.BuffConfig.isCantTransfer == 0;
}
