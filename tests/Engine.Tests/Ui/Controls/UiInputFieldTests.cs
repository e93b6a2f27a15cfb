/*
 * Drives an input field on a test stage with taps, typed text and keys, and checks its text, its
 * focus and the events it raises. Field builds the control and lets its events write into _heard,
 * so a test can compare their order and their texts as one string. Keys sent through the stage or
 * InputQueue pass through the engine's input, while OnKey hands the field a key and its modifiers
 * directly.
 */
using System.Numerics;
using Engine.Devices;

namespace Engine.Tests.Ui.Controls;

public class UiInputFieldTests
{
    /// <summary>
    /// xUnit makes a new instance of the class for every test case, so each case starts with an
    /// empty list.
    /// </summary>
    private readonly List<string> _heard = [];

    [Fact]
    public void A_touched_field_takes_what_is_typed_and_tells()
    {
        using var stage = new TestStage();
        UiInputField field = Field(stage);
        // Without the focus the field must ignore typing, so this text may show up neither in Text
        // nor in _heard.
        stage.Type("nobody listens");
        Assert.Equal("", field.Text);

        stage.Tap(field);
        stage.Type("Hi");
        Assert.False(field.Placeholder!.ActiveSelf);
        stage.Press(Key.Enter);

        // Focus is told with the text of that moment, which is empty, hence the gap before the
        // first comma. Both letters arrive as one change, and Enter submits before it takes the
        // focus away.
        Assert.Equal("focus , changed Hi, submitted Hi, lost Hi", string.Join(", ", _heard));
        Assert.Equal("Hi", field.Label!.Text);
        Assert.False(field.IsFocused);
    }

    [Fact]
    public void Escape_gives_the_old_text_back_and_is_no_back_key()
    {
        using var stage = new TestStage();
        UiInputField field = Field(stage);
        field.SetQuietly("old");
        stage.Tap(field);
        stage.Type("new");

        // The field uses up this key press, so Keyboard must not report it, or the same Escape
        // would also act as a back key.
        InputQueue.Push(InputEvent.KeyDown(Key.Escape));
        stage.Step();

        Assert.Equal("old", field.Text);
        Assert.False(Keyboard.WentDown(Key.Escape));
        // The release makes the next KeyDown a new press, and with the focus gone the key reaches
        // Keyboard again.
        InputQueue.Push(InputEvent.KeyUp(Key.Escape));
        InputQueue.Push(InputEvent.KeyDown(Key.Escape));
        stage.Step();
        Assert.True(Keyboard.WentDown(Key.Escape));
    }

    [Fact]
    public void A_field_for_several_texts_keeps_the_focus_and_Escape_does_not_bring_back_what_was_sent()
    {
        using var stage = new TestStage();
        UiInputField field = Field(stage);
        (field.KeepsFocusOnSubmit, field.SelectsAllOnFocus) = (true, false);
        // The handler changes the text while the submit is still being told, and typing must go on
        // from the emptied field.
        field.Submitted.Add(_ => field.Text = "");
        field.SetQuietly("Hel");

        stage.Tap(field);
        stage.Type("lo");
        stage.Press(Key.Enter);
        stage.Type("Bye");
        Assert.Equal("Bye", field.Text);

        // Submitting sets a new text to go back to: Escape gives the empty text after the submit,
        // not the "Hel" from before the focus.
        stage.Press(Key.Escape);
        Assert.Equal(("", false), (field.Text, field.IsFocused));
    }

    [Fact]
    public void A_field_tells_once_that_a_pasted_text_was_too_long()
    {
        using var stage = new TestStage();
        UiInputField field = Field(stage);
        field.CharacterLimit = 5;
        field.LimitExceeded.Add(() => _heard.Add("limit"));

        field.Focus();
        // Five characters fill the limit exactly, which is not yet too much.
        stage.Type("12345");
        Assert.DoesNotContain("limit", _heard);
        stage.Type("👍👍👍");

        Assert.Equal("12345", field.Text);
        Assert.Single(_heard, "limit");

        // Control+A selects all five characters, so the paste replaces them. The length after
        // replacing counts, 5 - 5 + 5 = 5, and the limit is not told again.
        field.OnKey(Key.A, shift: false, control: true);
        Clipboard.Text = "abcde";
        field.OnKey(Key.V, shift: false, control: true);
        Assert.Equal("abcde", field.Text);
        Assert.Single(_heard, "limit");
    }

