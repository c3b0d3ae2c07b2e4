/*
 * Tries the helpers around scene objects: copying, finding and clearing children, choosing the
 * parent of popups, switching input off, and showing pictures from StreamingAssets. The tests hang
 * their objects on mRoot or beside it in the fresh scene that Shelf provides. Destruction takes
 * effect only with the next mShelf.Step, so some checks stand on both sides of one.
 */
namespace Brenk.Tests;

public sealed class SceneObjectTests : IDisposable
{
    readonly Shelf mShelf = new();
    readonly SceneObject mRoot = new("A") { Layer = 5, Position = new Vector3(1, 0, 0) };

    public void Dispose() => mShelf.Dispose();

    [Fact]
    public void ChildrenTakeTheSizeAndLayerOfTheirParentAndKeepTheirTurn()
    {
        var tower = new SceneObject("Tower") { LocalScale = new Vector3(2), LocalEuler = new Vector3(0, 90, 0), LocalPosition = new Vector3(0, 3, 0) };
        var flag = new SceneObject("flag", tower);
        var copy = UtilGameObject.AddPrefabChildTo(mRoot, tower, null);
        // The copy takes the layer of its new parent, but its own child keeps layer 0.
        Assert.Equal(("A/Tower", 5, 0), (copy.FullPath, copy.Layer, copy.Children[0].Layer));
        // The scale of 2 is dropped for the 1 of the parent, while place and turn are kept.
        Assert.Equal((Vector3.One, new Vector3(0, 3, 0), 90), (copy.LocalScale, copy.LocalPosition, MathF.Round(copy.LocalEuler.Y)));
        Assert.Equal("B", UtilGameObject.Clone(tower, "B").Name);
        Assert.Same(flag, UtilGameObject.FindChild(tower, "flag"));
    }

    [Fact]
    public void WhatAPathLacksIsMadeAndAllChildrenGoAtOnce()
    {
        // A is mRoot, so only B and C are made; the second call below finds them.
        var c = UtilGameObject.AddGameObject("A/B/C");
        Assert.Same(mRoot, c.Parent!.Parent);
        Assert.Same(c, UtilGameObject.AddGameObject("A/B/C"));
        Assert.Same(c, UtilGameObject.FindChild(mRoot, "C"));
        Assert.Null(UtilGameObject.GetChild(mRoot, 1));

        UtilGameObject.ClearChildren(mRoot);
        // The children leave the list at once but live on until the step. After that a search that
        // starts from a dead object finds nothing.
        Assert.Empty(mRoot.Children);
        Assert.True(c.IsAlive());
        mShelf.Step();
        Assert.False(c.IsAlive());
        Assert.Null(UtilGameObject.FindChild(c, "C"));
    }

    [Fact]
    public void PopupsLieBelowTheCameraThatDrawsLast()
    {
        // Without a camera there is no parent, and one error says so.
        Assert.Null(CommonHelper.GetUIPopupParent());
        Assert.Single(mShelf.Errors);

        var popups = new SceneObject("UICamera").Add(new Camera { Depth = 1 }).Owner;
        Assert.Same(popups, CommonHelper.GetUIPopupParent());
        var layer = new SceneObject("PopupLayer", popups);
        Assert.Same(layer, CommonHelper.GetUIPopupParent());

        var loading = new SceneObject("LoadingUICamera", new SceneObject("Canvas")).Add(new Camera { Depth = 1 }).Owner;
        // Both cameras have depth 1, and the loading camera is chosen before the popup layer.
        Assert.Same(loading, CommonHelper.GetUIPopupParent());
        new SceneObject("bg", loading).Add(new UIRect { Width = 200, Height = 100 });
        var picture = mRoot.Add(new UIRect { Width = 50, Height = 50 });
        CommonHelper.SetSameRateScreenBg(picture);
        // The picture grows evenly until it covers the background: 200 / 50 is 4 and 100 / 50 is
        // 2, so the larger factor makes it 200 by 200.
        Assert.Equal((200, 200), (picture.Width, picture.Height));
    }

    [Fact]
    public void TheInterfaceCanBeDeafForAWhile()
    {
        var events = EventSystem.Current ?? mRoot.Add<EventSystem>();
        mShelf.Step();
        CommonHelper.SetEventSystemInputEnabled(false);
        // Switching off twice needs only one switching on, and the same system must be found again
        // although it is disabled.
        CommonHelper.SetEventSystemInputEnabled(false);
        Assert.False(events.Enabled);
        CommonHelper.SetEventSystemInputEnabled(true);
        Assert.Same(events, EventSystem.Current);
    }

    [Fact]
    public void PicturesBesideTheContentAreShownWhenTheyAreThere()
    {
        // Three by two pixels, so that the size proves which picture was shown.
        File.WriteAllBytes(Directory.CreateDirectory(Folders.StreamingAssets).FullName + "/tea.png", new Texture(3, 2).ToPng());
        new SceneObject("loader").Add<StreamingAssetMgr>();
        var missing = mRoot.Add<Image>();
        mRoot.Add(new ImageLoadStreamingAssets { Path = "coffee.png" });
        var image = new SceneObject("image").Add<RawImage>();
        image.Owner.Add(new ImageLoadStreamingAssets { Path = "tea.png" });

        mShelf.RunUntil(() => image.Texture != null);
        Assert.Equal((3, 2), (image.Texture!.Width, image.Texture.Height));
        // A missing file leaves its image empty and gives one error, without stopping the other
        // picture.
        Assert.Null(missing.Sprite);
        Assert.StartsWith("www error ", Assert.Single(mShelf.Errors));
    }
}
