/*
 * Keeps one climb counter for each leaderboard category, in plain fields that start at zero.
 * Reading and writing both go through DeltaOf, which maps a category to its field, so a new
 * category needs a field, a case there and a place in SetZeros.
 */
namespace Tilewind.Meta.Leaderboards;

/// <summary>How many places the player or team has climbed in each leaderboard since it was last shown.</summary>
public sealed class RanksDeltas
{
    private int _deltaPlayersWorld;
    private int _deltaPlayersCountry;
    private int _deltaPlayersWeekly;
    private int _deltaTeamsWorld;
    private int _deltaTeamsCountry;

    /// <exception cref="ArgumentOutOfRangeException">The category is unknown.</exception>
    public int GetDelta(string category) => DeltaOf(category);

    /// <exception cref="ArgumentOutOfRangeException">The category is unknown.</exception>
    public void SetDelta(string category, int value) => DeltaOf(category) = value;

    public void SetZeros() =>
        _deltaPlayersWorld = _deltaPlayersCountry = _deltaPlayersWeekly = _deltaTeamsWorld = _deltaTeamsCountry = 0;

    /// <summary>
    /// Returns a reference to the field and not its value, which lets GetDelta read and SetDelta
    /// assign through the same switch. Setting TeamsWorld to 3 changes _deltaTeamsWorld alone.
    /// </summary>
    private ref int DeltaOf(string category)
    {
        switch (category)
        {
            case LeaderboardFilterTypes.PlayersWeekly:
                return ref _deltaPlayersWeekly;
            case LeaderboardFilterTypes.PlayersWorld:
                return ref _deltaPlayersWorld;
            case LeaderboardFilterTypes.PlayersCountry:
                return ref _deltaPlayersCountry;
            case LeaderboardFilterTypes.TeamsWorld:
                return ref _deltaTeamsWorld;
            case LeaderboardFilterTypes.TeamsCountry:
                return ref _deltaTeamsCountry;
            default:
                throw new ArgumentOutOfRangeException(nameof(category), category, null);
        }
    }
}
