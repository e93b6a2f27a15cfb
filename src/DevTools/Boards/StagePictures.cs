/*
 * Serves sprites and assets from the built-in content in tasks that are already complete, and
 * holds nothing that would need a release.
 */
using Tilewind.Content;

namespace Tilewind.DevTools.Boards;

/// <summary>Loads at once what came with the program.</summary>
internal sealed class StagePictures : IAssetsManager
{
    public Task<Sprite?> LoadSpriteAsync(string? spriteName, bool logError = true) =>
        Task.FromResult(BuiltInContent.Find<Sprite>(spriteName ?? ""));

    /// <summary>
    /// A missing asset gives null instead of an exception, whatever logError says. Priority,
    /// queueing and the token have no effect, as nothing is left to wait for.
    /// </summary>
    public Task<IAssetLoaded<T>?> LoadAsync<T>(
        string? assetName, AssetLoadPriority priority, bool forceEnqueue, bool logError, CancellationToken externalToken)
        where T : class =>
        Task.FromResult(BuiltInContent.Find<T>(assetName ?? "") is { } found ? StandIn.For<IAssetLoaded<T>>(found) : null);

    /// <summary>
    /// Finds nothing for any name, so callers get an empty array, not null.
    /// </summary>
    public Task<IAssetLoaded<T>[]> LoadAllAsync<T>(
        string? assetName, AssetLoadPriority priority, bool forceEnqueue, bool logError, CancellationToken externalToken)
        where T : class =>
        Task.FromResult<IAssetLoaded<T>[]>([]);

    public void ReleaseAssets()
    {
    }

    public void UnloadAsset(string? assetName)
    {
    }

    public void UnloadAsset(object? asset)
    {
    }
}
