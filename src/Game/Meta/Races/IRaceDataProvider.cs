namespace Tilewind.Meta.Races;

/// <summary>Tells races how far the player has come.</summary>
public interface IRaceDataProvider
{
    /// <summary>Returns the sort order of the highest level passed; 0 before the first.</summary>
    float GetHighestLevelSortOrder();
}
