/*
 * Builds asset names from currency uids and loads the matching sprites through the assets manager.
 * The sprite sheet method tries the animated frames first and falls back to the still picture, so
 * a caller always gets an array unless the loading is cancelled.
 */
using Tilewind.App.Logging;
using Tilewind.Content;

namespace Tilewind.Meta.Wallet;

/// <summary>Finds the pictures of currencies, boosters and rewards. They stay loaded.</summary>
public sealed class CurrencyIconsLoader(IAssetsManager assetsManager)
{
    private readonly IAssetsManager _assetsManager = assetsManager;

    /// <summary>
    /// The uid becomes part of the asset name, so gem leads to icon_gem.
    /// </summary>
    public Task<Sprite?> LoadAndGetCurrencySpriteAsync(string currencyUid, bool logError) =>
        LoadAndGetCurrencyBySpriteNameAsync($"icon_{currencyUid}", logError);

    public async Task<Sprite?> LoadAndGetCurrencyBySpriteNameAsync(string spriteName, bool logError)
    {
        IAssetLoaded<Sprite>? loaded = await _assetsManager.LoadAsync<Sprite>(
            spriteName, AssetLoadPriority.Immediately, logError: logError);
        // Null means that the manager returned no asset.
        return loaded?.Get();
    }

    /// <summary>The frames of the moving picture, or the still one alone; nothing when both are missing.</summary>
    public async Task<Sprite[]> LoadAndGetCurrencySpriteSheetSpritesAsync(string currencyUid, bool logError)
    {
        string sheetName = $"icon_{currencyUid}_animated";
        try
        {
            IAssetLoaded<Sprite>?[] loaded = await _assetsManager.LoadAllAsync<Sprite>(sheetName, logError: logError);
            // Frames that failed to load are dropped, so a partly loaded sheet still counts as
            // animated.
            Sprite[] frames = [.. loaded.Select(static frame => frame?.Get()).OfType<Sprite>()];
            if (frames.Length > 0)
                return frames;
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            // The failure ends here, and the still picture is tried next. The flag decides only
            // about logging, and a cancellation passes through to the caller.
            if (logError)
                QzvDebug.LogError(LogCat.Resources, $"[LoadAnimatedSprites] Failed loading {sheetName}: {failure}");
        }

        try
        {
            return await LoadAndGetCurrencySpriteAsync(currencyUid, logError) is { } still ? [still] : [];
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            if (logError)
                QzvDebug.LogError(LogCat.Resources, $"[LoadBaseSprite] Failed loading icon_{currencyUid}: {failure}");

            // With neither picture loaded, the caller gets an empty array instead of an exception.
            return [];
        }
    }
}
