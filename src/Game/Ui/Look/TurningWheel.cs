using Engine.Motion;

namespace Tilewind.Ui.Look;

/// <summary>Turns its object with the wind while something is loading.</summary>
public sealed class TurningWheel : Component
{
    private const double SecondsPerTurn = 2;

    protected override void OnEnabled() =>
        Transform.TurnBy(-360, SecondsPerTurn).WithEase(Ease.Linear).Repeat(-1).OwnedBy(this).Unscaled();

    protected override void OnDisabled()
    {
        this.StopTweens();
        Transform.LocalAngle = 0;
    }
}
