using Tilewind.Content.Bundles.Handlers;

namespace Tilewind.Content.Bundles.Loaders;

/// <summary>Loads every bundle from the server.</summary>
public sealed class RemoteAssetsLoader(BundleLoadingSettings settings) : BaseLoader(settings)
{
    public override bool CanExecute(BundleInfo info) => true;

    public override ILoadHandler BuildHandler(BundleInfo info, LoadPriority priority) =>
        new RemoteLoadHandler(info, Settings, priority);
}
