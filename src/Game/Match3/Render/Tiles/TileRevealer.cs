/*
 * Plays the opening of a level: tiles fall in row by row from y = 0 upwards, equipped boosters
 * arrive, a shockwave crosses the board, and input is unlocked unless the game has ended. Reveal
 * first parks the tiles above the board and then starts RevealRoutine, which runs SettleBoosters
 * beside the falling rows and joins it before the shockwave. Falls in progress are shared through
 * _fallRotateAnimatorsBeingRevealed, which StartRevealFor fills, the landing callback empties, and
 * ForceFinishReveal cuts short. InitializeByContext has to run first, since it fills the fields
 * that the rest relies on.
 */
using System.Collections;
using System.Numerics;
using Engine.Motion;
using Tilewind.App;
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Core.Extensions;
using Tilewind.Core.Routines;
using Tilewind.Levels;
using Tilewind.Levels.Boosters;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Render.Playback;
using Tilewind.Match3.Simulation;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Match3.Simulation.Placement;
using Tilewind.Meta.ButlerGift;
using Tilewind.Player;
using Tilewind.Ui.Effects;
using Tilewind.Ui.Effects.Paths;

namespace Tilewind.Match3.Render.Tiles;

/// <summary>Lets the tiles of a new board drop in row by row, and brings the boosters that it starts with.</summary>
public sealed class TileRevealer : ITileRevealer, IContextInitializable
{
    /// <summary>
    /// WithDirection compares booster names with this one, because it is the gift that may still
    /// need a direction.
    /// </summary>
    private const string ButlerLineBreaker = "lineBreaker_butler";

    /// <summary>How many cells above the top of its column a falling tile comes into sight.</summary>
    private const float EntryHeight = 0.5f;

    /// <summary>
    /// Inventory.BonusBooster is added to the equipped boosters only if its name is in this list;
    /// another name is ignored.
    /// </summary>
    private static readonly string[] s_bonusBoosters = ["linecrush", "bomb", "lightningstrike"];

    /// <summary>
    /// Holds the falls that have started and not yet landed, so that ForceFinishReveal can reach
    /// them.
    /// </summary>
    private readonly HashSet<FallRotateAnimator> _fallRotateAnimatorsBeingRevealed = [];
    private IGridController _gridController = null!;
    private IGameController _gameController = null!;
    private ICoroutineExecutor _routineExecutor = null!;
    private BoardRevealSettings _boardRevealSettings = null!;
    /// <summary>
    /// May be null, in which case the extra moves are not animated.
    /// </summary>
    private ITurnsPanelController? _turnsPanel;
    private IEventDispatcher _eventDispatcher = null!;
    private TileController _tileController = null!;
    private IExtraBoostersHelper _extraBoostersHelper = null!;
    /// <summary>
    /// May be null; Inventory is then null too, and the level starts without equipped or bonus
    /// boosters.
    /// </summary>
    private IPlayerManager? _playerManager;
    private SuperBoostSystem _superBoostSystem = null!;
    private IButlerGiftGlobeController _butlerGiftGlobeController = null!;
    private IButlerGiftManager _butlerGiftManager = null!;
    private Match3SimulationPlayer _match3SimulationPlayer = null!;

    public IInventory? Inventory => _playerManager?.PlayerInventory;

    public void InitializeByContext(IContext context)
    {
        _gridController = context.Resolve<IGridController>();
        _gameController = context.Resolve<IGameController>();

        // Its routines end with the level, so a reveal never reaches the next one.
        _routineExecutor = context.Resolve<GameController>();
        _boardRevealSettings = context.Resolve<M3Settings>().BoardRevealSettings;
        _turnsPanel = context.Resolve<ITurnsPanelController>(allowNull: true);
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _tileController = context.Resolve<TileController>();
        _extraBoostersHelper = context.Resolve<IExtraBoostersHelper>();
        _playerManager = context.Resolve<IPlayerManager>(allowNull: true);
        _superBoostSystem = context.Resolve<SuperBoostSystem>();
        _butlerGiftGlobeController = context.Resolve<IButlerGiftGlobeController>();
        _butlerGiftManager = context.Resolve<IButlerGiftManager>();
        _match3SimulationPlayer = context.Resolve<Match3SimulationPlayer>();
    }

    /// <param name="revealMoveChange">The extra moves that the level starts with.</param>
    public void Reveal(Grid grid, int revealMoveChange)
    {
        // Tiles are parked before the routine starts, so that they do not show in their final
        // cells first.
        Prepare(grid);
        _fallRotateAnimatorsBeingRevealed.Clear();
        _routineExecutor.StartCoroutine(RevealRoutine(grid, revealMoveChange));
    }

