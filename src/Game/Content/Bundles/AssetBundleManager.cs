/*
 * Loads bundles and shares the result between callers. A request is answered from memory if
 * possible, else it joins the load already running for that bundle, else it starts one, with the
 * bundle's dependencies started first. A failed load goes on with the packaged copy, or without
 * one is repeated while retries are left, unless it timed out. Loaded bundles and running handlers
 * are kept in two dictionaries, and a bundle moves from the second to the first when its load
 * succeeds. Background downloads take the same path at low priority, and their unfinished names
 * are saved for the next run.
 */
using System.Text.Json;
using Engine.Content;
using Engine.Storage;
using Tilewind.App.Constants;
using Tilewind.App.Crashes;
using Tilewind.App.Logging;
using Tilewind.App.Messages;
using Tilewind.Content.Bundles.Handlers;
using Tilewind.Content.Bundles.Loaders;
using Tilewind.Core.Connectivity;
using Tilewind.Core.Serialization;

namespace Tilewind.Content.Bundles;

/// <summary>Loads each bundle once, from the nearest place that has it.</summary>
/// <remarks>If a newer build can't be downloaded, the one that came with the game takes its place.</remarks>
public sealed class AssetBundleManager : IBundleManager
{
    private const uint DefaultRetryCount = 2;

    public const string BackgroundDownloadBundlesListKey = "Background_Download";

    /// <summary>
    /// Static, because the flag is set by the old manager and cleared by the constructor of the new
    /// one.
    /// </summary>
    private static readonly ProcessValue<bool> s_restarting = new(false);

    private static readonly ProcessValue<Listeners<string>> s_loadingInBackGroundLogEvent =
        ProcessValue<Listeners<string>>.MadeBy(static () => new Listeners<string>(), endsWithScene: true);

    /// <summary>
    /// An entry can outlive the unloading of its bundle; FindLoaded and ReleaseUnusedBundles remove
    /// such entries.
    /// </summary>
    private readonly Dictionary<BundleInfo, ILoadedBundle> _ramLoadedBundles = [];
    /// <summary>
    /// An entry exists from just before a load is queued until it succeeds or fails, and lets later
    /// callers join that load.
    /// </summary>
    private readonly Dictionary<BundleInfo, ILoadHandler> _handlers = [];
    /// <summary>
    /// Bundles whose dependencies are being started right now. It is filled only within
    /// LoadDependencies and serves to detect cycles.
    /// </summary>
    private readonly HashSet<BundleInfo> _bundlesInPreparation = [];
    private readonly IPriorityLoader _priorityLoader;
    private readonly IEventDispatcher _eventDispatcher;
    private readonly List<IBundleLoader> _loadersList;
    private readonly PersistentAssetsLoader _persistentLoader;
    private readonly StreamingAssetsLoader _streamingAssetsLoader;
    /// <summary>
    /// Noted after a timeout with a working connection. While it rests, a bundle with a packaged
    /// copy is not asked of the server.
    /// </summary>
    private readonly ServerSilence _serverSilence = new();
    private IBundleInfoProvider _bundleInfoProvider;

    /// <summary>
    /// Names are added by StartDownload as given and removed under info.Bundlename, so the
    /// catalogue must give back the name it was asked for.
    /// </summary>
    private readonly List<string> _backgroundDownloadBundles = [];

    public AssetBundleManager(
        IBundleInfoProvider bundleInfoProvider,
        IEventDispatcher eventDispatcher,
        IPriorityLoader priorityLoader,
        PersistentBundleManifestProvider persistentManifest)
    {
        _bundleInfoProvider = bundleInfoProvider;
        _eventDispatcher = eventDispatcher;
        _priorityLoader = priorityLoader;
        Settings = new BundleLoadingSettings(
            GameConstants.AssetBundlesBaseDownloadUrl,
            $"{BundleLoadingSettings.StreamingAssetsPath}/{BundleLoadingSettings.FolderName}/");
        _persistentLoader = new PersistentAssetsLoader(Settings, persistentManifest);
        _streamingAssetsLoader = new StreamingAssetsLoader(Settings);
        // The order is the preference: the first loader whose CanExecute accepts a bundle builds
        // its handler, so stored and packaged builds come before a download.
        _loadersList = [_persistentLoader, _streamingAssetsLoader, new RemoteAssetsLoader(Settings), new DefaultLoader(Settings)];
        s_restarting.Value = false;
    }

