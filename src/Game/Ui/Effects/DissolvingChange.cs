namespace Tilewind.Ui.Effects;

/// <summary>Softens the moments at which its object appears and disappears.</summary>
public sealed class DissolvingChange : Component
{
    private const double Seconds = 0.15;

    protected override void OnEnabled() => GameScreen.Dissolve(Seconds);

    protected override void OnDisabled() => GameScreen.Dissolve(Seconds);
}
