/*
 * Moves tile views between cells for a swap, a step per frame. StartSwap replaces a routine still
 * running for the view, then either freezes the tile in place or starts Swap, which moves it to
 * its destination and calls onArrived. _swapRoutinesMap holds the routines under way:
 * ProcessBlockedSwap skips views found in it, and StopSwaps ends them all.
 */
using System.Collections;
using System.Numerics;
using Tilewind.Match3.Model;
using Tilewind.Match3.Render;

namespace Tilewind.Match3.Simulation.Actions;

public sealed partial class ActionSwapBoth
{
    private readonly Dictionary<ITileView, Routine> _swapRoutinesMap = [];

    /// <summary>Nudges the tile of a cell towards another one, unless something else moves it.</summary>
    public void ProcessBlockedSwap(PlaySimulationActionProxy proxy, Coords first, Coords second)
    {
        if (proxy.GridController.HasTile(first)
            && proxy.TileController.GetTileViewByCoord(first) is { } view
            && !view.Animator.IsAnyPlaying(StateType.All)
            && !_swapRoutinesMap.ContainsKey(view))
            ActionShortSwap.Nudge(proxy, view, first, second);
    }

    // A swap that goes on after the playback was cut short would move tiles that stand elsewhere by now.
    private void StopSwaps()
    {
        foreach (Routine routine in _swapRoutinesMap.Values)
            routine.Stop();

        _swapRoutinesMap.Clear();
    }

    private void StartSwap(
        PlaySimulationActionProxy proxy,
        ITileView view,
        Coords destination,
        bool isMoving,
        bool isScaling,
        Action? onArrived)
    {
        // Two routines on one view would fight over its position, so the older one stops here,
        // without reaching its onArrived.
        if (_swapRoutinesMap.Remove(view, out Routine? running))
            running.Stop();

        Vector2 from = view.TileMotionController.Coords.ToEngineVector2();
        view.TileMotionController.HandleSwapStart();

        if (!isMoving)
        {
            // A tile that stays put still reports its arrival, in the same call, so both paths
            // lead to onArrived.
            view.TileMotionController.SetPosAndFreeze(from);
            onArrived?.Invoke();
            return;
        }

        IEnumerator swap = Swap(proxy, view, from, destination.ToEngineVector2(), isScaling, onArrived);
        _swapRoutinesMap[view] = proxy.FXRenderer.RoutineOwner.StartRoutine(swap);
    }

    private IEnumerator Swap(
        PlaySimulationActionProxy proxy,
        ITileView view,
        Vector2 from,
        Vector2 to,
        bool isScaling,
        Action? onArrived)
    {
        Vector3 scale = view.Transform.LocalScale;
        float share = 0;
        while (share < 1)
        {
            share = Math.Min(share + (FrameTime.Delta * proxy.Settings.SwapSpeed), 1);
            // The factor 4 * share * (1 - share) is 0 at the end and 1 halfway: with a SwapScale
            // of 0.2 the tile has 1.2 times its size at share 0.5 and its starting size again at
            // 1.
            if (isScaling)
                view.Transform.LocalScale = scale * (1 + (4 * share * (1 - share) * proxy.Settings.SwapScale));

            view.TileMotionController.QuadLerpPos(from, to, share);
            yield return null;
        }

        view.TileMotionController.SetPosAndFreeze(to);
        // Removed before the callback, so that a swap which onArrived starts for the same view
        // keeps its new entry.
        _swapRoutinesMap.Remove(view);
        onArrived?.Invoke();
    }
}
