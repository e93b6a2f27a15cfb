/*
 * Marks the competition clean as soon as the modal is set up, whichever mode or callback it is
 * given.
 */
using Tilewind.Ui.Modals;
using Tilewind.Ui.Modals.Messages;

namespace Tilewind.Meta.GameEvents.Competitions;

/// <summary>Explains a competition.</summary>
public sealed class CompetitionEventGenericModalController : BaseModalsController<IComingSoonModalViewPresenter>
{
    public void Setup(CompetitionEventOpeningMode mode, CompetitionGameEvent gameEvent, Action<bool>? closeCallback) =>
        gameEvent.MarkClean();
}
