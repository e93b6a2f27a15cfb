using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Goals;

namespace Tilewind.Match3.Simulation.Spawning;

public sealed partial class TileSpawnSettings
{
    private const TileState WithHitPoints = TileState.Vase | TileState.Egg | TileState.FlowerPot;

    /// <summary>Whether a tile on the board is one that these settings give.</summary>
    public bool IsTileCorrespondingSpawnSetting(Tile? tile)
    {
        if (tile is null || tile.Asset != Asset)
            return false;

        if (Mods != 0 && tile.IsNoneOf(Mods))
            return false;

        return Kind == TileKinds.Undefined || !IsTileShouldHaveKind() || tile.Kind == Kind;
    }

    /// <summary>The goal that the tile itself counts for.</summary>
    public GoalType GetCorrespondingTileAssetGoalType() => Asset switch
    {
        TileAsset.Simple => Kind.ToGoalType(),
        TileAsset.DropItem => GoalType.DropItems,
        TileAsset.Litter => GoalType.Litters,
        TileAsset.Pinata => GoalType.Pinata,
        TileAsset.Watermelon => GoalType.Watermelon,
        TileAsset.MoneyBag => GoalType.MoneyBag,
        TileAsset.Penguin => GoalType.Penguin,
        _ => GoalType.None,
    };

    /// <summary>The goal that what covers the tile counts for.</summary>
    public GoalType GetCorrespondingModGoalType() => HasMod(TileState.VaseMod) ? GoalType.Vase : GoalType.None;

    public bool IsTileShouldHaveHp() => Asset == TileAsset.Watermelon || HasMod(WithHitPoints);
}
