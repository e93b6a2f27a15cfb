using Tilewind.Core.Extensions;

namespace Tilewind.Ui.Widgets.Images;

/// <summary>Shows one of the game's own sprites by name, with a loading indicator until it is there.</summary>
/// <remarks>The latest request wins. A failed load leaves the image disabled and hides the indicator.</remarks>
public sealed class AsyncLoadableImage : AsyncLoadablePicture<UiImage>
{
    /// <summary>Where the loading indicator goes; null for this object.</summary>
    [Authored]
    internal UiRect? _indicatorHolder;

    /// <summary>Images that mirror the sprite.</summary>
    [Authored]
    internal UiImage[] _secondaryImages = [];

    [Authored]
    internal bool _loadingIndicatorEnabled = true;

    private SceneObject? _loadingIndicator;

    public UiImage? Image => SceneObject.Get<UiImage>();

    /// <summary>Shows a sprite that is already loaded, in place of one that is still on its way.</summary>
    public void Show(Sprite? sprite)
    {
        Release();
        SetSprite(sprite);
        Image?.Enabled = true;
        ShowLoading(false);
    }

    public override void SetSprite(Sprite? sprite)
    {
        Image?.Sprite = sprite;
        foreach (UiImage mirror in _secondaryImages)
            mirror.OrNull()?.Sprite = sprite;
    }

    protected override void ShowLoading(bool isLoading)
    {
        if (isLoading && _loadingIndicatorEnabled && Context is { } context)
            _loadingIndicator ??= LoadingIndicator.Create(context, _indicatorHolder ?? Transform);

        _loadingIndicator.SetActiveSafe(isLoading);
    }
}
