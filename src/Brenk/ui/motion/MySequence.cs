namespace Brenk;

/// <summary>Tweens one after another in the hands of a script, with the functions that they own.</summary>
[Lua]
public sealed class MySequence
{
    readonly Sequence seq = new();
    readonly List<LuaFunction> mfuns = [];

    internal void AddFun(LuaFunction? function) => mfuns.Own(function);
    internal void Clear() => mfuns.Release();

    internal void Append(MyTeener tween) => seq.Append(tween.Tween);

    /// <summary>Together with the last one appended.</summary>
    internal void Join(MyTeener tween) => seq.Join(tween.Tween);

    internal void AppendInterval(float time) => seq.Wait(time);

    internal void AppendCallback(LuaFunction function)
    {
        AddFun(function);
        seq.Then(() => function.Call());
    }

    internal void OnComplete(LuaFunction function)
    {
        AddFun(function);
        seq.OnDone(() => function.Call());
    }

    internal void Pause() => seq.Pause();
    internal void Play() => seq.Play();
    internal void Restart() => seq.Restart();
    internal void Kill() => seq.Kill();
}
