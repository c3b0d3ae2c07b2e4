namespace Brenk;

// The rest of a battle in one go, without pictures.
public sealed partial class PVPController
{
    /// <summary>How long a skipped battle is played on before the engine gets a frame, so that the window answers.</summary>
    const float SecondsInOneGo = 1;

    int mSkipTimer;

    /// <summary>Plays the rest without pictures. False: there is none, or it is being skipped already.</summary>
    public bool Skip()
    {
        SetAutoFight(true);
        if (!IsRender || DatasInstance.Status != BattleStatus.BattleRunning)
            return false;

        RemoveTimer();
        IsRender = false;
        DatasInstance.ClearPause();
        mSkipTimer = DatasInstance.mComTimer.EveryFrame(1, PlayOn);
        return true;
    }

    public void QuitHalfway() => Skip();

    public void SkipFinalCam()
    {
        PVPRenderCtrl.Instance.ClearCamRes();
        PVPRenderCtrl.Instance.SetTimeScale(1);
        Skip();
    }

    void PlayOn(object? data)
    {
        var battle = BattleModel.Instance.Battle;
        var end = Host.Seconds() + SecondsInOneGo;
        while (BattleModel.Instance.Battle == battle && DatasInstance.mPauseCount <= 0 && Host.Seconds() <= end)
            Step();
    }

    void EndSkip()
    {
        if (mSkipTimer == 0)
            return;

        DatasInstance.mComTimer.RemoveFrame(mSkipTimer);
        mSkipTimer = 0;
        IsRender = true;
        ForgetTips();
    }

    /// <summary>All that happens while nobody looks would be shown at once.</summary>
    void ForgetTips()
    {
        ForgetTips(DatasInstance.AttackGenerals);
        ForgetTips(DatasInstance.DefenseGenerals);
    }

    static void ForgetTips(SlotMap<PVPEntity> generals)
    {
        foreach (var general in generals)
            general.TipQueue.Clear();
    }
}
