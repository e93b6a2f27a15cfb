/*
 * Checks where a scroll starts, how long it takes and where it ends, with a viewport of 400 and
 * rows of 100.
 */
using System.Numerics;
using Engine.Scene;
using Engine.Testing;
using Engine.Ui;
using Tilewind.Levels.Screens;

namespace Tilewind.Tests.Levels.Screens;

public class ScrollToActionTests
{
    [Theory]
    [InlineData(100, 1, 0.5)]
    [InlineData(3000, 1, 1.5)]
    [InlineData(3000, 2, 3)]
    public void A_row_comes_to_the_middle(float way, float durationMultiplier, double seconds)
    {
        using TestStage stage = new();
        UiRect viewport = MakeRect(400);
        UiRect container = MakeRect(0);
        UiRect first = MakeRect(100);
        UiRect row = MakeRect(100);
        row.AnchoredPosition = new Vector2(0, -way);
        bool isThere = false;

        new ScrollToAction(viewport, container).DoScrollVertical(first, row, durationMultiplier, () => isThere = true);
        // The scroll starts at once with the first row in the middle: 400 / 2 - 100 / 2 = 150.
        Assert.Equal(150, container.AnchoredPosition.Y);
        // The time is checked from both sides, 0.05 seconds before and after. A way of 100 takes
        // 0.5 seconds and one of 3000 takes 1.5, which the multiplier 2 doubles to 3.
        stage.Run(seconds - 0.05);
        Assert.False(isThere);
        stage.Run(0.1);
        Assert.True(isThere);
        Assert.Equal(way + 150, container.AnchoredPosition.Y);
    }

    private static UiRect MakeRect(float height)
    {
        var rect = (UiRect)new SceneObject("Rect", ui: true).Transform;
        rect.SizeDelta = new Vector2(100, height);
        return rect;
    }
}
