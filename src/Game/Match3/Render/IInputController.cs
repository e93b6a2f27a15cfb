namespace Tilewind.Match3.Render;

public interface IInputController
{
    /// <summary>Raised when the player taps to skip bonus time.</summary>
    event Action BonusTimeSkipEvent;
}
