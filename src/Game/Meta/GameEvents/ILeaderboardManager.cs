using Tilewind.Ui.Modals;

namespace Tilewind.Meta.GameEvents;

/// <summary>Knows the scores of the player and of others.</summary>
public interface ILeaderboardManager
{
    /// <summary>Forgets what this machine keeps of them.</summary>
    void ResetLeaderboards();

    void ShowLeaderboard(string tab, ShowMode showMode);
}
