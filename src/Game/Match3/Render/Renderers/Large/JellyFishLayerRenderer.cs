/*
 * Shows a tank whose clips depend on the number of fish left. Setup picks the colour and can start
 * the full tank's loop, and PlayHit shakes the tank and returns to the loop for the new count.
 */
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Render.Renderers.Large;

/// <summary>A tank of jelly fish in one colour.</summary>
public sealed class JellyFishLayerRenderer : BoxLayerRenderer
{
    private const string LoopAnimation = "loop_";
    private const string ShakeAnimation = "shake_";
    private const int TotalNumberOfJellyFish = 7;

    [Authored]
    internal TileKinds _helpPanelColor = TileKinds.Blue;

    public void Setup(TileKinds color, bool playLoop)
    {
        SkeletalAnimator?.SetSkin(color.GetSkinColor());
        if (playLoop)
            PlayLoop(TotalNumberOfJellyFish);
    }

    /// <summary>Shows how many are in the tank.</summary>
    public void PlayLoop(int count) => SkeletalAnimator?.Play(LoopAnimation + Known(count), loops: true);

    public void PlayHit(int countLeft)
    {
        // The last hit plays nothing here, because Known would turn 0 into 1 and show a fish that
        // is gone.
        if (countLeft >= 1)
            SkeletalAnimator.PlayThenIdle(ShakeAnimation + Known(countLeft), LoopAnimation + Known(countLeft));
    }

    public override void PlayPreview()
    {
        Setup(_helpPanelColor, playLoop: true);
        base.PlayPreview();
    }

    /// <summary>
    /// Keeps clip numbers within 1 to 7: a count of 9 plays loop_7.
    /// </summary>
    private static int Known(int count) => Math.Clamp(count, 1, TotalNumberOfJellyFish);
}
