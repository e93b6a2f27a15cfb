/*
 * Weighs a single tile, including what its surroundings mean for it. EvaluateTileWeight sums
 * speciality, layers, size and modifiers and then branches: a drop item has its column checked by
 * IsOnDeadColumn, a booster has its four neighbours checked by GetSurroundingsOfBooster, and other
 * tiles are done. The neighbour check answers with a weight id, which GetWeightFor turns into a
 * number, and a negative number makes the board lighter. The grid is only read here.
 */
using Tilewind.Match3.Model;

namespace Tilewind.Match3.Evaluation;

public static partial class OptimalMovePicker
{
    /// <summary>
    /// Each weight is multiplied by the tile's count for that parameter, so two ice layers add 2 *
    /// 5 = 10 and a count of zero adds nothing.
    /// </summary>
    private static readonly (TileParamEnum Param, string Id)[] s_layerWeights =
    [
        (TileParamEnum.ChainLayerCount, "chain"),
        (TileParamEnum.IceLayerCount, "ice"),
        (TileParamEnum.VaseLayerCount, "vase"),
        (TileParamEnum.EggLayerCount, "egg"),
        (TileParamEnum.FlowerPotLayerCount, "flowerpot"),
        (TileParamEnum.SquidsCount, "squid_hp"),
    ];

    private static readonly string[] s_sizeWeights =
    [
        "squid_cell_size", "bowling_cell_size", "bush_cell_size", "giant_pinata_cell_size", "safe_cell_size",
        "icebar_cell_size", "metalbar_cell_size", "slotmachine_cell_size", "bigmonkey_cell_size",
    ];

    /// <param name="isBooster">Becomes true for a booster, and else stays as it is.</param>
    public static float EvaluateTileWeight(Tile tile, Cell cell, Grid grid, ref bool isBooster)
    {
        float weight = GetWeightFor($"TileSpeciality.{tile.Speciality}");
        foreach ((TileParamEnum param, string id) in s_layerWeights)
            weight += GetWeightFor(id) * tile.GetParam(param);

        weight += GetAdjacentHpWeight(tile) + GetEmptinessWeight(tile);

        // The size ids are summed for every tile, whatever its speciality. Each of the nine weighs
        // 1, so a 1 by 1 tile adds 9 and a 2 by 2 tile adds 36.
        int size = tile.GetParam(TileParamEnum.SizeX) * tile.GetParam(TileParamEnum.SizeY);
        foreach (string id in s_sizeWeights)
            weight += GetWeightFor(id) * size;

        if (tile.IsAnyOf(TileState.AnimalMod))
            weight += GetWeightFor("furry_pal");

        // A tile whose speciality is Sand already got that weight above, so the modifier counts
        // only on other tiles.
        if (tile.IsAnyOf(TileState.SandMod) && tile.Speciality != TileSpeciality.Sand)
            weight += GetWeightFor("sand_mod");

        // Drop items leave here, before the booster part, so they never set isBooster.
        if (tile.Speciality == TileSpeciality.DropItem)
            return IsOnDeadColumn(cell, grid) ? weight + GetWeightFor("drop_item_on_dead_column") : weight;

        if (!IsColorBomb(tile.Speciality) && !IsRegularBoosterOrPropeller(tile.Speciality))
            return weight;

        isBooster = true;
        string? surroundings = GetSurroundingsOfBooster(tile, cell.Coords, grid);
        return surroundings is null ? weight : weight + GetWeightFor(surroundings);
    }

    /// <summary>Writes down the cells north, east, south and west of a place, and what stands on them.</summary>
    public static void FillNeigbours(Cell?[] cells, TileSpeciality[] specialities, Grid grid, Coords center)
    {
        // The index follows the order of GetAllStraight, and both arrays need room for each
        // direction it gives. A missing cell and a cell without a tile both read as None.
        int index = 0;
        foreach (CardinalDirections direction in CardinalDirectionsHelper.GetAllStraight())
        {
            cells[index] = grid.GetCell(center.GoSingleCardinalDirection(direction));
            specialities[index] = cells[index]?.Tile?.Speciality ?? TileSpeciality.None;
            index++;
        }
    }

    public static bool IsExistSwappableCellAround(Coords coords, Grid grid)
    {
        foreach (CardinalDirections direction in CardinalDirectionsHelper.GetAllStraight())
        {
            if (HasNotNullSwappableTileAtCoords(coords.GoSingleCardinalDirection(direction), grid))
                return true;
        }

        return false;
    }

    /// <summary>
    /// The order of the tests matters: the cell may be null until TryGetCell has succeeded, and the
    /// tile until it has been matched.
    /// </summary>
    public static bool HasNotNullSwappableTileAtCoords(Coords coords, Grid grid) => grid.TryGetCell(coords, out Cell? cell)
        && cell.IsBaseCellSwappable()
        && cell.Tile is { } tile
        && tile.IsNoneOf(TileState.ArmorMod | TileState.NotSwappable);

    public static bool IsAnyNeigbour(TileSpeciality[] specialities, TileSpeciality speciality) =>
        specialities.Contains(speciality);

