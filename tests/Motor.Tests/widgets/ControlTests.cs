/*
 * Puts buttons, toggles, sliders, a scrollbar and a dropdown on a board and checks how they look
 * and what they report when they are used. A test adds a control through board.Add, lets its event
 * write into heard, plays pointer input or sets properties, and compares heard or the drawn state
 * with what is expected. Raw input given through Input takes effect with the next board.Game.Step,
 * so the order is input, step, assertion. xUnit makes a new instance for each test and disposes it
 * afterwards, so board and heard start fresh.
 */
namespace Motor.Tests;

public sealed class ControlTests : IDisposable
{
    readonly Board board = new();
    /// <summary>
    /// Reports in the order they came, so comparing the list also finds doubled, missing or swapped
    /// ones.
    /// </summary>
    readonly List<string> heard = [];

    InputFrame Input => board.Game.Input;

    public void Dispose() => board.Dispose();

    /// <summary>
    /// Follows one press: held over the button, 0.5 * 255 = 127.5 is cut to 127; moved away, the
    /// colour is full again though the button is still down; let go out there, it is no click.
    /// </summary>
    [Fact]
    public void AButtonShowsItsState()
    {
        var button = board.Add("button", new Button { PressedColor = new Color(0.5f, 0.5f, 0.5f), DisabledColor = Color.Clear });
        var look = button.Owner.Get<Image>()!;
        button.Clicked.Add(() => heard.Add("click"));

        Input.Pointer(0, Board.Middle);
        Input.Button(0, 0, true);
        board.Game.Step();
        Assert.Equal(127, look.Mesh.Vertices[0].Color.R);

        Input.Pointer(0, Vector2.Zero);
        board.Game.Step();
        Assert.Equal(255, look.Mesh.Vertices[0].Color.R);

        Input.Button(0, 0, false);
        board.Game.Step();
        Assert.Empty(heard);

        button.Interactable = false;
        board.Game.Step();
        Assert.Equal(0, look.Mesh.Vertices[0].Color.A);

        // Where it hangs counts as well.
        button.Interactable = true;
        var group = board.Add("group").Owner;
        group.Add(new CanvasGroup { Interactable = false });
        button.Owner.SetParent(group, keepWorld: false);
        board.Game.Step();
        Assert.Equal(0, look.Mesh.Vertices[0].Color.A);
        // Out of the group it is usable again with nothing set on the button itself: the state
        // follows the parent it has now.
        button.Owner.SetParent(board.Canvas.Owner, keepWorld: false);
        board.Game.Step();
        Assert.Equal(255, look.Mesh.Vertices[0].Color.A);
    }

    /// <summary>
    /// The disabled look replaces what is drawn and not what is set: MainTexture changes at once,
    /// without a step, while Sprite keeps the plain one to return to.
    /// </summary>
    [Fact]
    public void AStateMayHaveASpriteOfItsOwn()
    {
        var (plain, off) = (NewSprite(), NewSprite());
        var button = board.Add("button", new Button { DisabledSprite = off });
        var look = button.Owner.Get<Image>()!;
        look.Sprite = plain;

        button.Interactable = false;
        Assert.Equal((off.Texture, plain), (look.MainTexture, look.Sprite));

        button.Interactable = true;
        Assert.Equal(plain.Texture, look.MainTexture);
    }

    /// <summary>
    /// The count stands still for a group that is off, a button that is off and pointer button 1.
    /// The last click shows that nothing of this lingers.
    /// </summary>
    [Fact]
    public void OnlyAUsableButtonIsClicked()
    {
        var button = board.Add("button", new Button());
        button.Clicked.Add(() => heard.Add("click"));

        board.Game.Click("button");
        Assert.Single(heard);

        var group = board.Canvas.Owner.Add(new CanvasGroup { Interactable = false });
        board.Game.Click("button");
        // From here the button itself is off and the group on again, so the next click tests the
        // button's own switch alone.
        button.Interactable = false;
        group.Interactable = true;
        board.Game.Click("button");
        button.Interactable = true;
        button.OnPointerClick(new PointerEvent { Button = 1 });
        Assert.Single(heard);

        board.Game.Click("button");
        Assert.Equal(2, heard.Count);
    }

    /// <summary>
    /// Turning b on turns a off first, hence "a False" before "b True". The second click on b, and
    /// setting IsOn to the value it has, report nothing.
    /// </summary>
    [Fact]
    public void OneToggleOfAGroupIsOn()
    {
        var group = board.Canvas.Owner.Add<ToggleGroup>();
        var toggles = new[] { "a", "b" }.Select((name, i) =>
        {
            var toggle = board.Add(name, new Toggle { Group = group }, x: i * 200);
            toggle.Changed.Add(on => heard.Add($"{name} {on}"));
            return toggle;
        }).ToArray();
        var mark = new SceneObject("mark", toggles[0].Owner).Add<Image>();
        toggles[0].Mark = mark;

        board.Game.Click("a");
        Assert.True(mark.Enabled);
        board.Game.Click("b");
        board.Game.Click("b");      // the last one stays on
        toggles[1].IsOn = true;

        Assert.Equal(["a True", "a False", "b True"], heard);
        Assert.False(mark.Enabled);

        // The same click that was refused above now goes through.
        group.AllowNone = true;
        board.Game.Click("b");
        Assert.Equal("b False", heard[^1]);
    }

