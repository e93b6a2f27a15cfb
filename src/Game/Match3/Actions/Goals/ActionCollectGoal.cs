/*
 * Reports a collected tile to the goal panel, which shows the progress. In normal playback
 * `InitialExecution` does so at once, or through `ShowWhenLanded` if the tile is still in its long
 * spawning animation. While the first board settles, `ExecuteForBoardInitialize` goes straight to
 * the panel.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Goals;
using Tilewind.Match3.Render.Playback;
using Tilewind.Match3.Render.Waiting;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Actions.Goals;

/// <summary>Flies what was collected to its goal.</summary>
public sealed class ActionCollectGoal : Match3ActionBase, InitializeBoardProcessAction
{
    private readonly GoalTypeTagPair _goal;
    private readonly Coords _from;
    private readonly int _tileId;
    private readonly GoalPiece _piece;
    private readonly DamageSource _damageSource;

    public ActionCollectGoal(
        GoalTypeTagPair goal,
        Coords from,
        int tileId,
        int? skin,
        Coords? coordsOffset,
        HitWaitParams? hitWaitParams,
        TileKinds tileKind)
    {
        _goal = goal;
        _from = from;
        _tileId = tileId;
        _damageSource = hitWaitParams?.DamageSource ?? DamageSource.None;
        // `MatchIndex` is the tile's place among the matched ids: with ids 4, 9 and 12, tile 9
        // gets 1. It is -1 if the tile is not among them or there is no match. `SameTileCount`
        // falls back to 0 in the same way.
        _piece = new GoalPiece
        {
            TileId = tileId,
            Skin = skin,
            CoordsOffset = coordsOffset ?? default,
            MatchIndex = Array.IndexOf(hitWaitParams?.MatchIds ?? [], tileId),
            SameTileCount = hitWaitParams?.SameTileMatchSet?.GetValueOrDefault(tileKind)?.Count ?? 0,
        };

        WaitCondition = ActionWaitConditionFactory.Create(hitWaitParams, tileId, from);
        AffectedCoords.Add(from);
    }

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        if (_goal.GoalType != GoalType.None)
        {
            if (proxy.TilesUnderLongSpawningAnimation.ContainsKey(_tileId))
                ShowWhenLanded(proxy).Forget();
            else
                Show(proxy, _piece);
        }

        // The cell is freed even when the goal is still to be shown or there is none, so the board
        // does not wait for the collecting.
        ReleaseAllCoords();
    }

    /// <summary>
    /// The count of -1 goes into a copy, and `_piece` keeps its own.
    /// </summary>
    public void ExecuteForBoardInitialize(PlaySimulationActionProxy proxy) => Show(proxy, _piece with { SameTileCount = -1 });

    protected override string GetMembersString() => $"tileId={_tileId} from={_from}";

    private async Task ShowWhenLanded(PlaySimulationActionProxy proxy)
    {
        // The entry for the tile is checked again until it is gone.
        await Frames.Until(() => !proxy.TilesUnderLongSpawningAnimation.ContainsKey(_tileId));
        Show(proxy, _piece);
    }

    private void Show(PlaySimulationActionProxy proxy, GoalPiece piece) =>
        proxy.GoalPanel.VisualizeGoalProgressIfNeeded(_goal, _damageSource, _from, piece);
}
