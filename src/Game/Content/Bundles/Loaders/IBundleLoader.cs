using Tilewind.Content.Bundles.Handlers;

namespace Tilewind.Content.Bundles.Loaders;

/// <summary>One place that bundles come from.</summary>
public interface IBundleLoader
{
    bool CanExecute(BundleInfo info);

    ILoadHandler BuildHandler(BundleInfo info, LoadPriority priority);
}
