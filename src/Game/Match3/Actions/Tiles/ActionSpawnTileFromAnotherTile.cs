/*
 * Flies a new tile from a source cell to an end cell and keeps that cell closed until a later
 * action places the tile. The initial path reserves the end cell, at once or by waiting for it,
 * and Launch then swaps the target lock for an occupier and starts the flight. Land runs when the
 * flight arrives, or directly if there are no flight settings, and releases the end cell. The tile
 * is listed in TilesUnderLongSpawningAnimation from launch until Land or the completion path
 * removes it. This action does not add the tile to the grid.
 */
using System.Numerics;
using Tilewind.App.Audio;
using Tilewind.App.Logging;
using Tilewind.Match3.Actions.Flights;
using Tilewind.Match3.Actions.Goals;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Goals;
using Tilewind.Match3.Render.Playback;
using Tilewind.Match3.Render.Waiting;
using Tilewind.Services.Haptics;
using Tilewind.Ui.Effects;

namespace Tilewind.Match3.Actions.Tiles;

/// <summary>Flies a new tile from the one that releases it to its cell, where the next action puts it down.</summary>
public sealed class ActionSpawnTileFromAnotherTile : Match3ActionBase, IFreeFallTargetPriority
{
    private readonly Coords _start;
    private readonly Coords _end;
    private readonly Tile _tile;
    private readonly TileAsset _tileAsset;

    public ActionSpawnTileFromAnotherTile(int sourceTileId, Coords start, Coords end, Tile tile, TileAsset tileAsset)
    {
        _start = start;
        _end = end;
        _tile = tile;
        _tileAsset = tileAsset;
        AffectedCoords.Add(start);
        AffectedCoords.Add(end);
        // There is no hit to wait for, so the condition is built from the source tile and its cell
        // alone.
        WaitCondition = ActionWaitConditionFactory.Create(null, sourceTileId, start);
    }

    public int TileId => _tile.Id;

