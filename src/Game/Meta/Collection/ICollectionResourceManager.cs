using Engine.Content;

namespace Tilewind.Meta.Collection;

/// <summary>Loads and keeps the art of the collection. Each set's card pictures are loaded when the first is asked for.</summary>
public interface ICollectionResourceManager
{
    /// <summary>Whether the templates, the general sprites and the set icons are loaded.</summary>
    bool IsLoaded { get; }

    /// <summary>Returns a general sprite of the collection, or null.</summary>
    Sprite? GetSprite(string spriteName);

    /// <summary>Returns a set's icon, or null.</summary>
    Sprite? GetSetIcon(string setName);

    /// <summary>Returns a card's picture; null if it can't be loaded.</summary>
    Task<Sprite?> GetCardIconAsync(string setId, string spriteName);

    /// <summary>Returns the atlas of a set's cards; null if it can't be loaded.</summary>
    Task<Atlas?> LoadCardsAtlas(string setId);

    /// <summary>Unloads all card atlases.</summary>
    void UnloadResources();

    /// <summary>Starts loading the cards of the first two sets.</summary>
    void PreWarm();
}
