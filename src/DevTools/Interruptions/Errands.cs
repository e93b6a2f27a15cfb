using Tilewind.DevTools.Journeys;
using Tilewind.DevTools.Tours;
using Tilewind.Formats.Messages.Save;
using Tilewind.Meta.Purchases.Treasures;

namespace Tilewind.DevTools.Interruptions;

/// <summary>The errands that the <see cref="InterruptionCheck"/> interrupts, and what they may amount to then.</summary>
internal static class Errands
{
    /// <summary>The errand that the tests run.</summary>
    public const string Short = "purchase";

    public static IReadOnlyList<Errand> All { get; } =
        [.. LevelErrands.All, .. ShopErrands.All, .. MapErrands.All, .. EventErrands.All, .. AccountErrands.All];

    public static void SkipTaskIntro(PBPlayer save) =>
        save.DailyTaskState = new DailyTaskState { IntroductionAlreadyShown = true };

    /// <summary>An attempt at a level that the player gives up after a move.</summary>
    public static Errand.Alternative LevelLeft(params string[] boosters) => new(
        "An attempt counts from its first move: it costs a life, the boosters on the board and the streaks.",
        journey =>
        {
            journey.EnterLevel(boosters);
            journey.Swap();
            journey.WaitForBoard();
            journey.Follow("Menu", "Leave", "Leave");
            journey.LeaveLevel();
        });

    /// <summary>
    /// A treasure of which only the first gift was taken. An errand in a new week ends with taking its gifts, one by one.
    /// </summary>
    public static Errand.Alternative TreasureLeft() => new(
        "What is left of a treasure is gone after its week.",
        static journey =>
        {
            TakeFirstTreasure(journey);
            var treasures = journey.Resolve<EndlessTreasureManager>();
            treasures.RegisterAsPurchased(treasures.GetCurrentEndlessTreasureItem("default")!);
            journey.ClosePopups();
        },
        InterruptionCheck.SetAhead);

    public static void TakeFirstTreasure(Journey journey)
    {
        journey.ClosePopups();
        journey.TapPromotionButton("promo_treasure");
        journey.TakeTreasure();
        journey.Run(2);
    }
}