    /// <summary>Lands all tiles that still fall.</summary>
    public void ForceFinishReveal()
    {
        // Loops over a copy, because the landing callback of a fall removes its animator from the
        // set. Rows that RevealRoutine has not started yet are not in the set and are left as they
        // are.
        foreach (FallRotateAnimator fall in _fallRotateAnimatorsBeingRevealed.ToArray())
            fall.ForceComplete();

        _fallRotateAnimatorsBeingRevealed.Clear();
    }

    /// <summary>Returns the seconds that a tile takes to fall from above the board to a row.</summary>
    public float CalculateFallingTime(float row, Grid grid)
    {
        // Column 0 will do, since only the Y distance counts. The distance and the acceleration
        // need the same sign, or the root below is not a number. With rows one unit apart, a
        // height of 9 and an acceleration of -8, row 5 lies -4 away and takes sqrt(-8 / -8) = 1
        // second.
        float way = _gridController.ToLocalPosition(new Vector2(0, row)).Y - GetStartPos(0, grid).Y;
        return MathF.Sqrt(2 * way / _boardRevealSettings.TilesFallingAcceleration);
    }

    /// <summary>
    /// Rows run from 0 to Height - 1, so row Height is the first one above the board. Prepare parks
    /// the tiles in the same row, which keeps the computed falling times in line with the real way.
    /// </summary>
    public Vector2 GetStartPos(int column, Grid grid) => _gridController.ToLocalPosition(new Coords(column, grid.Height));

    /// <summary>
    /// Finds the highest Y per column, since columns may end at different heights. A column without
    /// cells keeps 0.
    /// </summary>
    private static int[] FindTopRows(Grid grid)
    {
        int[] topRows = new int[grid.Width];
        foreach (Cell cell in grid.Cells)
            topRows[cell.Coords.X] = Math.Max(topRows[cell.Coords.X], cell.Coords.Y);

        return topRows;
    }

    private void Prepare(Grid grid)
    {
        foreach (Cell cell in grid.Cells)
        {
            if (FindView(cell) is not { } view)
                continue;

            // Tiles that cannot react do not fall: they wait in their own cell until
            // StartRevealFor plays their custom appearance.
            if (!view.CanTileHaveAnimatedReactions)
            {
                view.TileMotionController.SetPosAndFreeze(cell.Coords.ToEngineVector2());
                continue;
            }

            view.Hide();
            view.TileMotionController.SetPosAndFreeze(new Vector2(cell.Coords.X, grid.Height));
        }
    }

    /// <summary>
    /// Gives null for a missing cell, an empty cell, a tile without a view and a view of another
    /// type, so callers need just one check.
    /// </summary>
    private TileView? FindView(Cell? cell) =>
        cell?.Tile is { } tile ? _tileController.GetExistingTileView(tile.Id) as TileView : null;

