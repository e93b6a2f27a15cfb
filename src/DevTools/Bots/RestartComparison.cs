using Tilewind.DevTools.Journeys;

namespace Tilewind.DevTools.Bots;

/// <summary>Compares the map of a window that stayed open with the map that the game shows when it starts now.</summary>
internal sealed class RestartComparison(Journey journey, BotFindings findings)
{
    private const double FlightSeconds = 5;

    /// <summary>Call it on a free map.</summary>
    public void Check()
    {
        HashSet<string> open = Describe(journey);
        HashSet<string> fresh = journey.InFreshStart(copy =>
        {
            var random = new Random(0);
            new Wayfinder(copy, random, new BotHand(copy, random, new BotFindings(TextWriter.Null))).ReachMap();
            return Describe(copy);
        });

        Report(open.Except(fresh), "The open window shows what is gone after a restart");
        if (fresh.IsSubsetOf(open))
            return;

        // Coins that fly to a counter hide its badge for a moment.
        journey.Run(FlightSeconds);
        Report(fresh.Except(open).Except(Describe(journey)), "After a restart the map shows what the open window lacks");
    }

    private static HashSet<string> Describe(Journey journey) => [.. MapLook.Describe(), .. MapLook.DescribeOffers(journey)];

    private void Report(IEnumerable<string> lines, string fault)
    {
        foreach (string line in lines)
            findings.Report($"{fault}: {line}");
    }
}
