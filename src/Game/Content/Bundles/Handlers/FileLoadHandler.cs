/*
 * Opens a bundle from a local path that a subclass supplies through FindPath. Execute starts Load,
 * which opens the file on a background thread, reports the outcome to the network metrics and
 * completes or fails the handle. On an error the subclass hook OnFailed runs first.
 */
using Engine.Content;
using Tilewind.App.Crashes;
using Tilewind.Services.Analytics.Metrics;

namespace Tilewind.Content.Bundles.Handlers;

/// <summary>Opens a bundle whose file is on this machine.</summary>
public abstract class FileLoadHandler(BundleInfo bundleInfo, BundleLoadingSettings settings, LoadPriority priority)
    : BaseLoadHandler(bundleInfo, settings, priority)
{
    private const int GoodStatus = 200;
    private const int BadStatus = 400;

    private bool _isRunning;

    public override bool IsRunning => _isRunning;

    public override float Progress => IsDone ? 1 : 0;

    public override void Execute()
    {
        // The flag is not reset after the load, so a handler opens its file once and later calls
        // do nothing.
        if (_isRunning)
            return;

        _isRunning = true;
        Load().Forget();
    }

    protected abstract string FindPath();

    protected abstract void OnFailed();

    /// <summary>Opens a bundle file, sharing one that is already open so that its textures are in memory only once.</summary>
    private static BundleFile Open(string path, string hash)
    {
        BundleFile opened = BundleFile.Open(path, hash);
        // With no built-in folder, or when the folder does not hold this path, the file just
        // opened is used.
        if (BuiltInContent.Folder?.FindBundle(path) is not { } shared)
            return opened;

        opened.Dispose();
        return shared;
    }

    private static long FindSize(string path)
    {
        // The size only feeds the metrics, so an error here yields 0 and does not fail the load.
        try
        {
            return File.Exists(path) ? new FileInfo(path).Length : 0;
        }
        catch (Exception failure)
        {
            EngineLog.Error($"Bundle size determining exception: {failure.Message}");
            return 0;
        }
    }

    private async Task Load()
    {
        DateTimeOffset start = MetricsManagerHelper.DateTimeOffsetUtcNowBasedOnPause;
        // Declared outside the try so that the catch can report it; it is still empty if FindPath
        // throws.
        string path = "";
        try
        {
            path = FindPath();
            ReportRestart();
            BundleFile source = await Background.Run(() => Open(path, BundleInfo.HashText));
            NetworkMetricsManager.ReportAssetBundleDownloadRequest(path, start, GoodStatus, FindSize(path));
            Complete(new LoadedBundle(BundleInfo, source));
        }
        catch (Exception failure)
        {
            // Runs before Fail, so that the subclass has finished its clean-up when the waiting
            // callers learn of the failure.
            OnFailed();
            NetworkMetricsManager.ReportAssetBundleDownloadRequest(path, start, BadStatus, 0);
            Fail(failure);
        }
    }

    private void ReportRestart()
    {
        // A restart is only logged; the load goes on.
        if (!AssetBundleManager.Restarting)
            return;

        string message = $"Trying to load AssetBundle when game is restarting: {BundleInfo.Bundlename}";
        EngineLog.Error(message);
        CrashLoggerService.Log(message);
    }
}
