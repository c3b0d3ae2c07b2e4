/*
 * Puts small components on mPart, a rectangle of 1136 by 640 on the top canvas, and checks what
 * they make of pointer, drags, margins and targets. The size is chosen so that expected values
 * follow by plain division. Each test gets its own part, but PavoFullScreen.Width is static, so
 * Dispose sets it back to 0 before it destroys the part.
 */
namespace Brenk.Tests;

/// <summary>Small behaviours that templates carry.</summary>
[Collection(RunningGame.Collection)]
public sealed class FitTests : IDisposable
{
    readonly RunningGame mGame;
    readonly SceneObject mPart = new("part", ViewMgr.Instance.GetCanvasRect(CANVAS_TAG.ROOT_TOP).Owner);

    public FitTests(RunningGame game)
    {
        mGame = game;
        mPart.Add(new UIRect { SizeDelta = new Vector2(1136, 640) });
    }

    public void Dispose()
    {
        PavoFullScreen.Width = 0;
        mPart.Destroy();
        mGame.Step();
    }

    [Fact]
    public void ScriptsHearWhetherThePointerIsOverAnItem()
    {
        // The handler has to be there before the component is added, so that it misses no report.
        mGame.Run("Inside = {}; On('OnCheckInsideItem', function(go, inside) Inside[1] = inside end)");
        mGame.Input.Pointer(0, new Vector2(568, 320));
        mPart.Add(new CheckInsideItem { GOInsideActive = new SceneObject("glow", mPart) });
        Assert.Equal((false, false), (Inside(), mPart.Find("glow")!.Active));

        // Until now there was nothing that the pointer could hit; the image fills the part, whose
        // middle is where the pointer stands.
        mPart.Add<Image>();
        mGame.Step(2);
        Assert.Equal((true, true), (Inside(), mPart.Find("glow")!.Active));

        bool Inside() => LuaMgr.Instance.GetTable("Inside")!.Get<bool>(1);
    }

    [Fact]
    public void AScrollbarIsSeenOnlyWhileItsListIsDragged()
    {
        var list = mPart.Add(new ScrollRectEx { content = new SceneObject("content", mPart).Add<UIRect>() });
        var bar = new SceneObject("bar", mPart).Add<Image>();
        bar.Owner.Add(new SetAlphaByDragScrollView { InitInParent = true, Graphic = bar });
        // The test calls the drag handlers itself, so no real pointer is needed.
        var drags = list.Owner.Get<ScrollRectDragEvent>()!;
        Assert.Equal(0, bar.Color.A);

        drags.OnDragBegin(new PointerEvent());
        mGame.Step(Clock.TargetRate / 5);
        Assert.Equal(1, bar.Color.A);
        drags.OnDragEnd(new PointerEvent());
        mGame.Step(Clock.TargetRate / 4);
        // The bar is full while dragged and takes about half a second to fade, so a quarter second
        // after the end it is near 0.5.
        Assert.InRange(bar.Color.A, 0.4f, 0.6f);
        mGame.Step(Clock.TargetRate / 2);
        Assert.Equal(0, bar.Color.A);

        // Of a drag that ends while the list is hidden it hears nothing.
        drags.OnDragBegin(new PointerEvent());
        mGame.Step(Clock.TargetRate / 5);
        // Hiding the list in the middle of a drag means that no end is told, so the bar must fall
        // back to 0 by itself or it would stay visible.
        mPart.Active = false;
        mPart.Active = true;
        mGame.Step(Clock.TargetRate);
        Assert.Equal(0, bar.Color.A);
    }

    [Theory]
    [InlineData(0, 0, 40)]
    [InlineData(1, 1, -40)]
    [InlineData(0.5f, 0, 0)]
    public void WhatLiesInACornerKeepsItsDistanceFromTheSide(float anchorX, float anchorY, float moved)
    {
        PavoFullScreen.Width = 40;
        mPart.Rect!.AnchorMin = mPart.Rect.AnchorMax = new Vector2(anchorX, anchorY);
        // Read after the anchors are set, as they may move the part themselves.
        var before = mPart.LocalPosition.X;
        var corner = mPart.Add<PavoFullScreen>();
        // Switching it off and on must not add the margin again: the part moves by 40, not by 80.
        corner.Enabled = false;
        corner.Enabled = true;
        Assert.Equal(moved, mPart.LocalPosition.X - before);
    }

    [Fact]
    public void AHoleIsWhereItsTargetIs()
    {
        var target = new SceneObject("target", mPart).Add(new UIRect { SizeDelta = new Vector2(284, 64), AnchoredPosition = new Vector2(-568, 160) });
        var image = mPart.Add(new Image { Material = new Material(Shader.Find("UI/Default")!) });
        mPart.Add(new AntiMask { rectTransform = mPart.Rect, img = image, targetRectTransform = target });
        mGame.Step();
        // Size and place of the target as shares of the part: 284/1136 = 0.25, 64/640 = 0.1,
        // -568/1136 = -0.5 and 160/640 = 0.25.
        Assert.Equal(new Vector4(0.25f, 0.1f, -0.5f, 0.25f), image.Material.GetVector("Offset"));
    }
}
