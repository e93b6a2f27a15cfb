namespace Tilewind.Meta.Races;

/// <summary>Provides the player's level progress to races, and prepares their joins.</summary>
public interface IRaceDataProvider
{
    /// <summary>Returns the sort order of the highest level passed; 0 before the first.</summary>
    float GetHighestLevelSortOrder();

    /// <summary>Saves that a join is under way, if it brings a reward. The request may leave once the task has completed.</summary>
    Task PrepareJoinAsync(RaceEvent race);
}
