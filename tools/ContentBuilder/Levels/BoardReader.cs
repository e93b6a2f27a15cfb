/*
 * Turns the text sections of a level into a grid. The constructor registers the level's spawners
 * and gives each character a plan, the common ones first, so that a line of the legend can replace
 * them. Read then works in two passes: it creates all cells, and only afterwards applies their
 * plans and sets the spawners, since the top of a column is known only when all its cells exist.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.ContentBuilder.Levels;

/// <summary>Builds the board of a level from its characters, the top row first.</summary>
public sealed class BoardReader
{
    private const char Hole = '-';
    private const string DefaultSpawner = "Default";

    /// <summary>The most rows and columns that fit on the screen.</summary>
    private const int MostCells = 9;

    /// <summary>The characters that need no legend.</summary>
    private static readonly Dictionary<char, string> s_commonCells = new()
    {
        ['*'] = TilePlan.AnyColour,
        ['.'] = "Empty",
        ['g'] = nameof(TileKinds.Green),
        ['y'] = nameof(TileKinds.Yellow),
        ['b'] = nameof(TileKinds.Blue),
        ['r'] = nameof(TileKinds.Red),
        ['p'] = nameof(TileKinds.Purple),
        ['o'] = nameof(TileKinds.Orange),
        ['w'] = nameof(TileKinds.White),
    };

    private readonly Dictionary<char, CellPlan> _plans = [];
    private readonly Dictionary<string, int> _spawners = new(StringComparer.Ordinal);
    private readonly IReadOnlyList<TextLine> _rows;
    private readonly LevelText _text;

    public BoardReader(LevelText text, SpawnerBook spawners)
    {
        _text = text;
        _rows = text.Section("Board");
        foreach (var line in text.Section("Spawners"))
        {
            // Add returns the number that SetSpawner later writes into the cells. The names are
            // kept for this level alone, and their case matters.
            var (name, spawner) = line.Cut(':');
            _spawners[name] = spawners.Add(spawner);
        }

        foreach (var (character, cell) in s_commonCells)
            _plans[character] = CellPlan.Read(new TextLine(text.File, 1, cell));

        foreach (var line in text.Section("Legend"))
            AddToLegend(line);
    }

    public Grid Read()
    {
        // The longest row sets the width; a shorter one has no cells at its right end. Max would
        // throw on an empty list, so no rows count as 0, which the next check refuses.
        int width = _rows.Count == 0 ? 0 : _rows.Max(row => row.Text.Length);
        if (width is 0 or > MostCells || _rows.Count > MostCells)
        {
            // A board without rows has no line to blame, so a blank one is made to carry the
            // mistake.
            var line = _rows.Count == 0 ? new TextLine(_text.File, 1, "") : _rows[0];
            throw line.Mistake($"A board has 1 to {MostCells} rows of 1 to {MostCells} cells, not {_rows.Count} of {width}");
        }

        var grid = new Grid(width, _rows.Count, tilesSpawnedCount: 0);
        var cells = new List<(Cell Cell, CellPlan Plan)>();
        // The text begins with the top row, but y grows upwards: of three rows, y = 0 takes row 2
        // and y = 2 takes row 0.
        for (int y = 0; y < _rows.Count; y++)
            AddRow(grid, _rows[_rows.Count - 1 - y], y, cells);

        foreach (var (cell, plan) in cells)
        {
            plan.Apply(grid, cell);
            SetSpawner(grid, cell, plan);
        }

        return grid;
    }

    private void AddToLegend(TextLine line)
    {
        var (name, cell) = line.Cut(':');
        // A hole cannot be explained, because AddRow skips it before it looks for a plan.
        if (name.Length != 1 || name[0] == Hole)
            throw line.Mistake($"The legend explains single characters, not '{name}'");

        _plans[name[0]] = CellPlan.Read(cell);
    }

    private void AddRow(Grid grid, TextLine row, int y, List<(Cell Cell, CellPlan Plan)> cells)
    {
        for (int x = 0; x < row.Text.Length; x++)
        {
            char character = row.Text[x];
            if (character == Hole)
                continue;

            if (!_plans.TryGetValue(character, out var plan))
                throw row.Mistake($"The legend does not explain '{character}'");

            cells.Add((grid.CreateCell(new Coords(x, y)), plan));
        }
    }

    /// <summary>New tiles come in at the top of each column, unless the legend says otherwise.</summary>
    private void SetSpawner(Grid grid, Cell cell, CellPlan plan)
    {
        // Holes above a cell do not matter: the highest cell that exists in the column is its top.
        bool isTop = !grid.Cells.Exists(other => other.Coords.X == cell.Coords.X && other.Coords.Y > cell.Coords.Y);
        // The plan has the first word: true makes a spawner anywhere, false prevents one even at
        // the top, and null leaves it to the position.
        if (!(plan.IsSpawner ?? isTop))
            return;

        cell.Add(CellState.Spawner);
        // Without a name the cell takes the level's "Default" spawner, or 0 when the level defines
        // none. A name given in the plan must exist.
        if (plan.SpawnerName is not { } name)
            cell.SpawnerUid = _spawners.GetValueOrDefault(DefaultSpawner);
        else if (_spawners.TryGetValue(name.Text, out int uid))
            cell.SpawnerUid = uid;
        else
            throw name.Mistake($"There is no spawner '{name.Text}'");
    }
}