    public Coords Coords => _end;

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        if (TryReserveEnd(grid, proxy))
            Launch(grid, proxy);
        else
            LaunchWhenFree(grid, proxy).Forget();
    }

    public override void CompletionExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        // Counted here only if the initial path never began, so that a tile already counted by
        // Launch is not counted twice.
        if (!ExecutionStarted)
            grid.TilesSpawnedCount++;

        proxy.TilesUnderLongSpawningAnimation.Remove(_tile.Id);
    }

    protected override string GetMembersString() =>
        $"tileId={_tile.Id} start={_start} end={_end} specialty={GeneralHelper.ToString(_tile.Speciality)}";

    // The new tile may replace one that rests on the cell, but not meet one that still falls through it.
    private bool TryReserveEnd(Grid grid, PlaySimulationActionProxy proxy) =>
        (IsEndTaken(grid) || !proxy.TileTickPlayer.Occupied(_end)) && proxy.TileTickPlayer.TryMoveTo(_tile.Id, _end);

    /// <summary>
    /// A coordinate without a cell counts as not taken.
    /// </summary>
    private bool IsEndTaken(Grid grid) => grid.GetCell(_end)?.HasTile() ?? false;

    private async Task LaunchWhenFree(Grid grid, PlaySimulationActionProxy proxy)
    {
        // The condition also makes the reservation: when TryReserveEnd succeeds the move is
        // already granted, and Launch can follow directly. A cut-short action is tested first, so
        // it reserves nothing.
        await Frames.Until(() => IsCutShort || TryReserveEnd(grid, proxy));
        if (!IsCutShort)
            Launch(grid, proxy);
    }

    private void Launch(Grid grid, PlaySimulationActionProxy proxy)
    {
        // Read at launch and handed on to Land, because the resting tile may have left the cell by
        // the time the flight arrives.
        bool isEndTaken = IsEndTaken(grid);
        grid.TilesSpawnedCount++;

        IBoardObjectFactory factory = proxy.TileTickPlayer.BoardObjectFactory;
        factory.RemoveFutureTargetLock(_end, _tile.Id);
        // Stands on the end cell for the whole flight; Land receives this same object and deletes
        // it.
        IBoardObject occupier = factory.CreateStaticOccupier(float.MaxValue, _end.ToEngineVector2());
        proxy.TilesUnderLongSpawningAnimation[_tile.Id] = _end;

        (FxType fxType, GoalIconFlySettingsAsset? flight) = proxy.TileResourceSelector.GetAppearFlySettings(_tileAsset);
        if (flight is null)
        {
            // Without flight settings the tile counts as arrived at once, with no end sound.
            Land(proxy, occupier, isEndTaken, endSound: null);
        }
        else
        {
            GoalIconFlyAnimator.Instance.Launch(Describe(proxy, fxType, flight, occupier, isEndTaken));
            proxy.Delay(flight.StartDelay, () => proxy.FXRenderer.SpawnAnticipationEffect(_end));
        }

        // The source is free as soon as the tile has left. If both cells are the same, it must
        // stay held until Land releases it.
        if (_start != _end)
            ReleasedCoords.Add(_start);
    }

    private GoalIconFlySettings Describe(
        PlaySimulationActionProxy proxy,
        FxType fxType,
        GoalIconFlySettingsAsset flight,
        IBoardObject occupier,
        bool isEndTaken)
    {
        // Negative durations are only logged; the flight is still described with them.
        if (flight.DurationFirstPart < 0 || flight.DurationSecondPart < 0)
            QzvDebug.LogError(LogCat.Match3, $"Goal fly duration has negative value! {fxType}");

        Vector2 target = proxy.GridController.ToDisplacedWorldPosition(_end.ToEngineVector2());
        // The position of the cell's view is preferred; the computed grid position serves when
        // there is no view.
        Vector2 source = proxy.CellController.GetCellView(_start)?.GetPosition()
            ?? proxy.GridController.ToDisplacedWorldPosition(_start.ToEngineVector2());

        GoalIconFlySettings settings = GoalIconFlight.Describe(proxy, flight, source, target);
        settings.factoryMethod = () => MakeFlyingTile(proxy, fxType, flight);
        // The callback carries the occupier and the launch-time state of the cell, so Land needs
        // no fields for them.
        settings.onTargetReachedCallback = _ => Land(proxy, occupier, isEndTaken, flight.EndSoundUid);
        return settings;
    }

    private SceneObject? MakeFlyingTile(PlaySimulationActionProxy proxy, FxType fxType, GoalIconFlySettingsAsset flight)
    {
        // No effect object means no flying visual, and null is handed to the animator.
        if (proxy.FXRenderer.SpawnFx(fxType) is not { } fx)
            return null;

        FxOptionalParameters look = new(Tint.Clear, _tile.GetParam(TileParamEnum.Skin), x: 0, y: 0);
        // Inactive children are searched too, and an effect without a configurable part keeps its
        // default look.
        fx.GetInChildren<IConfigurableFx>(includeInactive: true)?.ApplyParameters(look);
        if (fx.GetInChildren<WorldTrail>(includeInactive: true) is { } trail)
            trail.Enabled = flight.UseTrail;

        GoalIconFlight.ScaleAndShade(proxy, fx, flight, flight.TotalDuration);
        return fx;
    }

    private void Land(PlaySimulationActionProxy proxy, IBoardObject occupier, bool isEndTaken, string? endSound)
    {
        // Nothing may fall into the cell before the next action puts the tile there.
        if (!isEndTaken && !IsCutShort)
            proxy.TileTickPlayer.BoardObjectFactory.CreateStaticOccupier(-1, _end.ToEngineVector2());

        proxy.FXRenderer.PlayHapticFeedback(ImpactPreset.MediumImpact, allowMultiple: true);
        ReleasedCoords.Add(_end);
        // Deleted only after the new occupier above has been created, so an end cell that was
        // empty at launch has no open moment in between.
        occupier.Delete(proxy);
        if (!string.IsNullOrEmpty(endSound))
            AudioProxy.PlaySound(endSound);

        proxy.TilesUnderLongSpawningAnimation.Remove(_tile.Id);
    }
}
