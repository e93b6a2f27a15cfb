/*
 * Holds the current profile and local player and is the single entry point to the account,
 * forwarding much of its work to three helpers that share this instance. Init resolves the
 * services, loads the account and only then listens for sync events. SendLoginCommand sends the
 * profile and progress to the backend and hands the answer to the server data helper.
 * SelectRemoteStorage can later replace the local player, while LoadAccount replaces both player
 * and profile, so read them through the properties instead of keeping references.
 */
using Tilewind.App;
using Tilewind.App.Contexts;
using Tilewind.App.Crashes;
using Tilewind.App.Logging;
using Tilewind.App.Messages;
using Tilewind.App.Platform;
using Tilewind.Backend;
using Tilewind.Backend.BrainCloud;
using Tilewind.Backend.Records.Account;
using Tilewind.Backend.Records.Events;
using Tilewind.Backend.Records.Trivia;
using Tilewind.Config;
using Tilewind.Config.Loading;
using Tilewind.Core.Bus;
using Tilewind.Core.Serialization;
using Tilewind.Core.Time;
using Tilewind.Formats.Messages.Rpc;
using Tilewind.Formats.Messages.Save;
using Tilewind.Meta.Trivia;
using Tilewind.Player.Account;
using Tilewind.Player.Database;
using Tilewind.Player.Login;
using Tilewind.Player.Profiles;
using Tilewind.Player.Saving;
using Tilewind.Services.Analytics;
using Tilewind.Services.Analytics.Events;

namespace Tilewind.Player;

/// <inheritdoc cref="IAccountManager"/>
/// <remarks>
/// It loads the account and logs in. <see cref="ServerDataSync"/> exchanges data with the backend, <see cref="AccountSwitcher"/>
/// signs in, signs out and wipes, and <see cref="TeamMembership"/> keeps the team. A restart of the game makes a new instance.
/// </remarks>
public sealed class AccountManager : IAccountManager, IGameMessageListener
{
    private readonly ServerDataSync _serverData;
    private readonly AccountSwitcher _switcher;
    private readonly TeamMembership _team;

    /// <summary>
    /// Init fills these services, so members that use them must not be called before it.
    /// </summary>
    private IPlayerLoginDataReciever _loginDataReceiver = null!;
    private IConfig _config = null!;
    private IConfigsLoader _configsLoader = null!;
    private ProtobufSerializer _protobufSerializer = null!;
    private TimeManager _timeManager = null!;
    private IEventDispatcher _dispatcher = null!;
    private DailyTriviaServerDataHandler _dailyTriviaServerDataHandler = null!;
    private BrainCloudManager _brainCloudManager = null!;
    private ISignInManager _signInManager = null!;
    /// <summary>
    /// Created only after the account has loaded, which is why its users allow for null.
    /// </summary>
    private ProfileUpdater? _profileUpdater;
    private bool _loggedIn;

    /// <summary>
    /// The order matters: the server data helper takes the team helper, and the switcher takes the
    /// server data helper. They receive this instance before it has any services, and get their own
    /// in Init.
    /// </summary>
    public AccountManager()
    {
        _team = new TeamMembership(this);
        _serverData = new ServerDataSync(this, _team);
        _switcher = new AccountSwitcher(this, _serverData);
    }

    public event Action<IPlayer>? ProfileUpdated;

    public event Action? OnAvatarChanged;

    public event Action<string?>? ProfileEmailUpdated;

    /// <summary>
    /// The forwarded events keep their subscribers in the helpers. Those exist from the constructor
    /// on, so subscribing is possible before Init.
    /// </summary>
    public event Action? TeamChanged { add => _team.TeamChanged += value; remove => _team.TeamChanged -= value; }

    public event Action? TeamDataChanged { add => _team.TeamDataChanged += value; remove => _team.TeamDataChanged -= value; }

