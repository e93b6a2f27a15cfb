using Engine.Motion;

namespace Tilewind.Ui.Look;

/// <summary>Animates a modal's row in, staggered with the other rows.</summary>
public sealed class RowEntrance : Component
{
    private const float FirstScale = 0.9f;
    private const double Seconds = 0.2;

    public void Enter(double delay)
    {
        this.StopTweens(finish: true);
        Transform.LocalScale = new(FirstScale);
        Transform.ScaleTo(1, Seconds).WithEase(Ease.OutBack).After(delay).OwnedBy(this).Unscaled();
    }
}
