/*
 * Lays children out in a row or column by weighing their minimum, preferred and flexible sizes.
 * Min, Preferred and Flexible add these up for the group as a whole, and Arrange uses the same
 * sums to deal out the real room. Both rest on MinOf, PreferredOf and FlexibleOf, so what is asked
 * for and what is given agree.
 */
namespace Motor;

/// <summary>Places its children one after the other, from the left or from the top.</summary>
public sealed class LineGroup : LayoutGroup
{
    public bool Vertical { get; set => Set(ref field, value); }

    /// <summary>Children take the size that their contents prefer, and share what is left; otherwise they keep their own.</summary>
    public bool ResizeChildren { get; set => Set(ref field, value); }

    int Along => Vertical ? 1 : 0;

    public override float Min(int axis) => Total(axis, preferred: false);
    public override float Preferred(int axis) => Total(axis, preferred: true);

    public override float Flexible(int axis)
    {
        var (sum, largest) = (0f, 0f);
        foreach (var member in Members)
        {
            var share = FlexibleOf(member, axis);
            (sum, largest) = (sum + share, MathF.Max(largest, share));
        }

        return axis == Along ? sum : largest;
    }

    internal override void Arrange(int axis)
    {
        if (axis == Along)
            ArrangeAlong(axis);
        else
            ArrangeAcross(axis);
    }

    void ArrangeAlong(int axis)
    {
        var inner = Owner.Rect!.Size(axis) - PaddingAlong(axis);
        // Padding is taken off, spacing stays in. These sums must come before the loop: each
        // refills the shared member list, which would break a walk under way.
        var (min, preferred) = (Min(axis) - PaddingAlong(axis), Preferred(axis) - PaddingAlong(axis));
        // How far members grow from minimum to preferred: 0.5 for 60, 140 and a room of 100. When
        // both are equal it is 1, which avoids dividing by zero.
        var grown = preferred > min ? Numbers.Clamp01((inner - min) / (preferred - min)) : 1;
        var shares = Flexible(axis);
        var perShare = shares > 0 ? MathF.Max(0, inner - preferred) / shares : 0;

        // With flexible members the line fills the room, so alignment has nothing to shift; with
        // too little room it keeps its minimum and sticks out.
        var length = shares > 0 && inner > preferred ? inner : min + (preferred - min) * grown;
        var at = Begin(axis, length);
        foreach (var member in Members)
        {
            var (least, wish) = (MinOf(member, axis), PreferredOf(member, axis));
            var size = least + (wish - least) * grown + FlexibleOf(member, axis) * perShare;
            Place(member, axis, at, size);
            at += size + Spacing[axis];
        }
    }

    void ArrangeAcross(int axis)
    {
        var inner = Owner.Rect!.Size(axis) - PaddingAlong(axis);
        foreach (var member in Members)
        {
            var size = PreferredOf(member, axis);
            // From a minimum of 30 and a preferred 80, room of 50 gives 50, room of 20 gives 30.
            if (ResizeChildren)
                size = FlexibleOf(member, axis) > 0 ? inner : MathF.Max(MinOf(member, axis), MathF.Min(size, inner));
            Place(member, axis, Begin(axis, size), size);
        }
    }

    float Total(int axis, bool preferred)
    {
        var (sum, largest) = (0f, 0f);
        var members = Members;
        foreach (var member in members)
        {
            var own = preferred ? PreferredOf(member, axis) : MinOf(member, axis);
            (sum, largest) = (sum + own, MathF.Max(largest, own));
        }

        // Three members have two gaps; an empty group has none, not minus one.
        var gaps = Spacing[axis] * Math.Max(0, members.Count - 1);
        return PaddingAlong(axis) + (axis == Along ? sum + gaps : largest);
    }

    // What a member's own fitter gives it counts. Otherwise the two would undo each other's work for ever.
    float MinOf(UIRect member, int axis) =>
        ContentFitter.SizeOf(member, axis) ?? (ResizeChildren ? Layout.Min(member, axis) : member.Size(axis));

    float PreferredOf(UIRect member, int axis) =>
        ContentFitter.SizeOf(member, axis) ?? (ResizeChildren ? Layout.Preferred(member, axis) : member.Size(axis));

    float FlexibleOf(UIRect member, int axis) =>
        ResizeChildren && ContentFitter.SizeOf(member, axis) == null ? Layout.Flexible(member, axis) : 0;
}
