using Tilewind.App;
using Tilewind.App.Commands;
using Tilewind.App.Contexts;
using Tilewind.App.Crashes;
using Tilewind.App.Logging;
using Tilewind.App.Platform;
using Tilewind.Backend.BrainCloud;
using Tilewind.Player.Login;
using Tilewind.Player.Saving;

namespace Tilewind.Player.Account;

/// <summary>
/// Runs what changes who plays: signing in with a platform, signing out, and resetting or deleting the account.
/// </summary>
/// <remarks>
/// Each operation ends in a restart of the game, or reports that processing is over and leaves the player as it was.
/// </remarks>
internal sealed class AccountSwitcher(AccountManager account, ServerDataSync serverData)
{
    private IPlayerManager _playerManager = null!;
    private ISignInManager _signInManager = null!;
    private BrainCloudManager _brainCloudManager = null!;
    private ScreenCommandManager _screenCommandManager = null!;
    private IRestartable _restarter = null!;
    private AccountMessages _messages = null!;

    public event Action<bool>? ProfileProcessingStateChanged;

    public void Init(IContext context)
    {
        _playerManager = context.Resolve<IPlayerManager>();
        _signInManager = context.Resolve<ISignInManager>();
        _brainCloudManager = context.Resolve<BrainCloudManager>();
        _screenCommandManager = context.Resolve<ScreenCommandManager>();
        _restarter = context.Resolve<IRestartable>();
        _messages = new AccountMessages(context);
    }

    public async Task<LoginResultData> LoginToPlatform(AccountType accountType)
    {
        ProfileProcessingStateChanged?.Invoke(true);
        LoginResultData result = await _signInManager.LogInAsync(accountType);
        if (result.Cancelled)
            UserLoginCancel();
        else if (result.Success)
            UserDidLogin(accountType);
        else
            UserLoginError(result.Error);

        return result;
    }

    public async Task LogoutFromPlatforms()
    {
        ProfileProcessingStateChanged?.Invoke(true);
        if (_signInManager.IsLoggedIn && !await TryUploadCurrentGame())
        {
            ResetLoginState();
            _messages.ShowLogoutFailed();
            return;
        }

        string error = _signInManager.LogOut();
        if (error.Length > 0)
        {
            UserLoginError(error);
            return;
        }

        CrashLoggerService.Log("AccountManager: User did logout");
        await _signInManager.TrySignInAnonymouslyAsync();
        await UserDidLogout();
    }

    public void ResetProgression()
    {
        BeginWipe();
        _brainCloudManager.ResetProgression(RestartAsNewPlayer, CancelWipe);
    }

    public void DeleteProgression(Action? onSuccess, Action? onFailure)
    {
        BeginWipe();
        _brainCloudManager.DeleteProgression(OnDeleted, OnFailed);

        void OnDeleted()
        {
            onSuccess?.Invoke();
            _signInManager.Reset();
            RestartAsNewPlayer();
        }

        void OnFailed()
        {
            onFailure?.Invoke();
            CancelWipe();
        }
    }

    private void UserDidLogin(AccountType accountType)
    {
        CrashLoggerService.Log("AccountManager.UserDidLogin");
        string oldId = account.Profile.Uid;
        string newId = _signInManager.GetLinkedUserId() is { Length: > 0 } linkedId ? linkedId : oldId;
        ServerDataSync.ShouldRestartIfProfileChanged = false;
        MultiDevice.SetOldUserId(oldId);
        MultiDevice.SetUserId(newId);
        account.UpdateSignedInfo(_signInManager.CurrentDisplayName, _signInManager.CurrentAvatar, _signInManager.CurrentEmail);
        if (oldId.Length > 0 && oldId == newId && account.Profile.IsDirty)
            serverData.UploadProfile(() => LoginPlatformAndRestart(OnLoginFailed));
        else
            LoginPlatformAndRestart(OnLoginFailed);

        void OnLoginFailed()
        {
            // The login is sent again when the network returns; the restart must follow then.
            ServerDataSync.ShouldRestartIfProfileChanged = true;
            ResetLoginState();
            _messages.ShowLoginFailed(accountType);
        }
    }

    private async Task UserDidLogout()
    {
        CrashLoggerService.Log("AccountManager.UserDidLogout");
        MultiDevice.ResetPlayer();
        ResetPlayer.ResetLocalPlayer();
        _brainCloudManager.Logout();
        if (ResetPlayer.ShouldNotRestart)
        {
            ResetLoginState();
            return;
        }

        // Nothing is saved between a wipe and the restart, so the restart comes whatever the login does.
        await account.LoadAccount();
        LoginPlatformAndRestart(onFailure: serverData.RestartGame);
    }

    /// <summary>Returns true when the backend has the current game, or has shown that it holds a better one.</summary>
    private async Task<bool> TryUploadCurrentGame()
    {
        if (account.RemoteProgressSelected)
            return true;

        (_, PlayerSavedGame savedGame) = await _playerManager.TryToSave(force: true);
        var isUploaded = new TaskCompletionSource<bool>();
        await serverData.Upload(savedGame, isUploaded.SetResult);
        return await isUploaded.Task;
    }

    private void LoginPlatformAndRestart(Action onFailure)
    {
        CommandBase command = SceneTransitionCommandFactory.LoginAndRestartCommand();
        command.CommandDoneEvent += (status, _) =>
        {
            if (status == CommandStatus.Failure)
                onFailure();
        };
        _screenCommandManager.PushCmd(command);
    }

    private void BeginWipe()
    {
        ProfileProcessingStateChanged?.Invoke(true);
        serverData.AreUploadsStopped = true;
    }

    private void CancelWipe()
    {
        serverData.AreUploadsStopped = false;
        ResetLoginState();
    }

    private void RestartAsNewPlayer()
    {
        ResetPlayer.ResetLocalPlayer();
        _brainCloudManager.Logout();
        _restarter.Restart(logout: true);
    }

    private void UserLoginError(string error)
    {
        QzvDebug.LogError(LogCat.Login, $"Login FAILED arg={error}");
        ResetLoginState();
    }

    private void UserLoginCancel() => ResetLoginState();

    private void ResetLoginState() => ProfileProcessingStateChanged?.Invoke(false);
}
