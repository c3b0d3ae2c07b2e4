namespace Brenk;

/// <summary>Lets the <see cref="ChangeMaterial"/>s beside it take turns by a timetable.</summary>
public sealed class ChangeMaterialQueue : Behaviour
{
    ChangeMaterial[] mAll = [];
    float mCurrentTime;
    int mCurrentIndex;

    [TemplateField] public string[] Names { get; set; } = [];

    /// <summary>When each begins, in seconds since the start of the round.</summary>
    [TemplateField] public float[] Times { get; set; } = [];

    /// <summary>After so many seconds the next round begins; 0: there is only one.</summary>
    [TemplateField] public float LoopTime { get; set; } = 10;

    protected override void OnCreate()
    {
        mAll = [.. Owner.Components.OfType<ChangeMaterial>()];
        mCurrentTime = Clock.Game;
    }

    protected override void Update(float seconds)
    {
        var time = Clock.Game - mCurrentTime;
        if (mCurrentIndex < Times.Length)
        {
            if (time >= Times[mCurrentIndex])
                Switch(Names[mCurrentIndex++]);
        }
        else if (LoopTime > 0 && time > LoopTime)
            (mCurrentTime, mCurrentIndex) = (Clock.Game, 0);
    }

    // Also the one that is on already begins anew.
    void Switch(string name)
    {
        foreach (var one in mAll)
            one.Enabled = false;
        foreach (var one in mAll)
            one.Enabled = one.name == name;
    }
}
