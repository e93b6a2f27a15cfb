using System.Diagnostics;
using Engine.Input;
using Tilewind.DevTools.Journeys;

namespace Tilewind.Benchmarks.Screens;

/// <summary>Measures the frames of a modal that is opened and closed again and again.</summary>
internal static class ModalFrames
{
    /// <summary>Returns the mean frame time in milliseconds. The first opening only warms up.</summary>
    /// <exception cref="InvalidOperationException">The openings have left scene objects behind.</exception>
    public static double Measure(Journey journey, string name, int framesPerRun, bool isShort, Action open)
    {
        RunOnce();
        int objects = journey.Game.ObjectCount;
        double milliseconds = Enumerable.Range(0, isShort ? 2 : 50).Average(_ => RunOnce());
        return journey.Game.ObjectCount > objects
            ? throw new InvalidOperationException($"{name} left {journey.Game.ObjectCount - objects} objects behind")
            : milliseconds;

        double RunOnce()
        {
            open();
            long start = Stopwatch.GetTimestamp();
            journey.Stage.Step(framesPerRun);
            double mean = Stopwatch.GetElapsedTime(start).TotalMilliseconds / framesPerRun;

            journey.Press(Key.Escape);
            journey.Run(0.5);
            return mean;
        }
    }
}
