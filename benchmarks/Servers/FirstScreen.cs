using System.Diagnostics;
using Tilewind.DevTools.Journeys;
using Tilewind.Ui.Screens;

namespace Tilewind.Benchmarks.Servers;

/// <summary>
/// From the start of the game to its first screen, with the stand-in answering: a sixtieth of a second for each frame, or the
/// frame's own time where that is longer. Here the stand-in's work counts too, although the program leaves it to a worker.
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
