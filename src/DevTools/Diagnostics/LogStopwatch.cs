/*
 * Measures milliseconds and frames between Start and StopLog, and writes them as one coloured,
 * indented line. Both methods hand their work to OnMainThread, so the stopwatch and the start
 * frame are touched only there and need no lock. A call from another thread is posted to the loop,
 * and the clock is read when the posted work runs, not when the call is made.
 */
using System.Diagnostics;
using Tilewind.App.Logging;

namespace Tilewind.DevTools.Diagnostics;

/// <summary>Times a stretch of work for the local log file. It may be called from any thread.</summary>
public sealed class LogStopwatch(string color = "green", int indentLevel = 0)
{
    private readonly Stopwatch _stopWatch = new();
    private readonly string _indentLevelString = new('\t', indentLevel);
    /// <summary>
    /// Taken when the object is constructed, so later calls from other threads post to that same
    /// loop.
    /// </summary>
    private readonly GameLoop _loop = GameLoop.Current;
    private int _startFrameCount;

    public void Start() => OnMainThread(() =>
    {
        _stopWatch.Restart();
        _startFrameCount = FrameTime.Frame;
    });

    /// <param name="writeToLocal">False discards the line.</param>
    public void StopLog(string log, bool writeToLocal) => OnMainThread(() =>
    {
        // Started in frame 100 and stopped in frame 103, the line ends in " & 3frames"; within a
        // single frame that part is left out.
        int frames = FrameTime.Frame - _startFrameCount;
        string framesText = frames >= 1 ? $" & {frames}frames" : "";
        if (writeToLocal)
            FileLogger.Log($"{_indentLevelString}<color={color}>{log} in {_stopWatch.ElapsedMilliseconds}ms{framesText}</color>");
        // The watch is reset even if the line was discarded.
        _stopWatch.Reset();
    });

    private void OnMainThread(Action work)
    {
        if (_loop.OnMainThread)
            work();
        else
            _loop.Post(work);
    }
}
