/*
 * Drives the widget functions of a screen's loader from Lua and checks the result in the script or
 * on the scene objects. WidgetView supplies the screen: tests find its objects by name, and Heard
 * returns the callbacks noted since it was last asked, joined by spaces. Short Lua chunks bind
 * callbacks or change widgets, then pointer, text and focus input is played frame by frame. The
 * later tests follow resources, where retain counts and parked objects must come out even after
 * the loader is disposed. Each test gets a view of its own and disposes it.
 */
namespace Brenk.Tests;

/// <summary>What scripts do with the widgets of a screen.</summary>
[Collection(RunningGame.Collection)]
public sealed class LoaderTests(RunningGame game) : IDisposable
{
    readonly WidgetView mView = new(game);

    /// <summary>
    /// A change, a question and the answer as text. Colours are cut down to whole bytes: 128.9
    /// gives 128, and an alpha of 0.5 gives 127, which SetColor32 keeps when it gets three numbers.
    /// Children count from 0. The last answer is two names joined, "__bg" and "txt_name": the
    /// second AddBg adds no second background.
    /// </summary>
    [Theory]
    [InlineData("L:SetTxt(H'txt_name', -5)", "L:GetTxt(H'txt_name')", "-5")]
    [InlineData("L:SetColor(3, H'img_cup', { x = 255, y = 128.9, z = 0, w = 255 })", "Bytes(L:GetComp(3, H'img_cup').Color)", "255 128 0 255")]
    [InlineData("L:SetAlpha(3, H'img_cup', 0.5) L:SetColor32(3, H'img_cup', 255, 0, 0)", "Bytes(L:GetComp(3, H'img_cup').Color)", "255 0 0 127")]
    [InlineData("L:SetVisible(3, H'img_cup', false)", "L:GetActiveInHierarchy(L:GetGO(3, H'img_cup'))", "false")]
    [InlineData("L:SetPos(8, H'rect_box', { x = 1, y = 2, z = 3 })", "L:GetTS(8, H'rect_box').LocalPosition == Vector3(1, 2, 3)", "true")]
    [InlineData("L:SetSize(8, H'rect_box', 30, 40) L:SetWidth(8, H'rect_box', 50)", "L:GetWidth(8, H'rect_box') .. ' ' .. L:GetHeight(8, H'rect_box')", "50 40")]
    [InlineData("", "L:GetCompChild(10, H'tog_group_tabs', 2)", "nil")]
    [InlineData("L:SetChildVisible(10, H'tog_group_tabs', 1, false)", "L:GetCompChild(10, H'tog_group_tabs', 1).Active", "false")]
    [InlineData("L:SetSldMax(H'sld_bar', 10) L:SetSldIsWholeNumbers(H'sld_bar', true) L:SetSldValue(H'sld_bar', 3.4)", "L:GetSldValue(H'sld_bar')", "3")]
    [InlineData("L:AddDropDownValue(H'drop_list', 'water') L:SetDropDownValue(H'drop_list', 2)", "L:GetDropDownValue(H'drop_list')", "2")]
    [InlineData("L:SetDropDownValue(H'drop_list', 1) L:ClearDropDownValue(H'drop_list') L:AddDropDownValue(H'drop_list', 'salt') L:AddDropDownValue(H'drop_list', 'water')", "L:GetDropDownValue(H'drop_list')", "0")]
    [InlineData("L:SetInputCharacterLimit(H'inp_name', 3) L:SetInputValue(H'inp_name', 'Ling')", "L:GetInputValue(H'inp_name')", "Lin")]
    [InlineData("L:AddBg() L:AddBg()", "L.OwnerRect.Owner.Children[1].Name .. L.OwnerRect.Owner.Children[2].Name", "__bgtxt_name")]
    public void ChangeWidgets(string change, string question, string answer) =>
        game.Run($"{change} local is = tostring({question}) assert(is == '{answer}', is)");

