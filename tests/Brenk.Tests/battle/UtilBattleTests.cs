/*
 * Checks how the battle helpers turn seconds into frames, order a list and write log files. The
 * two log tests point the static Host.PersistentData at a new temporary folder and read back what
 * was really written. The whole process shares that setting, so the former value is kept in
 * `before` and put back in a finally block.
 */
namespace Brenk.Tests;

public class UtilBattleTests
{
    /// <summary>
    /// A half goes to the even neighbour: 1.5 gives 2 and 4.5 gives 4. Rounding up would fail the
    /// second row, cutting off the first.
    /// </summary>
    [Theory]
    [InlineData(0.05f, 2)]                  // 1.5 frames
    [InlineData(0.15f, 4)]                  // 4.5 frames
    [InlineData(1, 30)]
    public void SecondsBecomeFrames(float seconds, int frames) => Assert.Equal(frames, UtilBattle.GetFrameByTime(seconds));

    [Fact]
    public void OfEqualOnesTheLaterComesFirst()
    {
        var guests = "3a 1b 3c 2d 1e".Split(' ').Select(name => (AttributeEntity)new AttributeEnemy { Name = name }).ToList();
        var sorted = new List<AttributeEntity>();

        // Compares the digits alone. The letters show the order of arrival: 1b came before 1e but
        // ends up behind it.
        UtilBattle.SortList(guests, sorted, (a, b) => a.Name[0] - b.Name[0]);

        Assert.Equal("1e 1b 2d 3c 3a", string.Join(' ', sorted.Select(guest => guest.Name)));
    }

    [Fact]
    public void ABattleCannotLeadItsLogOutOfTheFolder()
    {
        var root = Directory.CreateTempSubdirectory().FullName;
        (Host.PersistentData, var before) = (root, Host.PersistentData);
        try
        {
            UtilBattle.BattleKey = "../../7";
            UtilBattle.Log("begins", eLogType.Start);

            // Searches the whole tree, so a file written above root would leave nothing to find.
            var file = Assert.Single(Directory.GetFiles(root, "*", SearchOption.AllDirectories));
            Assert.Equal(Path.Combine(root, "Log", "Start"), Path.GetDirectoryName(file));
            Assert.Equal("begins" + Environment.NewLine, File.ReadAllText(file));
        }
        finally
        {
            UtilBattle.BattleKey = "";
            Host.PersistentData = before;
            Directory.Delete(root, true);
        }
    }

    [Fact]
    public void ATraceBeginsAnewAndABattleGoesOnWithoutOne()
    {
        var root = Directory.CreateTempSubdirectory().FullName;
        (Host.PersistentData, var before) = (root, Host.PersistentData);
        try
        {
            UtilBattle.BattleStartNow = new DateTime(2001, 2, 3);
            var file = Directory.CreateDirectory(root + "/Log/PVP").FullName + "/server_2001_02_03_00_00_00_0000.txt";
            // The first Log call replaces this text, the second adds to its own.
            File.WriteAllText(file, "an older one");
            UtilBattle.Log("begins", eLogType.PVP);
            UtilBattle.Log("ends", eLogType.PVP);
            Assert.Equal(["begins", "ends"], File.ReadAllLines(file));

            // No folder can be made there.
            (Host.PersistentData, ConstPVP.LOGBattleDebug) = (file, true);
            UtilBattle.Debug($"begins");
            Assert.False(ConstPVP.LOGBattleDebug);
        }
        finally
        {
            (Host.PersistentData, ConstPVP.LOGBattleDebug) = (before, false);
            Directory.Delete(root, true);
        }
    }
}
