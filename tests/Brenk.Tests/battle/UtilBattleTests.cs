namespace Brenk.Tests;

public class UtilBattleTests
{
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
}
