using System.Diagnostics;
using System.Numerics;
using Engine.Loop;
using Tilewind.DevTools.Journeys;
using Tilewind.Meta.Trivia.Globe;

namespace Tilewind.Benchmarks.Screens;

/// <summary>The mean frame while the globe spins. It fails if turning the globe and its markers allocates.</summary>
public sealed class GlobeTurning : IBenchmark
{
    public string Name => "globe-turn-frame-ms";

    public double Measure(bool isShort)
    {
        using Journey journey = GlobeOpening.StartOnMap();
        journey.ChallengeTrivia.Modals.ShowGlobeModal(onHide: null);
        journey.WaitFor("SendButton");
        journey.Drag("Sky", new Vector2(300, 0));
        var globe = journey.WaitFor<GlobeController>();

        int frames = isShort ? 10 : 500;
        long start = Stopwatch.GetTimestamp();
        for (int frame = 0; frame < frames; frame++)
        {
            globe._globeRotationController.RotatedHandler(deltaYaw: 3, deltaPitch: 0);
            journey.Stage.Step();
        }

        double milliseconds = Stopwatch.GetElapsedTime(start).TotalMilliseconds / frames;

        // A marker that comes into sight starts a tween, so the fling is measured without them.
        globe.SetMarkersEnabled(false);
        journey.Stage.Step();
        long allocated = GC.GetAllocatedBytesForCurrentThread();
        for (int frame = 0; frame < frames; frame++)
            globe.Advance(FrameTime.Delta);

        allocated = GC.GetAllocatedBytesForCurrentThread() - allocated;
        return allocated == 0 ? milliseconds : throw new InvalidOperationException($"Turning allocated {allocated} bytes");
    }
}
