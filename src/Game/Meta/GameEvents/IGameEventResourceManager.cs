namespace Tilewind.Meta.GameEvents;

/// <summary>Hands out the pictures and settings of timed events.</summary>
public partial interface IGameEventResourceManager
{
    /// <summary>Null while an event has none, and for no event.</summary>
    GameEventSettings? GetSettings(string? eventUid);
}
