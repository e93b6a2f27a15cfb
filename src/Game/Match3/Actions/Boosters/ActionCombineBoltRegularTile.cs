/*
 * Starts the charging effect on a colour bomb and frees its cell in the same call, without waiting
 * for the animation to end.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render.Playback;

namespace Tilewind.Match3.Actions.Boosters;

/// <summary>A colour bomb charges before it strikes the tiles of its colour.</summary>
public sealed class ActionCombineBoltRegularTile : Match3ActionBase
{
    private readonly Coords _first;
    private readonly float _boltAnimDuration;

    public ActionCombineBoltRegularTile(Coords first, float boltAnimDuration)
    {
        _first = first;
        _boltAnimDuration = boltAnimDuration;
        AffectedCoords.Add(first);
    }

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        // The view may already be gone, which is expected here and not logged. The effect is then
        // left out, but the cell must still be released.
        if (proxy.TileController.GetTileViewByCoord(_first, allowLogError: false) is { } view)
            proxy.FXRenderer.SpawnBoltRegularTileCombine(proxy.Settings, view, _boltAnimDuration);

        ReleaseAllCoords();
    }
}