    /// <summary>True from a restart of the game until its new manager exists.</summary>
    public static bool Restarting => s_restarting.Value;

    public BundleLoadingSettings Settings { get; }

    /// <summary>Raised with progress messages about background loads.</summary>
    public static event Action<string> DEBUG_LoadingInBackGroundLogEvent
    {
        add => s_loadingInBackGroundLogEvent.Value.Add(value);
        remove => s_loadingInBackGroundLogEvent.Value.Remove(value);
    }

    public bool IsBackgroundLoading => _backgroundDownloadBundles.Count > 0;

    /// <summary>
    /// Bundles in memory stay loaded. FindLoaded unloads one when it is next requested with another
    /// hash.
    /// </summary>
    public void UpdateBundleInfoProvider(IBundleInfoProvider bundleInfoProvider) => _bundleInfoProvider = bundleInfoProvider;

    public Task<ILoadedBundle?> LoadAsync(
        string bundleName, LoadPriority priority, string triggeredByAsset, string asDependencyForBundle) =>
        LoadAsync(
            _bundleInfoProvider.GetBundleInfo(bundleName), priority, triggeredByAsset, asDependencyForBundle, DefaultRetryCount);

    public async Task<ILoadedBundle?> LoadAsync(
        BundleInfo? bundleInfo, LoadPriority priority, string triggeredByAsset, string asDependencyForBundle, uint retryCount)
    {
        if (bundleInfo is null)
        {
            QzvDebug.LogError(LogCat.AssetBundle, "Trying to load empty BundleInfo");
            return null;
        }

        if (FindLoaded(bundleInfo) is { } loaded)
            return loaded;

        if (_handlers.TryGetValue(bundleInfo, out ILoadHandler? handler))
        {
            Hurry(handler, priority);
            // Waits on the same result as the caller that started the load. A failure that the
            // filter refuses reaches this caller too.
            try
            {
                return await handler.GetHandleAsync();
            }
            catch (Exception failure) when (CanGoOnAfter(failure, bundleInfo, retryCount))
            {
                // The caller that began this load reports the failure and begins the next one, which is shared again.
                await Frames.Next();
            }

            return await GoOn(priority);
        }

        // While the server is resting, a new download could end in another timeout. A build in
        // persistent storage is still used.
        if (bundleInfo.HasPackagedCopy && _serverSilence.IsResting && !IsLoadedToPersistentMemory(bundleInfo))
            return await LoadPackagedCopyAsync(bundleInfo, priority, triggeredByAsset, asDependencyForBundle);

        // Starts the dependencies while this bundle is not yet in _handlers, so a dependency cycle
        // gets past the lookup above and is caught in LoadDependencies.
        handler = GetHandlerForBundle(bundleInfo, priority, triggeredByAsset, asDependencyForBundle);
        // Registered before it is queued, so that a request arriving during the load joins it.
        _handlers.Add(bundleInfo, handler);
        _priorityLoader.Execute(handler, priority);
        try
        {
            // The bundle is stored before the finally block removes the handler, so a later
            // request finds one or the other and does not load it twice.
            return _ramLoadedBundles[bundleInfo] = await handler.GetHandleAsync();
        }
        catch (Exception failure) when (CanGoOnAfter(failure, bundleInfo, retryCount))
        {
            Report(failure);
            // A timeout alone could mean that the device is offline; with a reachable connection
            // it counts as the server's silence.
            if (failure is TimeoutException && ConnectivityStatusManager.ConnectivityReachable)
                _serverSilence.Note();
        }
        catch (Exception failure)
        {
            Report(failure);
            throw;
        }
        finally
        {
            // Runs before GoOn below, which needs the entry gone: otherwise the repeated load
            // would wait on the handler that has just failed.
            _handlers.Remove(bundleInfo);
        }

        // Uses the handler's priority, not the argument, because Hurry may have raised it
        // meanwhile.
        return await GoOn(handler.Priority);

        // For a bundle without a packaged copy, retryCount 2 gives up to three loads, with 2, 1
        // and 0. CanGoOnAfter refuses at 0, so the unsigned count is not taken below zero.
        Task<ILoadedBundle?> GoOn(LoadPriority current) => bundleInfo.HasPackagedCopy
            ? LoadPackagedCopyAsync(bundleInfo, current, triggeredByAsset, asDependencyForBundle)
            : LoadAsync(bundleInfo, current, triggeredByAsset, asDependencyForBundle, retryCount - 1);
    }

