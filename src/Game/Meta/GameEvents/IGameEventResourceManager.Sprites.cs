
namespace Tilewind.Meta.GameEvents;

public partial interface IGameEventResourceManager
{
    /// <summary>A picture of the event; null when it has none of that name.</summary>
    Task<Sprite?> GetSpriteAsync(string eventUid, string name);
}
