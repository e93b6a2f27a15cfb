/*
 * Ends a league change announcement as soon as it is set up.
 */
using Tilewind.Ui.Modals;
using Tilewind.Ui.Modals.Messages;

namespace Tilewind.Meta.GameEvents.Competitions;

/// <summary>Announces the player's new league.</summary>
public sealed class CompetitionEventPromotionDemotionModalController : BaseModalsController<IComingSoonModalViewPresenter>
{
    /// <summary>
    /// Runs the callback before returning, whatever the change; null is skipped.
    /// </summary>
    public void Setup(LeagueChangeMessageType change, GameEventBase gameEvent, Action? closeCallback) => closeCallback?.Invoke();
}
