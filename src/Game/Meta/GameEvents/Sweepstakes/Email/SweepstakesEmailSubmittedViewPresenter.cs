/*
 * Turns clicks on the OK button into an event for the controller. The event is read at each click,
 * so listeners may come and go after initialization.
 */
using Tilewind.App.Contexts;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.GameEvents.Sweepstakes.Email;

public sealed class SweepstakesEmailSubmittedViewPresenter : ModalsViewPresenter, ISweepstakesEmailSubmittedViewPresenter
{
    [Authored]
    internal UiButton _okButton = null!;

    public event Action? OkButtonClicked;

    protected override void OnContextInitialized(IContext context) => _okButton.ReplaceOnClick(() => OkButtonClicked?.Invoke());
}