    private IEnumerator RevealRoutine(Grid grid, int revealMoveChange)
    {
        _gameController.LockInput(true);
        // The last cell with a tile sets the reach of the shockwave, while the view below, which
        // must be able to fall, tells when the falling is over. They can belong to different
        // cells.
        Cell? lastCell = grid.Cells.FindLast(static cell => cell.Tile is not null);
        TileView? lastView = FindView(grid.Cells.FindLast(cell => FindView(cell)?.CanTileHaveAnimatedReactions == true));
        // The top row starts after Height - 1 pauses: with 9 rows and a delay of 0.1 that is 0.8
        // seconds. The equipped boosters wait at least this long.
        float untilLastRow = _boardRevealSettings.RowsRevealDelay * (grid.Height - 1);
        int[] topRows = FindTopRows(grid);
        // Started here and awaited further down, so that the boosters' own delays overlap with the
        // falling rows.
        Routine? boosters = _routineExecutor.StartCoroutine(SettleBoosters(grid, untilLastRow));
        for (int y = 0; y < grid.Height; y++)
        {
            float fallingTime = CalculateFallingTime(y, grid);
            for (int x = 0; x < grid.Width; x++)
                StartRevealFor(grid, grid.GetCell(new Coords(x, y)), fallingTime, topRows[x]);

            AudioProxy.PlaySound("TileRowRevealSpawn");
            // Skips the pause after the row whose last column holds the last tile, as a full top
            // row does. If the board has no tiles, lastCell is null, the comparison is true and
            // each row is followed by a pause.
            if (lastCell?.Coords != new Coords(grid.Width - 1, y))
                yield return Wait.Seconds(_boardRevealSettings.RowsRevealDelay);
        }

        // Watches a single view instead of all of them, and covers the settling as well as the
        // fall.
        while (lastView.IsAlive() && lastView.Animator.IsAnyPlaying(StateType.Fall | StateType.Settle))
            yield return null;

        AudioProxy.PlaySound("BoardRevealTileSettle");
        // Continues only when SettleBoosters has ended, which includes the simulation that the
        // boosters may have set off.
        yield return boosters;
        if (lastCell is not null)
            StartShockwave(grid, lastCell);

        // As long as the wave needs to reach lastCell, so the input stays locked while it spreads.
        yield return Wait.Seconds(_boardRevealSettings.ShockwaveMaxDelay);
        if (revealMoveChange >= 1 && _turnsPanel is not null)
        {
            AudioProxy.PlaySound("Match4");
            _turnsPanel.PlayHit();
            // RemainingMoves already contains the extra moves, so they are taken off for the
            // starting number: with 25 remaining and 5 extra, the panel gets 5 and 20.
            _turnsPanel.AnimateNewMoves(revealMoveChange, _gameController.RemainingMoves - revealMoveChange, hasHaptics: true);
        }

        _fallRotateAnimatorsBeingRevealed.Clear();

        // A booster that the level starts with may have won it already.
        _gameController.LockInput(_gameController.GameEnded);
        // Sent after the input lock is settled, so listeners find it in its final state. The
        // second event follows a frame later, for listeners that must come after those of the
        // first.
        _eventDispatcher.TriggerEvent(_eventDispatcher.GetMessage<TileRevealJustFinishedEvent>());
        _eventDispatcher.TriggerEventNextFrame(_eventDispatcher.GetMessage<TileRevealFinishedEvent>());
    }

    /// <param name="topRow">The row of the top cell in the tile's column.</param>
    private void StartRevealFor(Grid grid, Cell? cell, float fallingTime, int topRow)
    {
        if (FindView(cell) is not { } view)
            return;

        view.OnSpawn();
        if (!view.CanTileHaveAnimatedReactions)
        {
            view.CustomAnimatedAppear();
            return;
        }

        // Must come before SetToZeroGravity, because UpdatePositionDependentProperties does
        // nothing in that mode.
        view.UpdatePositionDependentProperties();
        view.TileMotionController.SetToZeroGravity();
        view.Animator.Fall();
        FallRotateAnimator fall = view.SceneObject.GetOrAdd<FallRotateAnimator>();

        // The tile starts turned back by as much as it spins on the way, so it lands upright.
        fall.Setup()
            .SetLifetime(fallingTime)
            .SetTranslation(Vector2.Zero, _boardRevealSettings.TilesFallingAcceleration)
            .SetRotation(-_boardRevealSettings.RotationSpeed * fallingTime, _boardRevealSettings.RotationSpeed);
        // Added before Run, so that the callback finds the animator in the set however soon the
        // fall ends.
        _fallRotateAnimatorsBeingRevealed.Add(fall);
        // The tile stays unseen until it is half a cell above the top cell of its column, and is
        // fully visible when it reaches that cell. With a height of 9, an acceleration of -8, rows
        // one unit apart and a top row of 5, it is hidden for about 0.94 seconds and fades in over
        // the remaining 0.06.
        float unseenSeconds = CalculateFallingTime(topRow + EntryHeight, grid);
        Tween entry = view.FadeInAfter(unseenSeconds, CalculateFallingTime(topRow, grid) - unseenSeconds);
        fall.OnDone(() =>
        {
            // Ends the fade as well, since a forced landing can come before the tile has become
            // visible.
            entry.Finish();
            // Puts the tile exactly into its cell, wherever the fall has left it. The cell cannot
            // be null here, because FindView returned a view for it.
            view.TileMotionController.SetPosAndFreeze(cell!.Coords.ToEngineVector2());
            view.Animator.Settle();
            _fallRotateAnimatorsBeingRevealed.Remove(fall);
        });
        fall.Run();
    }

