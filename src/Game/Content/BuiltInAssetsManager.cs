/*
 * Serves assets that ship with the program by looking them up in BuiltInContent, so loading needs
 * no bundle and releasing has nothing to do.
 */
using Tilewind.App.Logging;

namespace Tilewind.Content;

/// <summary>Gives out what came with the program.</summary>
public sealed class BuiltInAssetsManager : IAssetsManager
{
    public async Task<IAssetLoaded<T>?> LoadAsync<T>(
        string? assetName,
        AssetLoadPriority priority = AssetLoadPriority.InQueue,
        bool forceEnqueue = false,
        bool logError = true,
        CancellationToken externalToken = default)
        where T : class
    {
        if (string.IsNullOrEmpty(assetName))
        {
            QzvDebug.LogError(LogCat.Resources, "Trying to load asset with empty filename");
            return null;
        }

        // Only queued requests wait for a frame; with another priority the result is ready when
        // the call returns. The token is looked at in this wait alone.
        if (priority == AssetLoadPriority.InQueue)
            await Frames.Next(externalToken);

        if (BuiltInContent.Find<T>(assetName) is { } asset)
            return new BuiltInAsset<T>(assetName, asset);

        if (logError)
            QzvDebug.LogError(LogCat.Resources, $"{typeof(T).Name} '{assetName}' not found");

        return null;
    }

    public void ReleaseAssets()
    {
        // What came with the program stays open as long as it runs.
    }

    public void UnloadAsset(string? assetName)
    {
        // The same.
    }
}
