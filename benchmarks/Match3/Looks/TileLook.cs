/*
 * Compares each tile's view with what the previous look saw and reports a change that the rules do
 * not explain: a tile that vanishes, a layer that returns or a tuk-tuk number that rises. Look
 * walks the cells, gets a Seen record for each tile and hands it to LookAt, which compares first
 * and stores the new state afterwards. The records go by tile id, so a tile that moves to another
 * cell keeps its history. They belong to one grid and are dropped when the board has another.
 */
using System.Globalization;
using Tilewind.DevTools.Boards;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Layers;
using Tilewind.Match3.Render.Renderers.Blockers;
using Tilewind.Match3.Render.Tiles;

namespace Tilewind.Benchmarks.Match3.Looks;

/// <summary>
/// A tile that was seen stays visible for as long as the rules keep it. Its layers do not come back once they have burst, and
/// a tuk-tuk only counts down.
/// </summary>
internal sealed class TileLook(BoardStage board) : IFrameLook
{
    private readonly TileController _tiles = board.Get<TileController>();
    private readonly Dictionary<int, Seen> _seen = [];

    // What was last seen on each cell, which is nearly always what is there now.
    private Seen?[] _onCells = [];
    private Grid? _grid;

    public void Look(List<string> found)
    {
        if (board.GameController.Grid is not { } grid)
            return;

        if (grid != _grid)
        {
            _seen.Clear();
            _onCells = new Seen?[grid.Cells.Count];
            _grid = grid;
        }

        for (int i = 0; i < _onCells.Length; i++)
        {
            Cell cell = grid.Cells[i];
            if (cell.Tile is not { } tile)
                continue;

            // A cell without a record compares null with the id, so it is tried again on each look
            // until the tile has a view.
            if (_onCells[i]?.TileId != tile.Id)
                _onCells[i] = Find(tile.Id);

            if (_onCells[i] is { } seen)
                LookAt(cell, tile, seen, found);
        }
    }

    private Seen? Find(int tileId)
    {
        if (_tiles.GetExistingTileView(tileId) is not TileView view)
            return null;

        // Another view under the same id gets a new record, so its state is not compared with that
        // of the old one.
        if (!_seen.TryGetValue(tileId, out Seen? seen) || seen.View != view)
            _seen[tileId] = seen = new Seen(tileId, view);

        return seen;
    }

    private void LookAt(Cell cell, Tile tile, Seen seen, List<string> found)
    {
        TileView view = seen.View;
        bool isVisible = view.IsVisible;
        if (!isVisible && seen.IsVisible && IsStanding(tile) && _tiles.GetExistingTileView(tile.Id) == view)
            found.Add($"{tile.Asset} {tile.Id} disappears at {cell.Coords} and stands on");

        seen.IsVisible = isVisible;
        if (view.LayerState != seen.Layers)
        {
            // Left are the layers that show now, did not show before and are not in the tile's own
            // state: 0b111 after 0b001, with 0b011 in the tile, leaves 0b100.
            if ((view.LayerState & ~seen.Layers & ~tile.TileToLayerState()) is var returned and not TileLayerState.None)
                found.Add($"{returned} comes back on {tile.Asset} {tile.Id} at {cell.Coords}");

            seen.Layers = view.LayerState;
        }

        if (tile.Speciality == TileSpeciality.TukTuk)
            LookAtCount(cell.Coords, seen, found);
    }

    // A tile that becomes a booster keeps its id, and may go before the booster appears.
    private bool IsStanding(Tile tile) => board.Player.SimulatedGrid?.FindCellByTileId(tile.Id)?.Tile?.Asset == tile.Asset;

    private static void LookAtCount(Coords coords, Seen seen, List<string> found)
    {
        string? text = seen.View.SceneObject.GetInChildren<TukTukLayerRenderer>()?._numberText?.Text;
        // Only plain digits count. A missing or other text leaves the last count as it was.
        if (!int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out int count))
            return;

        if (count > seen.Count)
            found.Add($"the tuk-tuk at {coords} counts up from {seen.Count} to {count}");

        seen.Count = count;
    }

    private sealed class Seen(int tileId, TileView view)
    {
        public int TileId => tileId;

        public TileView View => view;

        public bool IsVisible { get; set; }

        public TileLayerState Layers { get; set; }

        /// <summary>
        /// Starts at the highest value, so the first number that is read cannot pass for a rise.
        /// </summary>
        public int Count { get; set; } = int.MaxValue;
    }
}
