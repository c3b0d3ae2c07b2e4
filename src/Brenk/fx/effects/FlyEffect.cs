/*
 * Hangs each thing under one shared rect and runs it along a curved path as a sequence, which is
 * listed until it ends. Resting pauses the listed flights and going on resumes them, while Clear
 * kills them before their callbacks can run.
 */
namespace Brenk;

/// <summary>Lets things fly over all screens, like coins into the purse.</summary>
public sealed class FlyEffect : QSingleton<FlyEffect>
{
    const float Seconds = 0.5f;

    readonly List<(SceneObject Thing, Sequence Flight)> mFlying = [];
    SceneObject? mRect;
    Standstill? mStandstill;        // while the battle rests

    /// <summary>Covers the screen; all that flies is below it.</summary>
    public SceneObject Rect => mRect.OrNull() ?? (mRect = MakeRect());

    static SceneObject MakeRect()
    {
        var rect = new SceneObject("FlyEffect");
        var area = rect.Add<UIRect>();
        ViewMgr.Instance.AddToAndCanvas(CANVAS_TAG.ROOT_NOTIFY, rect);
        area.Fill();
        return rect;
    }

    public void Fly(FlyEffectData data)
    {
        var thing = data.GOFrom;
        thing.SetParent(Rect, keepWorld: false);
        thing.SetLayers(Rect.Layer);
        thing.Position = data.FromPos with { Z = 0 };
        var target = data.TargetPos with { Z = 0 };
        if (data.Type == FlyEffectData.FlyType.Offset)
        {
            // It ends at FromPos and begins Offset away from it; start is read below, after this
            // shift.
            target = data.FromPos with { Z = 0 };
            thing.LocalPosition -= data.Offset;
        }

        var start = thing.Position;
        // Bends the path: from (0, 0) to (100, 100) the middle is (67, 34), so x runs ahead of y.
        var middle = target - (target - start) * new Vector3(0.33f, 0.66f, 0);
        var flight = new Sequence();
        flight.Wait(data.DelayBeforeFly)
            .Append(Tween.Path(thing, [start, middle, target], Seconds))
            .Wait(data.DelayDisappear)
            .Then(() =>
            {
                // Unlisted before the callback, so that a Clear from there cannot destroy what the
                // caller owns again.
                mFlying.RemoveAll(flying => flying.Flight == flight);
                data.Callback?.Invoke();
            });
        mFlying.Add((thing, flight));
        // Already at rest: holding once more pauses the newcomer too, under a fresh Standstill.
        if (mStandstill != null)
            Hold(true);
    }

    /// <summary>What is in the air waits there until the battle goes on.</summary>
    public void SetStill(bool isStill)
    {
        if (isStill != (mStandstill != null))
            Hold(isStill);
    }

    void Hold(bool isStill)
    {
        mStandstill?.Clear();
        mStandstill = isStill ? new Standstill(Rect) : null;
        mStandstill?.SetStill(true);
        foreach (var (_, flight) in mFlying)
        {
            if (isStill)
                flight.Pause();
            else
                flight.Play();
        }
    }

    /// <summary>Whatever flies is gone, and nobody hears of it.</summary>
    public void Clear()
    {
        foreach (var (thing, flight) in mFlying)
        {
            flight.Kill();
            if (thing.IsAlive())
                thing.Destroy();
        }

        // The standstill is kept, so what flies after this still waits for the battle.
        mFlying.Clear();
    }
}
