/*
 * Counts down the bundles that one location still misses, driven by the dispatcher's loaded and
 * failed events. The constructor subscribes at once; Take removes a name for a loaded event or for
 * a bundle that TakePresent finds, and runs the callback when the list becomes empty. Clear ends
 * both subscriptions.
 */
using Tilewind.App.Messages;
using Tilewind.Content.Bundles;

namespace Tilewind.Content.Locations;

/// <summary>Waits for the missing bundles of one location.</summary>
public sealed class LocationLoadingTask
{
    private readonly IEventDispatcher _eventDispatcher;
    private readonly List<string> _bundleNamesLeft;
    private Action? _callbackOnLoaded;

    public LocationLoadingTask(IEventDispatcher eventDispatcher, string locationUid, List<string> bundleNames)
    {
        _eventDispatcher = eventDispatcher;
        LocationUid = locationUid;
        // Kept without a copy, so names disappear from the caller's own list.
        _bundleNamesLeft = bundleNames;
        _eventDispatcher.AddListener<BundleBgLoadedEvent>(BundleLoadedHandler);
        _eventDispatcher.AddListener<BundleBgFailedEvent>(BundleFailedHandler);
    }

    public string LocationUid { get; }

    /// <summary>The bundles that are still missing.</summary>
    public IReadOnlyList<string> BundleNames => _bundleNamesLeft;

    public bool HasFailedBundle { get; private set; }

    public bool Completed => _bundleNamesLeft.Count == 0;

    public void SetCallbackOnLoaded(Action? callback) => _callbackOnLoaded = callback;

    public void Clear()
    {
        _eventDispatcher.RemoveListener<BundleBgLoadedEvent>(BundleLoadedHandler);
        _eventDispatcher.RemoveListener<BundleBgFailedEvent>(BundleFailedHandler);
    }

    /// <summary>Removes the bundles that are present, since no message is sent for those that another caller loaded.</summary>
    public void TakePresent(Predicate<string> isPresent)
    {
        // FindAll returns a new list, so Take can remove names during the loop.
        foreach (string name in _bundleNamesLeft.FindAll(isPresent))
            Take(name);
    }

    private void BundleLoadedHandler(BundleBgLoadedEvent message) => Take(message.Arg0);

    private void Take(string bundleName)
    {
        // Remove is false for a bundle of another location or one already taken, so a repeated
        // event can't run the callback twice.
        if (_bundleNamesLeft.Remove(bundleName) && Completed)
            _callbackOnLoaded?.Invoke();
    }

    /// <summary>
    /// A failed name stays in the list, and later successes do not reset the flag.
    /// </summary>
    private void BundleFailedHandler(BundleBgFailedEvent message) => HasFailedBundle |= _bundleNamesLeft.Contains(message.Arg0);
}
