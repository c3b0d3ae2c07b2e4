namespace Brenk;

/// <summary>The holders below <see cref="SceneRoot"/>; each object is called like its tag.</summary>
public enum RootTag
{
    Entity,
    Event,
    Flag,
    Map,
    Audio,
    Pandant,
    Pool,
    Effect,
    Lady,

    /// <summary>What waits to be destroyed.</summary>
    Destory,

    Shadow,
    UIPool,
}
