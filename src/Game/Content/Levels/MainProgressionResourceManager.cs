/*
 * Keeps the level bundle of the player's current tier loaded and fetches the following one ahead
 * of time. TryReloadAsync computes the tier from the player's progress, waits for the required
 * bundle and then starts the next download in the background. The required list and the failure
 * flag that it sets are what IsLoading, Progress and HasFailed answer from. InitializeByContext
 * must run first, as it supplies the services and the tier size.
 */
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Config;
using Tilewind.Content.Bundles;
using Tilewind.Player;
using Tilewind.Ui.Screens;

namespace Tilewind.Content.Levels;

/// <summary>Loads the next levels of the main progression before the player can start them.</summary>
public sealed class MainProgressionResourceManager
    : IMainProgressionResourceManager, ISpecializedResourceManager, IContextInitializable
{
    public const string LevelBundlePrefix = "downloadable/main/levels/ab_l_";

    private const uint RetryCount = 2;

    private readonly List<string> _requiredBundlesToLoad = [];
    private readonly List<string> _bundlesToLoadInBackground = [];
    /// <summary>
    /// Stays at 50 unless the config holds a positive number, which also keeps the division in
    /// TryReloadAsync from dividing by zero.
    /// </summary>
    private int _levelsPerTier = 50;
    private IPlayerManager _playerManager = null!;
    private IBundleManager _bundleManager = null!;
    private IBundleInfoProvider _bundleInfoProvider = null!;
    private bool _failedToLoad;

    public bool IsRequired => true;

    public void InitializeByContext(IContext context)
    {
        int levelsPerConfig = context.Resolve<IConfig>().TryGetDefaultFromDictionary<SystemConfig>().LevelsPerConfig;
        if (levelsPerConfig > 0)
            _levelsPerTier = levelsPerConfig;

        _playerManager = context.Resolve<IPlayerManager>();
        _bundleManager = context.Resolve<IBundleManager>();
        _bundleInfoProvider = context.Resolve<IBundleInfoProvider>();
    }

    /// <summary>The number of levels that the player has won in a row from the first one on.</summary>
    public int GetCurrentProgress() =>
        _playerManager.Player?.PlayerDO.LevelStates?.TakeWhile(static state => state.Stage > 0).Count() ?? 0;

    public async Task TryReloadAsync(string screenBeingLoaded, ScreenType screenType)
    {
        // For other screens the lists and the failure flag keep their values from the last reload.
        if (screenType != ScreenType.EpisodeScreen)
            return;

        _failedToLoad = false;
        _requiredBundlesToLoad.Clear();
        _bundlesToLoadInBackground.Clear();
        // Integer division rounds down to the first level of the tier. With 50 levels per tier, a
        // progress of 49 gives 1, 50 gives 51, and 120 gives 101, after which the next tier is
        // 151.
        int tier = GetCurrentProgress() / _levelsPerTier * _levelsPerTier + 1;
        AddRequiredBundleIfNotLoaded($"{LevelBundlePrefix}{tier}");
        // Awaited first, so that the background download starts after the bundle the player needs
        // now. A failure doesn't throw here, so the next tier is requested even then.
        await LoadRequiredBundlesAsync();

        // Nothing follows the last tier.
        string next = $"{LevelBundlePrefix}{tier + _levelsPerTier}";
        if (!_bundleInfoProvider.GetBundleNamesFor(name => name == next).Any())
            return;

        _bundlesToLoadInBackground.Add(next);
        _bundleManager.DownloadBundleInBackground(_bundlesToLoadInBackground, RetryCount);
    }

    /// <summary>
    /// Asks the bundle manager anew at each call. A bundle that failed still counts as loading
    /// while it is absent, so HasFailed has to be checked as well.
    /// </summary>
    public bool IsLoading(string screenName, string prevScreenName) =>
        _requiredBundlesToLoad.Exists(bundle => !_bundleManager.IsBundleLoadedAnywhere(bundle));

    public bool HasFailed() => _failedToLoad;

    public void ResetFailure() => _failedToLoad = false;

    /// <summary>
    /// An empty list means that nothing had to be loaded. Average would throw on it.
    /// </summary>
    public float Progress() =>
        _requiredBundlesToLoad.Count == 0 ? 1 : _requiredBundlesToLoad.Average(_bundleManager.GetBundleLoadingProgress);

    public void DisposeForScreen(ScreenType screenType, ScreenType currentScreenType)
    {
    }

    public void Reset()
    {
    }

    private void AddRequiredBundleIfNotLoaded(string bundleName)
    {
        // A bundle that is already there stays off the list, so IsLoading is false and Progress is
        // 1 at once.
        if (!_bundleManager.IsBundleLoadedAnywhere(bundleName))
            _requiredBundlesToLoad.Add(bundleName);
    }

    private Task LoadRequiredBundlesAsync() => Task.WhenAll(_requiredBundlesToLoad.Select(LoadBundleInternal));

    private async Task LoadBundleInternal(string bundleName)
    {
        try
        {
            // A null answer is turned into an exception, so that it is logged and flagged like a
            // load that throws.
            if (await _bundleManager.LoadAsync(bundleName, LoadPriority.Immediate, "", "") is null)
                throw new FileNotFoundException("The catalogue does not know the bundle");
        }
        catch (Exception failure)
        {
            QzvDebug.LogErrorFormat(LogCat.General, "MainProgression LoadBundle failed: {0} – {1}", bundleName, failure);
            _failedToLoad = true;
        }
    }
}
