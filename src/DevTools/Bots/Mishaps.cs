/*
 * Supplies the outside events that `MishapSequence` draws by random index from `All`. The sequence
 * notes the name and allows the entry's errors before it calls the strike, so an error missing
 * from an entry counts as a fault. Lost connections and a full disk last beyond their strike,
 * until `EndTroubles` lifts them, either as a drawn entry or before the final play check.
 */
using Engine.Devices;
using Tilewind.DevTools.Interruptions;
using Tilewind.DevTools.Journeys;
using Tilewind.LocalServer.Failures;
using Tilewind.LocalServer.Features;
using Tilewind.Ui.Modals;

namespace Tilewind.DevTools.Bots;

/// <summary>What may happen to a game from outside at any moment. Each is as likely as the others.</summary>
internal static class Mishaps
{
    /// <summary>The game puts off what was about to open by itself.</summary>
    private const string PopupGaveWay = "can't be invoked because something else pushed uncontrolled popups";

    /// <summary>
    /// Must stay above `All`, like `s_links`: static initialisers run from top to bottom, and `All`
    /// reads both.
    /// </summary>
    private static readonly string[] s_linkErrors = [PopupGaveWay, "Attempt to apply already queued deeplink"];

    private static readonly string[] s_links =
    [
        "modal?action=SettingsModal",
        "modal?action=LeaderboardModal",
        "modal?action=DailyTasksModal",
        "modal?action=continue_level_flow",
        "modal?action=notify_daily_trivia",
        "promo?action=open_store",
    ];

    /// <summary>
    /// A seed picks by position and count, so adding, removing or moving an entry changes what
    /// known seeds replay. "midnight" moves the clock by the rest of the day: 2.5 hours at 21:30, a
    /// full day at exactly 00:00.
    /// </summary>
    public static IReadOnlyList<Mishap> All { get; } =
    [
        .. s_links.Select(static link =>
            new Mishap($"link {link}", _ => AppEvents.OpenLink($"tilewind://{link}"), s_linkErrors)),
        new("link to a gift", static journey => AppEvents.OpenLink(MakeGift(journey)), s_linkErrors),
        new("message", static journey => ShowMessages(journey, 1), PopupGaveWay),
        new("two messages", static journey => ShowMessages(journey, 2), PopupGaveWay),
        new("midnight", static journey => journey.MoveClock(TimeSpan.FromDays(1) - journey.Now.TimeOfDay)),
        new("two days pass", static journey => journey.MoveClock(TimeSpan.FromDays(2))),
        new("minimised for an hour", static journey => journey.Minimise(TimeSpan.FromHours(1))),
        new("sleep for 10 hours", static journey => journey.Sleep(TimeSpan.FromHours(10))),
        new("connection lost", static journey => journey.Faults.IsOffline = true, InterruptionCheck.FailedCalls),
        new("no answers", static journey => journey.Faults.Always(Fault.NoAnswer), InterruptionCheck.FailedCalls),
        new("full disk", static _ => FullDisk.Fill(), FullDisk.Errors),
        new("all is well again", EndTroubles),
        new("restart", static journey => journey.Restart()),
        new("kill", static journey =>
        {
            journey.Kill();
            // Later steps of the sequence need a running game.
            journey.Start();
        }),
    ];

    /// <summary>Brings the connection back, and makes room on the disk.</summary>
    public static void EndTroubles(Journey journey)
    {
        // Also runs when no trouble was drawn.
        journey.Faults.Clear();
        FullDisk.MakeRoom();
    }

    private static string MakeGift(Journey journey) =>
        journey.Server.Run(static world => world.Feature<Links>().MakeGift("regular=10,bomb=1", null));

    /// <summary>While the game loads, nothing in it has a message.</summary>
    private static void ShowMessages(Journey journey, int count)
    {
        // Without this, the factory below would be resolved before the services exist.
        if (!RootServices.Exist)
            return;

        var messages = journey.Resolve<GenericModalFactory>();
        // No frame runs between the messages, so the second is requested right behind the first.
        for (int number = 1; number <= count; number++)
            messages.ShowWithOkButtonOnly("News", $"Message {number}", callback: null);
    }
}
