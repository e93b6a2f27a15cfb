/*
 * Rearranges the tiles of the board and flies their views to the new cells. InitialExecution
 * applies the moves to the grid first and then starts a flight for each tile that has a view.
 * OnMoved ticks the targets off in _targetsLeft, and the last one clears WaitingForCompletion.
 * CompletionExecution applies the same moves once more, without flights.
 */
using System.Numerics;
using Tilewind.App.Audio;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Playback;

namespace Tilewind.Match3.Actions.Movement;

/// <summary>Moves tiles to other cells, all at once.</summary>
public sealed class ActionShuffle : Match3ActionBase
{
    private static readonly ShuffleAnimationsSettings s_defaultSettings =
        new(unitsPerSound: 4, perpOffset: 0.2f, animationCurve: null, angle: 0);

    private readonly Dictionary<int, TileKinds> _lateDefinedTileKinds;
    private readonly Dictionary<int, Coords> _moves;
    private readonly bool _byBooster;

    // The cells that a tile still flies to.
    private readonly CoordsSet _targetsLeft = new();

    /// <param name="moves">The new cell of each tile, by the tile's id.</param>
    /// <param name="lateDefinedTileKinds">The colours that the simulation gave to undefined tiles; brought up to date.</param>
    public ActionShuffle(Dictionary<int, Coords> moves, bool byBooster, Dictionary<int, TileKinds> lateDefinedTileKinds)
    {
        _moves = moves;
        _byBooster = byBooster;
        _lateDefinedTileKinds = lateDefinedTileKinds;
    }

    /// <summary>Applies the shuffle's moves to a board, without animation.</summary>
    public void ModifyGrid(Grid grid)
    {
        // Tiles are looked up by id before anything moves, because each move wipes its target
        // cell. If tiles 7 and 9 trade places, putting 7 down removes 9 from the grid, and only
        // this map still leads to 9.
        Dictionary<int, Tile> tiles = [];
        foreach (Cell cell in grid.Cells)
        {
            if (cell.Tile is { } tile)
                tiles[tile.Id] = tile;
        }

        foreach ((int tileId, Coords target) in _moves)
        {
            if (!tiles.TryGetValue(tileId, out Tile? tile) || !grid.TryGetCell(target, out Cell? cell))
                continue;

            // Writes into the dictionary that the caller passed in, so the caller sees the kind
            // too. Tiles that aren't listed there are not added.
            if (_lateDefinedTileKinds.ContainsKey(tileId))
                _lateDefinedTileKinds[tileId] = tile.Kind;

            // Only target cells are emptied. The cell that a tile leaves is cleared by the move
            // that ends there, so the moves have to permute one set of cells.
            cell.HardRemoveTile(busyTime: 0, hitWaitParams: null);
            cell.AddTile(tile);
        }
    }

    /// <summary>
    /// The wait for a frozen board applies only before the start; afterwards the shuffle's own
    /// flights must not block it.
    /// </summary>
    public override bool CanExecute(Grid grid, PlaySimulationActionProxy proxy) =>
        (ExecutionStarted || proxy.TileTickPlayer.AllFrozen()) && base.CanExecute(grid, proxy);

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        ModifyGrid(grid);
        proxy.TileController.Update(grid, force: false);
        // With no moves no flight would ever report back, so this returns before
        // WaitingForCompletion is set.
        if (_moves.Count == 0)
            return;

        WaitingForCompletion = true;
        ShuffleAnimationsSettings settings = proxy.TileResourceSelector.GetShuffleAnimationSettings() ?? s_defaultSettings;
        // All targets go in before the loop, since a tile without a view calls OnMoved right away
        // and would otherwise empty the set too soon.
        _targetsLeft.UnionWith(_moves.Values);

        foreach ((int tileId, Coords target) in _moves)
        {
            if (proxy.TileController.GetTileViewById(tileId) is { } view)
                Fly(proxy, view, target, settings);
            else
                OnMoved(target);
        }

        AudioProxy.PlaySound(_byBooster ? "ShuffleBoost" : "ShuffleSimple");
    }

    /// <summary>
    /// Moves name a tile and its end cell, not an offset, so a second pass puts the same tiles in
    /// the same cells.
    /// </summary>
    public override void CompletionExecution(Grid grid, PlaySimulationActionProxy proxy) => ModifyGrid(grid);

    protected override string GetMembersString() => $"moves={string.Join(",", _moves)}";

    private void Fly(PlaySimulationActionProxy proxy, ITileView view, Coords target, ShuffleAnimationsSettings settings)
    {
        Coords from = view.TileMotionController.Coords;
        // Longer flights take longer: with the default of 4, a tile that goes 3 cells across and 4
        // up needs 5 / 4 = 1.25 seconds.
        float seconds = (target - from).ToEngineVector2().Length() / settings.unitsPerSound;
        Vector2 start = proxy.GridController.ToLocalPosition(from);
        Vector2 end = proxy.GridController.ToLocalPosition(target);
        List<Vector3> path = [.. PathFactory.GetTwoPointsSimplePath(start, end, settings.perpOffset)];

        view.MoveLayersOnTop();
        view.TweenLocalPosition(from, target, seconds, path, settings.animationCurve, () =>
        {
            view.MoveLayersToBottom();
            view.TileMotionController.Clean();
            view.TileMotionController.SetPosAndFreeze(target.ToEngineVector2());
            OnMoved(target);
        });
        view.TweenAddRotation(settings.angle, seconds);
    }

    private void OnMoved(Coords target)
    {
        _targetsLeft.Remove(target);
        if (_targetsLeft.Count == 0)
            WaitingForCompletion = false;
    }
}
