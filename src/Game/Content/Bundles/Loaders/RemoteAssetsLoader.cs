using Tilewind.Content.Bundles.Handlers;

namespace Tilewind.Content.Bundles.Loaders;

/// <summary>Loads from the server whatever the loaders before it do not accept.</summary>
public sealed class RemoteAssetsLoader(BundleLoadingSettings settings) : BaseLoader(settings)
{
    public override bool CanExecute(BundleInfo info) => true;

    public override ILoadHandler BuildHandler(BundleInfo info, LoadPriority priority) =>
        new RemoteLoadHandler(info, Settings, priority);
}
