using System.Runtime.CompilerServices;
using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Actions.Tiles;

/// <summary>
/// Queues the changes that a counter on the board has yet to show. Each waits until the icon that caused it has arrived.
/// </summary>
/// <remarks>Every board has its own, so that a level that was cut short leaves nothing to the next one.</remarks>
internal sealed class ShownCellStates
{
    private const int StackSize = 5;

    private readonly ConditionalWeakTable<Grid, Dictionary<Coords, Queue<Cell>>> _boards = [];

    public void Add(Grid grid, Cell cell)
    {
        Dictionary<Coords, Queue<Cell>> states = _boards.GetValue(grid, static _ => new(2));
        if (!states.TryGetValue(cell.Coords, out Queue<Cell>? waiting))
            states.Add(cell.Coords, waiting = new Queue<Cell>(StackSize));

        waiting.Enqueue(cell.Clone());
    }

    public int Count(Grid grid, Coords coords) => Find(grid, coords)?.Count ?? 0;

    /// <summary>Takes out the oldest state, or null when there is none.</summary>
    public Cell? Take(Grid grid, Coords coords) =>
        Find(grid, coords) is { } waiting && waiting.TryDequeue(out Cell? cell) ? cell : null;

    private Queue<Cell>? Find(Grid grid, Coords coords) =>
        _boards.TryGetValue(grid, out Dictionary<Coords, Queue<Cell>>? states) ? states.GetValueOrDefault(coords) : null;
}
