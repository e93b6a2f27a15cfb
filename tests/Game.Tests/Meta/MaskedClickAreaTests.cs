/*
 * Taps on a MaskedClickArea and counts ClickHandled, which must fire just for taps inside one of
 * its masks.
 */
using System.Numerics;
using Engine.Templating;
using Engine.Testing;
using Engine.Ui;
using Tilewind.Meta.Tutorials.Base;

namespace Tilewind.Tests.Meta;

public sealed class MaskedClickAreaTests
{
    /// <summary>
    /// The mask is 200 wide, so it reaches 100 from its middle: an offset of 0 hits it and 300
    /// misses.
    /// </summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(300, 0)]
    public void Only_a_click_inside_a_mask_counts(float x, int expectedClicks)
    {
        using var stage = new TestStage();
        var ui = new UiBuilder();
        var area = ui.Object(stage.Canvas, "Area").Add<MaskedClickArea>();
        area._masks = [(UiRect)ui.Object(area.SceneObject, "Mask", new Vector2(200)).Transform];
        int clicks = 0;
        area.ClickHandled += () => clicks++;
        stage.Step();

        stage.Tap(TestStage.MiddleOf(area.Transform) + new Vector2(x, 0));

        Assert.Equal(expectedClicks, clicks);
    }
}