    public bool ContainsAsset(string assetName) => _bundleInfoProvider.ContainsAssetName(assetName);

    public void ReleaseUnusedBundles()
    {
        foreach ((BundleInfo info, ILoadedBundle bundle) in _ramLoadedBundles.ToArray())
        {
            // TryToFree may leave a bundle loaded, so the entry goes only if the bundle is then
            // unloaded.
            bundle.TryToFree();
            if (bundle.HasBeenUnloaded())
                _ramLoadedBundles.Remove(info);
        }
    }

    public void Restart()
    {
        // Set before the bundles are freed, so code that runs because of it can already see the
        // restart.
        s_restarting.Value = true;
        foreach (ILoadedBundle bundle in _ramLoadedBundles.Values)
            bundle.Free();

        _ramLoadedBundles.Clear();
        CrashLoggerService.Log("AssetBundle.UnloadAllAssetBundles(true)");
    }

    /// <summary>Whether there is a packaged build to take, or sense in asking the server again.</summary>
    private static bool CanGoOnAfter(Exception failure, BundleInfo bundleInfo, uint retryCount) =>
        bundleInfo.HasPackagedCopy || (retryCount > 0 && failure is not TimeoutException);

    /// <summary>A missing connection is an expected result, so it is not logged as an error.</summary>
    private static void Report(Exception failure)
    {
        if (failure is TimeoutException)
            QzvDebug.Log(LogCat.AssetBundle, failure.Message);
        else
            QzvDebug.LogError(LogCat.AssetBundle, failure.Message);
    }

    private Task<ILoadedBundle?> LoadPackagedCopyAsync(
        BundleInfo bundleInfo, LoadPriority priority, string triggeredByAsset, string asDependencyForBundle)
    {
        // The switch must come before the load by name, which looks the info up again and starts
        // with fresh retries. The info given then must no longer have HasPackagedCopy set, or a
        // load that keeps failing would return here without end.
        _bundleInfoProvider.UsePackagedCopy(bundleInfo.Bundlename);
        return LoadAsync(bundleInfo.Bundlename, priority, triggeredByAsset, asDependencyForBundle);
    }

    /// <summary>Returns the loaded bundle, or null. A loaded build with another hash is unloaded to make way.</summary>
    private ILoadedBundle? FindLoaded(BundleInfo bundleInfo)
    {
        if (!_ramLoadedBundles.TryGetValue(bundleInfo, out ILoadedBundle? loaded))
            return null;

        if (loaded.BundleInfo.Hash == bundleInfo.Hash && !loaded.HasBeenUnloaded())
            return loaded;

        if (!loaded.HasBeenUnloaded())
            loaded.Unload(unloadAssets: true);

        _ramLoadedBundles.Remove(bundleInfo);
        return null;
    }

