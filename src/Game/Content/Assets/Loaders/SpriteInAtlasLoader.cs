/*
 * Loads a sprite by first loading the atlas that contains it and then finding the sprite inside.
 * The atlas comes through the assets manager, and loading it takes a reference. That reference
 * passes to the SpriteAssetInAtlas, which gives it back when its own count falls below one. The
 * sprites of a sheet therefore need one atlas reference each.
 */
using Engine.Content;
using Tilewind.App.Logging;
using Tilewind.Content.Bundles;

namespace Tilewind.Content.Assets.Loaders;

/// <summary>Loads sprites from the atlas that they share.</summary>
public sealed class SpriteInAtlasLoader(
    ISpriteAtlasInfoProvider spriteAtlasInfoProvider, AssetsManager assetsManager) : IAssetLoader
{
    private readonly ISpriteAtlasInfoProvider _spriteAtlasInfoProvider = spriteAtlasInfoProvider;
    private readonly AssetsManager _assetsManager = assetsManager;

    /// <summary>
    /// A sprite without an atlas entry is refused here, which leaves it to another loader.
    /// </summary>
    public bool CanLoad<T>(string assetName)
        where T : class =>
        typeof(T) == typeof(Sprite) && !string.IsNullOrEmpty(_spriteAtlasInfoProvider.GetAtlasForSprite(assetName));

    public async Task<IAssetLoaded<T>?> LoadAsync<T>(string assetName, bool logError)
        where T : class
    {
        if (await LoadAtlas(assetName, logError) is not { } atlas)
            return null;

        if (atlas.Get()!.FindSprite(assetName) is T sprite)
            return new SpriteAssetInAtlas<T>(assetName, sprite, atlas);

        ReportMissing(assetName, atlas.Name);
        return null;
    }

    /// <summary>Loads all sprites of a sheet. Each of them retains the atlas.</summary>
    public async Task<IAssetLoaded<T>[]> LoadAllAsync<T>(string assetName, bool logError)
        where T : class
    {
        if (await LoadAtlas(assetName, logError) is not { } atlas)
            return [];

        IReadOnlyList<Sprite> sheet = atlas.Get()!.FindSheet(assetName);
        if (sheet.Count == 0)
            ReportMissing(assetName, atlas.Name);

        // Every sprite holds a reference to the atlas. Loading the atlas has already taken the first one.
        for (int i = 1; i < sheet.Count; i++)
            atlas.Retain();

        // A sheet of 4 sprites has 4 references by now, 1 from loading and 3 from the loop, and
        // each wrapper gives back one.
        return [.. sheet.Select(sprite => new SpriteAssetInAtlas<T>(assetName, sprite as T, atlas))];
    }

    private static void ReportMissing(string assetName, string atlasName) => QzvDebug.LogError(
        LogCat.AssetBundle, $"[SpriteInAtlasLoader] Sprite '{assetName}' not found in atlas '{atlasName}'");

    private async Task<IAssetLoaded<Atlas>?> LoadAtlas(string assetName, bool logError)
    {
        string? atlasName = _spriteAtlasInfoProvider.GetAtlasForSprite(assetName);
        if (string.IsNullOrEmpty(atlasName))
            return null;

        IAssetLoaded<Atlas>? atlas = await _assetsManager.LoadAsync<Atlas>(atlasName, logError: logError);
        // A result without an atlas in it counts as failed, which lets callers use Get()! on what
        // they receive.
        if (atlas?.Get() is not null)
            return atlas;

        QzvDebug.LogError(
            LogCat.AssetBundle, $"[SpriteInAtlasLoader] Failed to load atlas: {atlasName} for sprite: {assetName}");
        return null;
    }
}
