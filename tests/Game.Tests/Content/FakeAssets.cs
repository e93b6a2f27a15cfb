/*
 * Serves assets from its own entries, which a test fills, and records what is asked for, handed
 * out and unloaded. LoadAsync does the work; the sprite and list variants go through it, so their
 * requests appear in Asked too.
 */
using Tilewind.Content;
using Tilewind.Content.Assets;

namespace Tilewind.Tests.Content;

/// <summary>
/// Holds assets by name, and gives out what came with the program under all other names. One that is a task arrives when the test
/// ends that.
/// </summary>
public sealed class FakeAssets : Dictionary<string, object>, IAssetsManager
{
    /// <summary>The requested assets, in order.</summary>
    public List<string> Asked { get; } = [];

    /// <summary>
    /// Filled by the overload that takes a name; the one that takes an object throws.
    /// </summary>
    public List<string> Unloaded { get; } = [];

    /// <summary>Every handle that was given out.</summary>
    public List<IAssetReleaseable> Given { get; } = [];

    /// <summary>
    /// Returns the bare sprite, or null when none is found. The handle is not released here and can
    /// be reached through Given.
    /// </summary>
    public async Task<Engine.Drawing.Sprite?> LoadSpriteAsync(string? spriteName, bool logError) =>
        (await LoadAsync<Engine.Drawing.Sprite>(spriteName, AssetLoadPriority.InQueue, false, logError, default))?.Get();

    public async Task<IAssetLoaded<T>?> LoadAsync<T>(
        string? assetName, AssetLoadPriority priority, bool forceEnqueue, bool logError, CancellationToken externalToken)
        where T : class
    {
        // Noted before the first wait, so the order is that of the calls, and names that are not
        // found are listed as well.
        Asked.Add(assetName!);
        // A dictionary refuses null as a key, so a missing name is looked up as an empty one.
        object? asset = this.GetValueOrDefault(assetName ?? "");
        // Just a Task<object> is waited for; a Task<Sprite> is a different type and would be taken
        // for the asset itself. A name without an entry costs one frame when queued, and none with
        // another priority.
        if (asset is Task<object> later)
            asset = await later;
        else if (asset is null && priority == AssetLoadPriority.InQueue)
            await Engine.Loop.Frames.Next(externalToken);

        // Built-in content is asked just when the test holds nothing under the name. An asset of
        // another type than T gives null, like an unknown name.
        if ((asset ?? BuiltInContent.Find<T>(assetName!)) is not T found)
            return null;

        Loaded<T> loaded = new(assetName!, found);
        // Retained once for the caller, who is expected to release it; Given lets a test look at
        // the handle afterwards.
        loaded.Retain();
        Given.Add(loaded);
        return loaded;
    }

    /// <summary>
    /// Gives an array of one, or an empty one when nothing is found, but never null.
    /// </summary>
    public async Task<IAssetLoaded<T>[]> LoadAllAsync<T>(
        string? assetName, AssetLoadPriority priority, bool forceEnqueue, bool logError, CancellationToken externalToken)
        where T : class =>
        await LoadAsync<T>(assetName, priority, forceEnqueue, logError, externalToken) is { } single ? [single] : [];

    public void ReleaseAssets()
    {
    }

    public void UnloadAsset(string? assetName) => Unloaded.Add(assetName!);

    public void UnloadAsset(object? asset) => throw new NotSupportedException();

    private sealed class Loaded<T>(string name, T asset) : BaseAssetLoaded<T>(name, asset)
        where T : class
    {
        public override IAssetLoaded<TOther> ConvertAsset<TOther>() => throw new NotSupportedException();
    }
}
