/*
 * Registers the loading indicator for preloading and gives it back when the context is released.
 */
using Tilewind.App.Contexts;

namespace Tilewind.Content.Resources;

/// <summary>Holds what is shown while everything else loads.</summary>
public sealed class PriorityResourceProvider() : ResourceProviderBase(persistent: true)
{
    public override void CacheResources(IResourceCache resourceCache)
    {
        // Empties the pack first, so that a repeated call doesn't keep the earlier reference as
        // well.
        PreloadedResourcePack.DisposeResources();
        PreloadedResourcePack.AddResourceToPreload<SceneObject>(this, GenericResKeys.LoadingImageIndicator, resourceCache);
    }

    protected override void OnReleaseByContext(IContext context)
    {
        base.OnReleaseByContext(context);
        ReleaseCached(GenericResKeys.LoadingImageIndicator);
    }
}
