using Brenk;

namespace Bench;

/// <summary>Whether the guests of the tea contest are fair: how often the player's own tray wins, and how long it takes.</summary>
static class Trays
{
    // For a quick look after a change of numbers: CONTESTS=50.
    static readonly int Times = int.Parse(Environment.GetEnvironmentVariable("CONTESTS") ?? "300");

    public static void Run()
    {
        Row.Title($"{Times} tea contests each: how many are won, and how long they last without the pauses of tricks");
        using var game = Contest.Load();
        Console.WriteLine($"  {"",-12}{"with tricks",-20}no tricks");
        foreach (var (foe, name) in new[] { (1, "neighbour"), (2, "merchant"), (3, "king") })
            Console.WriteLine($"  {name,-12}{Play(foe, true),-20}{Play(foe, false)}");
    }

    static string Play(int foe, bool isWithTricks)
    {
        var (won, frames) = (0, 0);
        for (var seed = 1; seed <= Times; seed++)
        {
            Contest.Begin(foe, seed * 31, isWithTricks);
            var last = 0;
            while (Contest.IsRunning)
            {
                if (Contest.Battle.DatasInstance.Status == BattleStatus.BattleRunning)
                    last = BattleModel.Instance.UINow;
                Contest.Battle.UpdateState();
            }

            won += Contest.Battle.IsWin() ? 1 : 0;
            frames += last;
        }

        return $"{100 * won / Times,3} %  {UtilBattle.GetSecondsByFrame(frames / Times):0} s";
    }
}
