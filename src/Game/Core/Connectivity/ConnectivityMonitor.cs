/*
 * Runs a loop that sends a HEAD request, counts failures in a row and turns the count into an
 * online or offline status. StartMonitoring launches the loop and StopMonitoring cancels its
 * token; _isChecking keeps the two paired. The callback runs only when the status changes, not
 * after each check. The failure count and the status outlive a stop, so a restart goes on from
 * them.
 */
using Engine.Web;
using Tilewind.App.Logging;

namespace Tilewind.Core.Connectivity;

/// <summary>Asks a web address every few seconds and makes a steady status of the answers.</summary>
internal sealed class ConnectivityMonitor(Action<bool> connectivityChanged)
{
    private const int ConnectivityCheckInterval = 3000;
    private const int MaxConsecutiveLongResponses = 2;
    private const int RequestTimeOutThreshold = 1;

    private bool _isChecking;
    private CancellationTokenSource? _cancellationTokenSource;

    // One failure is enough at the start; later it takes two in a row.
    private int _consecutiveLongResponses = 1;

    public bool ConnectivityReachable { get; private set; } = true;

    /// <summary>Starts the periodic check. Without an address nothing is checked and the game counts as online.</summary>
    public void StartMonitoring()
    {
        string address = ConnectivityAddress.Current;
        // A second start while checks run must not launch a second loop. The address is handed
        // over at the start, so a changed setting counts only after a stop and a new start.
        if (_isChecking || address.Length == 0)
            return;

        _cancellationTokenSource = new CancellationTokenSource();
        _isChecking = true;
        PeriodicConnectivityCheck(address, _cancellationTokenSource.Token).Forget();
    }

    public void StopMonitoring()
    {
        if (!_isChecking)
            return;

        _cancellationTokenSource?.Cancel();
        _cancellationTokenSource?.Dispose();
        _cancellationTokenSource = null;
        _isChecking = false;
    }

    private static async Task<bool> CheckForInternetConnection(string address)
    {
        // An exception counts as a failed check, so it doesn't end the loop.
        try
        {
            using WebRequest request = new(address, "HEAD") { TimeoutSeconds = RequestTimeOutThreshold };
            WebResult result = await request.Send();
            ReportFailure(request, result);
            return result == WebResult.Success;
        }
        catch (Exception failure)
        {
            QzvDebug.LogError(LogCat.General, $"Exception during checking internet connection: {failure}");
            return false;
        }
    }

    // A missing connection is an expected result, so it is not logged.
    private static void ReportFailure(WebRequest request, WebResult result)
    {
        // Success and the remaining results give null and are not logged.
        string? name = result switch
        {
            WebResult.ProtocolError => "Protocol Error",
            WebResult.DataError => "Data Processing Error",
            _ => null,
        };

        if (name is null)
            return;

        QzvDebug.LogError(
            LogCat.General,
            $"Failed to send Head Request to url: {request.Address} . Message: {request.Error}, Result: {name}");
    }

    private async Task PeriodicConnectivityCheck(string address, CancellationToken token)
    {
        while (!token.IsCancellationRequested)
        {
            await MonitorConnectivity(address);
            await Frames.Delay(TimeSpan.FromMilliseconds(ConnectivityCheckInterval), token, unscaled: true);
        }
    }

    private async Task MonitorConnectivity(string address)
    {
        bool isAnswered = await CheckForInternetConnection(address);
        // The count covers failures of every kind, not just slow answers. From 0, one failure
        // gives 1, which is below 2 and still online; the next gives 2 and offline. One success
        // resets it to 0, so coming back online takes a single answer.
        _consecutiveLongResponses = isAnswered ? 0 : Math.Min(_consecutiveLongResponses + 1, MaxConsecutiveLongResponses);
        UpdateConnectivityStatus(_consecutiveLongResponses < MaxConsecutiveLongResponses);
    }

    private void UpdateConnectivityStatus(bool isConnected)
    {
        if (isConnected == ConnectivityReachable)
            return;

        // Set before the callback, so a listener that reads the property sees the new status.
        ConnectivityReachable = isConnected;
        connectivityChanged(isConnected);
    }
}
