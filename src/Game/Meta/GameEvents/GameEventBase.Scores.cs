namespace Tilewind.Meta.GameEvents;

public abstract partial class GameEventBase
{
    /// <summary>Adds to the score that the player has in the event.</summary>
    public abstract void AddScore(int amount, bool append);
}