    /// <summary>Lets all tiles tremble from the middle of the board outwards.</summary>
    private void StartShockwave(Grid grid, Cell lastCell)
    {
        Vector2 center = grid.GetCenterVec2();
        // At least 1, so that the division below also works when the last cell lies in the centre,
        // as on a board of a single cell.
        float farthest = MathF.Max(lastCell.Coords.DistanceFrom(center), 1);
        foreach (Cell cell in grid.Cells)
        {
            if (FindView(cell) is not { } view)
                continue;

            // The delay grows with the distance: if the last cell is 6 away and the maximum is
            // 0.3, a cell at distance 2 trembles after 0.1 seconds. A cell farther away than the
            // last one trembles later than the maximum.
            float delay = cell.Coords.DistanceFrom(center) * _boardRevealSettings.ShockwaveMaxDelay / farthest;
            Rx.Invoke(delay, _ =>
            {
                // The level may have been left by now, and its sounds unloaded.
                if (!view.IsAlive() || !view.SceneObject.ActiveInHierarchy)
                    return;

                AudioProxy.PlaySound("Shockwave");
                view.Animator.StartShockwaveEffect(CardinalDirections.NE);
            });
        }
    }

    /// <summary>
    /// Places the boosters one after another and reports them only when the whole list is done.
    /// What finds no place is handed on as pending. Super boosts that are placed get their tile
    /// registered instead of being reported.
    /// </summary>
    public IEnumerator SettleExtraBoosters(
        Grid grid,
        IEnumerable<AutoBoostInstance> boosters,
        bool isLevelStart,
        bool isSuperBoost,
        bool isButlerGift)
    {
        List<AutoBoostInstance> all = [];
        List<AutoBoostInstance> pending = [];
        BoostersRevealSettings settings = _boardRevealSettings.GetBoostersRevealSettings(isButlerGift);
        // False sorts before true, so butler gifts come last and the order is otherwise kept. The
        // copy keeps the loop independent of the caller's collection during the pauses.
        foreach (AutoBoostInstance booster in boosters.OrderBy(IsButlerGift).ToList())
        {
            // Checked again before each booster, as placing the previous one can have changed the
            // board.
            while (!_extraBoostersHelper.CanPlaceBoosterToRandomCell)
                yield return null;

            List<AutoBoostInstance> placed = [];
            // Fills the list with the resulting placements. One booster may give several, and none
            // means that it could not be placed.
            _extraBoostersHelper.PlaceBoosterToRandomCell(booster, _gameController.RemainingMoves, placed);
            if (placed.Count == 0)
            {
                // A booster without a cell gets OutOfGrid, so that pending entries carry a
                // position. The continue also skips the pause, as there is nothing to watch.
                pending.Add(booster with { CellPos = booster.CellPos ?? Coords.OutOfGrid });
                continue;
            }

            foreach (AutoBoostInstance placement in placed)
            {
                if (placement.CellPos is { } coords && grid.GetCell(coords) is { Tile: { } tile } cell)
                {
                    if (isSuperBoost)
                        _superBoostSystem.RegisterSuperBoostTile(tile.Id);

                    ShowBooster(placement, cell, settings, isButlerGift);
                }

                // Outside the check above, so a placement is reported even if its cell has no tile
                // to show.
                if (!isSuperBoost)
                    all.Add(placement);
            }

            yield return Wait.Seconds(settings.PauseBetweenBoosters);
        }

        foreach (AutoBoostInstance placement in all)
            ReportApplied(placement.Name, placement.CellPos, placement.ExtraInfo, isLevelStart);

        if (pending.Count > 0)
            SendPending(pending, isLevelStart);
    }

    private bool IsButlerGift(AutoBoostInstance booster) => _butlerGiftManager.IsButlerGift(booster.Name);

    /// <summary>Brings the boosters that the player has chosen for the level.</summary>
    private IEnumerator SettleBoosters(Grid grid, float minimumDelay)
    {
        List<AutoBoostInstance> boosters =
            [.. (Inventory?.EquippedAutoBoosters ?? []).Select(static name => new AutoBoostInstance(name))];
        // All or nothing: if the boosters do not all fit, the whole list goes out as pending, and
        // neither the globe nor the bonus booster is handled.
        if (_extraBoostersHelper.CanPlaceAllBoosters(boosters))
            yield return SettleBoosters(grid, boosters, minimumDelay);
        else
            SendPending(boosters, isLevelStart: true);

        // Placed boosters can start a simulation. RevealRoutine awaits this routine, so the
        // shockwave and the input wait for that as well.
        while (_match3SimulationPlayer.IsPlayingVisualSimulation)
            yield return null;
    }

