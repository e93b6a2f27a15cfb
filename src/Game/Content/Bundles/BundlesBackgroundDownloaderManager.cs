/*
 * Collects the bundles that registered providers and a fixed list of assets want early, and hands
 * their names to the bundle manager in order of priority. InitializeByContext must run before
 * Setup, which ties TryPredownloadBundles to screen changes. Clear, reached through Restart and
 * ReleaseByContext, drops both the subscription and the providers, so afterwards Setup and
 * RegisterProvider have to be called again.
 */
using Tilewind.App.Contexts;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Views;

namespace Tilewind.Content.Bundles;

/// <summary>
/// At each screen change, asks the features which bundles they will need soon and downloads those in the background.
/// </summary>
public sealed class BundlesBackgroundDownloaderManager : IContextInitializable, IContextReleasable
{
    private const uint RetryCount = 2;

    /// <summary>
    /// These are asset names, not bundle names; TryPredownloadBundles looks up the bundle at each
    /// call, so a changed catalogue takes effect.
    /// </summary>
    private readonly BackgroundDownloadData[] _genericAssetsToPredownload =
        [new("Paris/SpawnerSettingsAsset", BackgroundDownloadPriority.Highest)];

    private readonly List<IBundlePredownloadProvider> _predownloadProviders = [];
    private IBundleManager _bundleManager = null!;
    private IBundleInfoProvider _bundleInfoProvider = null!;
    private IScreensManager? _screensManager;

    public static bool Enabled => true;

    public void InitializeByContext(IContext context)
    {
        _bundleManager = context.Resolve<IBundleManager>();
        _bundleInfoProvider = context.Resolve<IBundleInfoProvider>();
        _screensManager = context.Resolve<IScreensManager>();
    }

    /// <summary>Subscribes to screen changes, each of which starts the missing downloads.</summary>
    public void Setup()
    {
        // Removing first keeps a single subscription when Setup runs twice.
        _screensManager!.OnScreenChanged -= OnScreenChanged;
        _screensManager.OnScreenChanged += OnScreenChanged;
    }

    public void RegisterProvider(IBundlePredownloadProvider provider) => _predownloadProviders.Add(provider);

    public void UnregisterProvider(IBundlePredownloadProvider provider) => _predownloadProviders.Remove(provider);

    public void ReleaseByContext(IContext context) => Clear();

    public void Restart() => Clear();

    public void TryPredownloadBundles()
    {
        // An asset without a known bundle gets an empty name, which the filter below removes.
        IEnumerable<BackgroundDownloadData> generic = _genericAssetsToPredownload.Select(asset =>
            asset with { Name = _bundleInfoProvider.GetBundleFromAsset(asset.Name, logError: true)?.Bundlename ?? "" });
        IEnumerable<BackgroundDownloadData> wanted =
            _predownloadProviders.SelectMany(static provider => provider.GetBundlesToPredownload() ?? []);

        // Sorting comes before Distinct, which keeps the first occurrence: a bundle wanted as both
        // Low (3) and High (1) takes the place of High.
        string[] names =
        [
            .. generic.Concat(wanted)
                .Where(static bundle => !string.IsNullOrEmpty(bundle.Name))
                .OrderBy(static bundle => bundle.Priority)
                .Select(static bundle => bundle.Name)
                .Distinct(),
        ];
        if (names.Length > 0)
            _bundleManager.DownloadBundleInBackground(names, RetryCount);
    }

    private void Clear()
    {
        // The manager is still null if Clear runs before InitializeByContext.
        if (_screensManager is not null)
            _screensManager.OnScreenChanged -= OnScreenChanged;

        _predownloadProviders.Clear();
    }

    private void OnScreenChanged(ScreenType screenType, IScreensController? controller, IViewPresenter? view) =>
        TryPredownloadBundles();
}
