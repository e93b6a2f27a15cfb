/*
 * Holds the descriptive part of a team as an observable record that compares by value.
 * BCTeamData.ToTeamData copies its members into the game's team record, and
 * BCGroupLeaderboardEntry includes it in its own equality and hash. A change to a member here
 * therefore also changes how the leaderboard row compares.
 */
namespace Tilewind.Backend.Records.Teams;

/// <summary>A team's public summary, which the backend stores with the group.</summary>
public sealed class BCGroupSummaryData : ObservableRecord
{
    public string? Description { get; set => Set(ref field, value); }

    public int RequiredLevel { get; set => Set(ref field, value); }

    public string? Icon { get; set => Set(ref field, value); }

    /// <summary>
    /// ToTeamData passes a null on unchanged; its "US" fallback applies to members, not to the
    /// team.
    /// </summary>
    public string? Country { get; set => Set(ref field, value); }

    /// <summary>Kept by the backend.</summary>
    public int GroupActivity { get; set => Set(ref field, value); }

    public override bool Equals(object? obj) =>
        obj is BCGroupSummaryData other
        && Description == other.Description
        && RequiredLevel == other.RequiredLevel
        && Icon == other.Icon
        && Country == other.Country
        && GroupActivity == other.GroupActivity;

    public override int GetHashCode() => HashCode.Combine(Description, RequiredLevel, Icon, Country, GroupActivity);
}
