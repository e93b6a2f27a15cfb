/*
 * Checks how a long text is cropped and how taps open and close it. The test class is also the
 * box's parent: it goes into Setup and collects the size changes reported through ChangeSize. The
 * root context with the texts is set before the box is wired.
 */
using Engine.Testing;
using Engine.Ui;
using Tilewind.App.Contexts;
using Tilewind.Tests.Ui.Localization;
using Tilewind.Ui;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Widgets.Texts;

namespace Tilewind.Tests.Ui.Widgets;

public sealed class ExpandableTextTests : IExpandableTextParent
{
    private readonly List<float> _changes = [];

    [Theory]
    [InlineData("one two three", 9, "one two+")]
    [InlineData("one\r\n two   three", 12, "one two+")]
    [InlineData("onetwothree", 9, "")]
    public void A_text_is_cut_between_words(string text, int length, string expected)
    {
        using TestStage stage = new();
        // Position 9 of the first text lies inside "three", so the cut moves back to the end of
        // "two". Line breaks and repeated spaces shrink to one space; a text without spaces has no
        // place to cut and reports one error.
        var settings = new ExpandableTextParams { CharCountToCut = length };
        Assert.Equal(expected, ExpandableTextController.CroppedString(text, settings, "+"));
        Assert.Equal(expected.Length == 0 ? 1 : 0, stage.Errors.Count);
    }

    [Fact]
    public void A_long_text_opens_and_closes_with_taps()
    {
        using TestStage stage = new();
        EngineContext context = new();
        context.AddServiceToRegister<ILocalizationManager>(new PlainTexts());
        context.RegisterContext(null);
        ContextedUiBehaviour.SetupRootContext(context);
        var box = stage.Wired<ExpandableTextController>();
        ((UiRect)box.Transform).SizeDelta = new(300, 100);
        box._textTransform = box._textField.Rect;
        box._textField.Rect.SizeDelta = new(300, 600);
        const string text = "This is a text of many words that needs more room than there is.";
        var settings = new ExpandableTextParams
        {
            CharCountToCut = 12,
            CollapsedSize = 100,
            ExpandedSize = 600,
            ChangeDuration = 0.2f,
        };

        box.Setup(this, settings, text, "more");
        stage.Run(0.2);
        Assert.Equal("This is a ... <color=#000000>more</color>", box._textField.Text);
        foreach (string expected in new[] { text, "This is a ... <color=#000000>more</color>" })
        {
            stage.Tap(box._button);
            // 0.3 seconds outlast the ChangeDuration of 0.2, so the text is read after the change
            // has ended.
            stage.Run(0.3);
            Assert.Equal(expected, box._textField.Text);
        }

        // Opening adds 600 - 100 = 500 and closing takes the same away.
        Assert.Equal([500, -500], _changes);
        Assert.Empty(stage.Errors);
    }

    public void ChangeSize(float delta) => _changes.Add(delta);
}
