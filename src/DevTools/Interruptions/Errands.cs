using Tilewind.DevTools.Journeys;
using Tilewind.DevTools.Tours;
using Tilewind.Formats.Messages.Save;

namespace Tilewind.DevTools.Interruptions;

/// <summary>The errands that the <see cref="InterruptionCheck"/> interrupts, and what they may amount to then.</summary>
internal static class Errands
{
    /// <summary>The errand that the tests run.</summary>
    public const string Short = "purchase";

    public static IReadOnlyList<Errand> All { get; } = [.. LevelErrands.All, .. ShopErrands.All, .. MapErrands.All, .. EventErrands.All];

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
}
