namespace Brenk;

/// <summary>Destroys scene objects one after the other, so that no frame has to pay for many.</summary>
[ObjectSystem]
public sealed class CompMonoGC : SComponent, IAwakeComponent
{
    const int FramesForEach = 3;

    readonly Queue<SceneObject> mList = [];
    int mTimer;

    public void OnAwake() => mTimer = Gamer.Get<CompTimer>()!.EveryFrame(FramesForEach, _ => DestroyNext());

    public void Destory(SceneObject go) => mList.Enqueue(SceneRoot.Instance.AddTo(RootTag.Destory, go));

    void DestroyNext()
    {
        if (mList.TryDequeue(out var go))
            go.Destroy();
    }

    protected override void OnDispose()
    {
        Gamer.Get<CompTimer>()?.RemoveFrame(mTimer);
        mList.Clear();
    }
}
