using Tilewind.App.Contexts;
using Tilewind.Content;

namespace Tilewind.Ui.Widgets;

/// <summary>Shows a picture by its name as soon as it is loaded.</summary>
public sealed class AsyncLoadableSpriteRenderer : ContextedUiBehaviour
{
    private WorldSprite? _sprite;
    private GenericResourceProvider? _provider;
    private string? _lastSpriteLoaded;

    public void Show(string spriteName)
    {
        LazyInit();
        if (spriteName == _lastSpriteLoaded || _provider is null || _sprite.OrNull() is not { } renderer)
            return;

        ReleaseLast();
        _lastSpriteLoaded = spriteName;
        renderer.Enabled = false;
        Load(_provider, renderer, spriteName).Forget();
    }

    protected override void InitWithContextInternal(IContext context)
    {
        _sprite = SceneObject.Get<WorldSprite>();
        _provider = context.Resolve<GenericResourceProvider>();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        ReleaseLast();
    }

    private async Task Load(GenericResourceProvider provider, WorldSprite renderer, string spriteName)
    {
        Sprite sprite = await provider.CacheAndLoadAsync<Sprite>(this, spriteName, AssetLoadPriority.InQueue);

        // Another picture may have been asked for meanwhile.
        if (!renderer.IsAlive() || spriteName != _lastSpriteLoaded)
            return;

        renderer.Sprite = sprite;
        renderer.Enabled = true;
    }

    private void ReleaseLast()
    {
        if (_lastSpriteLoaded is not null)
            _provider?.ReleaseCached(_lastSpriteLoaded);

        _lastSpriteLoaded = null;
    }
}
