/*
 * Holds two cells while the tile of the first one swipes, and leaves the grid as it is. The
 * constructor sets WaitingForCompletion, and Finish clears it after the tween delay, or at once
 * when there is nothing to nudge. Nudge is static so that ActionSwapBoth can play the same motion
 * for a blocked swap.
 */
using System.Numerics;
using Engine.Motion;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Playback;

namespace Tilewind.Match3.Actions.Movement;

/// <summary>Nudges a tile towards a cell that it can't be swapped with.</summary>
public sealed class ActionShortSwap : Match3ActionBase
{
    private readonly Coords _start;
    private readonly Coords _end;

    public ActionShortSwap(Coords start, Coords end)
    {
        _start = start;
        _end = end;
        AffectedCoords.Add(start);
        AffectedCoords.Add(end);
        WaitingForCompletion = true;
    }

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        // A tile that is already animating is left alone, and the cells are given back without
        // delay.
        if (!proxy.GridController.HasTile(_start)
            || proxy.TileController.GetTileViewByCoord(_start) is not { } view
            || view.Animator.IsAnyPlaying(StateType.All))
        {
            Finish();
            return;
        }

        Tweens.Delay(Nudge(proxy, view, _start, _end), Finish);
    }

    /// <summary>Moves a tile a little towards a neighbour and back; gives the seconds that takes.</summary>
    internal static float Nudge(PlaySimulationActionProxy proxy, ITileView view, Coords first, Coords second)
    {
        // The speed counts swaps per second, so a speed of 4 gives 0.25 seconds.
        float duration = 1 / proxy.Settings.SwapSpeed;
        Vector2 nudge = (second - first).ToEngineVector2() * proxy.TilesResources.CellSize;
        view.Animator.ShortSwipe(new Vector3(nudge, 0), duration);
        return duration;
    }

    private void Finish()
    {
        ReleaseAllCoords();
        WaitingForCompletion = false;
    }
}
