/*
 * Runs images through BrenkExt, which finds a sprite by name in an atlas or in a file of its own,
 * and checks what is shown, which of several wishes wins and how long an unused picture stays
 * loaded. Show is the common path: it asks for a name and runs the game until the callback comes,
 * so what follows sees the finished state.
 */
namespace Brenk.Tests;

/// <summary>Images that get their sprites by name.</summary>
[Collection(RunningGame.Collection)]
public class SpriteTests(RunningGame game)
{
    const string Packed = "seal", AlsoPacked = "tag", Single = "head_3001";

    static ImageEx NewImage() => new SceneObject { Name = "picture" }.Add<ImageEx>();

    void Show(ImageEx image, string name)
    {
        var isThere = false;
        BrenkExt.SetSpriteWithAction(image, name, () => isThere = true);
        game.RunUntil(() => isThere);
    }

    [Fact]
    public void ComeFromAnAtlasOrFromTheirOwnFile()
    {
        var (packed, single) = (NewImage(), NewImage());
        Show(packed, Packed);
        Show(single, Single);

        Assert.Equal((Packed, eImageType.Atlas), (packed.Sprite!.Name, packed.ImageType));
        Assert.Same(packed.Sprite.Texture, packed.Material.MainTexture);
        Assert.Equal((Single, eImageType.Single), (single.Sprite!.Name, single.ImageType));

        // Both are painted with two pixels for each that the screen's design has.
        single.SetNativeSize();
        Assert.Equal(128, single.Owner.Rect!.Width);

        var isCleared = false;
        // The name "0" clears the image, and the callback comes within the call, as no frame is
        // run before the check.
        BrenkExt.SetSpriteWithAction(packed, "0", () => isCleared = true);
        Assert.True(isCleared);
        Assert.Null(packed.Sprite);
    }

    [Fact]
    public void TheLastWishCounts()
    {
        var image = NewImage();
        BrenkExt.SetSprite(image, Single);
        Show(image, Packed);
        // Gives the first picture, asked for earlier, time to arrive late; it must not replace the
        // newer one.
        game.Step(10);
        Assert.Equal(Packed, image.Sprite!.Name);

        // Whoever is not seen remembers it until then.
        image.Owner.Active = false;
        BrenkExt.SetSprite(image, AlsoPacked);
        BrenkExt.SetSprite(image, Single);
        game.Step(10);
        Assert.Equal(Packed, image.Sprite.Name);
        // Of the two wishes made while hidden, the later one is carried out now.
        image.Owner.Active = true;
        game.RunUntil(() => image.Sprite?.Name == Single);
    }

    [Fact]
    public void StayAWhileAfterTheirLastImageHasGone()
    {
        const string icon = "30049";    // no buff has it: one that a night has left behind would keep its picture
        ConstApp.SetFps(60);            // a night may have left another pace
        var path = $"atlas/icon/{icon}.png";
        var (first, second) = (NewImage(), NewImage());
        Show(first, icon);
        Show(second, icon);
        Assert.Same(first.Sprite, second.Sprite);

        first.Owner.Destroy();
        // From here no image shows the icon: the first is destroyed and the second has another
        // sprite. Four seconds later it must still be loaded.
        Show(second, Packed);
        game.Step(4 * 60);
        Assert.NotNull(GameMgr.Loader.Load(path));

        // Taken back without loading.
        var third = NewImage();
        BrenkExt.SetSprite(third, icon);
        Assert.Equal(icon, third.Sprite!.Name);
        // Ten seconds after it was let go the icon is still there, because the third image took it
        // up again in between.
        game.Step(6 * 60);
        Assert.NotNull(GameMgr.Loader.Load(path));

        third.Owner.Destroy();
        game.RunUntil(() => GameMgr.Loader.Load(path) == null, frames: 20 * 60);
    }

    [Fact]
    public void TakeTurns()
    {
        var image = NewImage();
        Show(image, "tj_icon_wk_1");
        image.Owner.Add<SpriteSheet>().Set("tj_icon_wk", 3, 2);

        var seen = "";
        for (var i = 0; i < 12; i++)
        {
            game.Step();
            seen += image.Sprite!.Name[^1];
        }

        // The last letter of each sprite's name over twelve frames: picture 1 for five, 2 and 3
        // for three each, then 1 again.
        Assert.Equal("111112223331", seen);
    }

    /// <summary>
    /// Paths that climb out of the folder, start at a root or name a drive end like a name that
    /// doesn't exist: the callback still comes, and the old sprite is taken away, not kept.
    /// </summary>
    [Theory]
    [InlineData("../../Config/ConfigOther")]
    [InlineData("/etc/passwd")]
    [InlineData("a\\..\\b")]
    [InlineData("c:x")]
    [InlineData("no such picture")]
    public void UnknownNamesShowNothing(string name)
    {
        var image = NewImage();
        Show(image, Packed);
        Show(image, name);
        Assert.Null(image.Sprite);
    }
}
