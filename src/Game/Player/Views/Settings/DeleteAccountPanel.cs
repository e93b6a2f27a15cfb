/*
 * Leads the player through the deletion of the account as a small state machine: Default, Warning,
 * Done. Enabling the object rewires the buttons and returns to Default; ShowState switches the
 * pages. The first yes moves to Warning, the second asks the account manager to delete, and its
 * success callback shows Done, whose button restarts the game with a logout.
 */
using Tilewind.App;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Player.Account;
using Tilewind.Ui;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Widgets;

namespace Tilewind.Player.Views.Settings;

/// <summary>
/// Asks twice inside the settings modal, and then deletes the account. Every opening begins with the first question.
/// </summary>
public sealed class DeleteAccountPanel : ContextedUiBehaviour
{
    [Authored]
    internal UiButton _closeButton = null!;

    [Authored]
    internal UiButton _yesButton = null!;

    [Authored]
    internal UiButton _noButton = null!;

    [Authored]
    internal UiButton _doneButton = null!;

    [Authored]
    internal SceneObject _confirmationPanel = null!;

    [Authored]
    internal SceneObject _warningPanel = null!;

    [Authored]
    internal SceneObject _donePanel = null!;

    [Authored]
    internal SceneObject _yesNoButtonHolder = null!;

    private IRestartable _restarter = null!;
    private AccountMessages _messages = null!;
    private IAccountManager _accountManager = null!;
    private DeleteState _deleteState;

    private enum DeleteState
    {
        Default = 0,
        Warning = 1,
        Done = 3,
    }

    private IModalsAnimation Motion => SceneObject.Get<IModalsAnimation>()!;

    protected override void InitWithContextInternal(IContext context)
    {
        _restarter = context.Resolve<IRestartable>();
        _messages = new AccountMessages(context);
        _accountManager = context.Resolve<IAccountManager>();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        LazyInit();
        // This runs at every enabling, so the handlers are replaced rather than added; added ones
        // would pile up with each opening.
        _closeButton.ReplaceOnClick(Close);
        _noButton.ReplaceOnClick(Close);
        _yesButton.ReplaceOnClick(Confirm);
        _doneButton.ReplaceOnClick(Done);
        ShowState(DeleteState.Default);
    }

    private void ShowState(DeleteState state)
    {
        _deleteState = state;
        _confirmationPanel.SetActive(state == DeleteState.Default);
        _warningPanel.SetActive(state == DeleteState.Warning);
        _donePanel.SetActive(state == DeleteState.Done);
        // Both questions share the yes and no buttons. The last page has only its own button.
        _yesNoButtonHolder.SetActive(state != DeleteState.Done);

        // The panel takes no taps while it opens, so a double tap on yes cannot answer both questions.
        Motion.Show();
    }

    /// <summary>
    /// The object is switched off only once the hiding motion has ended, so the motion stays
    /// visible. The next activation goes through OnEnabled again.
    /// </summary>
    private void Close() => Motion.Hide(() => SceneObject.SetActive(false));

    private void Confirm()
    {
        // The connection is checked at both answers, and without one the panel closes, so the
        // player has to start again from the first question.
        if (!_messages.RequireConnection())
            Close();
        else if (_deleteState == DeleteState.Default)
            ShowState(DeleteState.Warning);
        else
            _accountManager.DeleteProgression(
                OnDeleted, static () => QzvDebug.LogError(LogCat.General, "Account Deletion Failed!"));
    }

    private void OnDeleted()
    {
        ShowState(DeleteState.Done);
        ResetPlayer.ShouldNotRestart = true;
    }

    private void Done()
    {
        _restarter.Restart(logout: true);
        FrameTime.Scale = 1;
    }
}
