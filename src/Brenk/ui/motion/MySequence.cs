namespace Brenk;

/// <summary>Tweens one after another in the hands of a script, with the functions that they own.</summary>
[Lua]
public sealed class MySequence
{
    readonly Sequence mSeq = new();
    readonly List<LuaFunction> mFuns = [];

    internal void AddFun(LuaFunction? function) => mFuns.Own(function);
    internal void Clear() => mFuns.Release();

    internal void Append(MyTeener tween) => mSeq.Append(tween.Tween);

    /// <summary>Together with the last one appended.</summary>
    internal void Join(MyTeener tween) => mSeq.Join(tween.Tween);

    internal void AppendInterval(float time) => mSeq.Wait(time);

    internal void AppendCallback(LuaFunction function)
    {
        AddFun(function);
        mSeq.Then(() => function.Call());
    }

    internal void OnComplete(LuaFunction function)
    {
        AddFun(function);
        mSeq.OnDone(() => function.Call());
    }

    internal void Pause() => mSeq.Pause();
    internal void Play() => mSeq.Play();
    internal void Restart() => mSeq.Restart();
    internal void Kill() => mSeq.Kill();
}
