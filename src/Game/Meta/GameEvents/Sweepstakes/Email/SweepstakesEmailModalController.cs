/*
 * Takes an address from the view's submit event through a format check, a connectivity check and a
 * confirmation modal before it writes it to the profile. Setup supplies the milestone and the
 * close callback, so it has to run before the player submits. A refusal shakes the input field and
 * leaves this modal open for another try. Only a stored address hides it and opens the thanks
 * modal, which takes over the close callback.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Core.Connectivity;
using Tilewind.Core.Text;
using Tilewind.Meta.GameEvents.Sweepstakes.MilestoneModal;
using Tilewind.Player;
using Tilewind.Services.Analytics;
using Tilewind.Services.Analytics.Events;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Modals.Messages;
using Tilewind.Ui.OverlayDialogs;

namespace Tilewind.Meta.GameEvents.Sweepstakes.Email;

/// <summary>Asks for an e-mail address, has it confirmed, and stores it in the profile.</summary>
/// <remarks>The address goes into no analytics event and no log.</remarks>
public sealed class SweepstakesEmailModalController : EventBaseModalsController<ISweepstakesEmailViewPresenter>
{
    private IAccountManager _accountManager = null!;
    private IGameEventResourceManager _gameEventResourceManager = null!;
    private IOverlayDialogManager _overlayDialogManager = null!;
    private Action? _closeCallback;
    /// <summary>
    /// Holds the view model's MilestoneNumber, which selects the banner and title and is appended
    /// to the analytics events.
    /// </summary>
    private int _milestoneIndex;

    /// <param name="closeCallback">Runs once the thanks for a stored address have been closed, and not otherwise.</param>
    public void Setup(SweepstakesMilestoneViewModel viewModel, Action? closeCallback)
    {
        (_milestoneIndex, _closeCallback) = (viewModel.MilestoneNumber, closeCallback);
        SceneObject? banner =
            _gameEventResourceManager.FindBanner(viewModel.EventUid, GameEventResKeys.EmailMilestoneBanner, _milestoneIndex);
        // The view is dereferenced inside the callback because it may not exist yet when Setup is
        // called.
        DoWhenReady(() => View!.Setup(banner, _milestoneIndex, viewModel.DefaultEmail));
    }

    public override void DisposeContext()
    {
        base.DisposeContext();
        View?.SubmitEmailButtonPressedEvent -= Submit;
        // A modal disposed before an address was stored thus drops the callback without running
        // it.
        _closeCallback = null;
    }

    protected override void OnInitializeByContext(IContext context)
    {
        base.OnInitializeByContext(context);
        _accountManager = context.Resolve<IAccountManager>();
        _gameEventResourceManager = context.Resolve<IGameEventResourceManager>();
        _overlayDialogManager = context.Resolve<IOverlayDialogManager>();
    }

    protected override void OnShow()
    {
        base.OnShow();
        // Removing the handler first keeps a single subscription if the modal is shown again; with
        // two, one press would ask for confirmation twice.
        View!.SubmitEmailButtonPressedEvent -= Submit;
        View.SubmitEmailButtonPressedEvent += Submit;
    }

    protected override void OnHide()
    {
        base.OnHide();
        View?.SubmitEmailButtonPressedEvent -= Submit;
    }

    /// <summary>
    /// The format is checked before the connection, so a malformed address is reported as such even
    /// when offline.
    /// </summary>
    private void Submit(string email)
    {
        if (!RegexUtilities.IsValidEmail(email))
            Refuse(SweepstakesInvalidInputType.InvalidEmail);
        else if (!ConnectivityStatusManager.ConnectivityReachable)
            Refuse(SweepstakesInvalidInputType.NoConnection);
        else
            AskToConfirm(email);
    }

    /// <summary>
    /// The view chooses the anchor and the text id, and this controller supplies the dialog manager
    /// that shows them.
    /// </summary>
    private void Refuse(SweepstakesInvalidInputType reason) =>
        View!.ShowInvalidInput(reason, (anchor, textId) => _overlayDialogManager.ShowFloatingText(anchor, textId));

    /// <summary>
    /// The message gets the escaped address, so that characters in it are not read as rich text
    /// markup, while Confirm gets the address as typed. Rejecting runs no callback, so nothing is
    /// stored and the e-mail modal stays.
    /// </summary>
    private void AskToConfirm(string email)
    {
        var question = ModalsBuilder.CreateModalView<ConfirmationModalController>(ModalsType.ConfirmationModal)!;
        question.Setup(
            View!.EmailConfirmTitleId,
            View.EmailConfirmMessageId,
            View.EmailConfirmButtonId,
            View.EmailRejectButtonId,
            () => Confirm(email),
            onReject: null,
            RichText.Escape(email));
        question.ShowModal();
    }

    private void Confirm(string email)
    {
        if (!TryStore(email))
        {
            Refuse(SweepstakesInvalidInputType.NotStored);
            return;
        }

        Hide();
        var thanks = ModalsBuilder.CreateModalView<SweepstakesEmailSubmittedModalController>(ModalsType.SweepstakesSubmitModal)!;
        // The callback is handed over instead of invoked, so it waits until the thanks modal has
        // hidden. Clearing the field afterwards keeps this controller from passing it on twice.
        thanks.OnHideEvent += _closeCallback;
        _closeCallback = null;
        thanks.ShowModal();
    }

    private bool TryStore(string email)
    {
        try
        {
            Profile profile = _accountManager.Profile;
            // The update sets both values, so the current phone number is passed back to keep it.
            profile.UpdateEmailAndPhoneNumber(email, profile.PhoneNumber);
            Report(DauInteractions.Sweepstakes.EmailInputSuccess, item: "");
            return true;
        }
        catch (Exception failure)
        {
            // An exception message may quote the address, so it is replaced, ignoring case, before
            // the reason goes to analytics and the log.
            string reason = failure.Message.Replace(email, "[address]", StringComparison.OrdinalIgnoreCase);
            Report(DauInteractions.Sweepstakes.EmailInputFailure, reason);
            QzvDebug.LogError(LogCat.General, $"Exception when saving email: {reason} {failure.StackTrace}");
            return false;
        }
    }

    private void Report(string category, string item) => Analytics.LogEvent(
        new DauInteractionsEvent(
            category, DauInteractions.Sweepstakes.SweepstakesReward + _milestoneIndex, item, notifierStatus: 0));
}
