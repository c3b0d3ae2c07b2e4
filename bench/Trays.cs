namespace Bench;

/// <summary>How hard the tea contests are: who wins how often and how long it takes. What to change then are the numbers of spirits and trays.</summary>
static class Trays
{
    const int Seeds = 300;
    const float FramesPerSecond = 30;

    // In a hundred contests, and in seconds.
    static readonly (string Name, int Foe, int WithTricks, int Without, int Length)[] Wanted =
    [
        ("the neighbour", 1, 100, 57, 40),
        ("the merchant", 2, 96, 22, 42),
        ("the king", 3, 55, 0, 57),
    ];

    public static void Run()
    {
        using var game = Contest.Open();
        Row.Title($"Tea contests won with the ready-made tray, of {Seeds} each");
        foreach (var (name, foe, withTricks, without, length) in Wanted)
        {
            var (won, seconds) = Play(foe, withTricks: true);
            Row.Print($"against {name}, tricks used", $"{won:0} %", $"{withTricks} %");
            Row.Print($"against {name}, no tricks", $"{Play(foe, withTricks: false).Won:0} %", $"{without} %");
            Row.Print($"against {name}, length", $"{seconds:0} s", $"{length} s");
        }
    }

    static (float Won, float Seconds) Play(int foe, bool withTricks)
    {
        var (won, frames) = (0, 0L);
        for (var seed = 1; seed <= Seeds; seed++)
        {
            var contest = Contest.Play(foe, seed * 33, withTricks);
            won += contest.IsWon ? 1 : 0;
            frames += contest.Frames;
        }

        return (100f * won / Seeds, frames / (float)Seeds / FramesPerSecond);
    }
}
