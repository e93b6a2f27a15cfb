/*
 * Loads an avatar and a flag side by side for each Setup. The avatar goes through an AsyncImage,
 * whose error callback fetches the built-in picture, and the flag comes from the FlagsLoader. Both
 * waits carry the number of their request and drop their result if a newer Setup has begun
 * meanwhile.
 */
using Tilewind.App.Contexts;
using Tilewind.Content;
using Tilewind.Content.Resources;
using Tilewind.Player;

namespace Tilewind.Ui.Widgets.Images;

/// <summary>Shows a player's avatar and the flag of their country. The latest <see cref="Setup"/> wins.</summary>
/// <remarks>An avatar that cannot be fetched is replaced by the built-in one.</remarks>
public sealed class AsyncAvatar : ContextedUiBehaviour
{
    private const string AvatarsTag = "Avatars";

    [Authored]
    internal AsyncImage? _avatarImage;

    /// <summary>Loaded for a player who has no avatar.</summary>
    [Authored]
    internal string _defaultAvatar = GenericResourceProvider.DefaultAutoAvatar;

    [Authored]
    internal UiImage? _flagImage;

    private FlagsLoader? _flagsLoader;
    private IAssetsManager? _assetsManager;
    private int _latestRequest;

    /// <summary>An empty country leaves the flag as it is.</summary>
    public void Setup(AvatarInfo avatarInfo)
    {
        // The loaders have to be resolved first; while they are null, the flag and the fallback
        // are skipped without an error.
        LazyInit();
        int request = ++_latestRequest;
        string url = string.IsNullOrEmpty(avatarInfo.AvatarUrl) ? _defaultAvatar : avatarInfo.AvatarUrl;
        // The callback can run within this call, for example for a URL that failed less than a
        // minute ago.
        ImageOrLogError()?.Load(url, AvatarsTag, _ => ShowFallbackAsync(request).Forget());
        ShowFlagAsync(avatarInfo.Country, request).Forget();
    }

    /// <summary>
    /// Abandons only the avatar's own load. The request number stays the same, so a flag under way
    /// still appears.
    /// </summary>
    public void ManualStop() => _avatarImage.OrNull()?.Stop();

    protected override void InitWithContextInternal(IContext context)
    {
        _flagsLoader = context.Resolve<FlagsLoader>();
        _assetsManager = context.Resolve<IAssetsManager>();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        ImageOrLogError();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        ImageOrLogError().OrNull()?.Stop();
    }

    private AsyncImage? ImageOrLogError()
    {
        if (_avatarImage is null)
            EngineLog.Error("AsyncImage is not setup for AsyncAvatar: " + Name, this);

        return _avatarImage;
    }

    private async Task ShowFallbackAsync(int request)
    {
        if (_assetsManager is null || _avatarImage.OrNull() is not { } image)
            return;

        Sprite? sprite = await _assetsManager.LoadSpriteAsync(GenericResourceProvider.FallbackOfflineAvatar);
        // The image can be destroyed during the wait, so it is checked again. If request 1 ends
        // after request 2 has begun, 1 no longer equals _latestRequest and its sprite is dropped.
        if (image.IsAlive() && request == _latestRequest)
            image.ReplaceSprite(sprite);
    }

    private async Task ShowFlagAsync(string? country, int request)
    {
        if (_flagsLoader is null || _flagImage.OrNull() is not { } image || string.IsNullOrEmpty(country))
            return;

        // Hidden during the wait so that the previous player's flag does not stand beside the new
        // avatar. It comes back only if a flag was found.
        image.Enabled = false;
        Sprite? flag = await _flagsLoader.GetSmallFlagByCountryNameAsync(country);
        if (!image.IsAlive() || request != _latestRequest)
            return;

        image.Sprite = flag;
        image.Enabled = flag is not null;
    }
}
