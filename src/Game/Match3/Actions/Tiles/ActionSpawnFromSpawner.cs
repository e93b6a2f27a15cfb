/*
 * Brings a new tile onto the board at a spawner, fading it in from half a cell above. CanExecute
 * holds the action back until the cell is free and the tick player grants the move; the initial
 * path then adds the tile and starts the fade. Finish releases the coordinate and the target lock
 * once the fade ends, or at once if there is nothing to show. The completion path either does the
 * missing work or brings a started fade to its end state.
 */
using System.Numerics;
using Tilewind.Match3.Actions.Flights;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Playback;

namespace Tilewind.Match3.Actions.Tiles;

/// <summary>Lets a new tile fall in.</summary>
public sealed class ActionSpawnFromSpawner : Match3ActionBase, IFreeFallTargetPriority
{
    /// <summary>How many cells above its own a spawned tile comes into sight.</summary>
    private const float EntryHeight = 0.5f;

    private readonly Coords _coords;
    private readonly Tile _tile;
    /// <summary>
    /// Kept as the caller's own dictionary, not a copy, so entries added after construction are
    /// still seen.
    /// </summary>
    private readonly Dictionary<int, TileKinds> _lateDefinedTileKinds;

    /// <param name="coords">The cell of the spawner.</param>
    /// <param name="tile">The new tile.</param>
    /// <param name="lateDefinedTileKinds">Colours that tiles were given after they had been recorded.</param>
    public ActionSpawnFromSpawner(Coords coords, Tile tile, Dictionary<int, TileKinds> lateDefinedTileKinds)
    {
        _coords = coords;
        _tile = tile.Clone();
        _lateDefinedTileKinds = lateDefinedTileKinds;
        AffectedCoords.Add(coords);
    }

    public int TileId => _tile.Id;

    public Coords Coords => _coords;

    public override bool CanExecute(Grid grid, PlaySimulationActionProxy proxy)
    {
        ITileTickPlayer player = proxy.TileTickPlayer;
        // Checked only before the start, since afterwards the tile itself would fill the cell. A
        // missing cell does not block. TryMoveTo comes last, so the move is requested only when
        // the other checks have passed.
        if (!ExecutionStarted
            && (grid.GetCell(_coords) is { } cell && !cell.CanAcceptTile()
                || player.Occupied(_coords)
                || player.BoardObjectFactory.AreThereFutureTargetLocks(_coords, Priority)
                || !player.TryMoveTo(_tile.Id, _coords)))
            return false;

        return base.CanExecute(grid, proxy);
    }

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        Cell? cell = ModifyGrid(grid);
        if (cell is null || proxy.TileController.GetOrCreateTileView(_tile, cell) is not { } view)
        {
            // With no cell or no view there is no fade to wait for.
            Finish(proxy);
            return;
        }

        view.CustomAnimatedAppear();
        view.ActivateFadeIn(_coords.Y + EntryHeight, _coords.Y);
        // For a cell at Y 3 the view is placed at 3.5, where the fade range also begins; the range
        // ends at 3.
        view.TileMotionController.SetPosAndFreeze(new Vector2(_coords.X, _coords.Y + EntryHeight));
        proxy.TilesFeedbackNotificationsHandler.RegisterTileHasEnteredCell(_coords);
        FinishWhenSeen(proxy, view).Forget();
    }

    public override void CompletionExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        // After a start the tile has already been added, so the cell is only looked up and the
        // tile is not added twice.
        Cell? cell = ExecutionStarted ? grid.GetCell(_coords) : ModifyGrid(grid);
        if (cell is not null && proxy.TileController.GetOrCreateTileView(_tile, cell) is { } view)
        {
            if (!ExecutionStarted)
                view.CustomAnimatedAppear();

            // A fade that was under way may have left the view partly transparent, so full scale
            // and alpha are forced.
            view.ResetScale();
            view.SetAlpha(1);
        }

        Finish(proxy);
    }

    protected override string GetMembersString() => $"coords={_coords} tileId={_tile.Id}";

    private Cell? ModifyGrid(Grid grid)
    {
        // Takes the late colour and drops its entry in one step; a tile without an entry keeps the
        // kind it has.
        if (_lateDefinedTileKinds.Remove(_tile.Id, out TileKinds kind))
            _tile.Kind = kind;

        grid.TilesSpawnedCount = Math.Max(grid.TilesSpawnedCount, _tile.Id + 1);
        if (!grid.TryGetCell(_coords, out Cell? cell))
            return null;

        cell.AddTile(_tile);
        return cell;
    }

    private async Task FinishWhenSeen(PlaySimulationActionProxy proxy, ITileView view)
    {
        // Checked again until the fade ends or the action is cut short. In the second case Finish
        // is not called here, as CompletionExecution calls it itself.
        await Frames.Until(() => IsCutShort || !view.FadeInModeActive);
        if (!IsCutShort)
            Finish(proxy);
    }

    private void Finish(PlaySimulationActionProxy proxy)
    {
        ReleaseAllCoords();
        proxy.TileTickPlayer.BoardObjectFactory.RemoveFutureTargetLock(_coords, _tile.Id);
    }
}