    /// <summary>
    /// No widget has the key 5. The message must hold the number of the kind, the key and the
    /// script's __cname. The last argument of find turns patterns off, so the text is compared
    /// letter by letter.
    /// </summary>
    [Theory]
    [InlineData("L:GetGO(3, 5)", eUIWidgetName.img_)]
    [InlineData("L:SetVisible(3, 5, true)", eUIWidgetName.img_)]
    [InlineData("L:SetTxt(5, 'tea')", eUIWidgetName.txt_)]
    [InlineData("L:BindBtn(5, print)", eUIWidgetName.btn_)]
    public void AMissingWidgetIsNamed(string call, eUIWidgetName kind) => game.Run($"""
        V.__cname = 'Tearoom'
        local done, problem = pcall(function() {call} end)
        assert(not done and problem:find('找不到UI GameObject {(int)kind} name  5LuaModule Tearoom', 1, true), problem)
        """);

    [Fact]
    public void ClicksCountOnceAtATime()
    {
        // Binding nil afterwards does not take away the first callback, since "ok" is still heard.
        game.Run("L:BindBtn(H'btn_ok', Hear 'ok') L:BindBtn('btn_ok', nil) L:AddBg() L:SetBgCallback(Hear 'beside')");
        // A click soon after another is ignored, and the last one may come from an earlier test,
        // so wait until clicks count again.
        game.RunUntil(UtilClick.IsVaildTouch);
        game.Click(mView["btn_ok"]);
        game.Click(mView["btn_ok"]);
        Assert.Equal("ok", mView.Heard());

        // Taps beside the view always count.
        game.Run("L:SetBgToTop(true)");
        game.Step();
        game.Click(mView["__bg"]);
        game.Click(mView["__bg"]);
        Assert.Equal("beside beside", mView.Heard());
    }

    [Fact]
    public void OneOfAGroupIsChosen()
    {
        // A new binding replaces the one before: 'forgotten' is not heard, and binding Choose
        // twice doesn't double its calls.
        game.Run("""
            Choose = Hear 'chosen'
            L:BindToggleGroup('tog_group_tabs', Hear 'forgotten')
            L:BindToggleGroupAndRemove('tog_group_tabs', Choose)
            L:BindToggleGroupAndRemove('tog_group_tabs', Choose)
            """);
        game.Click(mView["tog_group_tabs"].Children[1]);
        Assert.Equal("chosen chosen", mView.Heard());       // one went on, the other off
        // The callback gets the new state, the toggle and its index in the group, counted from 0.
        game.Run("assert(Last[1] and Last[2] == L:GetChildComp(10, H'tog_group_tabs', 1, 'Toggle') and Last[3] == 1)");

        // This tab is already chosen, but setting it by its index still calls back once.
        game.Run("L:SetToggleWithGroupIndex(H'tog_group_tabs', true, 1)");
        Assert.Equal("chosen", mView.Heard());
    }

    [Fact]
    public void EmojiDoNotGetIntoTexts()
    {
        game.Run("L:BindInp('inp_name', Hear 'typed', Hear 'done') L:SetInputFocus(H'inp_name', false)");
        // The emoji in the middle is dropped while the letters around it stay, and the callback
        // gets the cleaned text.
        game.Input.Text("a\U0001F375b");
        game.Step(2);
        Assert.Equal("typed", mView.Heard());
        game.Run("assert(Last[1] == 'ab' and L:GetInputValue(H'inp_name') == 'ab')");

        // Taking the selection away ends the typing, which calls the second callback.
        EventSystem.Current!.Selected = null;
        game.Step(2);
        Assert.Equal("done", mView.Heard());
    }

