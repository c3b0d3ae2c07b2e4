/*
 * Reaches one field or property of a class through typed delegates, so that reflection is needed
 * only once. Reach has to run first, for it makes the two delegates that Read, Write and Copy work
 * with. Copy takes one of three ways: a signal gets calls added, a value with a copier is copied
 * along the links, and the rest is assigned as it is.
 */
using System.Collections;
using System.Linq.Expressions;
using System.Reflection;

namespace Motor;

/// <summary>A field or property, reached through delegates that are made once.</summary>
internal sealed class TemplateAccess<TOwner, T> : TemplateMember<T>
{
    static readonly Func<object, CloneLinks, object?>? copy = CloneValues.For(typeof(T));

    static readonly bool isSignal = typeof(T).IsAssignableTo(typeof(ISignal));

    Func<TOwner, T> get = null!;
    Action<TOwner, T> set = null!;

    public override void Reach(MemberInfo member)
    {
        base.Reach(member);
        if (member is PropertyInfo property)
        {
            get = property.GetMethod!.CreateDelegate<Func<TOwner, T>>();
            // Without a setter, writing means refilling the list that the owner already holds.
            set = property.SetMethod?.CreateDelegate<Action<TOwner, T>>() ?? Refill;
            return;
        }

        // A field has no accessor to bind a delegate to, so two small lambdas are compiled.
        var owner = Expression.Parameter(typeof(TOwner));
        var value = Expression.Parameter(typeof(T));
        var place = Expression.Field(owner, (FieldInfo)member);
        get = Expression.Lambda<Func<TOwner, T>>(place, owner).Compile();
        set = Expression.Lambda<Action<TOwner, T>>(Expression.Assign(place, value), owner, value).Compile();
    }

    public override bool HasLinks => copy != null || isSignal;

    public override T Read(object owner) => get((TOwner)owner);
    public override void Write(object owner, T value) => set((TOwner)owner, value);

    public override void Copy(object from, object to, CloneLinks links)
    {
        var value = get((TOwner)from);
        if (isSignal)
        {
            // The target keeps its own signal and gains the named calls, each aimed at what the
            // links give for its old target.
            foreach (var (target, method) in ((ISignal)value!).NamedCalls)
                ((ISignal)get((TOwner)to)!).Add(new NamedCall(links.Follow(target), method));
            return;
        }

        if (copy != null && value != null)
            value = (T)copy(value, links)!;
        set((TOwner)to, value);
    }

    // A list that can only be read is filled in place.
    void Refill(TOwner owner, T value)
    {
        // The value must be another list than this one, which is emptied before the value is read.
        var list = (IList)get(owner)!;
        list.Clear();
        foreach (var item in (IEnumerable)value!)
            list.Add(item);
    }
}
