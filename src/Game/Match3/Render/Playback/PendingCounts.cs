using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Render.Playback;

/// <summary>Keeps what the counters on the board show until the icons that count them down have arrived.</summary>
/// <remarks>
/// The board counts a piece as soon as it is collected. The layers that draw a counter ask here for the state to show, so
/// that any action may redraw the cell while icons still fly to it.
/// </remarks>
public sealed class PendingCounts
{
    private readonly Dictionary<(TileAsset Counter, Coords Coords), Queue<Cell>> _states = [];

    /// <summary>Keeps a counter as it is. Call this before its cell changes.</summary>
    /// <returns>All states that the counter has yet to pass, the shown one first. Each arrival removes one.</returns>
    public Queue<Cell> Hold(TileAsset counter, Cell cell)
    {
        if (!_states.TryGetValue((counter, cell.Coords), out Queue<Cell>? states))
            _states.Add((counter, cell.Coords), states = []);

        states.Enqueue(cell.Clone());
        return states;
    }

    /// <summary>Returns the state that a counter shows, or null if it shows the board as it is.</summary>
    public Cell? Find(TileAsset counter, Coords coords) =>
        _states.TryGetValue((counter, coords), out Queue<Cell>? states) && states.TryPeek(out Cell? shown) ? shown : null;

    /// <summary>Lets all counters show the board as it is. Icons that are still in the air change nothing any more.</summary>
    public void Clear()
    {
        foreach (Queue<Cell> states in _states.Values)
            states.Clear();

        _states.Clear();
    }
}
