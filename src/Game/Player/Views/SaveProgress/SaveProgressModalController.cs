/*
 * Connects the save-progress view to the account manager. Each showing subscribes to the view's
 * events and passes it a fresh map of linked platforms; hiding undoes the subscriptions and saves
 * the user settings. Sign-in checks the connection, awaits the platform and redraws the view on
 * success, while both kinds of sign-out first ask through AccountMessages. Taps that can have no
 * effect are answered by a floating text at the control.
 */
using Tilewind.App.Contexts;
using Tilewind.Player.Account;
using Tilewind.Player.Login;
using Tilewind.Services.Settings;
using Tilewind.Ui.Modals;
using Tilewind.Ui.OverlayDialogs;

namespace Tilewind.Player.Views.SaveProgress;

/// <summary>Lets the player secure the progress by signing in with a platform, and sign out again.</summary>
public sealed class SaveProgressModalController : BaseModalsController<ISaveProgressViewPresenter>
{
    private IAccountManager _accountManager = null!;
    private UserSettings _userSettings = null!;
    private AccountMessages _messages = null!;
    private IOverlayDialogManager _overlayDialogManager = null!;

    /// <summary>Whether an offered platform is linked.</summary>
    private bool _isLoggedIn;

    protected override void OnInitializeByContext(IContext context)
    {
        base.OnInitializeByContext(context);
        _accountManager = context.Resolve<IAccountManager>();
        _userSettings = context.Resolve<UserSettings>();
        _messages = new AccountMessages(context);
        _overlayDialogManager = context.Resolve<IOverlayDialogManager>();
    }

    protected override void OnShow()
    {
        base.OnShow();
        Subscribe();
        ShowPlatforms();
    }

    protected override void OnHide()
    {
        base.OnHide();
        Unsubscribe();
        _isLoggedIn = false;
        _userSettings.Save();
    }

    private void ShowPlatforms()
    {
        IReadOnlyList<AccountType> linked = _accountManager.GetAuthSources();
        // Only active types become keys, so a linked platform that is not offered does not count.
        // With Facebook and Google active and only Google linked, the map is Facebook false,
        // Google true, and _isLoggedIn becomes true.
        var isLinkedByPlatform = AccountTypeExtensions.GetAllActiveTypes().ToDictionary(static type => type, linked.Contains);
        _isLoggedIn = isLinkedByPlatform.ContainsValue(true);
        View!.Setup(_accountManager.Profile, isLinkedByPlatform);
    }

    private void Subscribe()
    {
        // Removing the handlers first keeps one subscription per event even when the modal is
        // shown twice without a hide between; otherwise one tap would run its handler twice.
        Unsubscribe();
        View!.OnCustomExitButton += HideModal;
        View.OnPlatformLoginClicked += HandlePlatformLoginClick;
        View.OnPlatformAlreadyLoggedInClicked += HandleAlreadyLoggedInClick;
        View.OnPlatformLogoutClicked += HandlePlatformLogoutClick;
        View.OnLogoutClicked += HandleLogoutClick;
    }

    private void Unsubscribe()
    {
        if (View is null)
            return;

        View.OnCustomExitButton -= HideModal;
        View.OnPlatformLoginClicked -= HandlePlatformLoginClick;
        View.OnPlatformAlreadyLoggedInClicked -= HandleAlreadyLoggedInClick;
        View.OnPlatformLogoutClicked -= HandlePlatformLogoutClick;
        View.OnLogoutClicked -= HandleLogoutClick;
    }

    private void HandlePlatformLoginClick(AccountType accountType)
    {
        if (_messages.RequireConnection())
            LogInAsync(accountType).Forget();
    }

    private async Task LogInAsync(AccountType accountType)
    {
        LoginResultData result = await _accountManager.LoginToPlatform(accountType);
        // A sign-in that the player cancelled ends silently, with neither an error message nor a
        // redraw.
        if (!result.Cancelled)
            PlatformLoggedInCallback(result.Success, accountType);
    }

    private void PlatformLoggedInCallback(bool isSuccess, AccountType accountType)
    {
        // The modal may have been hidden while the sign-in was awaited. A failure is reported even
        // then, but the view is redrawn only if it is still visible.
        if (!isSuccess)
            _messages.ShowLoginFailed(accountType);
        else if (IsVisible())
            ShowPlatforms();
    }

    private void HandleAlreadyLoggedInClick(Transform control) =>
        _overlayDialogManager.ShowFloatingText(control, "PLATFORM_ALREADY_LOGGED_IN");

    private void HandlePlatformLogoutClick(AccountType accountType)
    {
        // A platform needs its own confirmation text here before it can be signed out. Any other
        // type throws before a question is shown.
        string textId = accountType switch
        {
            AccountType.Google => "GOOGLE_LOGOUT_CONFIRMATION",
            AccountType.Facebook => "FB_LOGOUT_CONFIRMATION",
            AccountType.Apple => "APPLE_LOGOUT_CONFIRMATION",
            _ => throw new ArgumentException($"Account type {accountType} is not handled"),
        };
        _messages.ConfirmOnline(
            "FB_LOGOUT_TITLE", textId, "LOGOUT_CONFIRM", () => _accountManager.LogoutFromPlatform(accountType));
    }

    private void HandleLogoutClick(Transform control)
    {
        // The flag dates from the last ShowPlatforms call, so this choice agrees with the enabled
        // or disabled look that the view got then.
        if (_isLoggedIn)
            _messages.ConfirmOnline("GENERIC_LOGOUT_TITLE", "GENERIC_LOGOUT_CONFIRMATION", "LOGOUT_CONFIRM", Logout);
        else
            _overlayDialogManager.ShowFloatingText(control, "NOT_LOGGED_IN_YET");
    }

    private void Logout() => _accountManager.LogoutFromPlatforms().Forget();
}
