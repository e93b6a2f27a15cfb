/*
 * Pairs a test for a bundle with the creation of its load handler.
 */
using Tilewind.Content.Bundles.Handlers;

namespace Tilewind.Content.Bundles.Loaders;

/// <summary>A source of bundles.</summary>
public interface IBundleLoader
{
    bool CanExecute(BundleInfo info);

    ILoadHandler BuildHandler(BundleInfo info, LoadPriority priority);
}
