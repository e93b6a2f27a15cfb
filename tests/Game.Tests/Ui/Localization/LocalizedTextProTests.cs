/*
 * Checks that LocalizedTextPro writes its text into the label next to it, reads it again whenever
 * the object is switched on, and leaves raw text alone.
 */
using Engine.Scene;
using Engine.Testing;
using Engine.Ui;
using Tilewind.Ui.Localization;

namespace Tilewind.Tests.Ui.Localization;

public class LocalizedTextProTests
{
    [Fact]
    public void A_label_shows_its_text_whenever_it_is_shown()
    {
        using TestStage stage = new();
        UiText label = new SceneObject("Title", stage.Canvas.Transform).Add<UiText>();
        LocalizedTextPro text = label.SceneObject.Add<LocalizedTextPro>();
        text.SetTextId("TITLE");
        Assert.Equal("TITLE", label.Text);

        LocalizedTextPro.SetConfig(new PlainTexts { ["TITLE"] = "a\\nb" });
        // Switching the object off and on makes it look up the new text, and the written backslash
        // and n become a real line break.
        label.SceneObject.SetActive(false);
        label.SceneObject.SetActive(true);
        Assert.Equal("a\nb", label.Text);
        text.FormatSetArgs(5);
        // PlainTexts appends arguments after a space, hence "a\nb 5".
        Assert.Equal("a\nb 5", label.Text);

        text.SetRawText("as it is");
        // Raw text must survive the same switch that refreshed the id before.
        label.SceneObject.SetActive(false);
        label.SceneObject.SetActive(true);
        Assert.Equal("as it is", label.Text);
    }
}
