using Tilewind.Player.Profiles;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.GameEvents;

/// <summary>Knows the scores of the player and of others.</summary>
public interface ILeaderboardManager
{
    /// <summary>Puts the player's new progress into the player's own rows.</summary>
    /// <param name="data">The progress.</param>
    /// <param name="silentHandling">True leaves ranks and views as they are.</param>
    void UpdateLocalPlayerState(LocalPlayerUpdateData data, bool silentHandling);

    bool IsTrophiesUnlocked { get; }

    /// <summary>Forgets what this machine keeps of them.</summary>
    void ResetLeaderboards();

    void ShowLeaderboard(string tab, ShowMode showMode);

    void HideLeaderboard();

    /// <summary>The leaderboard that has news, or else the given one, with the number on its badge.</summary>
    (string Category, int Status) GetCategoryBasedOnNotifications(string defaultCategory);
}
