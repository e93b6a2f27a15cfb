/*
 * Loads a sprite by name and keeps the drawable disabled until it is there. Show releases the
 * previous sprite, notes the new name in _lastSpriteLoaded and starts Load, which applies its
 * result only if that name is still current. Subclasses say through SetSprite how their drawable
 * takes it.
 */
using Tilewind.App.Contexts;
using Tilewind.Content;

namespace Tilewind.Ui.Widgets;

/// <summary>Shows a picture by its name as soon as it is loaded.</summary>
public abstract class AsyncLoadablePicture<TDrawable> : ContextedUiBehaviour
    where TDrawable : Drawable
{
    private TDrawable? _drawable;
    private GenericResourceProvider? _provider;
    /// <summary>
    /// The name asked for last, set before its load ends; null when nothing is held.
    /// </summary>
    private string? _lastSpriteLoaded;

    public void Show(string spriteName)
    {
        // Has to come first, because InitWithContextInternal sets the two fields tested below.
        LazyInit();
        if (spriteName == _lastSpriteLoaded || _provider is null || _drawable.OrNull() is not { } drawable)
            return;

        ReleaseLast();
        _lastSpriteLoaded = spriteName;
        drawable.Enabled = false;
        Load(_provider, drawable, spriteName).Forget();
    }

    public void Hide()
    {
        ReleaseLast();
        _drawable.OrNull()?.Enabled = false;
    }

    protected abstract void SetSprite(TDrawable drawable, Sprite? sprite);

    protected override void InitWithContextInternal(IContext context)
    {
        _drawable = SceneObject.Get<TDrawable>();
        _provider = context.Resolve<GenericResourceProvider>();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        ReleaseLast();
    }

    private async Task Load(GenericResourceProvider provider, TDrawable drawable, string spriteName)
    {
        Sprite sprite = await provider.CacheAndLoadAsync<Sprite>(this, spriteName, AssetLoadPriority.InQueue);

        // Another picture may have been asked for meanwhile.
        if (!drawable.IsAlive() || spriteName != _lastSpriteLoaded)
            return;

        SetSprite(drawable, sprite);
        drawable.Enabled = true;
    }

    /// <summary>
    /// Clearing the name makes a second call harmless and lets a pending Load drop its result.
    /// </summary>
    private void ReleaseLast()
    {
        if (_lastSpriteLoaded is not null)
            _provider?.ReleaseCached(_lastSpriteLoaded);

        _lastSpriteLoaded = null;
    }
}
