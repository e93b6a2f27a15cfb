/*
 * Times the opening of the globe in a new journey each time, so that every run is a first opening,
 * and returns the fastest of three, or the only one in a short run.
 */
using System.Diagnostics;
using Tilewind.DevTools.Journeys;
using Tilewind.Meta.Trivia.Globe;

namespace Tilewind.Benchmarks.Screens;

/// <summary>The first opening of the globe, up to the end of its second frame.</summary>
public sealed class GlobeOpening : IBenchmark
{
    public string Name => "globe-open-ms";

    public double Measure(bool isShort) => Enumerable.Range(0, isShort ? 1 : 3).Min(static _ => OpenOnce());

    /// <summary>
    /// The caller owns the journey and must dispose of it. GlobeTurning starts from here too.
    /// </summary>
    internal static Journey StartOnMap()
    {
        var journey = new Journey(new JourneyStart { LevelsWon = JourneyTrivia.LevelsForChallenges });
        journey.WaitForSignIn();
        journey.ClosePopups();
        return journey;
    }

    private static double OpenOnce()
    {
        using Journey journey = StartOnMap();
        // Starts after sign-in and popups, which are therefore not counted.
        long start = Stopwatch.GetTimestamp();
        journey.ChallengeTrivia.Modals.ShowGlobeModal(onHide: null);
        journey.Stage.StepUntil(static () => Sight.Find<GlobeViewPresenter>()?.SelectedChallenge is not null);
        journey.Stage.Step(2);
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