    public event Action? Authenticated
    {
        add => _serverData.Authenticated += value;
        remove => _serverData.Authenticated -= value;
    }

    public event Action<BCUserRaceData[]?>? RemoteRaceEventsDataUpdated
    {
        add => _serverData.RemoteRaceEventsDataUpdated += value;
        remove => _serverData.RemoteRaceEventsDataUpdated -= value;
    }

    public event Action<BCUserGameEventData[]?>? RemoteEventsDataUpdated
    {
        add => _serverData.RemoteEventsDataUpdated += value;
        remove => _serverData.RemoteEventsDataUpdated -= value;
    }

    public event Action<BCTriviaChallenge?>? TriviaChallengeUpdated
    {
        add => _serverData.TriviaChallengeUpdated += value;
        remove => _serverData.TriviaChallengeUpdated -= value;
    }

    public event Action<bool>? ProfileProcessingStateChanged
    {
        add => _switcher.ProfileProcessingStateChanged += value;
        remove => _switcher.ProfileProcessingStateChanged -= value;
    }

    /// <summary>
    /// LoadAccount puts a new object here, so a reference taken earlier no longer shows the current
    /// profile.
    /// </summary>
    public Profile Profile { get; private set; } = new();

    /// <summary>
    /// Null until LoadAccount has read the save. SelectRemoteStorage swaps in another object.
    /// </summary>
    public IPlayer? LocalPlayer { get; private set; }

    public bool RemoteProgressSelected => _serverData.RemoteProgressSelected;

    public bool JustMigrated => false;

    public bool IsInTeam => Profile.CurrentTeam is not null;

    public bool IsAnyPlatformLoggedIn => _signInManager.IsLoggedIn;

    public bool IsCurrentUserLeaderOrCoLeader => _team.IsCurrentUserLeaderOrCoLeader;

    public BCUserRaceData[]? LastRaceEventData => _serverData.LastRaceEventData;

    public BCUserGameEventData[]? LastGameEventData => _serverData.LastGameEventData;

    public BCTriviaChallenge? LastTriviaChallengeData => _serverData.LastTriviaChallengeData;

    /// <summary>
    /// Looks up the local player on each use, so it follows a replaced player. It throws while no
    /// player is loaded.
    /// </summary>
    private PBPlayer Record => LocalPlayer!.PlayerDO;

    /// <summary>
    /// One scene with a completed task is enough. A missing scene table, a null scene and an empty
    /// task list all count as no progress.
    /// </summary>
    public static bool HasAnyTaskProgress(PBPlayer player) =>
        player.EpisodeScenesProgress?.Values.Any(static scene => scene?.CompletedTasks is { Count: > 0 }) == true;

    /// <summary>Loads the saved game and the profile. It needs no network.</summary>
    public async Task Init(IContext context)
    {
        // LoadAccount below needs the config, the serializer and the time manager, so the services
        // are resolved before it runs.
        _loginDataReceiver = context.Resolve<IPlayerLoginDataReciever>();
        _config = context.Resolve<IConfig>();
        _configsLoader = context.Resolve<IConfigsLoader>();
        _protobufSerializer = context.Resolve<ProtobufSerializer>();
        _timeManager = context.Resolve<TimeManager>();
        _dispatcher = context.Resolve<IEventDispatcher>();
        _dailyTriviaServerDataHandler = context.Resolve<DailyTriviaServerDataHandler>();
        _brainCloudManager = context.Resolve<BrainCloudManager>();
        _signInManager = context.Resolve<ISignInManager>();
        _team.Init(context);
        _serverData.Init(context);
        _switcher.Init(context);
        await LoadAccount();
        // The updater receives this instance once the profile and the player are in place.
        _profileUpdater = new ProfileUpdater(context, this);
        _profileUpdater.MonitorDataUpdated();
        // Both events lead to SendLoginCommand, which requires a local player. Listening before
        // the account has loaded would let an early event fail on null.
        Subscribe();
        _signInManager.InitContext(context);
    }