    /// <summary>
    /// What the toggles refer to inside the panel, their group and their mark, must be the copy's
    /// own after Clone. Were the copied b still tied to the old group, turning it on would switch
    /// off a in the original.
    /// </summary>
    [Fact]
    public void AClonedPanelHasControlsOfItsOwn()
    {
        var panel = board.Add("panel").Owner;
        var group = panel.Add<ToggleGroup>();
        foreach (var name in (string[])["a", "b"])
        {
            var toggle = new SceneObject(name, panel).Add(new Toggle { Group = group, IsOn = name == "a" });
            toggle.Mark = new SceneObject("mark", toggle.Owner).Add<Image>();
        }

        new SceneObject("slider", panel).Add(new Slider { Max = 100, Value = 50 });

        var copy = panel.Clone(board.Canvas.Owner);
        copy.Find("b")!.Get<Toggle>()!.IsOn = true;

        Assert.Equal((true, false), (IsMarked(panel, "a"), IsMarked(panel, "b")));
        Assert.Equal((false, true), (IsMarked(copy, "a"), IsMarked(copy, "b")));
        Assert.Equal(50, copy.Find("slider")!.Get<Slider>()!.Value);

        static bool IsMarked(SceneObject panel, string toggle) => panel.Find($"{toggle}/mark")!.Get<Image>()!.Enabled;
    }

    /// <summary>
    /// The limits hold although Value is assigned first, while Max and Min still have their
    /// defaults. 5.4 becomes 5, and 99 in whole numbers becomes 10 and not 11, as rounding must not
    /// leave the limit of 10.6.
    /// </summary>
    [Theory]
    [InlineData(5, false, 5)]
    [InlineData(5.4f, true, 5)]
    [InlineData(99, false, 10.6f)]
    [InlineData(99, true, 10)]
    [InlineData(-3, false, 2)]
    public void ASliderKeepsWithinItsLimits(float wish, bool whole, float expected)
    {
        // A file may bring the value first.
        var slider = new Slider { Value = wish, Max = 10.6f, Min = 2, WholeNumbers = whole };

        Assert.Equal(expected, slider.Value);
    }

    /// <summary>
    /// The slider is 200 wide for 0 to 10. A press in the middle gives 5, and 50 to the right adds
    /// 50 / 200 * 10 = 2.5. The second drag begins at 5 again and ends far outside, which counts as
    /// 10.
    /// </summary>
    [Fact]
    public void ASliderIsDragged()
    {
        var slider = board.Add("slider", new Slider { Max = 10 }, width: 200);
        // With no size of its own the fill is as wide as its anchors are apart, so at 10 of 10 it
        // spans all 200.
        slider.Fill = new SceneObject("fill", slider.Owner).Add(new UIRect { AnchorMin = Vector2.Zero, AnchorMax = Vector2.One, SizeDelta = Vector2.Zero });
        slider.Changed.Add(value => heard.Add($"{value:0.##}"));

        board.Game.Drag(Board.Middle, Board.Middle + new Vector2(50, 0), frames: 1);
        board.Game.Drag(Board.Middle, Board.Middle + new Vector2(500, 0), frames: 1);
        // It is 10 already, so no fifth entry may follow.
        slider.Value = 10;

        Assert.Equal(["5", "7.5", "5", "10"], heard);
        Assert.Equal(200, slider.Fill.Width);
    }

    /// <summary>
    /// With Size 0.5 the handle takes 100 of the 200 units and has 100 left to travel. A drag of 50
    /// is therefore worth 0.5, which leaves the handle centred, at Y 0.
    /// </summary>
    [Fact]
    public void AScrollbarIsHeldWhereItWasPressed()
    {
        var bar = board.Add("bar", new Scrollbar { Size = 0.5f, Vertical = true }, height: 200);
        bar.Handle = new SceneObject("handle", bar.Owner).Add(new UIRect { SizeDelta = Vector2.Zero });

        board.Game.Drag(Board.Middle - new Vector2(0, 50), Board.Middle, frames: 1);

        Assert.Equal(0.5f, bar.Value, 0.001f);
        Assert.Equal((100f, 0f), (bar.Handle.Height, bar.Handle.Owner.LocalPosition.Y));
    }

    [Fact]
    public void ADropdownOffersItsOptions()
    {
        var dropdown = board.Add("dropdown", new Dropdown { Options = { "green", "black", "white" } }, height: 40);
        dropdown.Caption = new SceneObject("caption", dropdown.Owner).Add(new Label { RaycastTarget = false });
        dropdown.Changed.Add(index => heard.Add($"{index}"));

        board.Game.Click("dropdown");
        // Half of the height of 40: the list starts at the lower edge.
        Assert.Equal(-20, dropdown.Owner.Find("list")!.LocalPosition.Y);      // below it
        board.Game.Click("white");
        // "white" is the third option, and counting starts at 0.
        Assert.Equal(["2"], heard);
        Assert.Equal("white", dropdown.Caption.Text);
        Assert.Null(dropdown.Owner.Find("list"));

        dropdown.Owner.LocalPosition = new Vector3(0, -300, 0);
        board.Game.Click("dropdown");
        Assert.Equal(20, dropdown.Owner.Find("list")!.LocalPosition.Y);       // no room there, so above
        Input.Pointer(0, Vector2.Zero);
        // A press away from the list closes it; no release is needed.
        Input.Button(0, 0, true);
        board.Game.Step();
        Assert.Null(dropdown.Owner.Find("list"));
    }

    /// <summary>
    /// Each gets a texture of its own, because the test above tells sprites apart by their
    /// textures.
    /// </summary>
    static Sprite NewSprite() => new(new Texture(8, 8), new Rect(0, 0, 8, 8), Vector2.Zero);
}
