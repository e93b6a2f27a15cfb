namespace Tilewind.Formats.Messages.Rpc;

/// <summary>The times that the boards cover.</summary>
[Flags]
public enum LeaderboardCategory
{
    LeaderboardCategoryNone = 0,
    LeaderboardCategoryGlobal = 1,
    LeaderboardCategoryWeekly = 2,
    LeaderboardCategoryAll = 3,
}
