using Tilewind.App.Logging;
using Tilewind.Content;

namespace Tilewind.Meta.Promotions;

/// <summary>Holds one of a promotion's templates. It is empty again once the assets manager has unloaded that.</summary>
/// <param name="promotionUid">Names the promotion in the log.</param>
/// <param name="kind">Names the slot in the log.</param>
/// <param name="assetName">Null or empty if the promotion has no template of this kind.</param>
internal sealed class PromotionTemplateSlot(string promotionUid, string kind, string? assetName)
{
    private readonly string _assetName = (assetName ?? "").Trim().ToLowerInvariant();
    private IAssetLoaded<SceneObject>? _asset;

    public bool IsLoaded => _asset?.Get().IsAlive() == true;

    public bool ShouldPreload => _assetName.Length > 0 && !IsLoaded;

    /// <summary>Returns the template; logs an error and returns null while it is not loaded.</summary>
    public SceneObject? Get()
    {
        if (IsLoaded)
            return _asset!.Get();

        QzvDebug.LogError(LogCat.Promotions, $"{kind} is still loading: {promotionUid}");
        return null;
    }

    /// <summary>Never fails: a template that cannot be loaded is logged, and the slot stays empty.</summary>
    public async Task<SceneObject?> LoadAsync(IAssetsManager assetsManager)
    {
        try
        {
            _asset = await assetsManager.LoadAsync<SceneObject>(_assetName);
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            QzvDebug.LogError(
                LogCat.Promotions,
                $"Failed to preload bundle for promotion {promotionUid} prefab={_assetName}: {failure.Message}");
            _asset = null;
        }

        return _asset?.Get();
    }

    public void Unload(IAssetsManager assetsManager)
    {
        if (_assetName.Length > 0)
            assetsManager.UnloadAsset(_assetName);

        _asset = null;
    }
}
