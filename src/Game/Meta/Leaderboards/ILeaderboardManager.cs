using Tilewind.App.Contexts;
using Tilewind.Player.Profiles;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Leaderboards;

/// <summary>Keeps the five leaderboards that <see cref="LeaderboardFilterTypes"/> names.</summary>
public interface ILeaderboardManager
{
    /// <summary>Raised when a fetch has ended, with new rows or without.</summary>
    event Action? ScoresLoaded;

    /// <summary>The server has answered a fetch in this run.</summary>
    bool GotAtLeastOneResponse { get; }

    bool IsTrophiesUnlocked { get; }

    /// <summary>Call it with the context of the running game.</summary>
    void Init(IContext context);

    /// <summary>Fetches all leaderboards after the start or after a level, unless one is loading.</summary>
    void LoadScores();

    void ClearLastSeenRanks(string category);

    bool HasData(string category);

    /// <summary>Whether some leaderboard has finished loading and has a row of the player or the player's team.</summary>
    bool HasValidDataInAnyCategory();

    /// <summary>Returns -1 without an own row, and 0 for an unknown category.</summary>
    int GetOwnPlayerRankPosition(string category);

    /// <summary>Returns the live rows; clone them before changing them.</summary>
    FilteredScoresData GetFilteredScoresData(string category);

    bool HasWeeklyRewardForCurrentOwnPosition();

    /// <summary>Returns -1 if the category or the row is missing.</summary>
    int GetOtherPlayerRankPosition(string category, string? userId);

    /// <summary>Applies the player's new progress to their rows in the world and country leaderboards.</summary>
    /// <param name="data">The progress.</param>
    /// <param name="silentHandling">True leaves the last seen ranks and the badges as they are.</param>
    void UpdateLocalPlayerState(LocalPlayerUpdateData data, bool silentHandling);

    RanksDeltas GetLastDeltas();

    /// <summary>Drops the rows of the weekly tournament and their stored record.</summary>
    void ResetWeeklyData();

    /// <param name="affectUi">True updates the last seen ranks and the badges with the answer.</param>
    void ReloadWeeklyData(bool affectUi);

    /// <inheritdoc cref="ReloadWeeklyData"/>
    void ReloadAllData(bool affectUi);

    /// <summary>Returns the leaderboard that has news, or else the given one, with the number on its badge.</summary>
    (string Category, int Status) GetCategoryBasedOnNotifications(string defaultCategory);

    /// <summary>Opens the leaderboards on a category, if they are unlocked.</summary>
    void ShowLeaderboard(string tab, ShowMode showMode);

    /// <summary>Opens the leaderboards and logs that as an automatic popup.</summary>
    void AutoShowLeaderboard(string tab, ShowMode showMode);

    void HideLeaderboard();

    /// <summary>Removes every subscription.</summary>
    void Restart();

    /// <summary>Drops all leaderboards from the local database.</summary>
    void ResetLeaderboards();
}