    /// <summary>True between the local login and <see cref="Logout"/>, whatever the backend has answered.</summary>
    public bool IsLoggedIn() => _loggedIn;

    /// <summary>
    /// Marks the player as logged in on this machine and sends no login request; SendLoginCommand
    /// does that. The flag is set last, so IsLoggedIn still returns false during the first
    /// ScenePreInstantiate call, and an exception there leaves it false.
    /// </summary>
    public void LoginQuillmoor()
    {
        ReportToAnalytics();
        _loginDataReceiver.ScenePreInstantiate();
        _loggedIn = true;
    }

    /// <summary>
    /// Stops reacting to sync and session events, so they cannot start a new login. The profile and
    /// the local player stay loaded, and only Init subscribes again.
    /// </summary>
    public void Logout()
    {
        Unsubscribe();
        _loggedIn = false;
        _serverData.DropPendingData();
    }

    public void Restart()
    {
        CrashLoggerService.Log("AccountManager.Restart");
        Unsubscribe();
        _serverData.Restart();
        // This only lets go of the record. Unlike DeleteLocalPlayerData, it does not remove it
        // from the database.
        Profile.ProfileDataModel = null;
        _profileUpdater?.Destroy();
    }

    /// <summary>
    /// The message carries its own action and applies it to this manager. Other message types are
    /// ignored.
    /// </summary>
    public void OnMessage(IGameMessage message) => (message as AccountManagerMessage)?.Apply(this);

    public void SendLoginCommand(bool applyChangesImmediately, Action<bool>? callback)
    {
        if (Profile.Uid.Length == 0)
        {
            CrashLoggerService.Log("User uid is empty before start Login command");
            MultiDevice.GetUserId();
        }

        // Validation comes before counting because it can lower the count. Stages 1, 0, 2 become
        // 1, 0, 0, so the backend is told of one passed level and not two.
        ValidatePlayerState(LocalPlayer!);
        // The return value is not needed: without level states, progress is the default value, and
        // that is sent.
        TryGetPlayerProgress(LocalPlayer!, out PlayerProgress progress);
        // Captured at the time of the request, because the profile can change before the answer
        // arrives.
        PlayerChoices sentChoices = PlayerChoices.Of(Profile);
        _brainCloudManager.RequestAuthentication(Profile, progress, _signInManager.GetLinkedUserId(), OnSuccess, OnFailure);

        // Success is not reported here. The callback goes along with the answer, and the server
        // data helper decides when to run it, whereas a failed request reports false at once.
        void OnSuccess(BCAuthResponse response) =>
            _serverData.TakeLoginAnswer(response.Data, sentChoices, applyChangesImmediately, () => callback?.Invoke(true));

        void OnFailure() => callback?.Invoke(false);
    }

    /// <summary>
    /// Enforces that no level after an unplayed one has a stage above 0. It corrects the player's
    /// own level states and logs an error for each reset; a missing list is treated as empty.
    /// </summary>
    public void ValidatePlayerState(IPlayer player)
    {
        // Starting at 1 lets the first level have any stage, as it has no predecessor.
        int previousStage = 1;
        foreach (LevelState level in player.PlayerDO.LevelStates ?? [])
        {
            if (previousStage == 0 && level.Stage > 0)
            {
                QzvDebug.LogError(
                    LogCat.Player,
                    $"Invalid level stage for {level.SourceUid} level, it was completed in out of order");
                level.Stage = 0;
            }

            // Reads the stage after a possible reset, so one gap clears everything behind it: 3,
            // 0, 2, 1 becomes 3, 0, 0, 0.
            previousStage = level.Stage;
        }
    }

