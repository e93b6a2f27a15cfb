/*
 * Controls the leaderboard modal that CompetitionModals opens; setting it up marks the given event
 * clean, so an event is required.
 */
using Tilewind.Ui.Modals;
using Tilewind.Ui.Modals.Messages;

namespace Tilewind.Meta.GameEvents.Competitions;

/// <summary>Shows a competition's league group.</summary>
public sealed class EventLeaderboardModalController : BaseModalsController<IComingSoonModalViewPresenter>
{
    public void Setup(CompetitionGameEvent gameEvent, Action<EventLeaderboardCallbackCode, bool>? closeCallback) =>
        gameEvent.MarkClean();
}
