/*
 * Checks two small effects by running a stage for set times and reading the result: a panel that
 * slides in from outside and back, and a shine band that sweeps over an image and rests between
 * sweeps.
 */
using System.Numerics;
using Engine.Testing;
using Engine.Ui;
using Tilewind.Ui.Effects;

namespace Tilewind.Tests.Ui;

public class SmallEffectTests
{
    /// <summary>
    /// The direction is that of the way in: Down starts one panel height higher, at 10 + 200 = 210,
    /// and Right one panel width to the left, at 10 - 300 = -290.
    /// </summary>
    [Theory]
    [InlineData(TweenDir.Down, 10, 210)]
    [InlineData(TweenDir.Up, 10, -190)]
    [InlineData(TweenDir.Right, -290, 10)]
    [InlineData(TweenDir.Left, 310, 10)]
    public void A_panel_slides_in_from_outside_and_back(TweenDir direction, float x, float y)
    {
        using TestStage stage = new();
        UITargetRectTweener panel = stage.Wired<UITargetRectTweener>(made =>
        {
            made.CachedTransform.AnchoredPosition = new Vector2(10);
            made.CachedTransform.SizeDelta = new Vector2(300, 200);
            made._targetRectTransform = made.CachedTransform;
            made.tweenDirection = direction;
        });
        int ends = 0;
        panel.OnForthEnd(() => ends++);

        panel.MoveBackInstant();
        Assert.Equal(new Vector2(x, y), panel.CachedTransform.AnchoredPosition);
        panel.MoveForth();
        stage.Run(0.3);
        // Turning back before the panel has arrived must cancel the forward move, so its end
        // callback does not come.
        panel.MoveBack();
        stage.Run(0.6);
        Assert.Equal((new Vector2(x, y), 0), (panel.CachedTransform.AnchoredPosition, ends));

        panel.MoveForth();
        stage.Run(0.6);
        Assert.Equal((new Vector2(10), 1), (panel.CachedTransform.AnchoredPosition, ends));
    }

    [Fact]
    public void Shine_sweeps_with_a_pause()
    {
        using TestStage stage = new();
        ShineEffectController shine =
            stage.Wired<ShineEffectController>(static made => made._image = made.SceneObject.Add<UiImage>());
        float Place() => shine._image.Effect!["band"].X;

        Assert.Equal(0, Place());
        stage.Run(0.2);
        Assert.InRange(Place(), 0.2f, 0.8f);
        stage.Run(3);
        // The band rests at 1 during the pause; 2.2 seconds later the next sweep is under way.
        Assert.Equal(1, Place());
        stage.Run(2.2);
        Assert.InRange(Place(), 0.01f, 0.99f);
    }
}
