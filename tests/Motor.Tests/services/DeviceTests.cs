/*
 * Checks the folder for lasting data, the device's id and the opening of addresses, each in
 * headless games of its own.
 */
namespace Motor.Tests;

public sealed class DeviceTests
{
    [Fact]
    public void WithoutAUserFolderNothingIsKept()
    {
        string folder;
        using (new Headless())
        {
            folder = Folders.PersistentData;
            // A file inside makes sure that a folder with contents is removed too.
            File.WriteAllText(folder + "/update.txt", "");
        }

        Assert.False(Directory.Exists(folder));
    }

    [Fact]
    public void ADeviceKeepsItsId()
    {
        using var folder = new TestFolder();
        var ids = new HashSet<string>();
        for (var run = 0; run < 2; run++)
        {
            using var game = new Headless(new EngineOptions(Data: folder["user"] + "/"));
            // The slash at the end of the option must be gone from the path.
            Assert.Equal(folder["user"], Folders.PersistentData);
            ids.Add(Device.Id);
        }

        // A set keeps equal ids once, so two runs with different ids would leave two entries.
        Assert.Single(ids);
    }

    [Theory]
    [InlineData("https://example.org/a b", LogLevel.Info)]
    [InlineData("file:///usr/bin/true", LogLevel.Warn)]
    [InlineData("/usr/bin/true", LogLevel.Warn)]
    public void OnlyWebPagesAreOpened(string address, LogLevel level)
    {
        using var game = new Headless();

        Device.OpenUrl(address);

        Assert.Equal(level, Assert.Single(game.Log).Level);
    }
}
