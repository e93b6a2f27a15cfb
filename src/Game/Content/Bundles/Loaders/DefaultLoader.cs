using Tilewind.Content.Bundles.Handlers;

namespace Tilewind.Content.Bundles.Loaders;

/// <summary>Stands last and looks among the files of the game for what no other loader took.</summary>
public sealed class DefaultLoader(BundleLoadingSettings settings) : BaseLoader(settings)
{
    public override bool CanExecute(BundleInfo info) => true;

    public override ILoadHandler BuildHandler(BundleInfo info, LoadPriority priority) =>
        new LocalLoadHandler(info, Settings, priority);
}
