using Tilewind.Content.Bundles.Handlers;

namespace Tilewind.Content.Bundles.Loaders;

/// <summary>The last loader, which looks among the packaged files for bundles that no other loader accepts.</summary>
public sealed class DefaultLoader(BundleLoadingSettings settings) : BaseLoader(settings)
{
    public override bool CanExecute(BundleInfo info) => true;

    public override ILoadHandler BuildHandler(BundleInfo info, LoadPriority priority) =>
        new LocalLoadHandler(info, Settings, priority);
}
