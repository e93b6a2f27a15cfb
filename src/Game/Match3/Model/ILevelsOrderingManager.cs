namespace Tilewind.Match3.Model;

/// <summary>Knows the order of the levels.</summary>
public partial interface ILevelsOrderingManager
{
    /// <param name="levelUid">A name that ends in a number.</param>
    /// <param name="location">Empty for the main progression.</param>
    /// <param name="number">From 1 on.</param>
    bool TryParseLevelUid(string? levelUid, out string location, out int number);

    /// <summary>Empty for the first level of a location.</summary>
    string GetPreviousLevelUid(string levelUid);

    /// <summary>Empty for the last level of a location.</summary>
    string GetNextLevelUid(string levelUid);
}
