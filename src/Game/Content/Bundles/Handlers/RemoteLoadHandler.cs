/*
 * Requests a bundle by its address and hash, with a time limit that depends on whether the game
 * has a copy of its own. Execute starts Load, which sends the request and passes a successful one
 * to Take, where the bundle is opened and the handle completed. Errors of the request go through
 * LogDownloadError, those of opening are handled in Take, and both end in Fail.
 */
using Engine.Content;
using Engine.Web;
using Tilewind.App.Crashes;
using Tilewind.App.Logging;
using Tilewind.Core.Connectivity;
using Tilewind.Services.Analytics.Metrics;

namespace Tilewind.Content.Bundles.Handlers;

/// <summary>Loads a bundle from the server or from the download cache.</summary>
/// <remarks>Without a network it fails at once, with a <see cref="TimeoutException"/>.</remarks>
public sealed class RemoteLoadHandler(BundleInfo bundleInfo, BundleLoadingSettings settings, LoadPriority priority)
    : BaseLoadHandler(bundleInfo, settings, priority)
{
    /// <summary>In seconds. Also applies to what is downloaded in the background, for which nobody waits.</summary>
    private const int RequestTimeout = 60;

    /// <summary>How long the player waits for a newer build of something that the game has with it, in seconds.</summary>
    private const int RequestTimeoutWithCopy = 10;

    private const int GoodStatus = 200;

    private bool _isRunning;
    private BundleRequest? _webRequest;

    public override bool IsRunning => _isRunning;

    /// <summary>
    /// IsDone comes first because _webRequest is null again after the load, which would otherwise
    /// show as 0.
    /// </summary>
    public override float Progress => IsDone ? 1 : _webRequest?.Progress ?? 0;

    public override void Execute()
    {
        if (_isRunning)
            return;

        _isRunning = true;
        Load().Forget();
    }

    private async Task Load()
    {
        DateTimeOffset start = MetricsManagerHelper.DateTimeOffsetUtcNowBasedOnPause;
        string address = Settings.GetRemoteUrl(BundleInfo);
        // A packaged copy at High priority gives a limit of 10 seconds; the same bundle at Low, or
        // one without a copy, gets 60. The priority is read once here, so raising it later does
        // not change the limit.
        bool isOptional = BundleInfo.HasPackagedCopy && Priority != LoadPriority.Low;
        int patience = isOptional ? RequestTimeoutWithCopy : RequestTimeout;
        using var request = new BundleRequest(address, BundleInfo.HashText, patience);
        _webRequest = request;
        try
        {
            // A cached bundle needs no network, so it is loaded even when offline.
            if (!request.IsCached && !ConnectivityStatusManager.ConnectivityReachable)
                throw new TimeoutException("The network is not reachable");

            if (await request.Send() != WebResult.Success)
                throw request.TimedOut ? new TimeoutException(request.Error) : new IOException(request.Error);

            await Take(request, address, start);
        }
        catch (Exception failure)
        {
            LogDownloadError(address, failure, start);
        }
        finally
        {
            // Cleared only after the catch, because LogDownloadError reads the status and byte
            // count from it, but before the request is disposed at the end of the method, so
            // Progress does not read a disposed request.
            _webRequest = null;
            _isRunning = false;
        }
    }

    /// <summary>
    /// Has its own catch because the download itself has succeeded by now: unusable content fails
    /// with InvalidDataException and is not reported as a download error.
    /// </summary>
    private async Task Take(BundleRequest request, string address, DateTimeOffset start)
    {
        try
        {
            BundleFile source = await request.TakeBundle();
            NetworkMetricsManager.ReportAssetBundleDownloadRequest(address, start, GoodStatus, request.ReceivedBytes);
            Complete(new LoadedBundle(BundleInfo, source));
        }
        catch (Exception failure)
        {
            CrashLoggerService.Log($"AssetBundle Error: {BundleInfo.Bundlename}");
            EngineLog.Exception(failure, this);
            Fail(new InvalidDataException($"Error LoadFromMemory {BundleInfo.Bundlename} from: {address}", failure));
        }
    }

    private void LogDownloadError(string address, Exception failure, DateTimeOffset start)
    {
        // A timeout or missing network is left out of the error log, but it is still reported to
        // the metrics and fails the load.
        if (failure is not TimeoutException)
        {
            QzvDebug.LogError(
                LogCat.AssetBundle,
                $"[RemoteLoadHandler] Error downloading {BundleInfo.Bundlename} from: {address}, {failure.Message}");
        }

        NetworkMetricsManager.ReportAssetBundleDownloadRequest(
            address, start, _webRequest?.StatusCode ?? 0, _webRequest?.ReceivedBytes ?? 0);
        Fail(failure);
    }
}
