/*
 * Sorts milestone targets into colours and boosters, and turns a colour into its tile kind.
 */
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Meta.GameEvents;

public static class CollectionGameEventExtensions
{
    /// <summary>
    /// Relies on the order of the enum: only colours may stand between Red and White.
    /// </summary>
    public static bool IsGoalColorTile(this MilestoneTarget target) =>
        target is >= MilestoneTarget.Red and <= MilestoneTarget.White;

    public static bool IsGoalPowerUp(this MilestoneTarget target) =>
        target is >= MilestoneTarget.Bomb and <= MilestoneTarget.Propeller;

    /// <summary>
    /// Boosters have no tile kind and give None.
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
}
