using Tilewind.Ui.Modals;

namespace Tilewind.Meta.GameEvents;

/// <summary>Keeps no scores on this machine.</summary>
public sealed class LeaderboardManager : ILeaderboardManager
{
    public void ResetLeaderboards()
    {
        // There are none to forget.
    }

    public void ShowLeaderboard(string tab, ShowMode showMode)
    {
    }
}
