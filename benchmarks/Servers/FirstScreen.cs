using System.Diagnostics;
using Tilewind.DevTools.Journeys;
using Tilewind.Ui.Screens;

namespace Tilewind.Benchmarks.Servers;

/// <summary>
/// Measures the time from the game's start to its first screen, against the local server. Each frame counts as at least 1/60
/// second. The server's work is included, although the real program runs it on a worker thread.
/// </summary>
public sealed class FirstScreen : IBenchmark
{
    private const int RunCount = 5;

    public string Name => "first-screen-ms";

    public double Measure(bool isShort) => Enumerable.Range(0, isShort ? 1 : RunCount).Min(static _ => Start());

    private static double Start()
    {
        using var game = new GameRun();
        double milliseconds = 0;
        long frameStart = Stopwatch.GetTimestamp();
        bool isShown = game.Stage.StepUntil(() =>
        {
            milliseconds += Math.Max(game.Stage.FrameSeconds * 1000, Stopwatch.GetElapsedTime(frameStart).TotalMilliseconds);
            frameStart = Stopwatch.GetTimestamp();
            return game.Screens.GetCurrentController() is not null
                && (game.Screens.GetCurrentScreenType() & (ScreenType.Map | ScreenType.Levels)) != 0;
        });
        return isShown ? milliseconds : throw new InvalidOperationException("No screen came");
    }
}
