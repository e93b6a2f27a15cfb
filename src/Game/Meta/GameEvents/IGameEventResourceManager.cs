namespace Tilewind.Meta.GameEvents;

/// <summary>Hands out the pictures and settings of timed events.</summary>
public interface IGameEventResourceManager
{
    /// <summary>Returns an event's settings, or null if it has none or no event is given.</summary>
    GameEventSettings? GetSettings(string? eventUid);

    /// <summary>Returns one of the event's assets by name, or null.</summary>
    T? GetGenericAsset<T>(string eventUid, string assetName)
        where T : class;

    /// <summary>A picture of the event; null when it has none of that name.</summary>
    Task<Sprite?> GetSpriteAsync(string eventUid, string name);
}
