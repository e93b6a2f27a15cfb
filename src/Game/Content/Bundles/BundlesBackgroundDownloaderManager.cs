namespace Tilewind.Content.Bundles;

/// <summary>Asks features which bundles they will need soon.</summary>
public partial class BundlesBackgroundDownloaderManager
{
    private readonly List<IBundlePredownloadProvider> _predownloadProviders = [];

    public void RegisterProvider(IBundlePredownloadProvider provider) => _predownloadProviders.Add(provider);

    public void UnregisterProvider(IBundlePredownloadProvider provider) => _predownloadProviders.Remove(provider);
}