    /// <summary>
    /// Counts the levels with a stage above 0 and adds the removed ones, which are no longer in the
    /// list. Two passed levels and 5 removed ids give 7. Without any level states it returns false
    /// and the default progress, even if removed ids exist.
    /// </summary>
    public bool TryGetPlayerProgress(IPlayer player, out PlayerProgress progress)
    {
        progress = PlayerProgress.Default;
        if (player.PlayerDO.LevelStates is not { Count: > 0 } levels)
            return false;

        int removed = player.PlayerDO.RemovedLevelStatesIdsList?.Count ?? 0;
        progress = new PlayerProgress(levels.Count(static level => level.Stage > 0) + removed);
        return true;
    }

    public Task TryUpdatePlayer(Action? callback) => _serverData.TryUpdatePlayer(callback);

    public Task<bool> LocalGameSaved(PlayerSavedGame savedGame) => _serverData.Upload(savedGame);

    public void HandleProfileUpdate(BCUpdatedUserProfile update) => _serverData.HandleProfileUpdate(update);

    public void FetchChallenges() => _serverData.FetchChallenges();

    public void SetTrivia(string? triviaId, bool resetTrivia) =>
        _dailyTriviaServerDataHandler.SetCurrentTriviaUidFromServer(triviaId, resetTrivia);

    public void UpdateLastGameEventDataFor(string eventId, Action<BCUserGameEventData>? callback, Action? noEventCallback) =>
        _serverData.UpdateLastGameEventDataFor(eventId, callback, noEventCallback);

    public void SetTeamData(TeamData? teamData, bool lastSocialModalOpening) =>
        _team.SetTeamData(teamData, lastSocialModalOpening);

    public void ChangeNameAndAvatar(string? avatar, string? displayName)
    {
        (string? oldAvatar, string? oldName) = (Profile.Avatar, Profile.DisplayName);
        // Null or empty means "keep the current value". A call with a null avatar and a new name
        // changes only the name: OnAvatarChanged stays silent, and the profile is uploaded once.
        avatar = string.IsNullOrEmpty(avatar) ? oldAvatar : avatar;
        displayName = string.IsNullOrEmpty(displayName) ? oldName : displayName;
        Profile.ChangeNameAndAvatar(avatar, displayName);
        if (avatar != oldAvatar)
            OnAvatarChanged?.Invoke();

        // A call that changes neither value causes no upload.
        if (avatar != oldAvatar || displayName != oldName)
            _serverData.UploadProfile();
    }

    /// <summary>
    /// The saved game holds the counts, and the profile gets a copy of the current one. With a
    /// count of 3 and a total of 10, adding 2 gives 5 and 12.
    /// </summary>
    public void IncrementHelpCount(int amount)
    {
        Record.HelpCount += amount;
        Record.Stats!.TotalHelpsMadeCount += amount;
        Profile.HelpCount = Record.HelpCount;
    }

    /// <summary>
    /// Clears the current count in both places. The total in the statistics stays.
    /// </summary>
    public void ResetHelpCount() => Profile.HelpCount = Record.HelpCount = 0;

    /// <summary>
    /// Can only switch the state on; passing false leaves it as it was.
    /// </summary>
    public void SetSdbState(bool enabled) => Profile.SdbEnabled |= enabled;

    /// <summary>Also notes it in the saved game, because signing out deletes the profile of this computer.</summary>
    public void SetChallengesState(bool enabled)
    {
        // As the flag can only be switched on, passing false to a profile that has it enabled
        // keeps it, and the next line writes true to the saved game.
        Profile.ChallengesEnabled |= enabled;
        Record.ChallengeTriviaState!.ChallengesEnabled = Profile.ChallengesEnabled;
    }

    public IReadOnlyList<AccountType> GetAuthSources() => _signInManager.GetAuthSources();

    public Task<LoginResultData> LoginToPlatform(AccountType accountType) => _switcher.LoginToPlatform(accountType);

    public Task LogoutFromPlatforms() => _switcher.LogoutFromPlatforms();

