namespace Tilewind.Meta.GameEvents.Competitions;

/// <summary>An entry of an event leaderboard's display list.</summary>
public class EventLeaderboardItemBase
{
    /// <summary>Selects the row template that shows the entry.</summary>
    public virtual int PrefabIndex => -1;
}
