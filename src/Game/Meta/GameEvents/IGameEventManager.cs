namespace Tilewind.Meta.GameEvents;

/// <summary>Knows the timed events.</summary>
public partial interface IGameEventManager
{
    /// <summary>The event whose side map is shown.</summary>
    GameEventBase? GetCurrentSideMapEvent();
}
