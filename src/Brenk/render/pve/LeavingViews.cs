/*
 * Keeps views on show for their SecondsToStay after their entities have gone. Add starts the wait,
 * and whichever comes first, its end, GiveWay or Clear, takes the view off the list and deletes
 * it.
 */
namespace Brenk;

/// <summary>Those whose entities have gone, but who are still seen for a moment.</summary>
public sealed class LeavingViews
{
    readonly List<EntityBattle> mViews = [];

    public void Add(EntityBattle view)
    {
        if (view.SecondsToStay == 0)
        {
            view.Delete();
            return;
        }

        mViews.Add(view);
        view.OnLeaving();
        new Sequence().Wait(view.SecondsToStay).Then(() =>
        {
            // GiveWay or Clear may have been quicker; then OnLeft is left out, so a replaced tower
            // raises no dust.
            if (!mViews.Remove(view) || !view.IsAlive())
                return;

            view.OnLeft();
            view.Delete();
        });
    }

    /// <summary>Somebody else stands there from now on.</summary>
    public void GiveWay(Vector3 place)
    {
        // Backwards, because RemoveAt shifts the views behind it.
        for (var i = mViews.Count - 1; i >= 0; i--)
        {
            var view = mViews[i];
            if (view is not EntityTower || view.Owner.LocalPosition != place)
                continue;

            mViews.RemoveAt(i);
            view.Delete();
        }
    }

    public void Clear()
    {
        foreach (var view in mViews)
        {
            if (view.IsAlive())
                view.Delete();
        }

        mViews.Clear();
    }
}
