/*
 * Sorts milestone targets into colours and power-ups, translates them into tile kinds and
 * analytics names, and answers questions about a milestone's progress and reward. The level
 * manager tests for a colour before it looks for the tile kind in a level, and the modal's
 * presenter uses the same test to choose texts and pictures.
 */
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Meta.GameEvents.Collecting;

public static class CollectionGameEventExtensions
{
    /// <summary>
    /// Relies on the order of the enum: Red is 1 and White is 6, so a value inserted between them
    /// would count as a colour.
    /// </summary>
    public static bool IsGoalColorTile(this MilestoneTarget target) =>
        target is >= MilestoneTarget.Red and <= MilestoneTarget.White;

    /// <summary>
    /// None is 0 and so belongs to neither group.
    /// </summary>
    public static bool IsGoalPowerUp(this MilestoneTarget target) =>
        target is >= MilestoneTarget.Bomb and <= MilestoneTarget.Propeller;

    /// <summary>
    /// Power-ups give None, just as a missing target does, so test IsGoalColorTile first.
    /// </summary>
    public static TileKinds ToTileKind(this MilestoneTarget target) => target switch
    {
        MilestoneTarget.Red => TileKinds.Red,
        MilestoneTarget.Green => TileKinds.Green,
        MilestoneTarget.Blue => TileKinds.Blue,
        MilestoneTarget.Purple => TileKinds.Purple,
        MilestoneTarget.Yellow => TileKinds.Yellow,
        MilestoneTarget.White => TileKinds.White,
        _ => TileKinds.None,
    };

    /// <summary>Returns the analytics family of a reward for this target.</summary>
    public static string ToFamilyName(this MilestoneTarget target) => target switch
    {
        MilestoneTarget.Red => "collection_red",
        MilestoneTarget.Green => "collection_green",
        MilestoneTarget.Blue => "collection_blue",
        MilestoneTarget.Purple => "collection_purple",
        MilestoneTarget.Yellow => "collection_yellow",
        MilestoneTarget.White => "collection_white",
        MilestoneTarget.Bomb => "collection_bomb",
        MilestoneTarget.ColorBomb => "collection_colorBomb",
        MilestoneTarget.LineBreaker => "collection_lineBreaker",
        MilestoneTarget.Propeller => "collection_propeller",
        _ => "collection_error",
    };

    /// <summary>
    /// The match is case-sensitive, and null gives false.
    /// </summary>
    public static bool IsInventoryBooster(this string? rewardUid) =>
        rewardUid is "linecrush" or "horizontal" or "shovel" or "vertical" or "lightningstrike" or "bomb" or "propeller";

    /// <summary>
    /// A collection milestone that starts at 100 with a goal of 50 is reached at 150, since 150 -
    /// 100 &gt;= 50.
    /// </summary>
    public static bool IsReachedAt(this IGameEventMilestone milestone, int totalScore) =>
        milestone.GetRelativeScore(totalScore) >= milestone.GetGoal();

    /// <summary>Returns the content of a gift box, or else the single reward; empty for a milestone without one.</summary>
    public static Dictionary<string, int> GetReward(this IGameEventMilestone milestone) =>
        milestone.GiftBoxContent ?? (milestone.RewardUid is { } uid ? new() { [uid] = milestone.RewardNumber } : []);
}
