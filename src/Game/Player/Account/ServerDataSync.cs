using Tilewind.App.Commands;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.App.Platform;
using Tilewind.Backend.BrainCloud;
using Tilewind.Backend.Records.Account;
using Tilewind.Backend.Records.Events;
using Tilewind.Backend.Records.Trivia;
using Tilewind.Config;
using Tilewind.Core.Serialization;
using Tilewind.Formats.Messages.Save;
using Tilewind.Player.Saving;
using Tilewind.Services.DeepLinks;

namespace Tilewind.Player.Account;

/// <summary>Uploads local saves, and applies what the backend answers to a login or an upload.</summary>
/// <remarks>
/// The client never compares saves: a server copy in an answer always replaces the local one. An answer without a copy is applied
/// at once. One with a copy waits for the next screen change, unless the login asked for it at once, and holds back all saves and
/// uploads until then.
/// </remarks>
internal sealed class ServerDataSync(AccountManager account, TeamMembership team)
{
    private IConfig _config = null!;
    private ProtobufSerializer _protobufSerializer = null!;
    private BrainCloudManager _brainCloudManager = null!;
    private DeepLinkExecutionManager _deepLinkExecutionManager = null!;
    private ScreenCommandManager _screenCommandManager = null!;
    private PlayerAuthData? _serverAuthDataToUpdate;
    private PlayerGameData? _serverGameDataToUpdate;

    /// <summary>What the player had chosen when the login was sent; null if it was sent for another player.</summary>
    private PlayerChoices? _sentChoices;

    public event Action<BCUserRaceData[]?>? RemoteRaceEventsDataUpdated;

    public event Action<BCUserGameEventData[]?>? RemoteEventsDataUpdated;

    public event Action<BCTriviaChallenge?>? TriviaChallengeUpdated;

    public event Action? Authenticated;

    public bool RemoteProgressSelected { get; private set; }

    /// <summary>
    /// Set while the backend wipes the account, which a later upload would bring back, or logs in another player, whose game it
    /// would replace.
    /// </summary>
    public bool AreUploadsStopped { get; set; }

    public BCUserRaceData[]? LastRaceEventData { get; private set; }

    public BCUserGameEventData[]? LastGameEventData { get; private set; }

    public BCTriviaChallenge? LastTriviaChallengeData { get; private set; }

    /// <summary>
    /// True from a sign-in to another account until that account's game has come; the one in use is still the old account's.
    /// </summary>
    internal static bool IsSwitchingAccounts =>
        MultiDevice.GetOldUserId() is { Length: > 0 } oldUserId && oldUserId != MultiDevice.GetUserId();

    private bool CanUpload =>
        !RemoteProgressSelected && !AreUploadsStopped && !ResetPlayer.IsPlayerResetInThisSession && !IsSwitchingAccounts;

    public void Init(IContext context)
    {
        _config = context.Resolve<IConfig>();
        _protobufSerializer = context.Resolve<ProtobufSerializer>();
        _brainCloudManager = context.Resolve<BrainCloudManager>();
        _deepLinkExecutionManager = context.Resolve<DeepLinkExecutionManager>();
        _screenCommandManager = context.Resolve<ScreenCommandManager>();
    }

    public void DropPendingData() => (_serverAuthDataToUpdate, _serverGameDataToUpdate) = (null, null);

    public void Restart()
    {
        AreUploadsStopped = true;
        (LastRaceEventData, LastGameEventData, LastTriviaChallengeData) = (null, null, null);
    }

    public void RestartGame() => _screenCommandManager.PushCmd(new RestartGameCommand());

    public void TakeLoginAnswer(
        BCAuthData data, PlayerChoices? sentChoices, bool applyChangesImmediately, Action callback)
    {
        _config.UpdateBrainCloudConfigOverrides(data.GlobalProperties);
        _serverAuthDataToUpdate = new PlayerAuthData(data);
        _sentChoices = sentChoices;
        _serverGameDataToUpdate = new PlayerGameData(data.GameData, data.AdminGifts, data.AdminGiftData);
        UpdateLocalPlayerWithServerData(applyChangesImmediately, callback);
    }

    public async Task TryUpdatePlayer(Action? callback)
    {
        RemoteProgressSelected = false;
        bool isSameAccount = !IsSwitchingAccounts;
        bool isLoggedIn = TryProcessPlayerAuthenticationData();
        await TryProcessPlayerGameData(isSameAccount);
        if (isLoggedIn)
            MultiDevice.ResetOldUserId();

        callback?.Invoke();
    }

    /// <summary>Returns whether the backend has taken the save.</summary>
    /// <param name="savedGame">Dropped if a server copy replaces the player before the upload is on its way.</param>
    public async Task<bool> Upload(PlayerSavedGame savedGame)
    {
        if (!CanUpload || savedGame.Bytes is not { } bytes)
            return false;

        var isTaken = new TaskCompletionSource<bool>();
        IPlayer? player = account.LocalPlayer;
        LocalGameSave.MarkRemoteSavingInProgress(true);
        string gameData = await Background.Run(() => Convert.ToBase64String(SaveCompression.Compress(bytes)));
        if (savedGame.CouldGetProgress && CanUpload && account.LocalPlayer == player)
            _brainCloudManager.SaveProgress(savedGame.PlayerProgress, account.Profile, gameData, OnAnswer, OnFailure);
        else
            OnFailure();

        return await isTaken.Task;

        void OnAnswer(BCSaveProgressResponse answer)
        {
            LocalGameSave.MarkRemoteSavingInProgress(false);
            try
            {
                TakeSaveAnswer(answer.Response);
            }
            finally
            {
                isTaken.SetResult(true);
            }
        }

        void OnFailure()
        {
            LocalGameSave.MarkRemoteSavingInProgress(false);
            isTaken.SetResult(false);
        }
    }

