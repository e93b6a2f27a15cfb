using Tilewind.App;
using Tilewind.App.Commands;
using Tilewind.App.Contexts;
using Tilewind.App.Crashes;
using Tilewind.App.Logging;
using Tilewind.App.Platform;
using Tilewind.Backend.BrainCloud;
using Tilewind.Backend.Records.Account;
using Tilewind.Formats.Messages.Identity;
using Tilewind.Player.Login;
using Tilewind.Player.Saving;

namespace Tilewind.Player.Account;

/// <summary>
/// Runs what changes who plays: signing in with a platform, signing out, and resetting or deleting the account.
/// </summary>
/// <remarks>
/// Nothing is replaced or wiped before the server holds the newest game of the player who leaves, and that player stays until the
/// next one is logged in. Only then does the game restart. Any failure before reports that processing is over, and leaves the
/// player as it was. Linking a platform to the current player needs no restart.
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
        string userId = account.Profile.Uid;
        Action takeBackPlatformInfo = account.Profile.RememberPlatformInfo();
        LoginResultData result = await _signInManager.LogInAsync(accountType);
        if (result.OtherUser is { } otherUser)
            result = await ChangeUser(accountType, otherUser);

        // The game restarts for another player.
        if (result.Success && account.Profile.Uid != userId)
            return result;

        if (result.Success)
        {
            UserDidLogin();
            return result;
        }

        takeBackPlatformInfo();
        if (result.Cancelled)
            UserLoginCancel();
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

    private async Task<LoginResultData> ChangeUser(AccountType accountType, IdentityReply otherUser)
    {
        string userId = otherUser.User!.DisplayName;
        if (userId.Length == 0 || userId == account.Profile.Uid)
        {
            _signInManager.SwitchTo(otherUser);
            return new LoginResultData(Success: true);
        }

        // After a reset, the player's own platform account still leads to the former, empty game account.
        bool? hasGame = await _brainCloudManager.HasSavedGameAsync(userId, account.Profile);
        if (hasGame == false)
            return await _signInManager.TakeOverAsync(otherUser, account.Profile.Uid);

        if (hasGame is null)
            return new LoginResultData(Error: "the other account can't be looked up");

        // Without a linked platform, nobody can come back to the current game.
        int level = Profile.GetTrophiesBasedOnLevelStates(account.LocalPlayer!.PlayerDO);
        if (!_signInManager.IsLoggedIn && level > 0)
        {
            ResetLoginState();
            if (!await _messages.ConfirmReplacement(accountType, level))
                return new LoginResultData(Cancelled: true);

            ProfileProcessingStateChanged?.Invoke(true);
        }

        if (!await TryUploadCurrentGame())
            return new LoginResultData(Error: "the current game can't be stored on the server");

        // From here on the server would take an upload for the other player's game.
        serverData.AreUploadsStopped = true;
        var isLoggedIn = new TaskCompletionSource<bool>();
        account.LogInAs(userId, TakePlaceOfPlayer, OnFailure);
        return await isLoggedIn.Task
            ? new LoginResultData(Success: true)
            : new LoginResultData(Error: "the login to the backend failed");

        void OnFailure()
        {
            serverData.AreUploadsStopped = false;
            isLoggedIn.SetResult(false);
        }

        void TakePlaceOfPlayer(BCAuthData data)
        {
            MultiDevice.SetOldUserId(account.Profile.Uid);
            MultiDevice.SetUserId(userId);
            _signInManager.SwitchTo(otherUser);
            account.Profile.KeepPlatformInfoOf(accountType);
            account.Profile.ChallengesEnabled = false;
            serverData.TakeLoginAnswer(data, sentChoices: null, applyChangesImmediately: true, () =>
            {
                UpdateSignedInfo();
                serverData.RestartGame();
                isLoggedIn.SetResult(true);
            });
        }
    }

    private void UserDidLogin()
    {
        CrashLoggerService.Log("AccountManager.UserDidLogin");
        UpdateSignedInfo();
        if (account.Profile.IsDirty)
            serverData.UploadProfile();

        ResetLoginState();
    }

    private void UpdateSignedInfo() => account.UpdateSignedInfo(
        _signInManager.CurrentDisplayName, _signInManager.CurrentAvatar, _signInManager.CurrentEmail);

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
        LoginPlatformAndRestart();
    }

    /// <summary>Returns true when the backend has the current game, or has shown that it holds a better one.</summary>
    private async Task<bool> TryUploadCurrentGame()
    {
        if (account.RemoteProgressSelected)
            return true;

        (_, PlayerSavedGame savedGame) = await _playerManager.TryToSave(force: true);
        return await serverData.Upload(savedGame);
    }

    private void LoginPlatformAndRestart()
    {
        CommandBase command = SceneTransitionCommandFactory.LoginAndRestartCommand();
        command.CommandDoneEvent += (status, _) =>
        {
            if (status == CommandStatus.Failure)
                serverData.RestartGame();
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
        _messages.ShowUnchanged();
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