    /// <summary>
    /// Five frames are too short for a long press, 30 are enough for one, and with repeat 55 give
    /// two. On release longUp comes first, then up, then click; without a long press there is no
    /// longUp.
    /// </summary>
    [Theory]
    [InlineData(5, false, "down up click")]
    [InlineData(30, false, "down long longUp up click")]
    [InlineData(55, true, "down long long longUp up click")]
    public void AButtonCanBeHeld(int frames, bool isRepeat, string heard)
    {
        game.Run($"""
            L:BindBtnLongPressDown('btnLP_hold', Hear 'down')
            L:BindBtnLongPress('btnLP_hold', Hear 'long')
            L:BindBtnLongPressUp('btnLP_hold', Hear 'longUp')
            L:BindBtnLongPressNormalUp('btnLP_hold', Hear 'up')
            L:BindBtnLongPressNormalClick('btnLP_hold', Hear 'click')
            L:SetLongPressBtnRepeat(H'btnLP_hold', {(isRepeat ? "true" : "false")})
            """);
        var place = ViewMgr.Instance.Camera2DBack.ToScreen(mView["btnLP_hold"].Position);
        game.Input.Pointer(0, new Vector2(place.X, place.Y));
        game.Input.Button(0, 0, true);
        game.Step(frames);
        game.Input.Button(0, 0, false);
        game.Step();
        Assert.Equal(heard, mView.Heard());
    }

    /// <summary>Its own long press may hide it. Whoever still holds it when it comes back lets go of it later.</summary>
    [Theory]
    [InlineData(false, "")]
    [InlineData(true, "longUp up")]
    public void AButtonThatIsHiddenWhileItIsHeldTellsOnlyWhatHappens(bool isHeldOn, string heard)
    {
        // The long press hides the button in the middle of its own press. Each callback is bound
        // to its own event, so the order in which pairs walks the table doesn't matter.
        game.Run("""
            L:BindBtnLongPress('btnLP_hold', function() L:SetVisible(7, H'btnLP_hold', false) end)
            for name, bind in pairs { longUp = 'Up', up = 'NormalUp', enter = 'DownEnter', exit = 'DownExit' } do L['BindBtnLongPress' .. bind](L, 'btnLP_hold', Hear(name)) end
            """);
        var point = ViewMgr.Instance.Camera2DBack.ToScreen(mView["btnLP_hold"].Position);
        var place = new Vector2(point.X, point.Y);
        game.Input.Pointer(0, place);
        game.Input.Button(0, 0, true);
        game.Step(30);
        // Let go here, while the button is hidden, and nothing is heard, not even after it comes
        // back.
        if (!isHeldOn)
            game.Input.Button(0, 0, false);
        game.Step();
        game.Run("L:SetVisible(7, H'btnLP_hold', true)");
        game.Step();
        // If the finger is still down when the button is shown again, letting go now gives longUp
        // and up.
        if (isHeldOn)
            game.Input.Button(0, 0, false);
        game.Step();

        // Leaving the button, coming back and losing the focus must add nothing: the press is
        // over, so a button that still believed itself held would tell 'exit' or 'enter' here.
        game.Input.Pointer(0, place + new Vector2(0, 300));
        game.Step();
        game.Input.Pointer(0, place);
        game.Step();
        game.HasFocus = false;
        game.Step();
        game.HasFocus = true;
        game.Step();
        Assert.Equal(heard, mView.Heard());
    }

    [Fact]
    public void PicturesTurnGrayAndBack()
    {
        // Gray needs its shaders, so they must be loaded before the script asks for it.
        ShaderMgr.LoadShader();
        game.RunUntil(() => ShaderMgr.Res != null);
        var image = mView["img_cup"].Get<ImageEx>()!;
        game.Run("L:SetImgWithCall(H'img_cup', 'seal', Hear 'there') L:SetGray(3, H'img_cup', true) L:SetGray(1, H'txt_name', true)");
        game.RunUntil(() => image.Sprite != null);
        Assert.Equal("there", mView.Heard());
        Assert.Contains("Gray", image.Material.Shader.Name);
        Assert.Contains("Gray", mView["txt_name"].Get<Label>()!.Material.Shader.Name);

        game.Run("L:SetAllGray(L.OwnerRect.Owner, false)");
        Assert.False(image.IsGray);
        Assert.DoesNotContain("Gray", image.Material.Shader.Name);
        // The label must get back the very material it shares with its font, not a copy that looks
        // the same.
        Assert.Same(Font.Default.Material, mView["txt_name"].Get<Label>()!.Material);
    }

