/*
 * Works out which item stands at the pivot and refreshes those around it, whenever the wheel is
 * set up, turned, given an entry or come to rest. FixSelectIndex keeps two answers: Select moves
 * on only to an item within Arrived of the pivot, while OldSelect becomes the nearest one at
 * whatever distance. Entries, drawing order and visibility then spread out from OldSelect, with At
 * finding its neighbours round the ring.
 */
namespace Brenk;

// Which item is chosen, and what those around it show.
public sealed partial class CircleLoop
{
    const int MostNeighbours = 5;

    void FixSelectIndex()
    {
        if (!Pivot.IsAlive() || Select == null || OldSelect == null)
            return;

        var (last, pivot) = (Select, Pivot.Position);
        var (chosen, near) = (FromPivot(Select), FromPivot(OldSelect));
        foreach (var item in Items)
        {
            var distance = FromPivot(item);
            if (distance < chosen)
            {
                chosen = distance;
                if (distance < Arrived)
                    Select = item;
            }

            if (distance < near)
                (near, OldSelect) = (distance, item);
            if (FromPivot(last) < JudgeDis)
            {
                OnChangeSelect.Tell(Select.Owner, last.Owner);
                OnTweenCompelete.Tell(Select.Owner);
            }
            else
            {
                OnTweenCompelete.Tell(Pivot);
            }
        }

        Continue(OldSelect);
        Order(OldSelect);
        foreach (var item in Items)
            item.Owner.Rotation = Quaternion.Identity;
        ShowNear(OldSelect);
    }

    float FromPivot(CircleLoopItemBase item) => Vector3.Distance(item.Owner.Position, Pivot!.Position);

    // The entries go on from the middle one to both sides.
    void Continue(CircleLoopItemBase middle)
    {
        // With 8 items this ends at 4 steps, where both sides meet in the same item, so that one
        // is filled only once.
        for (var i = 1; i <= Math.Min(MostNeighbours, ItemNum / 2); i++)
        {
            Show(At(middle, i), middle.SelectIndex + i);
            if (i * 2 != ItemNum)
                Show(At(middle, -i), middle.SelectIndex - i);
        }
    }

    void Show(CircleLoopItemBase item, int entry)
    {
        // Wraps below zero too: of 12 entries, -1 becomes 11.
        entry = (entry % SelectNum + SelectNum) % SelectNum;
        if (item.SelectIndex == entry)
            return;

        item.SelectIndex = entry;
        OnResetItemIndex.Tell(item.Owner, entry);
    }

    // Nearer ones are drawn above the others.
    void Order(CircleLoopItemBase middle)
    {
        // Goes from the outermost pair inwards, as each one moved comes above those moved before
        // it.
        for (var i = CheckNearNum - 1; i > 0; i--)
            At(middle, i).Owner.SiblingIndex = At(middle, -i).Owner.SiblingIndex = int.MaxValue;
        middle.Owner.SiblingIndex = int.MaxValue;
    }

    void ShowNear(CircleLoopItemBase middle)
    {
        foreach (var item in HideNotNear ? Items : [])
            item.Owner.LocalScale = Vector3.Zero;
        ShowOne(middle);
        for (var i = 1; i < CheckNearNum; i++)
        {
            ShowOne(At(middle, i));
            ShowOne(At(middle, -i));
        }
    }

    void ShowOne(CircleLoopItemBase item)
    {
        if (HideNotNear)
            item.Owner.LocalScale = Vector3.One;
        OnNearSelect.Tell(item.Owner);
    }

    /// <summary>
    /// Relies on Items being in the order of GoIndex and ItemNum long; with 20, one step back from
    /// 0 gives 19.
    /// </summary>
    CircleLoopItemBase At(CircleLoopItemBase from, int steps) => Items[((from.GoIndex + steps) % ItemNum + ItemNum) % ItemNum];
}
