using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Tests.Match3;

/// <summary>Small boards for tests.</summary>
internal static class Boards
{
    private static readonly Dictionary<char, TileAsset> s_boosters = new()
    {
        ['-'] = TileAsset.RowBreaker,
        ['|'] = TileAsset.ColumnBreaker,
        ['*'] = TileAsset.Bomb,
        ['@'] = TileAsset.ColorBomb,
        ['^'] = TileAsset.Propeller,
    };

    /// <summary>A board from its rows, the top one first.</summary>
    /// <remarks>A digit is a tile of that colour, - | * @ and ^ are boosters, a point an empty cell, a blank a hole.</remarks>
    public static Grid Of(params string[] rows)
    {
        Grid grid = new(rows.Max(row => row.Length), rows.Length, 0);
        for (int y = 0; y < rows.Length; y++)
        {
            string row = rows[rows.Length - 1 - y];
            for (int x = 0; x < row.Length; x++)
            {
                if (row[x] == ' ')
                    continue;

                Cell cell = grid.CreateCell(new Coords(x, y));
                if (char.IsDigit(row[x]))
                    Put(grid, cell.Coords, TileAsset.Simple, (TileKinds)(row[x] - '0'));
                else if (s_boosters.TryGetValue(row[x], out TileAsset booster))
                    Put(grid, cell.Coords, booster);
            }
        }

        return grid;
    }

    /// <summary>The board as rows, the top one first; boosters and mechanics show as a letter.</summary>
    public static string[] Rows(Grid grid)
    {
        string[] rows = new string[grid.Height];
        for (int y = 0; y < grid.Height; y++)
        {
            IEnumerable<char> row = Enumerable.Range(0, grid.Width).Select(x => ToChar(grid.GetCell(new Coords(x, y))));
            rows[grid.Height - 1 - y] = string.Concat(row);
        }

        return rows;
    }

    /// <summary>Puts a new tile on a cell, in place of the one there.</summary>
    public static Tile Put(
        this Grid grid,
        Coords coords,
        TileAsset asset,
        TileKinds kind = TileKinds.None,
        params (TileParamEnum Param, int Value)[] parameters)
    {
        List<TileParam> list = [.. parameters.Select(param => new TileParam(param.Param, param.Value))];
        Tile tile = TileFactory.CreateTile(grid.TilesSpawnedCount++, asset, TileOrigin.Default, kind, list);
        grid.GetCell(coords)!.Tile = tile;
        return tile;
    }

    private static char ToChar(Cell? cell) => cell switch
    {
        null => ' ',
        { Tile: null } => '.',
        { Tile: { Asset: TileAsset.Simple } tile } => (char)('0' + (int)tile.Kind),
        { Tile: var tile } => tile.Asset.ToString()[0],
    };
}
