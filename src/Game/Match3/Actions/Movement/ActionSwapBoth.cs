/*
 * Runs a swap as one routine per tile view while the grid is changed at once. The arrival of the
 * first tile drives what follows: an accepted swap finishes there, and a refused one sends both
 * tiles back and finishes through FinishWhenBack. _swapRoutinesMap tracks the running routines, so
 * that StartSwap can replace one and CompletionExecution can stop them all. A refused swap never
 * touches the grid.
 */
using System.Collections;
using System.Numerics;
using Tilewind.App.Audio;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Playback;

namespace Tilewind.Match3.Actions.Movement;

/// <summary>Swaps the tiles of two cells, and back when the swap is refused.</summary>
public sealed class ActionSwapBoth : Match3ActionBase
{
    private readonly Coords _start;
    private readonly Coords _end;
    private readonly bool _canceled;

    /// <summary>
    /// A view is a key here only while its routine runs. Swap yields at least once before it
    /// removes the entry, so StartSwap has stored it by then.
    /// </summary>
    private readonly Dictionary<ITileView, Routine> _swapRoutinesMap = [];

    public ActionSwapBoth(Coords start, Coords end, bool canceled)
    {
        _start = start;
        _end = end;
        _canceled = canceled;
        AffectedCoords.Add(start);
        AffectedCoords.Add(end);
        WaitingForCompletion = true;
    }

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        ITileView? first = proxy.GridController.HasTile(_start) ? proxy.TileController.GetTileViewByCoord(_start) : null;
        ITileView? second = proxy.GridController.HasTile(_end) ? proxy.TileController.GetTileViewByCoord(_end) : null;
        first?.MoveLayersOnTop();

        // Two boosters meet on the cell of the second one, which stays where it is.
        bool isSecondMoving =
            !(grid.GetCell(_start)?.Tile?.IsBoost() ?? false) || !(grid.GetCell(_end)?.Tile?.IsBoost() ?? false);
        if (first is not null)
            StartSwap(proxy, first, _end, isMoving: true, isScaling: true, () => OnFirstArrived(proxy, first, second));

        if (second is not null)
            StartSwap(proxy, second, _start, isSecondMoving, isScaling: false, onArrived: null);

        ShowEffect(proxy, first, second);
        AudioProxy.PlaySound("TileSwap");
        // Has to follow the booster check above, which reads the tiles in their old cells.
        ModifyGrid(grid);

        // Only the first tile's arrival leads to Finish, so without that tile the cells would stay
        // held.
        if (first is null)
            Finish();
    }

    public override void CompletionExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        StopSwaps();
        // Once the action has started, the grid is already swapped, and swapping again would undo
        // it.
        if (!ExecutionStarted)
            ModifyGrid(grid);
    }

    private void ShowEffect(PlaySimulationActionProxy proxy, ITileView? first, ITileView? second)
    {
        // A launched effect stands in for the tiles, so they are made invisible and the usual swap
        // animation is left out. Their routines still run and bring them to the right cells.
        if (proxy.FXRenderer.LaunchPreSwapInitiatedEffect(_start, _end, first, second))
        {
            first?.SetAlpha(0);
            second?.SetAlpha(0);
            return;
        }

        first?.TriggerSwapAnimation();
        second?.TriggerSwapAnimation();
        proxy.FXRenderer.SpawnSwapEffect(first, second, 1 / proxy.Settings.SwapSpeed);
    }

    private void ModifyGrid(Grid grid)
    {
        if (!_canceled && grid.TryGetCell(_start, out Cell? start) && grid.TryGetCell(_end, out Cell? end))
            start.SwapTileWith(end);
    }

    private void OnFirstArrived(PlaySimulationActionProxy proxy, ITileView first, ITileView? second)
    {
        first.MoveLayersToBottom();
        if (!_canceled)
        {
            Finish();
            return;
        }

        StartSwap(proxy, first, _start, isMoving: true, isScaling: false, onArrived: null);
        if (second is not null)
            StartSwap(proxy, second, _end, isMoving: true, isScaling: false, onArrived: null);

        // The ways back have no arrival callback, so a separate routine times the end.
        proxy.FXRenderer.RoutineOwner.StartRoutine(FinishWhenBack(proxy, first, second));
        AudioProxy.PlaySound("TileSwapCancel");
    }

    private IEnumerator FinishWhenBack(PlaySimulationActionProxy proxy, ITileView first, ITileView? second)
    {
        // Counts the share of a swap, not seconds: at a speed of 4 it reaches 1 after 0.25
        // seconds, as long as the way back takes.
        for (float passed = 0; passed < 1; passed += FrameTime.Delta * proxy.Settings.SwapSpeed)
            yield return null;

        first.MoveLayersToBottom();
        second?.MoveLayersToBottom();
        Finish();
    }

    private void Finish()
    {
        ReleaseAllCoords();
        WaitingForCompletion = false;
    }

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
        // On a refused swap, the first tile can arrive while the second one's routine is still in
        // its last frame. Two routines on one view would both set its position.
        if (_swapRoutinesMap.Remove(view, out Routine? running))
            running.Stop();

        Vector2 from = view.TileMotionController.Coords.ToEngineVector2();
        view.TileMotionController.HandleSwapStart();

        if (!isMoving)
        {
            // A tile that stays is pinned to its own cell and counts as arrived immediately.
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
            // The cap makes the last step land on exactly 1, which also brings the scale back to
            // its starting value.
            share = Math.Min(share + (FrameTime.Delta * proxy.Settings.SwapSpeed), 1);
            // The factor 4 * share * (1 - share) is 0 at both ends and 1 halfway, so a SwapScale
            // of 0.2 makes the tile 1.2 times as large at share 0.5.
            if (isScaling)
                view.Transform.LocalScale = scale * (1 + (4 * share * (1 - share) * proxy.Settings.SwapScale));

            view.TileMotionController.QuadLerpPos(from, to, share);
            yield return null;
        }

        view.TileMotionController.SetPosAndFreeze(to);
        // Must come before the callback, which may start the way back for this same view. Removed
        // later, the entry of the new routine would be lost, and StartSwap would find this one
        // still listed.
        _swapRoutinesMap.Remove(view);
        onArrived?.Invoke();
    }
}
