namespace Brenk;

/// <summary>The clock of the running battle. What waits by it stands still while the battle is paused and hurries when it runs faster.</summary>
public sealed class BattleModel
{
    readonly TimerInfos<BattleTimerInfo> mTimer = new();

    public static BattleModel Instance { get; } = new();

    public BattleType Type { get; private set; }

    /// <summary>Frames since the battle began.</summary>
    public int Now { get; private set; }

    /// <summary>A second count, for what goes on while the contest's field stands still.</summary>
    public int UINow { get; private set; }

    /// <summary>The number of the battle. Who has let scripts do something compares it, to see whether it is still the same one.</summary>
    public int Battle { get; private set; }

    /// <summary>How long the last battle was.</summary>
    public int LastEndTime { get; private set; }

    /// <summary>False while the battle is skipped: nobody sees, hears or feels it.</summary>
    public bool IsSeen { get; set; } = true;

    /// <summary>Steps of the rules in each frame.</summary>
    public int BattleSpeed { get; set; } = 1;

    /// <summary>By how much pictures shorten their seconds. They go on while a script holds the battle by speed 0.</summary>
    public int Haste => Math.Max(1, BattleSpeed);

    /// <summary>When an idle battle last cast a skill by itself.</summary>
    public int LastAutoCastTimeInGuaJiScene { get; set; }

    public int GetBattleSpeed() => BattleSpeed;

    public void SetBattleType(BattleType type)
    {
        Type = type;
        UtilBattle.IsPVE = type == BattleType.PVE;
    }

    public void NextBattle() => Battle++;
    public void AddTime() => Now++;
    public void AddUITime() => UINow++;

    /// <summary>Runs the timers that are due; the last thing in a step.</summary>
    public void Execute() => mTimer.Execute(Now);

    public int RunFrame(int frame, TimeHandler handler, object? data = null) => AddFrame(frame, handler, null, 1, data).Id;
    public int EveryFrame(int frame, TimeHandler handler, object? data = null) => AddFrame(frame, handler, null, -1, data).Id;

    /// <summary>Waits by the clock of an entity, which may stand still while the battle goes on.</summary>
    public int RunFrameWithSelfTimer(int frame, TimeHandler handler, object? data, ISelfUpdateTimer selfTimer)
    {
        UtilBattle.Debug($"RunFrameWithSelfTimer selfTimer.GetNow() {selfTimer.GetNow()} frame {frame}");
        var info = AddFrame(frame, handler, null, 1, data);
        info.SelfTimer = selfTimer;
        info.startFrame = selfTimer.GetNow();
        return info.Id;
    }

    public BattleTimerInfo AddFrame(int frame, TimeHandler? handler, LuaFunction? func, int count, object? callbackData)
    {
        var info = BattleFactory.CreateTimerInfo();
        info.Id = UtilTime.GetId();
        info.frameInterval = frame;
        info.startFrame = Now;
        info.count = count;
        info.handler = handler;
        info.luaFunc = func;
        info.CallbackData = callbackData;
        mTimer.Add(info);
        return info;
    }

    public void RemoveTimer(int id) => mTimer.Remove(id);

    public void AddAnimEffect(AttributeBase attr, eAnimationState state, int effectId) => attr.GetComp<ComRenderAnimEffect>()?.AddData(state, effectId);

    public void Clear()
    {
        LastEndTime = Now;
        mTimer.Clear();
        Now = 0;
        UINow = 0;
        LastAutoCastTimeInGuaJiScene = 0;
    }
}
