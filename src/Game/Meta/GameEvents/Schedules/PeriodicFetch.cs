namespace Tilewind.Meta.GameEvents.Schedules;

/// <summary>Calls an action once a minute of real time while it runs. The first call comes a minute after the start.</summary>
public sealed class PeriodicFetch(Action fetch) : IDisposable
{
    public const int SilentFetchIntervalInMillis = 60_000;

    private CancellationTokenSource? _cancellation;

    public bool IsRunning => _cancellation is not null;

    /// <summary>Starts or stops the calls. Starting again while running keeps the rhythm.</summary>
    public void SetRunning(bool shouldRun)
    {
        if (shouldRun == IsRunning)
            return;

        if (shouldRun)
        {
            _cancellation = new CancellationTokenSource();
            RunAsync(_cancellation.Token).Forget();
            return;
        }

        _cancellation!.Cancel();
        _cancellation.Dispose();
        _cancellation = null;
    }

    public void Dispose() => SetRunning(false);

    private async Task RunAsync(CancellationToken cancel)
    {
        while (!cancel.IsCancellationRequested)
        {
            await Frames.Delay(TimeSpan.FromMilliseconds(SilentFetchIntervalInMillis), cancel, unscaled: true);
            if (!cancel.IsCancellationRequested)
                fetch();
        }
    }
}
