/*
 * Sends two tile views round each other and back to where they began, without touching the grid.
 * InitialExecution reads both positions and starts a Carry for each view. Each Carry ends in
 * OnMoved, and the second call releases the cells and clears WaitingForCompletion.
 */
using System.Numerics;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Playback;

namespace Tilewind.Match3.Actions.Movement;

/// <summary>Animates two tiles circling each other in the wind. The preceding action has already swapped them.</summary>
public sealed class ActionSwapElegant : Match3ActionBase
{
    private const int MOVES = 2;
    private const float DURATION = 2;

    private readonly Coords _first;
    private readonly Coords _second;

    private int _movesLeft = MOVES;

    public ActionSwapElegant(Coords first, Coords second)
    {
        _first = first;
        _second = second;
        AffectedCoords.Add(first);
        AffectedCoords.Add(second);
    }

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        // Set before the carries, because two missing views would call OnMoved twice right here
        // and clear it.
        WaitingForCompletion = true;

        ITileView? first = proxy.TileController.GetTileViewByCoord(_first);
        ITileView? second = proxy.TileController.GetTileViewByCoord(_second);
        // Both positions are read before either tile moves, so the two paths share the same end
        // points.
        Vector2 firstPosition = GetPosition(proxy, first, _first);
        Vector2 secondPosition = GetPosition(proxy, second, _second);

        Carry(proxy, first, _first, firstPosition, secondPosition);
        Carry(proxy, second, _second, secondPosition, firstPosition);
    }

    private static Vector2 GetPosition(PlaySimulationActionProxy proxy, ITileView? view, Coords coords)
    {
        // The cell's own position stands in for a missing view, so the other tile still has a
        // point to circle.
        Vector3 position = view?.LocalPosition ?? coords.GetPositionOfCoordinate(proxy.TilesResources.CellSize);
        return new Vector2(position.X, position.Y);
    }

    private void Carry(PlaySimulationActionProxy proxy, ITileView? view, Coords coords, Vector2 own, Vector2 other)
    {
        if (view is null)
        {
            OnMoved();
            return;
        }

        // Out to the other tile's place and back again makes a closed loop, which is why the tween
        // starts and ends on the same cell.
        List<Vector3> path =
        [
            .. PathFactory.GetCircPath(own, other, eccentricity: 1),
            .. PathFactory.GetCircPath(other, own, eccentricity: 1),
        ];
        view.TweenLocalPosition(coords, coords, DURATION, path, curve: null, OnMoved);
        view.TweenAddRotation(360, DURATION);
        proxy.FXRenderer.SpawnWindLeaves(view);
    }

    private void OnMoved()
    {
        _movesLeft--;
        if (_movesLeft > 0)
            return;

        ReleaseAllCoords();
        WaitingForCompletion = false;
    }
}
