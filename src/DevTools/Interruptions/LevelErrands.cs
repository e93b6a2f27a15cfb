/*
 * Scripts won levels as errands that InterruptionCheck can walk whole and then disturb. A walk
 * drives the game from a prepared start, and the ends of its alternatives count as right too.
 * Helpers and the list of boosters are shared by start, walk and alternative, so that a change
 * reaches them together.
 */
using Tilewind.App.Messages;
using Tilewind.DevTools.Journeys;
using Tilewind.DevTools.Tours;
using Tilewind.Formats.Messages.Save;
using Tilewind.Levels.Play;
using Tilewind.Ui.Modals;

namespace Tilewind.DevTools.Interruptions;

/// <summary>Levels, and what a win brings at once.</summary>
internal static class LevelErrands
{
    private const int WinsForLootBox = 5;

    private static readonly string[] s_boosters = ["bomb", "linecrush"];

    public static IEnumerable<Errand> All =>
    [
        new("first cards", new JourneyStart { LevelsWon = 25 }, static journey => journey.WinLevels())
        {
            Alternatives = [Errands.LevelLeft()],
        },
        new("boosters", new JourneyStart { LevelsWon = 30, Save = GiveBoosters }, static journey =>
        {
            journey.EnterLevel(s_boosters);
            journey.Win();
            journey.LeaveLevel();
        })
        {
            Alternatives = [Errands.LevelLeft(s_boosters)],
        },
        new("loot box", new JourneyStart { LevelsWon = 18, Save = Errands.SkipTaskIntro }, static journey =>
        {
            WinUpToLootBox(journey);
            journey.DismissUntil(ModalsType.AdLootbox);
            journey.Follow("WatchButton");
        })
        {
            Alternatives = [new("The offer comes once.", WinUpToLootBox), Errands.LevelLeft()],
        },
    ];

    private static void WinUpToLootBox(Journey journey)
    {
        // Four events stand for wins 1 to 4, which leaves the fifth to the level that is played
        // below.
        for (int win = 1; win < WinsForLootBox; win++)
            journey.Resolve<IEventDispatcher>().Send<LevelWonEvent, int>(2);

        journey.WinLevels();
    }

    private static void GiveBoosters(PBPlayer save)
    {
        // Sets the count to 5 whatever it was. The save must already hold an inventory with
        // boosters.
        foreach (string uid in s_boosters)
            save.Inventory!.Boosters![uid] = 5;
    }
}
