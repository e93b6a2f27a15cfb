/*
 * Loads bundles at low priority while the game goes on and remembers the unfinished ones across
 * runs. A request goes from DownloadBundleInBackground through StartDownload to Download, and
 * EndDownload then removes the name and sends an event for success or failure. The list of pending
 * names is the shared state: it answers IsBackgroundLoading and is copied to the preferences after
 * a batch starts and after a download ends. CheckRemainingBundleNeedToBeDownloaded feeds the saved
 * names back into the same path.
 */
using System.Text.Json;
using Engine.Storage;
using Tilewind.App.Logging;
using Tilewind.App.Messages;
using Tilewind.Core.Serialization;

namespace Tilewind.Content.Bundles;

// Downloads while the game goes on. What is pending is written down, so that the next start goes on with it.
public sealed partial class AssetBundleManager
{
    /// <summary>
    /// Lists saved under this key are read by the next run, so changing it would lose track of
    /// them.
    /// </summary>
    public const string BackgroundDownloadBundlesListKey = "Background_Download";

    private static readonly ProcessValue<Listeners<string>> s_loadingInBackGroundLogEvent =
        ProcessValue<Listeners<string>>.MadeBy(static () => new Listeners<string>(), endsWithScene: true);

    private readonly List<string> _backgroundDownloadBundles = [];

    /// <summary>Told what goes on in the background.</summary>
    public static event Action<string> DEBUG_LoadingInBackGroundLogEvent
    {
        add => s_loadingInBackGroundLogEvent.Value.Add(value);
        remove => s_loadingInBackGroundLogEvent.Value.Remove(value);
    }

    public bool IsBackgroundLoading => _backgroundDownloadBundles.Count > 0;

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

        // Saved once the entries have been started, so that names rejected or already present are
        // not written.
        SerializeBackgroundDownloadList();
    }

    public void SerializeBackgroundDownloadList()
    {
        if (_backgroundDownloadBundles.Count > 0)
            Preferences.Set(BackgroundDownloadBundlesListKey, JsonSerializer.Serialize(_backgroundDownloadBundles, GameJson.Options));
        else if (Preferences.Has(BackgroundDownloadBundlesListKey))
            Preferences.Delete(BackgroundDownloadBundlesListKey);
    }

    /// <summary>Goes on with what the last run of the game did not finish.</summary>
    public void CheckRemainingBundleNeedToBeDownloaded()
    {
        string pending = Preferences.GetString(BackgroundDownloadBundlesListKey, "");
        if (pending.Length == 0)
            return;

        try
        {
            // Names that are present by now are skipped by StartDownload, and the save that
            // follows drops them from the preferences.
            if (JsonSerializer.Deserialize<List<string>>(pending, GameJson.Options) is { } names)
                DownloadBundleInBackground(names, DefaultRetryCount);
        }
        catch (JsonException)
        {
            // What is no list names no bundles.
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

        // No event is sent for a bundle that is already there.
        if (IsBundleLoadedAnywhere(info, bundleName))
            return;

        // The name is added first, because a load can fail before Download returns, and
        // EndDownload ignores names that are not listed.
        _backgroundDownloadBundles.Add(bundleName);
        Download(info, retryCount).Forget();
    }

    private async Task Download(BundleInfo info, uint retryCount)
    {
        try
        {
            await LoadAsync(info, LoadPriority.Low, "", "load bundles in batch", retryCount);
        }
        catch (Exception failure)
        {
            if (failure is not TimeoutException)
                QzvDebug.LogError(LogCat.AssetBundle, $"BGD: EXCEPTION FOR {info.Bundlename} {failure.Message}");

            // A failed download leaves the list as well, so the next run resumes only those that
            // had not ended.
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
        _eventDispatcher.TriggerEventNextFrame(message);
        SerializeBackgroundDownloadList();
    }
}
