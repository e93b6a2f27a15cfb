using System.Collections.Concurrent;
using Engine.Devices;
using Tilewind.App.Logging;

namespace Tilewind.Services.Haptics;

/// <summary>Plays plain timed vibrations on a thread of its own, because that call blocks on old devices.</summary>
/// <remarks>The thread starts with the first request.</remarks>
internal sealed class HapticWorker : IDisposable
{
    private const int LongestStopMilliseconds = 1000;

    private readonly BlockingCollection<int> _durations = [];

    private Thread? _thread;

    public void Enqueue(int milliseconds)
    {
        _durations.Add(milliseconds);
        if (_thread is not null)
            return;

        _thread = new Thread(PlayAll) { Name = "QZV Haptic Thread", IsBackground = true };
        _thread.Start();
    }

    /// <summary>Waits a moment for the queued vibrations to be played.</summary>
    public void Dispose()
    {
        _durations.CompleteAdding();
        if (_thread?.Join(LongestStopMilliseconds) != false)
            _durations.Dispose();
    }

    private void PlayAll()
    {
        foreach (int milliseconds in _durations.GetConsumingEnumerable())
        {
            try
            {
                Vibrator.Vibrate(milliseconds);
            }
            catch (Exception failure)
            {
                QzvDebug.LogErrorFormat(LogCat.Vibration, "[QZVHaptic] haptic thread vibrate failed: {0}", failure);
            }
        }
    }
}
