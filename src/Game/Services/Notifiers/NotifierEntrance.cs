/*
 * Plays a short growth each time the object is enabled and completes it on disabling, so that a
 * badge hidden halfway is not left at a partial size.
 */
using Engine.Motion;

namespace Tilewind.Services.Notifiers;

/// <summary>Lets a badge spring up when it appears.</summary>
public sealed class NotifierEntrance : Component
{
    private const float FirstScale = 0.5f;
    private const double Seconds = 0.25;

    protected override void OnEnabled()
    {
        Transform.LocalScale = new(FirstScale);
        Transform.ScaleTo(1, Seconds).WithEase(Ease.OutBack).OwnedBy(this).Unscaled();
    }

    protected override void OnDisabled() => this.StopTweens(finish: true);
}
