namespace Brenk;

/// <summary>
/// Lets a light run round a ring of slots, ever slower, to one of them. Each child is a slot, and its first three children
/// are the running light and the two that stay at the end.
/// </summary>
public sealed class WheelActive : Behaviour
{
    readonly List<LuaFunction> mFunctions = [];

    /// <summary>From the share of the way to how much shorter than the longest a step is.</summary>
    [TemplateField] public Curve _curve { get; set; } = Curve.Straight();

    /// <summary>Seconds from one slot to the next.</summary>
    [TemplateField] public float MaxTime { get; set; } = 0.2f;
    [TemplateField] public float MinTime { get; set; } = 0.08f;

    /// <summary>Seconds from the last step to the callback.</summary>
    [TemplateField] public float TimeAfterEnd { get; set; } = 1.5f;

    /// <summary>The second function gets the two lights and the number of each slot passed in the last round. The wheel owns both.</summary>
    public void PlayAnimation(int startIndex, int targetIndex, int round, int countPerRound, LuaFunction? callback, LuaFunction? callAtOverIndex)
    {
        StopAnim();
        foreach (var slot in Owner.Children)
        {
            for (var i = 0; i < 3; i++)
                slot.Children[i].Active = false;
        }

        mFunctions.Release();
        mFunctions.Own(callback, callAtOverIndex);
        MotorFunction.InvokeStart(this, Run(startIndex, targetIndex, round * countPerRound, countPerRound, callback, callAtOverIndex));
    }

    public void StopAnim() => StopRoutines();

    /// <summary>For whoever draws the ring.</summary>
    public void Test() => PlayAnimation(0, 5, 4, 8, null, null);

    IEnumerator<Wait?> Run(int index, int target, int rounds, int countPerRound, LuaFunction? callback, LuaFunction? callAtOverIndex)
    {
        var total = target + rounds;
        while (index < total)
        {
            index++;
            var slot = Owner.Children[index % countPerRound];
            slot.Children[0].Active = false;
            slot.Children[0].Active = true;
            yield return Wait.Seconds(Numbers.Lerp(MinTime, MaxTime, 1 - _curve.At(index / (float)total)));

            if (index >= rounds)
                callAtOverIndex.Tell(slot.Children[1], slot.Children[2], index % countPerRound);
        }

        yield return Wait.Seconds(TimeAfterEnd);
        callback.Tell();
    }

    protected override void Removed() => mFunctions.Release();
}