    /// <summary>Raises a load's priority. Its dependencies must be at least as urgent, including on retries.</summary>
    private void Hurry(ILoadHandler handler, LoadPriority priority)
    {
        // Dependencies are raised first, down through their own. A handler of another type has no
        // names, and a dependency that is not loading is passed over.
        foreach (string name in (handler as DependencyHandler)?.BundleNames ?? [])
        {
            if (_bundleInfoProvider.GetBundleInfo(name) is { } info && _handlers.TryGetValue(info, out ILoadHandler? dependency))
                Hurry(dependency, priority);
        }

        _priorityLoader.Execute(handler, priority);
        // A smaller value is more urgent, so a less urgent request leaves the priority as it is.
        if (priority < handler.Priority)
            handler.UpdatePriority(priority);
    }

    private ILoadHandler GetHandlerForBundle(
        BundleInfo bundleInfo, LoadPriority priority, string triggeredByAsset, string asDependencyForBundle)
    {
        IBundleLoader loader = _loadersList.Find(loader => loader.CanExecute(bundleInfo))
            ?? throw new InvalidOperationException($"Missing Loader for bundle: {bundleInfo.Bundlename}");

        ILoadHandler handler = loader.BuildHandler(bundleInfo, priority);
        if (bundleInfo.HasDependencies)
        {
            IReadOnlyList<Task<ILoadedBundle?>> tasks = LoadDependencies(bundleInfo, priority, triggeredByAsset);
            handler = new DependencyHandler(handler, bundleInfo, tasks, bundleInfo.Dependencies, Settings, this, priority);
        }

        handler.triggeredByAsset = triggeredByAsset;
        handler.triggeredByBundleDep = asDependencyForBundle;
        return handler;
    }

    private List<Task<ILoadedBundle?>> LoadDependencies(BundleInfo bundleInfo, LoadPriority priority, string triggeredByAsset)
    {
        // A downloaded catalogue could contain a dependency cycle.
        if (!_bundlesInPreparation.Add(bundleInfo))
            throw new InvalidDataException($"{bundleInfo.Bundlename} depends on itself");

        try
        {
            string dependent = bundleInfo.Bundlename;
            // The list is built at once, so each LoadAsync runs up to its first wait while the
            // bundle is still marked. With A needing B and B needing A, the nested request for A
            // arrives in that time and finds the mark.
            return [.. bundleInfo.Dependencies.Select(name => LoadAsync(name, priority, triggeredByAsset, dependent))];
        }
        finally
        {
            _bundlesInPreparation.Remove(bundleInfo);
        }
    }

    public static void OnLoadingInBackGroundLogEvent(string text) => s_loadingInBackGroundLogEvent.Value.Raise(text);

    public void DownloadBundleInBackground(IReadOnlyList<object?>? bundleNames, uint retryCount)
    {
        if (bundleNames is not { Count: > 0 })
        {
            QzvDebug.LogError(LogCat.AssetBundle, "<color=orange>BGD: Null or empty list of bundles</color>");
            return;
        }

        foreach (object? entry in bundleNames)
            StartDownload(entry?.ToString(), retryCount);

        SerializeBackgroundDownloadList();
    }

    public void SerializeBackgroundDownloadList()
    {
        // An empty list deletes the key, and a missing key reads as nothing pending at the next
        // start.
        if (_backgroundDownloadBundles.Count > 0)
            Preferences.Set(
                BackgroundDownloadBundlesListKey, JsonSerializer.Serialize(_backgroundDownloadBundles, GameJson.Options));
        else if (Preferences.Has(BackgroundDownloadBundlesListKey))
            Preferences.Delete(BackgroundDownloadBundlesListKey);
    }

    /// <summary>Resumes the downloads that the previous run did not finish.</summary>
    public void CheckRemainingBundleNeedToBeDownloaded()
    {
        string pending = Preferences.GetString(BackgroundDownloadBundlesListKey, "");
        if (pending.Length == 0)
            return;

        try
        {
            if (JsonSerializer.Deserialize<List<string>>(pending, GameJson.Options) is { } names)
                DownloadBundleInBackground(names, DefaultRetryCount);
        }
        catch (JsonException)
        {
            // A value that is not a JSON list names no bundles.
        }
    }

