using Tilewind.Backend.Chat;
using Tilewind.Formats.Messages.Rpc;
using Tilewind.Meta.Social.Teams;

namespace Tilewind.Meta.Social;

/// <summary>Reads and changes the player's team.</summary>
/// <remarks>A completion callback receives whether the call succeeded and, if not, the id of an error text.</remarks>
public interface ISocialManager
{
    /// <summary>Raised after every answer to a fetch, and after every successful change of the team.</summary>
    event Action? CurrentTeamFetched;

    event Action? CanAskLivesUpdated;

    /// <summary>The members of the current team without the player; empty without a team.</summary>
    List<TeamMemberData> TeamMates { get; }

    TeamData? CurrentTeam { get; }

    /// <summary>The team screen charges it, once the team exists.</summary>
    Dictionary<string, long> CreateTeamPrice { get; }

    /// <summary>The last list of suggestions that was not empty.</summary>
    List<TeamPublicInfo> BrowsedTeams { get; }

    bool IsSocialUnlocked { get; }

    /// <summary>Opens the team screen.</summary>
    /// <param name="onHide">
    /// Runs when it closes, and receives whether its close button was used. Otherwise the player is on the way elsewhere.
    /// </param>
    void ShowSocialModal(Action<bool>? onHide = null, bool fromTeamEvent = false);

    void HideSocialModal();

    bool IsTeamMate(string? uid);

    /// <summary>Gives a life to the sender of a request, and coins to the player.</summary>
    void SendHelp(ChatMessage message, Action<bool, string>? callback);

    /// <summary>Claims a shared purchase or a community gift. A failure has no error text.</summary>
    void ClaimIap(ChatMessage message, string productUid, Dictionary<string, int> reward, Action<bool, string>? callback);

    /// <summary>Makes a member an admin, or an admin a plain member.</summary>
    void AdminPlayer(string? teamUid, TeamMemberInfo member, Action<bool, string>? callback);

    void KickPlayer(string? teamUid, TeamMemberInfo member, bool ban, Action<bool, string>? callback);

    void BrowseTeams(Action<List<TeamPublicInfo>, bool, string>? callback);

    void SearchTeams(string searchText, Action<List<TeamPublicInfo>, bool, string>? callback);

    void CreateTeam(TeamCreationData data, Action<bool, string>? callback);

    void EditTeam(TeamCreationData data, Action<bool, string>? callback);

    void JoinTeam(string? teamUid, Action<bool, string>? callback);

    void LeaveTeam(string? teamUid, Action<bool, string>? callback);

    /// <summary>Hands the ownership to a member whom the backend chooses.</summary>
    void ResignTeam(string? teamUid, Action<bool, string>? callback);

    /// <summary>Allows one request for lives, whatever the cooldown and the lives.</summary>
    void SetForceCanAskForLives(bool value);

    bool CanAskForLives();

    /// <summary>In seconds; negative once the cooldown is over.</summary>
    double GetRemainingTimeToAskLives();

    /// <param name="callback">Receives whether the request was posted.</param>
    /// <param name="localMessageId">The placeholder that the posted message confirms.</param>
    void AskForLives(Action<bool>? callback, string? localMessageId);

    bool CanNudgeTeamCoop();

    /// <summary>In seconds; negative once the cooldown is over.</summary>
    double GetRemainingTimeToNudgeTeamEvent();

    void NudgeTeamCoop(Action<bool, string>? callback);

    void MarkAllAsRead();

    void MarkAllIceBreakerAnswersAsRead();

    void FetchTeamData();
}
