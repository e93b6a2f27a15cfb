namespace Tilewind.Match3.Model.Levels;

/// <summary>Provides the order of the levels.</summary>
public interface ILevelsOrderingManager
{
    /// <summary>The name that the player sees; empty for a missing level.</summary>
    string GetLevelName(string? levelUid);

    bool HasLevel(string? levelUid);

    /// <summary>Returns less than 0 when A is played before B. A missing level comes before every other one.</summary>
    int CompareLevels(string? levelUidA, string? levelUidB);

    /// <summary>Returns the distance between two levels in the order of all levels. Null stands for place 0.</summary>
    int GetLevelsDifference(string? levelUidA, string? levelUidB);

    /// <summary>Returns the level's position among all levels; a missing level sorts last.</summary>
    float GetLevelSortOrder(string? levelUid);

    /// <summary>Returns the uid of the next level; empty for the last level of a location.</summary>
    string GetNextLevelUid(string levelUid);

    /// <summary>Returns the uid of the previous level; empty for the first level of a location.</summary>
    string GetPreviousLevelUid(string levelUid);

    bool IsLevelAFurtherThanLevelB(string? levelUidA, string? levelUidB, bool orEqual);

    /// <param name="levelUid">A name that ends in a number.</param>
    /// <param name="location">Empty for the main progression.</param>
    /// <param name="number">From 1 on.</param>
    bool TryParseLevelUid(string? levelUid, out string location, out int number);
}
