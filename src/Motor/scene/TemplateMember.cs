using System.Reflection;

namespace Motor;

/// <summary>A member that templates set, clones copy and clips move.</summary>
internal abstract class TemplateMember
{
    public string Name { get; private set; } = "";
    public abstract Type Type { get; }

    /// <summary>It follows from other members, so clones leave it out.</summary>
    public bool IsDerived { get; private set; }

    /// <summary>Its value may name other objects of the tree, so clones need their whole tree first.</summary>
    public abstract bool HasLinks { get; }

    /// <summary>The first thing after it was made.</summary>
    public virtual void Reach(MemberInfo member)
    {
        Name = member.Name;
        IsDerived = member.IsDefined(typeof(DerivedAttribute));
    }

    public abstract object? Get(object owner);
    public abstract void Set(object owner, object? value);

    /// <summary>Gives a clone its value; links into the original's tree lead into the clone's.</summary>
    public abstract void Copy(object from, object to, CloneLinks links);
}

/// <summary>The same for those who know its type and want no boxes around numbers and vectors.</summary>
internal abstract class TemplateMember<T> : TemplateMember
{
    public override Type Type => typeof(T);

    public abstract T Read(object owner);
    public abstract void Write(object owner, T value);

    public override object? Get(object owner) => Read(owner);
    public override void Set(object owner, object? value) => Write(owner, (T)value!);
}
