/*
 * Keeps the settings that concrete loaders pass to their handlers, and leaves both the test and
 * the handler's creation to them.
 */
using Tilewind.Content.Bundles.Handlers;

namespace Tilewind.Content.Bundles.Loaders;

public abstract class BaseLoader(BundleLoadingSettings settings) : IBundleLoader
{
    protected BundleLoadingSettings Settings { get; } = settings;

    public abstract bool CanExecute(BundleInfo info);

    public abstract ILoadHandler BuildHandler(BundleInfo info, LoadPriority priority);
}