    private IEnumerator SettleBoosters(Grid grid, List<AutoBoostInstance> boosters, float minimumDelay)
    {
        // Taken before the gifts are shown, so that their time counts towards the delay of the
        // other boosters.
        double start = GameLoop.Current.Now;
        List<AutoBoostInstance> gifts = [.. boosters.Where(IsButlerGift).Select(WithDirection)];
        if (gifts.Count > 0)
        {
            yield return Wait.Seconds(_boardRevealSettings.ButlerGlobeAppearingDelay);
            _butlerGiftGlobeController.SetupBoosterData(gifts);
            _butlerGiftGlobeController.Play();
            // The gifts are placed only when the globe has stopped running.
            while (_butlerGiftGlobeController.IsActiveAndRunning)
                yield return null;

            yield return SettleExtraBoosters(grid, gifts, isLevelStart: true, isSuperBoost: false, isButlerGift: true);
        }

        // With a minimum delay of 0.8 and an appearing delay of 0.5, gifts that took 0.4 seconds
        // leave 0.9 to wait. Gifts that took 2 seconds leave nothing.
        double end = start + minimumDelay + _boardRevealSettings.EquippedBoostersAppearingDelay;
        if (end > GameLoop.Current.Now)
            yield return Wait.Seconds((float)(end - GameLoop.Current.Now));

        // The player may have chosen the booster of the video as well.
        if (Inventory?.BonusBooster is { } bonus && s_bonusBoosters.Contains(bonus) && !boosters.Exists(one => one.Name == bonus))
            boosters.Add(new AutoBoostInstance(bonus));

        // The gifts have been settled above and would otherwise be placed twice.
        boosters.RemoveAll(IsButlerGift);
        yield return SettleExtraBoosters(grid, boosters, isLevelStart: true, isSuperBoost: false, isButlerGift: false);
    }

    // The draw belongs to the board's own numbers, so that a replay gives the same line breaker.
    private static AutoBoostInstance WithDirection(AutoBoostInstance booster)
    {
        // Other boosters, and a line breaker that already has a direction, pass unchanged and use
        // up no random number.
        if (booster.Name != ButlerLineBreaker || booster.ExtraInfo is not null)
            return booster;

        // A draw of 0.7 gives horizontal; exactly 0.5 gives vertical.
        bool isHorizontal = RandomSystem.Next() > 0.5f;
        return booster with { ExtraInfo = isHorizontal ? SimplifiedDirections.Horizontal : SimplifiedDirections.Vertical };
    }

    private void ShowBooster(AutoBoostInstance placement, Cell cell, BoostersRevealSettings settings, bool isButlerGift)
    {
        if (_tileController.GetOrCreateTileView(cell.Tile, cell) is not { } view)
            return;

        // The tile that became the booster may still be falling in.
        view.Transform.SceneObject.Get<FallRotateAnimator>()?.ForceComplete();
        // Comes after the forced landing, which ends the tile's own fade and would make it visible
        // again.
        view.SetAlpha(0);
        view.TileMotionController.SetPosAndFreeze(cell.Coords.ToEngineVector2());
        // Only a gift shown with the globe flies in: its picture in the globe is hidden while the
        // view follows the path to the cell. Other boosters just grow in place.
        if (isButlerGift && _butlerGiftManager.ShowGlobeIntro)
        {
            _butlerGiftGlobeController.HideImage(placement.Name, settings.AlphaFadeInTime);
            FollowingTransform? path = _butlerGiftGlobeController.GetBoosterPath(
                placement.Name,
                _gridController.ToDisplacedWorldPosition(cell.Coords.ToEngineVector2()));
            view.SpawnFromPosition(view.LocalPosition, settings.BoosterFlightTime, path, settings.FxTrailLifetime);
        }

        // Growth uses the same duration as the flight, so both end together.
        view.FadeInAppear(settings.StartScale, settings.BoosterFlightTime, settings.AlphaFadeInTime, settings.ScaleCurve);
    }

    private void SendPending(List<AutoBoostInstance> boosters, bool isLevelStart)
    {
        PendingAutoBoosterAddedEvent message = _eventDispatcher.GetMessage<PendingAutoBoosterAddedEvent>();
        // The callback lets the receiver report a booster once it is applied, with the
        // isLevelStart value of this call.
        message.Set(boosters, (name, coords, direction) => ReportApplied(name, coords, direction, isLevelStart));
        _eventDispatcher.TriggerEvent(message);
    }

    private void ReportApplied(string name, Coords? coords, SimplifiedDirections? direction, bool isLevelStart)
    {
        EquippedAutoBoostAppliedEvent message = _eventDispatcher.GetMessage<EquippedAutoBoostAppliedEvent>();
        message.Set(name, coords, direction, isLevelStart);
        _eventDispatcher.TriggerEvent(message);
    }
}
