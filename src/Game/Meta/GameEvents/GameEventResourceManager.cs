/*
 * Answers each lookup with null whatever the arguments, so callers need a fallback for settings,
 * assets and sprites.
 */
namespace Tilewind.Meta.GameEvents;

/// <summary>Provides no resources while no event runs.</summary>
public sealed class GameEventResourceManager : IGameEventResourceManager
{
    public GameEventSettings? GetSettings(string? eventUid) => null;

    public T? GetGenericAsset<T>(string eventUid, string assetName)
        where T : class =>
        null;

    /// <summary>
    /// The task is already complete, so awaiting it doesn't suspend.
    /// </summary>
    public Task<Sprite?> GetSpriteAsync(string eventUid, string name) => Task.FromResult<Sprite?>(null);
}
