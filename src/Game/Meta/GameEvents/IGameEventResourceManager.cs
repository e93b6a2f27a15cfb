namespace Tilewind.Meta.GameEvents;

/// <summary>Hands out the pictures and settings of timed events.</summary>
public interface IGameEventResourceManager
{
    /// <summary>Null while an event has none, and for no event.</summary>
    GameEventSettings? GetSettings(string? eventUid);

    /// <summary>Something that came with the event, by its name; null when there is none.</summary>
    T? GetGenericAsset<T>(string eventUid, string assetName)
        where T : class;

    /// <summary>A picture of the event; null when it has none of that name.</summary>
    Task<Sprite?> GetSpriteAsync(string eventUid, string name);
}
