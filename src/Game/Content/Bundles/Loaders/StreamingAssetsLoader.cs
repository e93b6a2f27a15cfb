/*
 * Decides by the bundle type alone, without looking for the file, so a missing file only shows
 * when the LocalLoadHandler runs.
 */
using Tilewind.Content.Bundles.Handlers;

namespace Tilewind.Content.Bundles.Loaders;

/// <summary>Loads the bundles that ship with the game.</summary>
public sealed class StreamingAssetsLoader(BundleLoadingSettings settings) : BaseLoader(settings)
{
    public override bool CanExecute(BundleInfo info) => info.BundleType == BundleInfo.BundleTypeLocal;

    public override ILoadHandler BuildHandler(BundleInfo info, LoadPriority priority) =>
        new LocalLoadHandler(info, Settings, priority);
}