    /// <summary>
    /// The modifiers multiply instead of adding. With AdjacentHp 3 a plain tile gets 3, one with
    /// HenMod 3 * 4 = 12, and one with both modifiers 24; with AdjacentHp 0 they change nothing.
    /// </summary>
    private static float GetAdjacentHpWeight(Tile tile)
    {
        float weight = GetWeightFor("adjacent_hp") * tile.GetParam(TileParamEnum.AdjacentHp);
        if (tile.IsAnyOf(TileState.HenMod))
            weight *= GetWeightFor("hen");

        return tile.IsAnyOf(TileState.MonkeyMod) ? weight * GetWeightFor("monkey") : weight;
    }

    private static float GetEmptinessWeight(Tile tile) => tile.Speciality switch
    {
        TileSpeciality.Hive when tile.GetParam(TileParamEnum.BeeHiveOutOfBeesFlag) == 0 => GetWeightFor("not_out_of_bees"),
        TileSpeciality.MagicHat when tile.GetParam(TileParamEnum.MagicHatOutOfRabbitsFlag) == 0 =>
            GetWeightFor("not_out_of_rabbits"),
        TileSpeciality.Shelf when tile.GetParam(TileParamEnum.AdjacentHp) == 1 => GetWeightFor("shelf_empty"),
        _ => 0,
    };

    /// <summary>The weight that goes with what a booster could be combined with.</summary>
    private static string? GetSurroundingsOfBooster(Tile tile, Coords coords, Grid grid)
    {
        // Only the specialities are needed, so the array of cells is thrown away.
        TileSpeciality[] neighbours = new TileSpeciality[4];
        FillNeigbours(new Cell?[4], neighbours, grid, coords);
        bool isNearBolt = IsAnyNeigbour(neighbours, TileSpeciality.ColorBomb);
        bool isNearBomb = IsAnyNeigbour(neighbours, TileSpeciality.Bomb);
        bool isNearPropeller = IsAnyNeigbour(neighbours, TileSpeciality.Propeller);
        bool isNearLineBreaker = neighbours.Any(IsLineBreaker);

        // The first case that fits wins. An armored bolt beside another bolt therefore adds 6 and
        // does not get the -25 of a pair.
        if (IsColorBomb(tile.Speciality))
        {
            if (tile.IsAnyOf(TileState.ArmorMod))
                return "bolt_with_armor";

            if (!IsExistSwappableCellAround(coords, grid))
                return "bolt_blocked_in_corner";

            if (isNearBolt)
                return "bolt_bolt";

            return isNearBomb || isNearPropeller || isNearLineBreaker ? "bolt_booster" : null;
        }

        if (isNearBolt)
            return "bolt_booster";

        // A bomb prefers another bomb to a line, a line prefers the bomb, and a propeller does not mind.
        return tile.Speciality switch
        {
            TileSpeciality.Propeller => isNearBomb || isNearPropeller || isNearLineBreaker ? "booster_booster" : null,
            TileSpeciality.Bomb when isNearBomb || isNearPropeller => "booster_booster",
            TileSpeciality.Bomb => isNearLineBreaker ? "bomb_lb" : null,
            _ when isNearBomb => "bomb_lb",
            _ => isNearPropeller || isNearLineBreaker ? "booster_booster" : null,
        };
    }

    /// <summary>Whether a drop item would have to leave its column to get off the board.</summary>
    private static bool IsOnDeadColumn(Cell cell, Grid grid)
    {
        // For the item's own cell only the south side counts, as it moves away from the north
        // side.
        if (HasLastingWall(cell, CardinalDirections.S))
            return true;

        for (int y = cell.Coords.Y - 1; y >= 0; y--)
        {
            if (!grid.TryGetCell(new Coords(cell.Coords.X, y), out Cell? below))
                return true;

            // Asked before the walls, so walls of the despawner's own cell do not make the column
            // dead.
            if (below.IsAnyOf(CellState.Despawner))
                return false;

            // A wall on either the north or the south side is enough here, while destructible
            // walls must stand on both sides of the same cell.
            if (HasLastingWall(below, CardinalDirections.N_S) || IsWalledOffForLong(below))
                return true;
        }

        // Reached when the walk passes row 0 without a despawner, or at once for an item that is
        // in row 0.
        return true;
    }

    private static bool HasLastingWall(Cell cell, CardinalDirections directions) =>
        cell.Walls?.Directions.IsAnyOf(directions) == true
        || cell.InvisibleWalls?.Directions.IsAnyOf(directions) == true;

    private static bool IsWalledOffForLong(Cell cell) =>
        HasDestructibleWall(cell, CardinalDirections.N) && HasDestructibleWall(cell, CardinalDirections.S);

    /// <summary>
    /// Missing walls at any step of the chain give null, which fails the pattern and counts as no
    /// wall.
    /// </summary>
    private static bool HasDestructibleWall(Cell cell, CardinalDirections direction) =>
        cell.DestructibleWalls?.DestructibleWall?[DestructibleWalls.CardinalToIndex(direction)] is { Count: > 0 };
}
