namespace Tilewind.Meta.GameEvents;

public abstract partial class GameEventBase
{
    /// <summary>The event's short name in the player's language.</summary>
    public abstract string ShortNameText { get; }
}
