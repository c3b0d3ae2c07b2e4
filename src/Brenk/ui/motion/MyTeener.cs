namespace Brenk;

/// <summary>A tween in the hands of a script, with the functions that it owns.</summary>
[Lua]
public sealed class MyTeener(Tween tween)
{
    readonly List<LuaFunction> mFuns = [];

    internal Tween Tween => tween;

    internal void AddFun(LuaFunction? function) => mFuns.Own(function);
    internal void Clear() => mFuns.Release();

    internal void Kill() => tween.Kill();
    internal void Pause() => tween.Pause();
    internal void Play() => tween.Play();

    /// <summary>Calls the function once and lets it go.</summary>
    internal void OnComplete(LuaFunction function) => tween.OnDone(() => function.CallOnce());

    internal void SetEase(Curve curve) => tween.Ease(curve);
}
