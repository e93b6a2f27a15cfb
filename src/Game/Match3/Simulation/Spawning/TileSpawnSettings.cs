using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Simulation.Spawning;

/// <summary>One sort of tile that a spawner may give.</summary>
public sealed class TileSpawnSettings
{
    private const TileState WithHitPoints = TileState.Vase | TileState.Egg | TileState.FlowerPot;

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
        GoalType.None => false,
        _ => GoalItems.IsCountedAsWhole(TileMapper.GetAssetDefaultSpeciality(Asset), goal)
            || (IsTileShouldHaveKind() && Kind.ToGoalType() == goal),
    };

    public bool IsTileShouldHaveKind() => Asset is TileAsset.Simple or TileAsset.RowBreaker or TileAsset.ColumnBreaker
        or TileAsset.Bomb or TileAsset.ColorCrate;

    private bool HasMod(TileState mod) => (Mods & mod) != 0;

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
    public GoalType GetCorrespondingTileAssetGoalType()
    {
        if (Asset == TileAsset.Simple)
            return Kind.ToGoalType();

        return TileCatalog.Find(Asset) is { } definition && definition.Goal.IsSpawnable() ? definition.Goal : GoalType.None;
    }

    /// <summary>The goal that what covers the tile counts for.</summary>
    public GoalType GetCorrespondingModGoalType() => HasMod(TileState.VaseMod) ? GoalType.Vase : GoalType.None;

    public bool IsTileShouldHaveHp() => Asset == TileAsset.Watermelon || HasMod(WithHitPoints);

    public bool IsExistParam(TileParamEnum key) => IndexOfParam(key) >= 0;

    /// <summary>Returns a parameter's value, or 0 when it is not set.</summary>
    public int GetParamValue(TileParamEnum key) => IndexOfParam(key) is var index and >= 0 ? Params![index].Value : 0;

    public void SetParamValue(TileParamEnum key, int value)
    {
        TileParam param = new(key, value);
        int index = IndexOfParam(key);
        if (index >= 0)
            Params![index] = param;
        else
            Params = [.. Params ?? [], param];
    }

    public void RemoveParam(TileParamEnum key)
    {
        if (IsExistParam(key))
            Params = Array.FindAll(Params!, param => param.Param != key);
    }

    private int IndexOfParam(TileParamEnum key) => Params is null ? -1 : Array.FindIndex(Params, param => param.Param == key);
}