    private void StartDownload(string? bundleName, uint retryCount)
    {
        if (string.IsNullOrEmpty(bundleName))
        {
            QzvDebug.LogError(LogCat.AssetBundle, "<color=orange>BGD: Bundle name is null or empty</color>");
            return;
        }

        if (_bundleInfoProvider.GetBundleInfo(bundleName) is not { } info)
        {
            QzvDebug.LogError(LogCat.AssetBundle, $"<color=orange>BGD: No info for {bundleName}</color>");
            return;
        }

        if (IsBundleLoadedAnywhere(info, bundleName))
            return;

        _backgroundDownloadBundles.Add(bundleName);
        Download(info, retryCount).Forget();
    }

    private async Task Download(BundleInfo info, uint retryCount)
    {
        try
        {
            // If the game asks for the same bundle meanwhile, it joins this load and Hurry raises
            // its low priority.
            await LoadAsync(info, LoadPriority.Low, "", "load bundles in batch", retryCount);
        }
        catch (Exception failure)
        {
            if (failure is not TimeoutException)
                QzvDebug.LogError(LogCat.AssetBundle, $"BGD: EXCEPTION FOR {info.Bundlename} {failure.Message}");

            EndDownload<BundleBgFailedEvent>(info.Bundlename);
            return;
        }

        EndDownload<BundleBgLoadedEvent>(info.Bundlename);
    }

    private void EndDownload<TMessage>(string bundleName)
        where TMessage : Message<string>
    {
        if (!_backgroundDownloadBundles.Remove(bundleName))
            return;

        TMessage message = _eventDispatcher.GetMessage<TMessage>();
        message.Set(bundleName);
        // Sent in the next frame, so listeners run after the shortened list has been saved.
        _eventDispatcher.TriggerEventNextFrame(message);
        SerializeBackgroundDownloadList();
    }

    public bool IsBundleLoadedAnywhere(string? bundleName)
    {
        if (bundleName is not null && _bundleInfoProvider.GetBundleInfo(bundleName) is { } info)
            return IsBundleLoadedAnywhere(info, bundleName);

        QzvDebug.LogError(LogCat.General, $"AssetBundleManager: bundle info not found for {bundleName}");
        return false;
    }

    public bool IsBundleLoadedAnywhere(BundleInfo bundleInfo, string bundleName) =>
        IsLoadedToRam(bundleInfo) || IsLoadedToPersistentMemory(bundleInfo) || IsInStreamingAssets(bundleInfo);

    public bool IsLoadedToRam(BundleInfo bundleInfo) =>
        _ramLoadedBundles.TryGetValue(bundleInfo, out ILoadedBundle? bundle) && !bundle.HasBeenUnloaded();

    public bool IsLoadedToRam(string bundleName) =>
        _bundleInfoProvider.GetBundleInfo(bundleName) is { } info && _ramLoadedBundles.ContainsKey(info);

    /// <summary>
    /// One of three places is enough: the persistent loader's own, the bundle cache under remote
    /// address and hash, or a file at the persistent path.
    /// </summary>
    public bool IsLoadedToPersistentMemory(BundleInfo bundleInfo) =>
        _persistentLoader.CanExecute(bundleInfo)
        || BundleCache.Contains(Settings.GetRemoteUrl(bundleInfo), bundleInfo.HashText)
        || File.Exists(Settings.GetPersistentDataUrl(bundleInfo));

    public bool IsInStreamingAssets(BundleInfo bundleInfo) => _streamingAssetsLoader.CanExecute(bundleInfo);

    public float GetBundleLoadingProgress(string bundleName)
    {
        // A bundle in storage counts as complete even while it is being read into memory.
        if (IsBundleLoadedAnywhere(bundleName))
            return 1;

        return _bundleInfoProvider.GetBundleInfo(bundleName) is { } info && _handlers.TryGetValue(info, out ILoadHandler? handler)
            ? handler.Progress
            : 0;
    }
}
