using Tilewind.Player.Login;
using Tilewind.Player.Saving;

namespace Tilewind.Player;

/// <summary>Keeps the player's account in step with the server.</summary>
public interface IAccountManager
{
    event Action? TeamChanged;

    event Action<string?>? ProfileEmailUpdated;

    Profile Profile { get; }

    /// <summary>Null until the saved game is loaded.</summary>
    IPlayer? LocalPlayer { get; }

    /// <summary>The game begins anew with what the server has, so that nothing of this machine is saved any more.</summary>
    bool RemoteProgressSelected { get; }

    /// <summary>Brings the player up to date and then calls back. After a failure nobody is called.</summary>
    Task TryUpdatePlayer(Action? callback, bool shouldRestart);

    /// <summary>Where the player is signed in.</summary>
    IReadOnlyList<AccountType> GetAuthSources();

    /// <summary>The server's answers no longer concern this player.</summary>
    void Logout();

    /// <summary>Takes back levels that were won out of order.</summary>
    void ValidatePlayerState(IPlayer player);

    bool TryGetPlayerProgress(IPlayer player, out PlayerProgress progress);

    /// <summary>Hands the saved game to the server.</summary>
    Task LocalGameSaved(PlayerSavedGame savedGame);

    bool IsInTeam { get; }

    bool IsAnyPlatformLoggedIn { get; }

    bool IsCurrentUserLeaderOrCoLeader { get; }

    bool JustMigrated { get; }

    void LoginQuillmoor();

    void SetTrivia(string? triviaId, bool resetTrivia);

    void ChangeNameAndAvatar(string? avatar, string? displayName);

    void IncrementHelpCount(int amount);

    void ResetHelpCount();

    void ResetProgression();

    void SetSdbState(bool enabled);

    void SetChallengesState(bool enabled);

    void UpdateEmailAndPhoneNumber(string? email, string? phoneNumber);

    void Restart();

    void DeleteLocalPlayerData();
}
