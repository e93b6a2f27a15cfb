using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Goals;

namespace Tilewind.Match3.Simulation.Spawning;

/// <summary>One sort of tile that a spawner may give.</summary>
public sealed partial class TileSpawnSettings
{
    public TileAsset Asset { get; set; } = TileAsset.Simple;

    public TileState Mods { get; set; }

    public TileParam[]? Params { get; set; }

    /// <summary>The tile's colour; undefined stands for any.</summary>
    public TileKinds Kind { get; set; }

    /// <summary>Whether it comes only while the goal needs more than the board holds.</summary>
    public bool SpawnUntilGoalReached { get; set; }

    /// <summary>The most of them on the board at once; counts only from 1 to 100.</summary>
    public int MaxAllowedItemsOnGrid { get; set; }

    public float ProbabilityWeight { get; set; } = 1;

    public bool IsSpawnedTileRelatedToGoal(GoalType goal) => goal switch
    {
        GoalType.DropItems => Asset == TileAsset.DropItem,
        GoalType.Stickers => Asset == TileAsset.Sticker,
        GoalType.Litters => Asset == TileAsset.Litter,
        GoalType.Pinata => Asset == TileAsset.Pinata,
        GoalType.ColorCrate => Asset == TileAsset.ColorCrate,
        GoalType.Watermelon => Asset == TileAsset.Watermelon,
        GoalType.MoneyBag => Asset == TileAsset.MoneyBag,
        GoalType.Penguin => Asset == TileAsset.Penguin,
        GoalType.IceCubes => HasMod(TileState.IceCubeMod),
        GoalType.Animal => HasMod(TileState.AnimalMod),
        GoalType.Sand => HasMod(TileState.SandMod),
        GoalType.Vase => HasMod(TileState.VaseMod),
        GoalType.Egg => HasMod(TileState.EggMod),
        GoalType.Bird => HasMod(TileState.BirdMod),
        GoalType.Banana => HasMod(TileState.BananaMod),
        GoalType.Chicken => HasMod(TileState.ChickenMod),
        GoalType.Bee => HasMod(TileState.BeeMod),
        GoalType.Mole => HasMod(TileState.MoleMod),
        GoalType.FlowerPot => HasMod(TileState.FlowerPotMod),
        GoalType.Chains => HasMod(TileState.ChainMod),
        _ => goal != GoalType.None && IsTileShouldHaveKind() && Kind.ToGoalType() == goal,
    };

    public bool IsTileShouldHaveKind() => Asset is TileAsset.Simple or TileAsset.RowBreaker or TileAsset.ColumnBreaker
        or TileAsset.Bomb or TileAsset.ColorCrate;

    private bool HasMod(TileState mod) => (Mods & mod) != 0;
}
