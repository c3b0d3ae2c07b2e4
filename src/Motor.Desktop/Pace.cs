namespace Motor;

/// <summary>
/// Says when the next picture comes and how far it is on its way from one frame to the next. There are pictures between two
/// frames only while the machine has time for them. It counts in seconds.
/// </summary>
internal sealed class Pace
{
    const double MostLate = 0.1;                    // a longer delay is not made up for
    const double MostLateShare = 0.8;               // of a picture's time: by so much late, one is left out
    const double Drift = 0.01;                      // by which screens differ from what they say
    const double Enough = 0.7, TooMuch = 0.9;       // of the time: with less work it begins to show pictures between, with more it ends
    const double FewestPictures = 1.8;              // for each frame, without those left out: with fewer it ends, too ...
    const double FewestShown = 0.9;                 // ... or with less than this part of them, on a screen that has fewer
    const double Trial = 2;
    const int LongestBreak = 30;                    // trials until it begins again, at most
    const double Smallest = 1e-6;                   // part of a frame that is no rounding error

    double length, pictures = 1;                    // of a frame, and how many it could have
    double work, leftOut, passed;                   // in the present trial
    int pause, nextPause = 1;
    bool hasTime;

    /// <summary>When the next picture is to come; the first one comes at once.</summary>
    public double Due { get; private set; } = -MostLate;

    /// <summary>How far everything in it is on its way from the last frame to this one. 1: it is the frame itself.</summary>
    public double Share { get; private set; } = 1;

    /// <summary>There are pictures between the frames.</summary>
    public bool IsSmooth => hasTime && pictures > 1;

    /// <summary>
    /// Goes on to the next picture; true if that needs the next frame. The screen's time for a picture is 0 when there are to be
    /// none between.
    /// </summary>
    public bool Next(double now, double frame, double screen)
    {
        (length, pictures) = (frame, screen > 0 ? PicturesIn(frame / screen) : 1);
        var (next, time) = Share < 1 ? (1.0, (1 - Share) * frame) : (2.0, frame);
        if (IsSmooth)
        {
            var late = now - Due - screen;
            var missed = Math.Max(0, Math.Ceiling(late / screen - MostLateShare));
            (next, time) = (Share + (1 + missed) / pictures, (1 + missed) * screen + Follow(late, screen));
            if (next > 2)       // the next frame is not left out
                (next, time) = (2, (2 - Share) * frame);
            leftOut += missed > 0 ? time - screen : 0;
        }

        passed += time;
        Due = Math.Max(Due + time, now - MostLate);
        if (Math.Abs(next - Math.Round(next)) < Smallest)
            next = Math.Round(next);
        Share = next > 1 ? next - 1 : next;
        return next > 1;
    }

    /// <summary>What has been done since, in a frame or none and for its picture.</summary>
    public void Note(double frameWork, double pictureWork)
    {
        // A single long frame, as when a scene is loaded, says little.
        work += Math.Min(frameWork, length) + pictureWork * (IsSmooth ? 1 : pictures);
        if (passed < Trial)
            return;

        if (pictures > 1)
            Judge(work / passed, leftOut / passed);
        (work, leftOut, passed) = (0, 0, 0);
    }

    // Each end makes the next break longer, each good trial shorter.
    void Judge(double busy, double missing)
    {
        if (!hasTime)
            hasTime = busy < Enough && --pause < 0;
        else if (busy < TooMuch && pictures * (1 - missing) > Math.Min(FewestPictures, FewestShown * pictures))
            nextPause = Math.Max(1, nextPause - 1);
        else
            (hasTime, pause, nextPause) = (false, nextPause, Math.Min(nextPause * 2, LongestBreak));
    }

    // 59.94 pictures a second are two for each of 30 frames.
    static double PicturesIn(double count)
    {
        var whole = Math.Round(count);
        return Math.Max(1, Math.Abs(count - whole) < Drift * whole ? whole : count);
    }

    // Our time follows the screen's as long as that sets the pace.
    static double Follow(double late, double screen) =>
        Math.Abs(late) < screen / 2 ? Math.Clamp(late, -Drift * screen, Drift * screen) : 0;
}
