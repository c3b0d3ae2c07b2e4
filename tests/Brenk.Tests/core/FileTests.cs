/*
 * Checks the file helpers UtilFile and CommonHelper on real files in a temporary folder, which
 * Dispose deletes with its content. The folder's path is standardized first, and the tests join
 * their parts to it with forward slashes. GetAllFiles answers with paths that leave out the folder
 * and start with a slash.
 */
namespace Brenk.Tests;

public sealed class FileTests : IDisposable
{
    readonly string mFolder = CommonHelper.StandardizePath(Directory.CreateTempSubdirectory("brenk-").FullName);

    public void Dispose() => Directory.Delete(mFolder, recursive: true);

    [Fact]
    public void TextsCarryTheirMarkAndBytesDoNot()
    {
        var file = mFolder + "/new/a.txt";
        UtilFile.WriteFile("茶", file);
        UtilFile.AppendText(file, "b");
        // The UTF-8 mark EF BB BF stands at the start once, though the text was written in two
        // steps, and both readers drop it.
        Assert.Equal([0xEF, 0xBB, 0xBF, .. "茶b"u8], UtilFile.ReadFileByByte(file));
        Assert.Equal("茶b", UtilFile.ReadFile(file));
        Assert.Equal("茶b", CommonHelper.ReadTxtFile(file));

        UtilFile.WriteFile([1, 2], file);
        Assert.Equal([1, 2], UtilFile.ReadFileByByte(file));
        Assert.Equal(["/new/a.txt"], CommonHelper.GetAllFiles(mFolder, ""));     // nothing is left beside it
    }

    [Fact]
    public void CopyingFromNowhereCostsNothing()
    {
        UtilFile.WriteFile("a", mFolder + "/from/sub/a.txt");
        UtilFile.WriteFile("b", mFolder + "/to/b.txt");
        // With a missing source, clear must not empty the target: b.txt is still there afterwards.
        // With a real source it goes.
        CommonHelper.CopyDir(mFolder + "/nowhere", mFolder + "/to", clear: true);
        CommonHelper.CopyDir(mFolder + "/from", mFolder + "/to", clear: false);
        Assert.Equal(["/b.txt", "/sub/a.txt"], CommonHelper.GetAllFiles(mFolder + "/to", ".txt"));

        CommonHelper.CopyDir(mFolder + "/from", mFolder + "/to", clear: true);
        Assert.Equal(["/sub/a.txt"], CommonHelper.GetAllFiles(mFolder + "/to", ".txt"));
    }

    [Fact]
    public void AnEmptyFolderStaysAndAFullOneGoes()
    {
        UtilFile.EnsureDir(mFolder + "/a");
        UtilFile.DeleteDirectory(mFolder + "/a");
        Assert.True(UtilFile.IsExistDirectory(mFolder + "/a"));

        UtilFile.WriteFile("a", mFolder + "/a/a.txt");
        UtilFile.DeleteDirectory(mFolder + "/a");
        Assert.False(UtilFile.IsExistDirectory(mFolder + "/a"));
    }

    [Fact]
    public void NamesAndSums()
    {
        Assert.Equal(["a/b/c", "a/b", "a/"], [CommonHelper.PathCombine("a", "b/", "c"), CommonHelper.PathCombine("a", "", "b"), CommonHelper.PathCombine("a", "")]);
        // A name that starts with its point has nothing before the extension, so .cfg becomes
        // empty.
        Assert.Equal(["b", "", "b.txt"], [CommonHelper.GetFileName("a\\b.txt", false), CommonHelper.GetFileName("a/.cfg", false), CommonHelper.GetFileName("a/b.txt", true)]);
        // This is the sum of "abc": the 3 is the number of bytes taken, so the d does not count.
        Assert.Equal("900150983CD24FB0D6963F7D28E17F72", CommonHelper.GetMD5Code("abcd"u8.ToArray(), 3));
        Assert.Throws<ArgumentException>(() => UtilFile.WriteFile("a", "no-folder"));
    }
}
