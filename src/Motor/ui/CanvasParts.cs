/*
 * Flattens the tree below the canvases into one list of parts in drawing order. Collect rebuilds
 * the list after a change of the tree and settles each graphic with its canvas, group and masks.
 * Refresh then walks that list from front to back and fills in clip, alpha, mask level and queue.
 * Add encloses what a Mask cuts between an Enter and a Leave part, and QueueOf depends on meeting
 * them in that order.
 */
using System.Runtime.InteropServices;

namespace Motor;

/// <summary>Walks the tree below the canvases when it has changed, and keeps what they show in drawing order.</summary>
internal sealed class CanvasParts
{
    readonly List<CanvasPart> parts = [];
    readonly List<Canvas> roots = [];
    /// <summary>
    /// A stack, because a canvas that overrides sorting starts without a mask even inside one, so a
    /// second outermost mask can open before the first has closed.
    /// </summary>
    readonly List<int> maskQueues = [];

    /// <summary>
    /// A view into the list's own storage: don't keep it across Collect or Clear.
    /// </summary>
    public ReadOnlySpan<CanvasPart> All => CollectionsMarshal.AsSpan(parts);

    public void Collect(ReadOnlySpan<Canvas> canvases)
    {
        roots.Clear();
        // Only canvases with none above them start a walk. Add reaches the nested ones itself, and
        // they would be listed twice otherwise.
        foreach (var canvas in canvases)
            if (canvas.Owner.Parent?.GetInParents<Canvas>() == null)
                roots.Add(canvas);
        roots.Sort(static (a, b) => a.Owner.CompareOrder(b.Owner));

        parts.Clear();
        foreach (var canvas in roots)
            Add(canvas.Owner, null, null, null, null);
    }

    /// <summary>What may change from frame to frame without any change of the tree.</summary>
    public void Refresh()
    {
        RectMask? lastMask = null;
        var lastClip = CanvasPart.NoClip;
        maskQueues.Clear();
        foreach (ref var part in CollectionsMarshal.AsSpan(parts))
        {
            var graphic = part.Graphic;
            var clip = graphic.Maskable ? graphic.OuterClip : null;
            // Neighbours mostly share a mask, so its clip is asked for only when the mask changes.
            if (clip != lastMask)
                (lastMask, lastClip) = (clip, clip?.Clip ?? CanvasPart.NoClip);

            part.Clip = lastClip;
            part.SortingOrder = part.Canvas.Order;
            part.Alpha = (graphic.Group?.TotalAlpha ?? 1) * graphic.FadeAlpha;
            part.MaskLevel = (byte)graphic.MaskLevel;
            // Leave carries the same graphic as Enter, but is drawn while that mask still counts.
            // For an outermost mask, Enter has level 0, its content 1 and Leave 1. QueueOf reads
            // this level, so it has to be set first.
            if (part.Mask == MaskStep.Leave)
                part.MaskLevel++;
            part.Queue = QueueOf(part);
            // A hidden mask graphic stays in the list with alpha 0, since its Enter and Leave are
            // still needed. Further graphics on the same object are Test parts and remain visible.
            if (part.Mask != MaskStep.Test && graphic.Owner.Get<Mask>() is { ShowGraphic: false })
                part.Alpha = 0;
        }
    }

    public void Clear() => parts.Clear();

    // What a mask cuts has to be drawn between its beginning and its end, so it all shares the queue of the outermost mask.
    int QueueOf(in CanvasPart part)
    {
        var isOutermost = part is { Mask: MaskStep.Enter, MaskLevel: 0 } or { Mask: MaskStep.Leave, MaskLevel: 1 };
        if (part.MaskLevel > 0 && maskQueues.Count > 0)
        {
            // With a mask in queue 3000 and a child in 3100, Enter puts 3000 on the stack, the
            // child gets 3000 instead of its own, and Leave gets 3000 and takes it off.
            var queue = maskQueues[^1];
            if (isOutermost)
                maskQueues.RemoveAt(maskQueues.Count - 1);
            return queue;
        }

        var own = part.Graphic.Material.Queue;
        if (isOutermost)
            maskQueues.Add(own);
        return own;
    }

    void Add(SceneObject o, Canvas? canvas, CanvasGroup? group, Mask? mask, RectMask? clip)
    {
        if (!o.Active)
            return;

        Mask? ownMask = null;
        RectMask? ownClip = null;
        var components = o.Components;
        for (var i = 0; i < components.Count; i++)
        {
            switch (components[i])
            {
                case Canvas own:
                    if (!own.IsActive)
                        return;     // a canvas that is switched off hides everything below it, other canvases too
                    own.Outer = canvas;
                    canvas = own;
                    if (own.OverrideSorting)
                        (mask, clip) = (null, null);    // drawn before or after what surrounds it, so nothing cuts it
                    break;
                case CanvasGroup { IsActive: true } own:
                    own.Outer = group;
                    group = own;
                    break;
                case RectMask { IsActive: true } own:
                    ownClip = own;
                    break;
                // A mask cuts with the shape of a graphic; without an active one it is ignored,
                // which also guarantees that shape is set when Leave is added.
                case Mask { IsActive: true } own when o.Get<Graphic>() is { IsActive: true }:
                    ownMask = own;
                    break;
            }
        }

        // Linked only after all components were seen: a canvas further down the list may still
        // have cleared the outer mask and clip.
        if (ownMask != null)
            ownMask.Outer = mask;
        if (ownClip != null)
            ownClip.Outer = clip;

        Graphic? shape = null;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is not Graphic { IsActive: true } graphic)
                continue;

            // The graphics get the masks from outside, not those on their own object, which apply
            // to the children only.
            graphic.Settle(canvas!, group, mask, clip);
            parts.Add(new CanvasPart { Graphic = graphic, Canvas = canvas!, Mask = ownMask != null && shape == null ? MaskStep.Enter : MaskStep.Test });
            shape ??= graphic;
        }

        var children = o.Children;
        for (var i = 0; i < children.Count; i++)
            Add(children[i], canvas, group, ownMask ?? mask, ownClip ?? clip);

        // Has to follow the whole subtree, so that everything the mask cuts lies before it.
        if (ownMask != null)
            parts.Add(new CanvasPart { Graphic = shape!, Canvas = canvas!, Mask = MaskStep.Leave });
    }
}
