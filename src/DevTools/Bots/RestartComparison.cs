using Tilewind.DevTools.Journeys;
using Tilewind.Meta.Hud;

namespace Tilewind.DevTools.Bots;

/// <summary>Compares the map of a window that stayed open with the map that the game shows when it starts now.</summary>
internal sealed class RestartComparison(Journey journey, BotFindings findings)
{
    /// <summary>
    /// An open map asks for the teammates' points once a minute, a start at once. In that time coins have also landed that
    /// hide a counter's badge.
    /// </summary>
    private const double CatchUpSeconds = 65;

    /// <summary>With all slots taken, the offers that began first keep their buttons until a restart.</summary>
    private const string OfferButton = "the button Promotion:";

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

        if (fresh.SetEquals(open))
            return;

        journey.Run(CatchUpSeconds);
        HashSet<string> later = Describe(journey);
        Report(open.Intersect(later).Except(fresh), "The open window shows what is gone after a restart");
        Report(fresh.Except(open).Except(later), "After a restart the map shows what the open window lacks");
    }

    private static HashSet<string> Describe(Journey journey) => [.. MapLook.Describe(), .. MapLook.DescribeOffers(journey)];

    private void Report(IEnumerable<string> lines, string fault)
    {
        bool isFull = Sight.FindAll<GenericHudComponent>().Count(static button => button.IsShown) >= EventPlan.SideButtons;
        foreach (string line in lines.Where(line => !isFull || !line.StartsWith(OfferButton, StringComparison.Ordinal)))
            findings.Report($"{fault}: {line}");
    }
}
