using Tilewind.Backend.Records.Account;
using Tilewind.Backend.Records.Events;
using Tilewind.Backend.Records.Trivia;
using Tilewind.Formats.Messages.Rpc;
using Tilewind.Player.Login;
using Tilewind.Player.Saving;

namespace Tilewind.Player;

/// <summary>Owns the player's saved game and profile, and keeps both in step with the backend.</summary>
/// <remarks>
/// Both load from this computer alone, so the game can be played offline. The backend login runs in the background.
/// </remarks>
public interface IAccountManager
{
    /// <summary>
    /// Raised when a server copy of the save has replaced <see cref="LocalPlayer"/>. Code that keeps a part of the old player
    /// must rebind to the new one.
    /// </summary>
    event Action<IPlayer>? ProfileUpdated;

    event Action? OnAvatarChanged;

    /// <summary>Raised when the player joined, switched, left or was removed from a team.</summary>
    event Action? TeamChanged;

    /// <summary>Raised when the team's name or icon changed, just before the profile holds the new data.</summary>
    event Action? TeamDataChanged;

    /// <summary>Raised with <see cref="Profile.Email"/> after every update that may have changed it.</summary>
    event Action<string?>? ProfileEmailUpdated;

    event Action<BCUserRaceData[]?>? RemoteRaceEventsDataUpdated;

    event Action<BCUserGameEventData[]?>? RemoteEventsDataUpdated;

    event Action<BCTriviaChallenge?>? TriviaChallengeUpdated;

    /// <summary>Raised when the data of a backend login has been applied.</summary>
    event Action? Authenticated;

    /// <summary>
    /// Raised with true when a sign-in, sign-out, reset or deletion begins, and with false if it ends without a restart.
    /// </summary>
    event Action<bool>? ProfileProcessingStateChanged;

    Profile Profile { get; }

    /// <summary>Null until the saved game is loaded.</summary>
    IPlayer? LocalPlayer { get; }

    /// <summary>True while a server copy waits to replace the local save. Nothing is saved or uploaded meanwhile.</summary>
    bool RemoteProgressSelected { get; }

    /// <summary>Conditions may ask for it. No account of this game is migrated from another service, so it is false.</summary>
    bool JustMigrated { get; }

    bool IsInTeam { get; }

    bool IsAnyPlatformLoggedIn { get; }

    bool IsCurrentUserLeaderOrCoLeader { get; }

    /// <summary>The race data that the backend last sent, for services that start after the login; null until then.</summary>
    BCUserRaceData[]? LastRaceEventData { get; }

    /// <inheritdoc cref="LastRaceEventData"/>
    BCUserGameEventData[]? LastGameEventData { get; }

    /// <inheritdoc cref="LastRaceEventData"/>
    BCTriviaChallenge? LastTriviaChallengeData { get; }

    /// <summary>The local login, which builds the services of the running game. It does not wait for the backend.</summary>
    void LoginQuillmoor();

    /// <summary>Stops reacting to the backend and drops the server data that waits.</summary>
    void Logout();

    /// <summary>Lets go of everything when the game restarts. The profile has no record afterwards.</summary>
    void Restart();

    /// <summary>Logs in to the backend once.</summary>
    /// <param name="applyChangesImmediately">False lets a server copy of the save wait for the next screen change.</param>
    /// <param name="callback">Receives whether it succeeded.</param>
    void SendLoginCommand(bool applyChangesImmediately, Action<bool>? callback);

    /// <summary>Applies the server data that waits, then calls back, also when the data was damaged.</summary>
    Task TryUpdatePlayer(Action? callback);

    /// <summary>Takes back levels that were won out of order.</summary>
    void ValidatePlayerState(IPlayer player);

    /// <summary>Returns false for a player without level states.</summary>
    bool TryGetPlayerProgress(IPlayer player, out PlayerProgress progress);

    /// <summary>Uploads a save, and returns whether the backend has taken it. A failed upload is not repeated.</summary>
    Task<bool> LocalGameSaved(PlayerSavedGame savedGame);

    /// <summary>Takes the backend's acknowledgement of an uploaded profile.</summary>
    void HandleProfileUpdate(BCUpdatedUserProfile update);

    /// <summary>Asks the backend for <see cref="LastTriviaChallengeData"/>, as opponents may have moved.</summary>
    void FetchChallenges();

    /// <summary>Hands the server's daily trivia question to the trivia feature.</summary>
    void SetTrivia(string? triviaId, bool resetTrivia);

    /// <summary>
    /// Refreshes one entry of <see cref="LastGameEventData"/>. Neither callback comes after a failure or for an unknown event.
    /// </summary>
    void UpdateLastGameEventDataFor(string eventId, Action<BCUserGameEventData>? callback, Action? noEventCallback);

    /// <summary>Stores the player's team. Refreshed data that no longer lists the player counts as leaving the team.</summary>
    /// <param name="teamData">Null for no team.</param>
    /// <param name="lastSocialModalOpening">Whether the player joined from the popup; only analytics is told.</param>
    void SetTeamData(TeamData? teamData, bool lastSocialModalOpening);

    /// <summary>An empty argument keeps the current value. What is new goes to the backend at once.</summary>
    void ChangeNameAndAvatar(string? avatar, string? displayName);

    /// <summary>The caller marks the player dirty.</summary>
    void IncrementHelpCount(int amount);

    /// <summary>The caller marks the player dirty.</summary>
    void ResetHelpCount();

    /// <summary>Once the win-streak booster is on, it stays on.</summary>
    void SetSdbState(bool enabled);

    /// <summary>Once challenges are on, they stay on.</summary>
    void SetChallengesState(bool enabled);

    /// <summary>The platforms that are linked to the account.</summary>
    IReadOnlyList<AccountType> GetAuthSources();

    /// <summary>Signs in with a platform. On success the game restarts, in the account that the platform is linked to.</summary>
    Task<LoginResultData> LoginToPlatform(AccountType accountType);

    /// <summary>
    /// Uploads the save, signs out and restarts with a new player. If the upload fails, it says so and changes nothing.
    /// </summary>
    Task LogoutFromPlatforms();

    /// <summary>Signs out of the platform's own client. The platform stays linked to the account.</summary>
    void LogoutFromPlatform(AccountType accountType);

    /// <summary>Resets the progress on the backend and, if that succeeds, restarts with a new player.</summary>
    void ResetProgression();

    /// <summary>Deletes the account on the backend and, if that succeeds, restarts with a new player.</summary>
    void DeleteProgression(Action? onSuccess, Action? onFailure);

    /// <summary>Removes the profile record and signs out of the identity service.</summary>
    void DeleteLocalPlayerData();

    void UpdateEmailAndPhoneNumber(string? email, string? phoneNumber);

    void UpdateAppleInfo(string? id, string? familyName, string? givenName, string? email);

    void UpdateGoogleInfo(string? id, string? displayName, string? avatar, string? email);

    void UpdateFacebookInfo(string? id, string? name, string? avatar, string? email);
}
