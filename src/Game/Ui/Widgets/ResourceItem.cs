/*
 * Loads a sprite by name through a resource provider and shows an amount in one of two texts. Init
 * has to come before SetSprite, which otherwise loads nothing. The remembered sprite name links
 * each load to its release and tells a finished load whether its result is still wanted.
 */
using System.Globalization;
using Tilewind.Content;
using Tilewind.Core.Components;

namespace Tilewind.Ui.Widgets;

/// <summary>A row with the picture of something and how much of it is needed.</summary>
public sealed class ResourceItem : QzvComponent
{
    [Authored]
    internal UiImage _image = null!;

    /// <summary>Shown when there is enough.</summary>
    [Authored]
    internal UiText _requiredText = null!;

    [Authored]
    internal UiText _notEnoughText = null!;

    private GenericResourceProvider? _genericResourceProvider;
    private string? _loadedSpriteName;

    public void Init(GenericResourceProvider resourceProvider) => _genericResourceProvider = resourceProvider;

    public void SetSprite(string name)
    {
        ReleaseSprite();
        if (_genericResourceProvider is not { } provider)
            return;

        // Set before the load starts, because Load compares against it when the sprite arrives.
        _loadedSpriteName = name;
        Load(provider, name).Forget();
    }

    public void SetAmount(long amount, bool enough)
    {
        _requiredText.SceneObject.SetActive(enough);
        _notEnoughText.SceneObject.SetActive(!enough);
        (enough ? _requiredText : _notEnoughText).Text = amount.ToString(CultureInfo.InvariantCulture);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        ReleaseSprite();
    }

    private async Task Load(GenericResourceProvider provider, string name)
    {
        Sprite sprite = await provider.CacheAndLoadAsync<Sprite>(this, name, AssetLoadPriority.InQueue);
        // During the wait the row may be destroyed or given another name. If "a" is requested and
        // then "b", a late "a" no longer matches and is dropped.
        if (_image.IsAlive() && name == _loadedSpriteName)
            _image.Sprite = sprite;
    }

    private void ReleaseSprite()
    {
        if (_loadedSpriteName is not null)
            _genericResourceProvider?.ReleaseCached(_loadedSpriteName);

        // Clearing the name keeps a later SetSprite or OnDestroyed from releasing the same sprite
        // twice.
        _loadedSpriteName = null;
    }
}
