using Tilewind.App.Contexts;
using Tilewind.Core.Connectivity;
using Tilewind.Player.Login;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;

namespace Tilewind.Player.Account;

/// <summary>The message modals of the account operations.</summary>
internal sealed class AccountMessages(IContext context)
{
    private readonly GenericModalFactory _modals = context.Resolve<GenericModalFactory>();
    private readonly ILocalizationManager _texts = context.Resolve<ILocalizationManager>();

    /// <summary>Returns whether the internet is reachable, and shows the no-connection modal if it is not.</summary>
    public bool RequireConnection()
    {
        if (!ConnectivityStatusManager.ConnectivityReachable)
            _modals.ShowNoConnectionModal();

        return ConnectivityStatusManager.ConnectivityReachable;
    }

    /// <summary>Asks before an action that needs the internet. The connection is checked before asking and again on OK.</summary>
    public void ConfirmOnline(string titleId, string textId, string actionTextId, Action onConfirmed)
    {
        if (!RequireConnection())
            return;

        _modals.ShowLossWarning(_texts.getLocalizedText(titleId), _texts.getLocalizedText(textId), actionTextId, button =>
        {
            if (button == GenericModalFactory.OkButton && RequireConnection())
                onConfirmed();
        });
    }

    /// <summary>Asks whether another game may replace the one on this computer.</summary>
    /// <param name="accountType">The platform whose account has the other game.</param>
    /// <param name="level">The highest level that would be lost.</param>
    public Task<bool> ConfirmReplacement(AccountType accountType, int level)
    {
        var answer = new TaskCompletionSource<bool>();
        _modals.ShowLossWarning(
            _texts.getLocalizedText("LOGIN_REPLACES_TITLE"),
            _texts.getLocalizedTextWithArgs("LOGIN_REPLACES_DESCRIPTION", accountType, level),
            "LOGIN_REPLACES_CONFIRM",
            button => answer.TrySetResult(button == GenericModalFactory.OkButton));
        return answer.Task;
    }

    /// <summary>Tells that the server has refused to reset or delete the account.</summary>
    public void ShowUnchanged() => Show("ACCOUNT_UNCHANGED_TITLE", _texts.getLocalizedText("ACCOUNT_UNCHANGED_DESCRIPTION"));

    public void ShowLoginFailed(AccountType accountType) =>
        Show("GENERIC_LOGIN_FAILED_TITLE", _texts.getLocalizedTextWithArgs("GENERIC_LOGIN_FAILED_DESCRIPTION", accountType));

    public void ShowLogoutFailed() => Show("LOGOUT_FAILED_TITLE", _texts.getLocalizedText("LOGOUT_FAILED_DESCRIPTION"));

    private void Show(string titleId, string text) =>
        _modals.ShowWithOkCloseButton(_texts.getLocalizedText(titleId), text, callback: null, autocloseOnOk: true);
}