    [Fact]
    public void TheTextureThatWasAskedForLastIsShown()
    {
        const string slow = "atlas/icon/head_3001.png", quick = "atlas/icon/30019.png";
        // The quick texture is loaded and retained beforehand, so it is at hand while the slow one
        // still has to come.
        GameMgr.Loader.LoadAsyncAsset(quick, (res, _) => res.Retain());
        game.RunUntil(() => GameMgr.Loader.Load(quick) != null);
        var (image, held) = (mView["rimg_photo"].Get<RawImageEx>()!, GameMgr.Loader.Load(quick)!);
        // Counted with this test's own hold, as the level to which the count must return.
        var others = held.RetainCount;      // parked buttons show it, too

        game.Run($"L:SetRawImg(H'rimg_photo', '{slow}') L:SetRawImg(H'rimg_photo', '{quick}')");
        // Waiting for the loader to finish lets the slow texture arrive; it was asked for first
        // and must not replace the later one.
        game.RunUntil(() => !AssetMgr.Instance.IsRunningTask());
        Assert.Same(held.Obj, image.Texture);
        // The image holds the texture exactly once.
        Assert.Equal(others + 1, held.RetainCount);

        // Asking for nil counts as the latest request, too: the slow texture arrives and the image
        // stays empty.
        game.Run($"L:SetRawImg(H'rimg_photo', '{slow}') L:SetRawImg(H'rimg_photo', nil)");
        game.RunUntil(() => !AssetMgr.Instance.IsRunningTask());
        Assert.Null(image.Texture);

        game.Run("L:Dispose()");
        Assert.Equal(others, held.RetainCount);
        // Gives back the hold taken when the texture was loaded.
        held.Release();
    }

    [Fact]
    public void ParkedObjectsKeepTheirScripts()
    {
        const string path = "UI/Common/Night.tmpl";
        Resource? res = null;
        GameMgr.Loader.LoadAsyncAsset(path, (loaded, _) => (res = loaded).Retain());
        game.RunUntil(() => res != null);
        // Parked objects come back in the order they were parked, with the script tables they had,
        // so loading with an empty table gives second and then first. Unloading first twice must
        // park it once, or the next load would not be a new 'third'. An object destroyed while
        // parked is passed over, hence 'fourth'. Disposing the loader twice is allowed.
        game.Run($$"""
            local path, box = '{{path}}', L:GetGO(8, H'rect_box')
            local first, second = L:LoadPoolObject(path, box, { name = 'first' }), L:LoadPoolObject(path, box, { name = 'second' })
            assert(first.name == 'first' and L:GetCompChildCount(8, H'rect_box') == 2)
            L:UnloadGO(second.gameObject) L:UnloadGO(first.gameObject) L:UnloadGO(first.gameObject)
            assert(L:GetCompChildCount(8, H'rect_box') == 0)
            assert(L:LoadPoolObject(path, box, {}) == second and L:LoadPoolObject(path, box, {}) == first)
            assert(first.gameObject.LocalScale == Vector3(1, 1, 1))
            local third = L:LoadPoolObject(path, box, { name = 'third' })
            assert(third.name == 'third')
            L:UnloadGO(third.gameObject) third.gameObject:Destroy()
            assert(L:LoadPoolObject(path, box, { name = 'fourth' }).name == 'fourth')
            L:UnloadGO(first.gameObject)

            assert(L:AddPrefabChild(8, H'rect_box', path).Name == path)
            L:Dispose() L:Dispose()
            assert(L:IsDestroyed() and L:TryGetComp(8, H'rect_box') == nil)
            """);
        // What was parked outlives the loader that parked it, so the pool is cleared by hand
        // before the template is released.
        Assert.True(ModelPoolMgr.Instance.ContainKey(path));
        ModelPoolMgr.Instance.Clear(path);
        game.Step();
        res!.Release();
    }

    public void Dispose() => mView.Dispose();
}
