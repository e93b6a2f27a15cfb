/*
 * Downloads the missing bundles of requested locations, in the order of the requests, and
 * announces start, end and failure by events. TryLoadSingleLocationBundles queues a location and
 * makes sure that one ObserveTasks routine runs. That routine starts the download for the head of
 * the queue, checks it at intervals and removes it through End. When a simulator exists, it
 * replaces the bundle manager for downloads and for the questions about loaded bundles.
 * InitializeByContext must come before any other call.
 */
using System.Collections;
using Tilewind.App;
using Tilewind.App.Constants;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.App.Messages;
using Tilewind.Content.Bundles;
using Tilewind.Core.Routines;

namespace Tilewind.Content.Locations;

/// <summary>Loads the bundles of whole locations in the background, one location at a time.</summary>
public class LocationBundleManager : IContextInitializable
{
    private const string DownloadableFolder = "downloadable/";
    private const uint RetryCount = 2;
    private const float CheckSeconds = 1;

    private readonly Dictionary<string, List<string>> _bundleNamesForCityMap = [];
    private readonly Queue<LocationLoadingTask> _loadingTasks = [];
    /// <summary>
    /// Null means that the download for the head of the queue hasn't been requested yet.
    /// </summary>
    private LocationLoadingTask? _currentTask;
    private Routine? _observerUpdateRoutine;
    private IBundleManager _bundleManager = null!;
    private IBundleInfoProvider _bundleInfoProvider = null!;
    private IEventDispatcher _eventDispatcher = null!;
    private ICoroutineExecutor _routineExecutor = null!;
    private EditorLocationBundleLoadingSimulator? _simulator;

    public void InitializeByContext(IContext context)
    {
        _bundleManager = context.Resolve<IBundleManager>();
        _bundleInfoProvider = context.Resolve<IBundleInfoProvider>();
        _routineExecutor = context.Resolve<ICoroutineExecutor>();
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        // The setting is read here once, so switching it later has no effect on this instance.
        if (AppDefinesConverter.EngineEditor && EditorLocationBundleLoadingSimulator.EditorSimulationModeEnabled)
            _simulator = new EditorLocationBundleLoadingSimulator(context);
    }

    public IReadOnlyList<string> GetBundleNamesListFor(string locationUid)
    {
        if (_bundleNamesForCityMap.TryGetValue(locationUid, out List<string>? known))
            return known;

        // The closing slash keeps a uid from matching longer ones: "downloadable/city1/" isn't the
        // start of "downloadable/city10/a".
        string folder = $"{DownloadableFolder}{locationUid}/";
        // An empty list is stored too, so names that the provider learns of later aren't seen for
        // this location.
        return _bundleNamesForCityMap[locationUid] =
            [.. _bundleInfoProvider.GetBundleNamesFor(name => name.StartsWith(folder, StringComparison.Ordinal))];
    }

    /// <summary>Returns a location's load progress from 0 to 1.</summary>
    public virtual float GetLocationLoadingProgress(string locationUid)
    {
        IReadOnlyList<string> names = GetBundleNamesListFor(locationUid);
        // Bundles count equally, whatever their size: progress of 1, 0.5 and 0 gives 0.5.
        if (names.Count > 0)
            return names.Average(GetLoadingProgress);

        QzvDebug.LogError(LogCat.General, $"Not bundles found for {locationUid}");
        return 1;
    }

    /// <summary>
    /// The simulator knows no partial progress, so a bundle is at 0 until it is loaded and then at
    /// 1.
    /// </summary>
    public float GetLoadingProgress(string bundleName) => _simulator is null
        ? _bundleManager.GetBundleLoadingProgress(bundleName)
        : Convert.ToSingle(_simulator.IsBundleLoaded(bundleName));

    /// <summary>
    /// The fallback applies when there is no simulator. A false answer from the simulator stands
    /// and doesn't reach the bundle manager.
    /// </summary>
    public bool IsBundleLoadedAnywhere(string bundleName) =>
        _simulator?.IsBundleLoaded(bundleName) ?? _bundleManager.IsBundleLoadedAnywhere(bundleName);

    /// <summary>
    /// Includes locations that still wait in the queue, since a task is removed when it ends.
    /// </summary>
    public bool IsLocationBeingLoaded(string locationUid) => _loadingTasks.Any(task => task.LocationUid == locationUid);

    /// <summary>Loads what the location lacks, after the locations that were asked for before it.</summary>
    public void TryLoadSingleLocationBundles(string? locationUid)
    {
        if (string.IsNullOrWhiteSpace(locationUid))
            return;

        if (!IsLocationBeingLoaded(locationUid))
            QueueLocation(locationUid);

        // Starts the observer if none is running. If nothing was queued, it ends at its first look
        // at the queue.
        _observerUpdateRoutine ??= _routineExecutor.StartCoroutine(ObserveTasks());
    }

    private void QueueLocation(string locationUid)
    {
        IReadOnlyList<string> names = GetBundleNamesListFor(locationUid);
        if (names.Count == 0)
        {
            QzvDebug.LogError(LogCat.General, $"LocationBundleManager: No bundles for {locationUid} to load.");
            return;
        }

        List<string> missing = [.. names.Where(name => !IsBundleLoadedAnywhere(name))];
        if (missing.Count == 0)
            return;

        _loadingTasks.Enqueue(new LocationLoadingTask(_eventDispatcher, locationUid, missing));
        // Sent when the location is queued, which can be well before its download begins.
        Send<LocationLoadStarted>(locationUid);
    }

    private IEnumerator ObserveTasks()
    {
        // The first step runs inside StartRoutine, before the caller has stored the routine.
        yield return null;
        while (_loadingTasks.TryPeek(out LocationLoadingTask? first))
        {
            // Requests the download once per task; later rounds just check on it.
            if (_currentTask is null)
            {
                _currentTask = first;
                Download([.. first.BundleNames]);
            }

            first.TakePresent(IsBundleLoadedAnywhere);
            // Completion is checked before failure, so a task for which both hold ends as loaded.
            if (first.Completed)
                End<LocationLoadEnded>(first);
            else if (first.HasFailedBundle)
                End<LocationLoadFailed>(first);

            // Also waited after a task has ended, so the next location starts about a second
            // later.
            yield return WaitCache.Seconds(CheckSeconds);
        }

        // Lets the next request start a new observer. There is no yield between finding the queue
        // empty and this line, so no request on the same thread can slip in between.
        _observerUpdateRoutine = null;
    }

    private void Download(string[] names)
    {
        if (_simulator is null)
            _bundleManager.DownloadBundleInBackground(names, RetryCount);
        else
            _simulator.DownloadBundleInBackground(names);
    }

    private void End<TMessage>(LocationLoadingTask task)
        where TMessage : Message<string>
    {
        // The uid is read before the task is cleared. Listeners are called in the next frame, when
        // the location has already left the queue.
        Send<TMessage>(task.LocationUid);
        _loadingTasks.Dequeue();
        task.Clear();
        _currentTask = null;
    }

    private void Send<TMessage>(string locationUid)
        where TMessage : Message<string>
    {
        TMessage message = _eventDispatcher.GetMessage<TMessage>();
        message.Set(locationUid);
        _eventDispatcher.TriggerEventNextFrame(message);
    }
}
