namespace Tilewind.Meta.GameEvents;

public partial interface IGameEventManager
{
    /// <summary>The event with a side map that the player could go to, whatever the screen shows.</summary>
    GameEventBase? GetAvailableSideMapEvent();
}