    /// <summary>
    /// A thumb takes two UTF-16 characters, so a limit of 5 holds two of them and the third is left
    /// out whole, not cut in half. A limit of 0 lets any length in. For the other kinds each
    /// character that does not fit is dropped and the rest stays, such as the second point in
    /// "1.2.3".
    /// </summary>
    [Theory]
    [InlineData(TextKind.Any, 5, "👍👍👍", "👍👍")]
    [InlineData(TextKind.WholeNumber, 0, "-1a2.5-", "-125")]
    [InlineData(TextKind.DecimalNumber, 0, "1.2.3", "1.23")]
    [InlineData(TextKind.EmailAddress, 0, "a b@c@d.e", "ab@cd.e")]
    public void A_field_takes_only_what_fits(TextKind kind, int limit, string typed, string expected)
    {
        using var stage = new TestStage();
        UiInputField field = Field(stage);
        (field.Kind, field.CharacterLimit) = (kind, limit);

        field.Focus();
        stage.Type(typed);

        Assert.Equal(expected, field.Text);
    }

    [Fact]
    public void Text_is_edited_at_the_caret_and_in_the_selection()
    {
        using var stage = new TestStage();
        UiInputField field = Field(stage);
        field.Focus();
        stage.Type("ab👍c");

        // Left puts the caret between the thumb and "c"; Backspace then has to remove both UTF-16
        // halves of the thumb.
        field.OnKey(Key.Left, shift: false, control: false);
        field.OnKey(Key.Backspace, shift: false, control: false);
        Assert.Equal("abc", field.Text);

        field.OnKey(Key.Left, shift: true, control: false);
        field.OnKey(Key.X, shift: false, control: true);
        Assert.Equal(("ac", "b"), (field.Text, Clipboard.Text));

        field.OnKey(Key.End, shift: false, control: false);
        field.OnKey(Key.V, shift: false, control: true);
        Assert.Equal("acb", field.Text);
        // Line breaks at the ends vanish and the one in the middle becomes a single space, though
        // it is two characters long.
        Clipboard.Text = "\r\none\r\ntwo\n";
        field.OnKey(Key.V, shift: false, control: true);
        Assert.Equal("acbone two", field.Text);
        // Spaces at the ends are kept, unlike line breaks.
        Clipboard.Text = " three ";
        field.OnKey(Key.V, shift: false, control: true);
        Assert.Equal("acbone two three ", field.Text);

        // Windows reports AltGr as Control and Alt.
        stage.Send(InputEvent.KeyDown(Key.Control), InputEvent.KeyDown(Key.Alt), InputEvent.KeyDown(Key.A), InputEvent.Type("ą"));
        // Had the keys counted as Control+A, everything would be selected and only "ą" would be
        // left.
        Assert.Equal("acbone two three ą", field.Text);
        stage.Step();
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void A_long_line_follows_the_caret()
    {
        using var stage = new TestStage();
        UiInputField field = Field(stage);
        field.Focus();
        stage.Type(new string('m', 60));
        stage.Step(2);

        float caret = TestStage.MiddleOf(field.Transform.Find("Mark")!).X;
        // The field is 400 wide around x = 540, so the caret has to lie between 340 and 740.
        Assert.InRange(caret, 540 - 200, 540 + 200);
        Assert.True(field.Label!.Rect.AnchoredPosition.X < -100);

        field.OnKey(Key.Home, shift: false, control: false);
        stage.Step(2);
        Assert.Equal(0, field.Label.Rect.AnchoredPosition.X, 3);
    }

    /// <summary>
    /// The field starts without the focus: a test has to tap it or call Focus before typing has an
    /// effect.
    /// </summary>
    private UiInputField Field(TestStage stage)
    {
        UiInputField field = new UiBuilder().PlainInputField(stage.Canvas, "Name", "Your name", new Vector2(400, 80));
        field.Focused.Add(text => _heard.Add("focus " + text));
        field.Changed.Add(text => _heard.Add("changed " + text));
        field.Submitted.Add(text => _heard.Add("submitted " + text));
        field.FocusLost.Add(text => _heard.Add("lost " + text));
        return field;
    }
}
