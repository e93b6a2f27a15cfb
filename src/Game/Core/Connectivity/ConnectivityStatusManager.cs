namespace Tilewind.Core.Connectivity;

/// <summary>Tells whether the internet can be reached. The checks begin with the first query.</summary>
public static class ConnectivityStatusManager
{
    private static readonly ProcessValue<ConnectivityMonitor?> s_monitor = new(null);

    private static readonly ProcessValue<Listeners<bool>> s_changed =
        ProcessValue<Listeners<bool>>.MadeBy(static () => new Listeners<bool>(), endsWithScene: true);

    /// <summary>Raised with the new status when the connection comes or goes.</summary>
    public static event Action<bool> ConnectivityChanged
    {
        add
        {
            _ = Monitor;
            s_changed.Value.Add(value);
        }
        remove => s_changed.Value.Remove(value);
    }

    public static bool ConnectivityReachable => Monitor.ConnectivityReachable;

    private static ConnectivityMonitor Monitor
    {
        get
        {
            if (s_monitor.Value is { } running)
                return running;

            ConnectivityMonitor started = new(static isReachable => s_changed.Value.Raise(isReachable));
            s_monitor.Value = started;
            started.StartMonitoring();
            return started;
        }
    }

    /// <summary>Stops the checks while the game is paused and restarts them on resume.</summary>
    public static void OnAppPause(bool pauseStatus)
    {
        if (pauseStatus)
            Monitor.StopMonitoring();
        else
            Monitor.StartMonitoring();
    }
}
