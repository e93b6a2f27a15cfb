namespace Tilewind.Meta.GameEvents;

/// <summary>Keeps no scores on this machine.</summary>
public sealed partial class LeaderboardManager : ILeaderboardManager
{
    public void ResetLeaderboards()
    {
        // There are none to forget.
    }
}