    public void LogoutFromPlatform(AccountType accountType) => _signInManager.LogOutPlatform(accountType);

    public void ResetProgression() => _switcher.ResetProgression();

    public void DeleteProgression(Action? onSuccess, Action? onFailure) => _switcher.DeleteProgression(onSuccess, onFailure);

    public void DeleteLocalPlayerData()
    {
        // The sign-in state is reset even when there is no profile record to delete.
        _signInManager.Reset();
        if (Profile.ProfileDataModel is not { } record)
            return;

        // A removed record keeps its values, so existing references can still read it.
        Profile.ProfileDataModel = null;
        // Removes just this record. A failure reaches the caller, and by then the profile has
        // already let go of the record.
        DbManager.DropCollection(record);
    }

    public void UpdateEmailAndPhoneNumber(string? email, string? phoneNumber)
    {
        Profile.UpdateEmailAndPhoneNumber(email, phoneNumber);
        RaiseEmailUpdated();
    }

    public void UpdateAppleInfo(string? id, string? familyName, string? givenName, string? email)
    {
        Profile.UpdateAppleInfo(id, familyName, givenName, email);
        RaiseEmailUpdated();
    }

    public void UpdateGoogleInfo(string? id, string? displayName, string? avatar, string? email)
    {
        Profile.UpdateGoogleInfo(id, displayName, avatar, email);
        RaiseEmailUpdated();
    }

    public void UpdateFacebookInfo(string? id, string? name, string? avatar, string? email)
    {
        Profile.UpdateFacebookInfo(id, name, avatar, email);
        RaiseEmailUpdated();
    }

    public void UpdateSignedInfo(string? name, string? avatar, string? email)
    {
        Profile.UpdateSignedInfo(name, avatar, email);
        RaiseEmailUpdated();
    }

    /// <summary>Logs in to the backend as another player, and changes nothing here. If that fails, this player logs in again.</summary>
    internal void LogInAs(string userId, Action<BCAuthData> onSuccess, Action onFailure)
    {
        // The default progress is sent because the local progress belongs to this player, not to
        // the one logging in.
        _brainCloudManager.RequestAuthentication(
            Profile, PlayerProgress.Default, userId, response => onSuccess(response.Data), OnFailure);

        void OnFailure()
        {
            // The new login of this player is only started here. The caller hears of the failure
            // without waiting for its answer.
            SendLoginCommand(applyChangesImmediately: false, callback: null);
            onFailure();
        }
    }

    /// <summary>Loads the saved game and the profile, or makes those of a new player.</summary>
    internal async Task LoadAccount()
    {
        PBPlayer record = await LocalGameSave.LoadAsync(_protobufSerializer);
        _timeManager.ResumeIfDateIsLost(record.SaveTime);
        // Must be set before RestoreChallengesState, which reads the saved game through it.
        LocalPlayer = new Player(record);
        // Starting from an empty profile matters because flags such as ChallengesEnabled can only
        // be switched on. A reused profile would carry them over from the account before.
        Profile = new Profile();
        var loader = new ProfileLoader(_config);
        await loader.LoadOfflineInfo(Profile);
        // Needs the loaded profile, since it reads SdbEnabled and adds to ChallengesEnabled.
        RestoreChallengesState();
        ProfileLoader.CheckDefaultAvatar(Profile);
        loader.CheckDisplayName(Profile);
        // Comes last, so that it works with the profile as the avatar and name checks left it.
        ProfileLoader.SyncPlayerWithProfile(record, Profile);
    }

