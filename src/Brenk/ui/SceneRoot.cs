namespace Brenk;

/// <summary>The object "Scene" with a holder for each kind of thing that the game makes while it runs.</summary>
public sealed class SceneRoot : QSingleton<SceneRoot>
{
    readonly Dictionary<RootTag, SceneObject> mHolders = [];

    public SceneObject Root { get; } = Scenes.Find("Scene") ?? new SceneObject("Scene");

    public SceneObject GetRoot(RootTag tag)
    {
        if (!mHolders.TryGetValue(tag, out var holder) || !holder.IsAlive())
            mHolders[tag] = holder = Root.Find($"{tag}") ?? new SceneObject($"{tag}", Root) { Layer = Root.Layer };
        return holder;
    }

    /// <summary>Moves something below its holder; in the world it stays where it is.</summary>
    public SceneObject AddTo(RootTag tag, SceneObject child)
    {
        child.SetParent(GetRoot(tag), keepWorld: true);
        return child;
    }

    /// <summary>Throws a holder away with all that it holds.</summary>
    public void Remove(RootTag tag)
    {
        if (mHolders.Remove(tag, out var holder))
            holder.Destroy();
    }

    public Component AddComp(Type type) => Root.Add((Component)Activator.CreateInstance(type)!);
    public T AddComp<T>() where T : Component, new() => Root.Add<T>();
    public T AddComp<T>(RootTag tag) where T : Component, new() => GetRoot(tag).Add<T>();
}
