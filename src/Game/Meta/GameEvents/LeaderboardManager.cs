using Tilewind.Player.Profiles;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.GameEvents;

/// <summary>Keeps no scores on this machine.</summary>
public sealed class LeaderboardManager : ILeaderboardManager
{
    public void UpdateLocalPlayerState(LocalPlayerUpdateData data, bool silentHandling)
    {
        // There are no rows to update.
    }

    public bool IsTrophiesUnlocked => false;

    public void ResetLeaderboards()
    {
        // There are none to forget.
    }

    public void ShowLeaderboard(string tab, ShowMode showMode)
    {
    }

    public void HideLeaderboard()
    {
    }

    public (string Category, int Status) GetCategoryBasedOnNotifications(string defaultCategory) => (defaultCategory, 0);
}
