using Engine.Motion;

namespace Tilewind.Ui.Look;

/// <summary>Turns its object with the wind, as while something is loading.</summary>
public sealed class TurningWheel : Component
{
    [Authored]
    internal float _secondsPerTurn = 2;

    protected override void OnEnabled() =>
        Transform.TurnBy(-360, _secondsPerTurn).WithEase(Ease.Linear).Repeat(-1).OwnedBy(this).Unscaled();

    protected override void OnDisabled()
    {
        this.StopTweens();
        Transform.LocalAngle = 0;
    }
}
