/*
 * Turns the text for one board character into a plan that can be applied to any number of cells.
 * Read splits the text at commas and hands each part to ReadPart, which sets the tile or the
 * spawner values, or queues an action in _layers. No grid is touched until Apply makes the tile
 * and runs those actions in the order of the text. Wrong names and numbers are therefore reported
 * while reading, but a wall with no cell behind it only in Apply, where the coordinates are known.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.ContentBuilder.Levels;

/// <summary>The meaning of one board character: a tile and the cell's own layers.</summary>
public sealed class CellPlan
{
    /// <summary>Changes that need the board around the cell, or only the cell.</summary>
    private readonly List<Action<Grid, Cell>> _layers = [];

    /// <summary>
    /// Stays null when no part describes a tile, and Apply then clears the cell's tile. A later
    /// tile part replaces an earlier one.
    /// </summary>
    private TilePlan? _tile;

    private CellPlan()
    {
    }

    /// <summary>Null for a cell that spawns only at the top of its column.</summary>
    public bool? IsSpawner { get; private set; }

    /// <summary>The spawner that the cell names.</summary>
    public TextLine? SpawnerName { get; private set; }

    /// <summary>Reads parts between commas, such as "Any, Grass 2, Wall N E".</summary>
    public static CellPlan Read(TextLine text)
    {
        var plan = new CellPlan();
        foreach (var part in text.Split(','))
            plan.ReadPart(part);

        return plan;
    }

    /// <summary>
    /// Each call makes a new tile with its own number from the grid, so cells that share a plan do
    /// not share a tile. The layers run after the tile is set.
    /// </summary>
    public void Apply(Grid grid, Cell cell)
    {
        cell.Tile = _tile?.Create(grid);
        foreach (var layer in _layers)
            layer(grid, cell);
    }

    private static void SetTnt(Cell cell, TntTargetType target, TileKinds kind, int count, (int X, int Y) size)
    {
        cell.Add(CellState.Tnt);
        cell.TntTarget = target;
        cell.TntKind = kind;
        cell.TntCount = count;
        (cell.SizeX, cell.SizeY) = size;
    }

    private void ReadPart(TextLine part)
    {
        var words = part.Split(' ').ToList();
        var rest = words.Skip(1).ToList();
        switch (words[0].Text)
        {
            // Adds nothing, but gives a cell without a tile a word of its own, since "Empty" alone
            // leaves _tile null.
            case "Empty":
                break;
            case "Spawner":
                IsSpawner = true;
                SpawnerName = rest.Count > 0 ? rest[0] : null;
                break;
            case "NoSpawner":
                IsSpawner = false;
                break;
            case "Grass":
                AddBackground(CountOf(part, rest), null);
                break;
            case "Petal":
                AddBackground(CountOf(part, rest), CellState.Petal);
                break;
            case "Ivy":
                // Read here and not inside the action, so that a bad number is reported even if no
                // cell uses the plan.
                int ivy = CountOf(part, rest);
                _layers.Add((_, cell) => cell.IvyCount = ivy);
                break;
            case "Wall":
                AddWalls(part, rest, static (grid, coords, side) => grid.AddWallBetween(coords, side));
                break;
            case "InvisibleWall":
                AddWalls(part, rest, static (grid, coords, side) => grid.AddInvisibleWallBetween(coords, side));
                break;
            case "DestructibleWall":
                AddDestructibleWalls(rest);
                break;
            case "Tnt":
                ReadTnt(part, rest);
                break;
            // Tried after the fixed words and before the cell states, so a name that is both a
            // tile and a state is read as a tile.
            case var _ when TilePlan.IsTile(part):
                _tile = TilePlan.Read(part, word => throw word.Mistake($"'{word.Text}' says nothing about a tile"));
                break;
            default:
                // The last resort: the word must name a CellState, or ToName throws and lists the
                // valid names.
                var state = words[0].ToName<CellState>();
                _layers.Add((_, cell) => cell.Add(state));
                break;
        }
    }

    /// <summary>
    /// Wants exactly one word after the name: "Grass 2" gives 2, while "Grass" and "Grass 2 3" are
    /// refused.
    /// </summary>
    private static int CountOf(TextLine part, List<TextLine> words) => words.Count == 1
        ? words[0].ToNumber()
        : throw part.Mistake($"'{part.Text}' needs a number of layers");

    /// <summary>Grass has a state for each number of layers, which the game sets by itself.</summary>
    private void AddBackground(int count, CellState? state) => _layers.Add((_, cell) =>
    {
        // Grass and petals share this one count, so if a plan has both, the later part decides it.
        cell.BackgroundCount = count;
        cell.Add(state ?? CellState.None);
    });

    private void AddWalls(TextLine part, List<TextLine> sides, Func<Grid, Coords, CardinalDirections, bool> add)
    {
        foreach (var side in sides.Select(word => word.ToName<CardinalDirections>()))
        {
            // Queues one action for each side. The side's name has been read by now, but only the
            // grid can tell whether a cell lies behind it, which add reports by returning false.
            _layers.Add((grid, cell) =>
            {
                if (!add(grid, cell.Coords, side))
                    throw part.Mistake($"There is no cell behind the wall of {cell.Coords}");
            });
        }
    }

    private void AddDestructibleWalls(List<TextLine> words)
    {
        foreach (var word in words)
        {
            var (name, count) = word.Cut('=');
            // Cut returns the name as a bare string, so it is put back into a TextLine to keep the
            // file and line number for a mistake.
            var side = (word with { Text = name }).ToName<CardinalDirections>();
            int layers = count.ToNumber();
            _layers.Add((_, cell) =>
            {
                // The first side creates the walls and further sides of the same cell reuse them,
                // so "DestructibleWall N=2 E=1" sets two counts on one object.
                cell.DestructibleWalls ??= CreateWalls();
                cell.DestructibleWalls.DestructibleWall![DestructibleWalls.CardinalToIndex(side)]!.Count = layers;
                cell.Add(CellState.DestructibleWall);
            });
        }
    }

    /// <summary>
    /// Fills a slot for each index with a wall that knows its direction, so that setting a count
    /// finds an existing wall.
    /// </summary>
    private static DestructibleWalls CreateWalls() => new()
    {
        DestructibleWall = [.. Enumerable.Range(0, DestructibleWalls.NumberOfWalls)
            .Select(index => new DestructibleWall { Directions = DestructibleWalls.IndexToCardinal(index) })],
    };

    /// <summary>Reads "Tnt Simple Red 10 2x2".</summary>
    private void ReadTnt(TextLine part, List<TextLine> words)
    {
        if (words.Count != 4)
            throw part.Mistake("A TNT needs a target, a colour, a count and a size: Tnt Simple Red 10 2x2");

        var target = words[0].ToName<TntTargetType>();
        var kind = words[1].ToName<TileKinds>();
        int count = words[2].ToNumber();
        // "2x3" is cut into a width of 2 and a height of 3, which become SizeX and SizeY.
        var (width, height) = words[3].Cut('x');
        var size = ((words[3] with { Text = width }).ToNumber(), height.ToNumber());
        _layers.Add((_, cell) => SetTnt(cell, target, kind, count, size));
    }
}
