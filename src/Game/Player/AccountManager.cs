using Tilewind.App;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.App.Messages;
using Tilewind.App.Platform;
using Tilewind.Backend;
using Tilewind.Backend.BrainCloud;
using Tilewind.Core.Serialization;
using Tilewind.Formats.Messages.Rpc;
using Tilewind.Formats.Messages.Save;
using Tilewind.Player.Login;
using Tilewind.Player.Saving;

namespace Tilewind.Player;

/// <summary>The account of a player whom only this machine knows.</summary>
public sealed class AccountManager : IAccountManager
{
    private IPlayerLoginDataReciever _loginReceiver = null!;
    private BrainCloudManager _brainCloudManager = null!;
    private ISignInManager _signInManager = null!;

    public event Action? TeamChanged;

    public Profile Profile { get; private set; } = new();

    /// <summary>No sign-in brings an address.</summary>
    public event Action<string?>? ProfileEmailUpdated
    {
        add { }
        remove { }
    }

    public bool LoggedIn { get; private set; }

    public IPlayer? LocalPlayer { get; private set; }

    public bool RemoteProgressSelected => false;

    /// <summary>Also loads the saved game.</summary>
    public Task Init(IContext context)
    {
        _loginReceiver = context.Resolve<IPlayerLoginDataReciever>();
        _signInManager = context.Resolve<ISignInManager>();
        _brainCloudManager = context.Resolve<BrainCloudManager>();
        context.Resolve<IEventDispatcher>().AddListener<SessionRenewEvent>(OnSessionRenew);
        Profile.Uid = MultiDevice.GetUserId();
        return LoadPlayer(context.Resolve<ProtobufSerializer>());
    }

    public void SendLoginCommand(bool applyChangesImmediately, Action? callback) => LoginAsync(callback).Forget();

    public Task TryUpdatePlayer(Action? callback, bool shouldRestart)
    {
        callback?.Invoke();
        return Task.CompletedTask;
    }

    /// <summary>Forgets the player; the next start makes a new one.</summary>
    public void DeleteLocalPlayerData()
    {
        Profile = new Profile();
        _signInManager.Reset();
    }

    public void SetTeamData(TeamData? team, bool joinedFromPopup)
    {
        Profile.CurrentTeam = team;
        TeamChanged?.Invoke();
    }

    public void Restart() => Logout();

    public void Logout() => LoggedIn = false;

    public IReadOnlyList<AccountType> GetAuthSources() => _signInManager.GetAuthSources();

    private void OnSessionRenew(SessionRenewEvent message) => SendLoginCommand(applyChangesImmediately: false, callback: null);

    private async Task LoginAsync(Action? callback)
    {
        TryGetPlayerProgress(LocalPlayer!, out PlayerProgress progress);
        _brainCloudManager.RequestAuthentication(Profile, progress, null, null, null);
        await Frames.Next();
        if (!LoggedIn)
            _loginReceiver.ScenePreInstantiate();

        LoggedIn = true;
        callback?.Invoke();
    }

    public void ValidatePlayerState(IPlayer player)
    {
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

            previousStage = level.Stage;
        }
    }

    public bool TryGetPlayerProgress(IPlayer player, out PlayerProgress progress)
    {
        progress = PlayerProgress.Default;
        if (player.PlayerDO.LevelStates is not { Count: > 0 } levels)
            return false;

        int removed = player.PlayerDO.RemovedLevelStatesIdsList?.Count ?? 0;
        progress = new PlayerProgress(levels.Count(static level => level.Stage > 0) + removed);
        return true;
    }

    /// <summary>No server keeps the game: it stays on this machine.</summary>
    public Task LocalGameSaved(PlayerSavedGame savedGame) => Task.CompletedTask;

    public bool IsInTeam => Profile.CurrentTeam is not null;

    public bool IsAnyPlatformLoggedIn => false;

    public bool IsCurrentUserLeaderOrCoLeader => false;

    public bool JustMigrated => false;

    public void LoginQuillmoor()
    {
    }

    public void SetTrivia(string? triviaId, bool resetTrivia)
    {
    }

    public void ChangeNameAndAvatar(string? avatar, string? displayName)
    {
    }

    public void IncrementHelpCount(int amount)
    {
    }

    public void ResetHelpCount()
    {
    }

    public void ResetProgression()
    {
    }

    public void SetSdbState(bool enabled)
    {
    }

    public void SetChallengesState(bool enabled)
    {
    }

    public void UpdateEmailAndPhoneNumber(string? email, string? phoneNumber)
    {
    }

    private async Task LoadPlayer(ProtobufSerializer serializer) =>
        LocalPlayer = new Player(await LocalGameSave.LoadAsync(serializer));
}
