namespace Brenk;

public sealed partial class BattleController
{
    readonly List<int> mRealTimers = [];

    // By the clock of the battle.
    public int RunFrame(int frame, TimeHandler handler, object? data = null) => BattleModel.Instance.RunFrame(frame, handler, data);
    public int EveryFrame(int frame, TimeHandler handler, object? data = null) => BattleModel.Instance.EveryFrame(frame, handler, data);
    public BattleTimerInfo AddFrame(int frame, TimeHandler? handler, LuaFunction? func, int count, object? callbackData) =>
        BattleModel.Instance.AddFrame(frame, handler, func, count, callbackData);
    public void RemoveTimer(int id) => BattleModel.Instance.RemoveTimer(id);

    /// <summary>By the frames of the engine: for what ends a pause. A pause of one battle must not end in the next.</summary>
    public void RunRealFrame(int frame, TimeHandler handler) => mRealTimers.Add(Gamer.Get<CompTimer>()!.RunFrame(frame, handler));

    /// <summary>Pauses the battle for so many frames of the engine. One that has ended meanwhile is not woken.</summary>
    public void PauseFor(int frames)
    {
        PauseBattle();
        var age = Proxy.PauseAge;
        RunRealFrame(frames, _ =>
        {
            if (Proxy.PauseAge == age)
                ResumeBattle();
        });
    }

    void ClearRealTimers()
    {
        foreach (var id in mRealTimers)
            Gamer.Get<CompTimer>()?.RemoveFrame(id);
        mRealTimers.Clear();
    }
}
