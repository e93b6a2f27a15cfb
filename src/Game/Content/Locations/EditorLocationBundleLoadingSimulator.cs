/*
 * Stands in for real bundle downloads by marking names as loaded after a delay.
 * DownloadBundleInBackground starts a timer for each new name, and Complete moves the name from
 * the pending set to the loaded set and announces it with an event. Nothing is read or downloaded,
 * and the loaded names last as long as the instance.
 */
using Engine.Storage;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Content.Bundles;
using Tilewind.Core.Routines;

namespace Tilewind.Content.Locations;

/// <summary>Simulates slow loading of location bundles, for development.</summary>
public sealed class EditorLocationBundleLoadingSimulator(IContext context)
{
    private const string EnabledPreference = "ENABLE_CITY_BUNDLE_SIMULATOR";
    private const float LoadSeconds = 10;

    private readonly HashSet<string> _loadedBundles = [];
    private readonly HashSet<string> _bundlesBeingLoadedNow = [];
    private readonly IEventDispatcher _eventDispatcher = context.Resolve<IEventDispatcher>();

    public static bool EditorSimulationModeEnabled
    {
        get => Preferences.GetInt(EnabledPreference) == 1;
        set => Preferences.Set(EnabledPreference, value);
    }

    public bool IsBundleLoaded(string name) => _loadedBundles.Contains(name);

    public void DownloadBundleInBackground(IEnumerable<string> names)
    {
        foreach (string name in names)
        {
            // Add returns false for a name that is already pending, so repeated requests don't
            // start a second timer. The timers run side by side, so names requested together
            // finish together.
            if (!_loadedBundles.Contains(name) && _bundlesBeingLoadedNow.Add(name))
                Rx.Invoke(LoadSeconds, _ => Complete(name));
        }
    }

    private void Complete(string name)
    {
        // The sets are updated before the event is queued, so its listeners find the bundle
        // loaded.
        _loadedBundles.Add(name);
        _bundlesBeingLoadedNow.Remove(name);
        BundleBgLoadedEvent message = _eventDispatcher.GetMessage<BundleBgLoadedEvent>();
        message.Set(name);
        _eventDispatcher.TriggerEventNextFrame(message);
    }
}
