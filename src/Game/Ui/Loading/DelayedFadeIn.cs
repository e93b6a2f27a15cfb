using Engine.Motion;

namespace Tilewind.Ui.Loading;

/// <summary>Hides a graphic for a moment after it is enabled, so that an indicator of a short wait does not flicker.</summary>
public sealed class DelayedFadeIn : Component
{
    private const double DelaySeconds = 0.3;
    private const double FadeSeconds = 0.15;

    [Authored]
    internal UiGraphic _graphic = null!;

    protected override void OnEnabled()
    {
        _graphic.Alpha = 0;
        _graphic.FadeTo(1, FadeSeconds).After(DelaySeconds).OwnedBy(this).Unscaled();
    }

    protected override void OnDisabled() => this.StopTweens();
}
