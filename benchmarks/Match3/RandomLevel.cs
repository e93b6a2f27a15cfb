/*
 * Builds a playable 9 by 9 level from a seed. The constructor fills the grid with plain tiles,
 * tries to place four pieces of each mechanic over them, and then adds the goals, some of which
 * are counted from the finished board. A piece goes through TryPlace, which looks for a spot with
 * IsFree and hands it to Place. The random source and the grid are shared by these steps, so their
 * order decides the board that a seed gives.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Benchmarks.Match3;

/// <summary>A board of plain tiles with a few mechanics at random places.</summary>
public sealed class RandomLevel : Level
{
    private const int Size = 9;
    private const int PiecesOfEach = 4;
    private const int PlacesToTry = 30;
    private const int PiecesWanted = 6;

    private readonly Random _random;
    private readonly IReadOnlySet<Coords> _holes;

    /// <param name="isEndless">Whether the level has a goal that no one reaches.</param>
    /// <param name="holes">Places without a cell; null for none.</param>
    public RandomLevel(
        int seed, IReadOnlyList<Mechanic> mechanics, bool isEndless = true, IReadOnlySet<Coords>? holes = null)
    {
        // The random source, the holes, the grid and the kinds must be set before Fill, which
        // reads them all.
        _random = new Random(seed);
        _holes = holes ?? new HashSet<Coords>();
        base.Grid = new Grid(Size, Size, 0);
        TurnsLimit = 30;
        UsedKinds = [TileKinds.Green, TileKinds.Yellow, TileKinds.Blue, TileKinds.Red, TileKinds.Purple, TileKinds.Orange];
        Fill();

        // Each round tries every mechanic once, so the first in the list cannot take four places
        // before the last has had a try.
        for (int i = 0; i < PiecesOfEach; i++)
        {
            foreach (Mechanic mechanic in mechanics)
                TryPlace(mechanic);
        }

        // IsFree refreshes the caches before it looks, but nothing has done so since the last
        // piece was placed.
        Grid.RefrehsAllCellsMultisizeCaches();

        if (isEndless)
            Goals.AddNewGoal(GoalType.Score, int.MaxValue);

        foreach (Mechanic mechanic in mechanics)
        {
            // The amount is counted on the board, so this must follow the placing. Pieces that
            // found no room are not asked for.
            if (mechanic.Goal != GoalType.None)
                Goals.AddNewGoal(mechanic.Goal, Goals.CountCellsRelatedToGoal(Grid, mechanic.Goal));

            if (mechanic.WantedGoal != GoalType.None)
                Goals.AddNewGoal(mechanic.WantedGoal, PiecesWanted);
        }
    }

    /// <summary>
    /// Hides the nullable property of the base class. It may be read only once the constructor has
    /// set base.Grid.
    /// </summary>
    public new Grid Grid => base.Grid!;

    private void Fill()
    {
        for (int y = 0; y < Size; y++)
        {
            for (int x = 0; x < Size; x++)
            {
                Coords place = new(x, y);
                // A hole gets no cell at all, so IsFree later turns down any piece that would
                // cover it.
                if (_holes.Contains(place))
                    continue;

                Cell cell = Grid.CreateCell(place);
                if (y == Size - 1)
                    cell.Add(CellState.Spawner);

                cell.Tile = Create(TileAsset.Simple, TileState.None, PickKind(cell.Coords));
            }
        }
    }

    /// <summary>A colour that no neighbour has, so that there is no match at the start.</summary>
    private TileKinds PickKind(Coords coords)
    {
        TileKinds kind;
        // The loop ends only if some kind is absent from the neighbours, so UsedKinds must offer
        // more kinds than the neighbours can show.
        do
            kind = UsedKinds[_random.Next(UsedKinds.Count)];
        while (IsBesideKind(coords, kind));

        return kind;
    }

    private bool IsBesideKind(Coords coords, TileKinds kind)
    {
        foreach (Cell neighbour in Grid.GetAdjacentCells(coords))
        {
            if (neighbour.IsTileKind(kind))
                return true;
        }

        return false;
    }

    private Tile Create(TileAsset asset, TileState mods, TileKinds kind, params TileParam[] parameters) =>
        TileFactory.CreateUnspecifiedTile(Grid.TilesSpawnedCount++, TileOrigin.Default, asset, mods, kind, parameters);

    /// <summary>
    /// Gives up after 30 places without an error, so a crowded board can hold fewer than four
    /// pieces of a mechanic.
    /// </summary>
    private void TryPlace(Mechanic mechanic)
    {
        for (int i = 0; i < PlacesToTry; i++)
        {
            // The upper bound is exclusive. With a width of 2, x runs from 0 to 7 and the piece
            // ends at column 8. With a height of 2, y runs from 0 to 6, which leaves the spawner
            // row, y = 8, uncovered.
            Coords place = new(_random.Next(Size - mechanic.SizeX + 1), _random.Next(Size - mechanic.SizeY));
            if (!IsFree(place, mechanic))
                continue;

            Place(mechanic, Grid.GetCell(place)!);
            return;
        }
    }

    private bool IsFree(Coords place, Mechanic mechanic)
    {
        Grid.RefrehsAllCellsMultisizeCaches();

        // A canal takes the rest of its row.
        int width = mechanic.Asset == TileAsset.Gondola ? Size - place.X : mechanic.SizeX;
        // From x = 5 a gondola has four cells up to the edge and passes; from x = 6 it has three
        // and is refused.
        if (mechanic.Asset == TileAsset.Gondola && width < 4)
            return false;

        for (int y = place.Y; y < place.Y + mechanic.SizeY; y++)
        {
            for (int x = place.X; x < place.X + width; x++)
            {
                // A free cell exists, holds a plain tile without state, is not covered by a larger
                // piece, and has no state flags besides spawner and despawner.
                if (Grid.GetCell(new Coords(x, y)) is not { } cell
                    || cell.Tile is not { Asset: TileAsset.Simple, State: TileState.None }
                    || cell.HasMultiSizeCellReference()
                    || (cell.State & ~(CellState.Spawner | CellState.Despawner)) != 0)
                    return false;
            }
        }

        return true;
    }

    private void Place(Mechanic mechanic, Cell cell)
    {
        mechanic.Prepare?.Invoke(Grid, cell);

        // The whole footprint is emptied, but only the cell at its lowest x and y gets the new
        // tile.
        for (int y = 0; y < mechanic.SizeY; y++)
        {
            for (int x = 0; x < mechanic.SizeX; x++)
                Grid.GetCell(cell.Coords + new Coords(x, y))!.Tile = null;
        }

        bool isColored = mechanic.Asset is TileAsset.Simple or TileAsset.ColorCrate or TileAsset.BlinkingTile;
        TileKinds kind = isColored ? PickKind(cell.Coords) : TileKinds.None;
        TileParam[] parameters = [.. mechanic.Parameters.Select(entry => new TileParam(entry.Param, entry.Value))];
        cell.Tile = Create(mechanic.Asset, mechanic.Mods, kind, parameters);
    }
}
