namespace Tilewind.Meta.Races;

/// <summary>Provides the player's level progress to races.</summary>
public interface IRaceDataProvider
{
    /// <summary>Returns the sort order of the highest level passed; 0 before the first.</summary>
    float GetHighestLevelSortOrder();
}
