using Tilewind.DevTools.Journeys;
using Tilewind.DevTools.Tours;

namespace Tilewind.DevTools.Bots;

/// <summary>A few random touches and mishaps anywhere in the game, which must still play afterwards.</summary>
/// <remarks>
/// It begins in a leg of the tour that breaks off at random. Each step draws from a seed of its own, so that the others stay as
/// they are when it is left out.
/// </remarks>
internal sealed class MishapSequence
{
    /// <summary>
    /// Every fourth sequence begins in this leg, which restores a scene. Nowhere else do so many modals show at the same time.
    /// </summary>
    private const string CrowdedLeg = "harbour";

    private const int MostViewsInLeg = 10;
    private const int MostLooksAtLastView = 40;
    private const int FewestSteps = 2;
    private const int MostSteps = 11;
    private const double LongestPauseSeconds = 3;

    private readonly int _seed;
    private readonly Leg _leg;
    private readonly int _view;
    private readonly int _looks;
    private readonly int[] _stepSeeds;

    private MishapSequence(int seed)
    {
        var random = new Random(seed);
        _seed = seed;
        _leg = random.Next(4) == 0
            ? Tour.Legs.Single(static leg => leg.Name == CrowdedLeg)
            : Tour.Legs[random.Next(Tour.Legs.Count)];
        _view = random.Next(1, MostViewsInLeg + 1);
        _looks = random.Next(MostLooksAtLastView);
        _stepSeeds = [.. Enumerable.Range(0, random.Next(FewestSteps, MostSteps + 1)).Select(_ => random.Next())];
    }

    /// <summary>Plays the sequence of that seed. If it fails, it leaves out each step that the fault does not need.</summary>
    /// <param name="seed">The same seed gives the same sequence.</param>
    /// <param name="log">Receives the faults with the steps that are left.</param>
    /// <returns>Whether there was no fault.</returns>
    public static bool Play(int seed, TextWriter log)
    {
        var sequence = new MishapSequence(seed);
        int[] steps = sequence._stepSeeds;
        string report = sequence.Run(steps);
        if (report.Length == 0)
            return true;

        foreach (int step in sequence._stepSeeds.Reverse())
        {
            int[] fewer = [.. steps.Where(other => other != step)];
            string shorter = sequence.Run(fewer);
            if (HeadlineOf(shorter) == HeadlineOf(report))
                (steps, report) = (fewer, shorter);
        }

        log.Write(report);
        return false;
    }

    private static string HeadlineOf(string report) => report.Split('\n')[0];

    private static void Act(Journey journey, Random random, BotFindings findings)
    {
        if (random.Next(2) == 0)
            new Monkey(journey, random.Next(), findings).Act();
        else
            Strike(Mishaps.All[random.Next(Mishaps.All.Count)], journey, findings);

        journey.Run(random.NextDouble() * random.NextDouble() * LongestPauseSeconds);
    }

    private static void Strike(Mishap mishap, Journey journey, BotFindings findings)
    {
        findings.Note(mishap.Name);
        Array.ForEach(mishap.Errors, journey.AllowError);
        mishap.Strike(journey);
    }

    /// <returns>The faults, or an empty text.</returns>
    private string Run(int[] steps)
    {
        var log = new StringWriter();
        var findings = new BotFindings(log) { Place = $"seed {_seed}" };
        var interrupter = new LegInterrupter(_view, _looks, new LockupWatch(findings));
        using var journey = new Journey(_leg.Start with
        {
            Zone = TimeZoneInfo.Utc,
            ReportError = findings.Report,
            Watcher = interrupter,
        });
        try
        {
            interrupter.Walk(_leg, journey);
            findings.Note($"{_leg.Name} until {interrupter.Place}");
            foreach (int step in steps)
                Act(journey, new Random(step), findings);

            Mishaps.EndTroubles(journey);
            new PlayCheck(journey, new Random(_seed), findings).Check();
        }
        catch (Exception failure)
        {
            findings.Report(failure is JourneyException ? failure.Message : failure.ToString());
        }

        return log.ToString();
    }
}
