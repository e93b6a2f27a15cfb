using Tilewind.Content.Bundles.Handlers;

namespace Tilewind.Content.Bundles.Loaders;

/// <summary>Looks among the packaged files. It comes last, after the remote loader, which accepts every bundle.</summary>
public sealed class DefaultLoader(BundleLoadingSettings settings) : BaseLoader(settings)
{
    public override bool CanExecute(BundleInfo info) => true;

    public override ILoadHandler BuildHandler(BundleInfo info, LoadPriority priority) =>
        new LocalLoadHandler(info, Settings, priority);
}
