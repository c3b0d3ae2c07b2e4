/*
 * Types into a text field on a board and checks its text, its events, the part of the text it
 * shows and when it stops listening. AddField builds the field with its label and placeholder; a
 * click gives it the focus, without which typing is ignored. Type and Press hand input to the game
 * and step it, whereas input given directly through Input waits and is handled together in the
 * next step.
 */
namespace Motor.Tests;

public sealed class InputFieldTests : IDisposable
{
    readonly Board board = new();
    readonly List<string> heard = [];

    InputFrame Input => board.Game.Input;

    public void Dispose() => board.Dispose();

    /// <summary>
    /// After Left the caret stands before 守, so Backspace takes 壶. Of "abcd" three letters fit
    /// until the limit of 5 is reached. Enter ends the input, so the x is lost.
    /// </summary>
    [Fact]
    public void AFieldTakesWhatIsTyped()
    {
        var field = AddField();
        field.Limit = 5;
        field.Changed.Add(text => heard.Add(text));
        field.Ended.Add(text => heard.Add($"end {text}"));

        Type("茶");
        Assert.Empty(heard);

        board.Game.Click("field");
        Type("茶壶守");
        Press(Key.Left);
        Press(Key.Backspace);
        Type("abcd");
        Press(Key.Enter);
        Type("x");

        Assert.Equal(["茶壶守", "茶守", "茶abc守", "end 茶abc守"], heard);
        Assert.Equal("茶abc守", field.Label!.Text);
        Assert.False(field.Placeholder!.Enabled);
    }

    [Fact]
    public void KeysActInTheOrderOfTyping()
    {
        var field = AddField();
        board.Game.Click("field");

        // All this within one frame. The second character has two halves.
        Input.Text("茶😀x");
        foreach (var key in (Key[])[Key.Backspace, Key.Left, Key.Right, Key.Backspace])
        {
            Input.Key(key, true);
            Input.Key(key, false);
        }

        // This b still belongs to the same frame as the keys. Were all text taken before the keys,
        // the first Backspace would remove the b instead of the x.
        Type("b");
        Assert.Equal("茶b", field.Text);

        Press(Key.Home);
        Press(Key.Delete);
        Type("a");
        Press(Key.End);
        // At the end there is nothing to delete, and the text stays.
        Press(Key.Delete);
        Type("c");
        Assert.Equal("abc", field.Text);
    }

    [Fact]
    public void AnEscapeThatClosesSomethingDoesNothingElse()
    {
        AddField();
        board.Add("dropdown", new Dropdown { Options = { "green", "black" } }).Owner.LocalPosition = new Vector3(0, -200, 0);
        foreach (var open in (string[])["field", "dropdown"])
        {
            board.Game.Click(open);
            Assert.False(IsHeard());
            Assert.True(IsHeard());
        }

        // Presses and releases Escape anew with every call, so the two assertions above are two
        // presses: the first closes, the second is heard.
        bool IsHeard()
        {
            Input.Key(Key.Escape, true);
            board.Game.Step();
            Input.Key(Key.Escape, false);
            board.Game.Step();
            // Plain Input would be the property of this class.
            return Motor.Input.Released(Key.Escape);
        }
    }

    [Fact]
    public void AFieldThatIsClosedCanBeUsedAgain()
    {
        var field = AddField();
        field.Ended.Add(_ => throw new InvalidOperationException());      // stops nobody from closing it
        board.Game.Click("field");
        Type("a");
        field.Owner.Active = false;
        Type("b");

        field.Owner.Active = true;
        board.Game.Click("field");
        Type("c");
        field.Interactable = false;
        Type("d");

        Assert.Equal("ac", field.Text);
    }

    /// <summary>
    /// The correction reports "ab" from within the report of "axb". Setting "ab" once more changes
    /// nothing and reports nothing, which ends the recursion. The caret must end up within the
    /// shorter text for c to follow b.
    /// </summary>
    [Fact]
    public void AListenerMayCorrectTheText()
    {
        var field = AddField();
        field.Changed.Add(text =>
        {
            heard.Add(text);
            field.Text = text.Replace("x", "");
        });

        board.Game.Click("field");
        Type("axb");
        Type("c");

        Assert.Equal(["axb", "ab", "abc"], heard);
    }

    [Fact]
    public void ALongTextShowsThePartWithTheCaret()
    {
        var field = AddField();     // room for ten letters
        board.Game.Click("field");

        Type("0123456789abcde");
        Assert.Equal("56789abcde", field.Label!.Text);

        // The caret goes from 15 to 3. The part shown moves no further than needed, so it now
        // begins right at the caret.
        for (var i = 0; i < 12; i++)
            Press(Key.Left);
        Assert.Equal("3456789abc", field.Label.Text);

        // A text that fits is shown from its start, although the part shown began at 3 before.
        field.Text = "0123456";
        Assert.Equal("0123456", field.Label.Text);
    }

    InputField AddField()
    {
        var field = board.Add("field", new InputField());
        field.Label = new SceneObject("text", field.Owner).Add(new Label { Size = 20, RaycastTarget = false });
        field.Placeholder = new SceneObject("hint", field.Owner).Add(new Label { Text = "?", RaycastTarget = false });
        return field;
    }

    void Type(string text)
    {
        Input.Text(text);
        board.Game.Step();
    }

    /// <summary>
    /// Down and up take a frame each.
    /// </summary>
    void Press(Key key)
    {
        Input.Key(key, true);
        board.Game.Step();
        Input.Key(key, false);
        board.Game.Step();
    }
}
