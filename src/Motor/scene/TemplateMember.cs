namespace Motor;

/// <summary>A member that templates set, clones copy and clips move. None that is marked <see cref="NotInTemplatesAttribute"/>.</summary>
internal abstract class TemplateMember
{
    public abstract string Name { get; }
    public abstract Type Type { get; }
    public abstract object? Get(object owner);
    public abstract void Set(object owner, object? value);
}