    /// <summary>Sends the profile without the save. The answer is ignored, so the profile stays dirty.</summary>
    public void UploadProfile() =>
        _brainCloudManager.SaveProgress(PlayerProgress.Default, account.Profile, gameData: null, success: null, failure: null);

    /// <summary>Asks what the opponents in challenges have done. The backend tells that in its answer to a profile.</summary>
    public void FetchChallenges()
    {
        if (!CanUpload)
            return;

        // It stays dirty, because it can change before the answer.
        account.Profile.IsDirty = true;
        _brainCloudManager.SaveProgress(PlayerProgress.Default, account.Profile, gameData: null, OnAnswer, failure: null);

        void OnAnswer(BCSaveProgressResponse answer)
        {
            if (CanUpload && answer.Response?.UpdateProfile is { } update)
                TakeChallenges(update.TriviaChallenge);
        }
    }

    public void HandleProfileUpdate(BCUpdatedUserProfile update)
    {
        TakeChallenges(update.TriviaChallenge);
        account.Profile.IsDirty = false;
    }

    public void UpdateLastGameEventDataFor(string eventId, Action<BCUserGameEventData>? callback, Action? noEventCallback)
    {
        _brainCloudManager.GetSingleEventRemoteData(
            eventId, OnAnswer, static () => QzvDebug.LogError(LogCat.General, "Failed to fetch data for game event"));

        void OnAnswer(BCGameEventUpdateResponse answer)
        {
            if (answer.Response?.GameEventData is not { } data || LastGameEventData is not { } events)
            {
                noEventCallback?.Invoke();
                return;
            }

            int index = Array.FindIndex(events, known => known.EventId == data.EventId);
            if (index < 0)
                return;

            events[index] = data;
            callback?.Invoke(data);
        }
    }

    private void TakeChallenges(BCTriviaChallenge? snapshot)
    {
        LastTriviaChallengeData = snapshot;
        TriviaChallengeUpdated?.Invoke(snapshot);
    }

    private void TakeSaveAnswer(BCSaveProgressDataResponse? answer)
    {
        // An answer that comes after the wipe belongs to a player who is gone.
        if (ResetPlayer.IsPlayerResetInThisSession)
            return;

        if (answer?.SaveGame is { } save)
            _serverGameDataToUpdate = new PlayerGameData(save.GameData, save.AdminGifts, save.AdminGiftData);

        UpdateLocalPlayerWithServerData(applyChangesImmediately: false, callback: null);
        if (answer?.UpdateProfile is { } update)
            HandleProfileUpdate(update);
    }

    private void UpdateLocalPlayerWithServerData(bool applyChangesImmediately, Action? callback)
    {
        RemoteProgressSelected = true;
        if (_serverGameDataToUpdate is { HasServerCopy: true } && !applyChangesImmediately)
            callback?.Invoke();
        else
            TryUpdatePlayer(callback).Forget();
    }

    /// <summary>Returns whether there was a login to apply.</summary>
    private bool TryProcessPlayerAuthenticationData()
    {
        if (_serverAuthDataToUpdate is not { } data)
            return false;

        _serverAuthDataToUpdate = null;
        PlayerChoices choices = PlayerChoices.Of(account.Profile);
        PlayerChoices sentChoices = _sentChoices ?? choices;
        account.Profile.UpdateFromBrainCloudResponse(data);

        // The answer does not know what the player has chosen since the login was sent.
        if ((choices.Avatar, choices.DisplayName) != (sentChoices.Avatar, sentChoices.DisplayName))
            account.ChangeNameAndAvatar(choices.Avatar, choices.DisplayName);

        // A new account has no summary to take the id from. With the former id, its next login would look like a switch.
        if (data.IsNewUser)
            account.Profile.Uid = MultiDevice.GetUserId();

        LastRaceEventData = data.RaceEventData;
        RemoteRaceEventsDataUpdated?.Invoke(LastRaceEventData);
        LastGameEventData = data.GameEventData;
        RemoteEventsDataUpdated?.Invoke(LastGameEventData);
        TakeChallenges(data.TriviaChallengeData);
        if (choices.TeamUid == sentChoices.TeamUid)
            team.UpdateTeamWithServerData(data.TeamData);

        Authenticated?.Invoke();
        return true;
    }

    private async Task TryProcessPlayerGameData(bool isSameAccount)
    {
        if (_serverGameDataToUpdate is not { } data)
            return;

        _serverGameDataToUpdate = null;
        BCAdminGiftData? texts = data.AdminGiftData;
        _deepLinkExecutionManager.SetAdminGifts(data.AdminGifts, texts?.Title, texts?.Message, texts?.RewardTitle);
        if (!data.HasServerCopy || TryDecode(data.GameData!) is not { } record)
        {
            account.ValidateLevelProgress();
            return;
        }

        var player = new Player(record);
        account.ValidatePlayerState(player);
        await account.SelectRemoteStorage(player, isSameAccount);
    }

    /// <summary>Logs a damaged copy and returns null, so that the local game stays in use.</summary>
    private PBPlayer? TryDecode(string gameData)
    {
        try
        {
            byte[] bytes = SaveCompression.Decompress(Convert.FromBase64String(gameData));

            // Every uploaded save has level states. A copy without them was cut off.
            return _protobufSerializer.DeserializeBytes<PBPlayer, GameSerializer>(bytes) is { LevelStates.Count: > 0 } record
                ? record
                : throw new InvalidDataException("It holds no saved game.");
        }
        catch (Exception failure) when (failure is FormatException or InvalidDataException)
        {
            QzvDebug.LogError(LogCat.Player, $"The server's copy of the save is damaged: {failure.Message}");
            return null;
        }
    }
}