    /// <summary>Replaces the local player, in memory and in the save file, with the server's copy.</summary>
    /// <param name="player">The server's copy.</param>
    /// <param name="isSameAccount">False if the local player belongs to another account, whose purchases stay there.</param>
    internal async Task SelectRemoteStorage(IPlayer player, bool isSameAccount)
    {
        // Has to happen before LocalPlayer is replaced, while both records are at hand.
        if (isSameAccount && LocalPlayer is { } previous)
            OwedPurchases.Carry(previous.PlayerDO, player.PlayerDO);

        // The services follow the new player before the first wait, so that none of them ever sees a mix of both.
        LocalPlayer = player;
        MultiDevice.ResetOldUserId();
        // Reads the new player's record. The profile object is kept, so challenges already enabled
        // in it stay enabled and are written to the new record as well.
        RestoreChallengesState();
        ProfileUpdated?.Invoke(player);
        ProfileLoader.SyncPlayerWithProfile(player.PlayerDO, Profile);
        // If serializing gives null, nothing is stored, and the new player is in use in memory
        // only.
        if (_protobufSerializer.SerializeToBytes<PBPlayer, GameSerializer>(player.PlayerDO) is { } bytes)
            await LocalGameSave.TryStoreAsync(bytes);
    }

    /// <summary>Corrects what the backend's summary said of the progress, when the local save stays in use.</summary>
    internal void ValidateLevelProgress()
    {
        _profileUpdater?.RefreshHighestPassedLevel();
        Profile.UpdateTrophies(LocalPlayer);
    }

    /// <summary>Reads from the saved game whether challenges are enabled. In older saves, the challenges tell it.</summary>
    private void RestoreChallengesState()
    {
        ChallengeTriviaState state = Record.ChallengeTriviaState!;
        // Any one sign is enough: a save with ChallengesEnabled false but one entry in
        // LastSeenChallengeTime enables them. SdbEnabled counts only for a migrated player. If no
        // sign is found, false is passed, which does not switch off a flag the profile already
        // has.
        SetChallengesState(
            state is { ChallengesEnabled: true } or { LastSeenChallengeTime.Count: > 0 }
            || LocalPlayer!.ChallengesStartedByPlayerUid.Count > 0
            || (LocalPlayer.SdbMigrated && Profile.SdbEnabled));
    }

    /// <summary>
    /// Sends the email the profile holds after the update, not the argument of the update method.
    /// It is raised even if the email stayed the same.
    /// </summary>
    private void RaiseEmailUpdated() => ProfileEmailUpdated?.Invoke(Profile.Email);

    /// <summary>The Apple and Google ids are identity tokens, so analytics gets empty texts in their place.</summary>
    private void ReportToAnalytics() => Analytics.LogEvent(new LoginEvent(
        GetAuthSources(),
        Profile.FacebookId ?? "",
        Profile.FacebookName ?? "",
        appleId: "",
        Profile.AppleGivenName ?? "",
        googleId: "",
        Profile.GoogleDisplayName ?? ""));

    private void Subscribe()
    {
        // Removing the handlers first keeps them registered once if Subscribe runs again.
        // Otherwise one event would start two logins.
        Unsubscribe();
        _dispatcher.AddListener<ForceSyncEvent>(HandleForceSyncEvent);
        _dispatcher.AddListener<SessionRenewEvent>(HandleSessionRenewEvent);
    }

    private void Unsubscribe()
    {
        _dispatcher.RemoveListener<ForceSyncEvent>(HandleForceSyncEvent);
        _dispatcher.RemoveListener<SessionRenewEvent>(HandleSessionRenewEvent);
    }

    private void HandleForceSyncEvent(ForceSyncEvent message) => LoginAgain("Handling Force Sync Event");

    private void HandleSessionRenewEvent(SessionRenewEvent message) => LoginAgain("Handling Session Renew Event");

    /// <summary>
    /// Shared by both events: it requests the configs, then logs in again. Without a callback, no
    /// caller learns the outcome, and the login is told not to apply changes immediately.
    /// </summary>
    private void LoginAgain(string breadcrumb)
    {
        CrashLoggerService.Log(breadcrumb);
        _configsLoader.SendLoadConfigsCommand();
        SendLoginCommand(applyChangesImmediately: false, callback: null);
    }
}
