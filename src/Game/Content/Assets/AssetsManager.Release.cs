/*
 * Frees cached assets that nobody holds, unloads single assets on request, and resets the manager.
 * The cache stores a multi-part asset twice, as an array under its name and part by part under the
 * name plus an index, so releasing has to treat both kinds of entry together.
 */
using Engine.Content;

namespace Tilewind.Content.Assets;

// Giving up what nobody holds.
public sealed partial class AssetsManager
{
    public void ReleaseAssets()
    {
        HashSet<string> freed = [];
        foreach ((string name, object cached) in AssetLoadedCache)
        {
            // An array goes only as a whole: one part still in use keeps it cached.
            if (cached is not IAssetReleaseable[] assets || !Array.TrueForAll(assets, static asset => asset.CanFree()))
                continue;

            freed.Add(name);
            for (int i = 0; i < assets.Length; i++)
            {
                assets[i].Free();
                freed.Add($"{name}{i}");
            }
        }

        foreach ((string name, object cached) in AssetLoadedCache)
        {
            // Skips parts that were freed with their array, which would otherwise be freed twice.
            if (cached is IAssetReleaseable asset && !freed.Contains(name) && asset.CanFree())
            {
                asset.Free();
                freed.Add(name);
            }
        }

        foreach (string name in freed)
            AssetLoadedCache.Remove(name);

        _bundleManager?.ReleaseUnusedBundles();
    }

    public void UnloadAsset(string? assetName)
    {
        if (assetName is null || !AssetLoadedCache.TryGetValue(assetName, out object? cached))
            return;

        var asset = (IAssetReleaseable)cached;
        asset.Free();
        asset.Dispose();
        AssetLoadedCache.Remove(assetName);
    }

    public void UnloadAsset(object? asset) => UnloadAsset(asset switch
    {
        SceneObject template => template.Name,
        Sprite sprite => sprite.Name,
        Atlas atlas => atlas.Name,
        SoundClip sound => sound.Name,
        TextAsset text => text.Name,
        Font font => font.Name,
        _ => null,
    });

    /// <summary>Ends all loads and forgets what is loaded; whoever still holds something keeps it.</summary>
    public void Restart()
    {
        // Loops over a copy, because Cancel runs callbacks synchronously and one that changed the
        // dictionary would break the enumeration.
        foreach (CancellationTokenSource stop in _loadingTokens.Values.ToArray())
            stop.Cancel();

        _loadingTokens.Clear();
        ReleaseAssets();
        AssetLoadedCache.Clear();
    }

    /// <summary>A load was given up because the assets started anew.</summary>
    public sealed class RejectAssetByRestartException : Exception;
}
