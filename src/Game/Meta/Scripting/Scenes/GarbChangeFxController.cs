/*
 * Sizes three emitters after the rectangle they decorate, then restarts the root emitter. Every
 * enabling runs FitAndPlay, which waits, resets the scale, measures the rectangle and plays last,
 * so the new recipes are in place by then. The authored fields must be set before the component is
 * enabled.
 */
using System.Numerics;
using Engine.Particles;
using Tilewind.Core.Components;

namespace Tilewind.Meta.Scripting.Scenes;

/// <summary>Fits the costume-change effect to its rectangle and plays it, each time it is enabled.</summary>
public sealed class GarbChangeFxController : QzvComponent
{
    private const int WaitCanvasUpdateMilli = 50;
    private const float StarBlueSizeMin = 20;
    private const float StarBlueSizeMax = 50;
    private const float StarYellowSizeMin = 14;
    private const float StarYellowSizeMax = 150;
    private const float ColorStartSizeMin = 300;
    private const float ColorStartSizeMax = 500;
    private const float ColorScalePerUnit = 0.00214f;
    private const float ColorScaleBase = 0.357f;

    [Authored]
    internal ParticleEffect _effectRoot = null!;

    [Authored]
    internal UiRect _rectTransform = null!;

    [Authored]
    internal ParticleEffect _blueFx = null!;

    [Authored]
    internal ParticleEffect _yellowFx = null!;

    [Authored]
    internal ParticleEffect _colorFx = null!;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        FitAndPlay().Forget();
    }

    private async Task FitAndPlay()
    {
        await Frames.Delay(TimeSpan.FromMilliseconds(WaitCanvasUpdateMilli), ActiveToken);
        _rectTransform.LocalScale = Vector3.One;
        Vector2 size = _rectTransform.Size;
        Vector2 radii = size * FxSizing.HeightMultiplier;
        _blueFx.SetAreaSize(2 * radii);
        _yellowFx.SetAreaSize(2 * radii);
        // Width and height scale separately. A side of 300 gives 0.642 + 0.357, about 1, so the
        // flash keeps its natural size there.
        Vector2 colorScale = (size * ColorScalePerUnit) + new Vector2(ColorScaleBase);
        _colorFx.Transform.LocalScale = new Vector3(colorScale, 1);

        // Only the height picks the step: 400 gives a radius of 160, which falls in the 0.7 step.
        float sizeMultiplier = FxSizing.SizeMultiplier(radii.Y);
        _blueFx.SetStartSize(StarBlueSizeMin, StarBlueSizeMax, sizeMultiplier);
        _yellowFx.SetStartSize(StarYellowSizeMin, StarYellowSizeMax, sizeMultiplier);
        _colorFx.SetStartSize(ColorStartSizeMin, ColorStartSizeMax, colorScale.Y);
        // Clears particles left from an earlier run before starting over.
        _effectRoot.Stop(clear: true);
        _effectRoot.Play();
    }
}
