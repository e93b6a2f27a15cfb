/*
 * Turns changes on the board into progress on the goal items. VisualizeGoalProgressIfNeeded and
 * OnTileModRemoved hand a collected piece to Collect, which either counts it at once through Land
 * or builds a flight whose callback runs Land on arrival. Launch picks the animator from the
 * flight's mode. New tiles and tile mods take the opposite way and raise the counters directly,
 * without a flight. Event score goes through CollectEventScore, which gathers cells in a shared
 * list until a match is whole and then passes one number to the event handler.
 */
using System.Numerics;
using Tilewind.App.Audio;
using Tilewind.App.Logging;
using Tilewind.Core.Routines;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Render.Goals;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Tiles;
using Tilewind.Ui.Effects;

namespace Tilewind.Levels.Goals;

public sealed partial class GoalResourcesPanel
{
    /// <summary>
    /// A mask of flags: one of these bits in a damage source is enough for Collect to delay the
    /// flight.
    /// </summary>
    private const DamageSource Rockets =
        DamageSource.LineBreakerArrowHor | DamageSource.LineBreakerArrowVer | DamageSource.TukTuk;

    private readonly List<Coords> _pendingEventCells = [];
    private Coords _lastSpawnPosition;

    /// <summary>
    /// The two steps do not exclude each other, so an event score that also has an item here goes
    /// through both. With the default sameTileCount of -1, a single cell already counts as a whole
    /// match and is shown as 1.
    /// </summary>
    public void VisualizeGoalProgressIfNeeded(
        GoalTypeTagPair goal,
        DamageSource damageSource,
        Coords coords,
        int tileId = 0,
        int? skin = null,
        Coords? coordsOffset = null,
        int matchIndex = -1,
        int sameTileCount = -1)
    {
        if (goal.GoalType == GoalType.GameEventScore)
            CollectEventScore(coords, sameTileCount, goal.GoalTag);

        if (_goalItems.TryGetValue(goal.GoalType, out GoalResourceItem? item))
            Collect(item, coords, tileId, skin, coordsOffset ?? default, matchIndex, damageSource);
    }

    public void OnTileCreated(Tile tile)
    {
        foreach (GoalResourceItem item in _allItems)
        {
            if (!item.GoalType.CanReplenish() || !GoalState.IsTileGridBasedGoalRelatedItem(tile, item.GoalType))
                continue;

            // The error is a report and does not stop the growth; the counter below still rises by
            // one.
            if (item.GoalType != GoalType.Sand)
                LogGrowth("tile", item.GoalType);

            item.ChangeCounter(1, keepNumberAtZero: false);
        }
    }

    public void OnTileModCreated(TileState state)
    {
        foreach (GoalResourceItem item in _allItems)
        {
            if (!item.GoalType.CanReplenish() || !GoalState.IsModStateRelatedToGoal(state, item.GoalType))
                continue;

            if (item.GoalType != GoalType.Sand)
                LogGrowth("tile mod", item.GoalType);

            // A goal that is already completed is not opened again by a new tile mod.
            if (!item.IsCompleted)
                item.ChangeCounter(1, keepNumberAtZero: false);
        }
    }

    public void OnTileModRemoved(Coords coords, TileState state, DamageSource damageSource)
    {
        foreach (GoalResourceItem item in _allItems)
        {
            if (GoalState.IsModStateRelatedToGoal(state, item.GoalType))
                Collect(item, coords, tileId: 0, skin: null, coordsOffset: default, matchIndex: -1, damageSource);
        }
    }

    private static void LogGrowth(string cause, GoalType goal) => QzvDebug.LogError(
        LogCat.Match3, $"Non-sand goal increase max count from created {cause}. Goal={goal.ToNameString()}");

    private static Vector2 ToPlane(Vector3 point) => new(point.X, point.Y);

    private void Collect(
        GoalResourceItem item,
        Coords coords,
        int tileId,
        int? skin,
        Coords coordsOffset,
        int matchIndex,
        DamageSource damageSource)
    {
        if (item.IsCompleted)
            return;

        // Without permission to fly, or without an icon to fly to, the piece still has to count,
        // so it lands at once.
        if (!_sharedGoalVisualSettings.IsGoalFlyingAllowed(item.GoalType) || item.GetIcon() is not { } icon)
        {
            Land(item);
            return;
        }

        Vector2 from = _gridController.ToDisplacedLocalPosition(coords);
        // This must run before the flight is built, because it may also fill in the skin that the
        // flight is given.
        if (item.GoalType.IsGoalTileHaveSkins())
            from += FindSpawnOffset(tileId, coordsOffset, ref skin);

        (FxType fxType, GoalIconFlySettingsAsset? asset) = _tileResourceSelector.GetGoalFlySettinsForGoal(item.GoalType);
        if (asset is null)
        {
            Land(item);
            return;
        }

        GoalIconFlySettings flight = asset.ToSettingsData(
            fxType,
            _gridController,
            _tileResourceSelector,
            _fxRenderer,
            _rendererContainers,
            item.GetSprite(),
            skin,
            ToPlane(_gridController.Transform.ToWorld(new Vector3(from, 0))),
            ToPlane(icon.Rect.ToWorld(new Vector3(icon.Rect.Rect.Center, 0))),
            _tilesResources,
            () => Land(item),
            onEnd: null);
        if ((damageSource & Rockets) != 0 && item.GoalType.IsTileKind())
            flight.rocketRelatedDelay = _settings.PauseAfterRocketHit;

        Launch(flight, matchIndex);
    }

    private void Launch(GoalIconFlySettings flight, int matchIndex)
    {
        switch (flight.flyMode)
        {
            case GoalFlyMode.DoFlyAnimator:
                DoFlyAnimator.Instance.Launch(flight, AudioProxy.PlaySound);
                break;
            case GoalFlyMode.WaypointAnimator:
                Vector3 scale = _gridController.Transform.WorldScale;
                // The cell size is scaled to world units to match the world positions of the
                // flight: a cell 100 wide at a scale of 0.5 becomes 50.
                Vector2 cellSize = _tilesResources.CellSize * new Vector2(scale.X, scale.Y);
                WaypointFlyAnimator.Instance.Launch(flight, matchIndex, _gridController.GetCenterPosition(), cellSize);
                break;
            default:
                GoalIconFlyAnimator.Instance.Launch(flight);
                break;
        }
    }

    /// <summary>How far from the middle of its cell a creature leaves, which also tells its skin.</summary>
    private Vector2 FindSpawnOffset(int tileId, Coords coordsOffset, ref int? skin)
    {
        // A known skin means that the caller also supplies the offset. A default offset has to
        // give zero here, because ToBoard would turn (0, 0) into a shift of half a cell.
        if (skin is not null)
            return coordsOffset.Equals(default(Coords)) ? Vector2.Zero : ToBoard(new Vector2(coordsOffset.X, coordsOffset.Y));

        // The collected tile is usually gone from the board, so the destroyed views are asked
        // first and the existing ones serve as a fallback.
        TileView? view = _tileController.GetDestroyedTileViewById(tileId)
            ?? _tileController.GetExistingTileView(tileId) as TileView;
        if (view is null)
            return Vector2.Zero;

        if (view.TryGetTileViewSkinIndex(out int index))
            skin = index;

        return view.TryGetFxSpawnOffset(out Vector2 offset) ? ToBoard(offset) : Vector2.Zero;
    }

    private Vector2 ToBoard(Vector2 cells) => _gridController.ToLocalPosition(cells - new Vector2(0.5f));

    /// <summary>Counts a piece that has arrived. More may be on their way than the goal still needs.</summary>
    private void Land(GoalResourceItem item)
    {
        // The item may have been destroyed while its piece was in the air.
        if (!item.IsAlive())
            return;

        item.PlayHit();
        bool wasCompleted = item.IsCompleted;
        // The goal may grow again while the goal that feeds it is on the panel and still open.
        bool mayGrow = item.GoalType.GetFeeder() is { } feeder
            && _goalItems.TryGetValue(feeder, out GoalResourceItem? source)
            && !source.IsCompleted;
        item.DecreaseCounter(mayGrow);
        if (item.IsCompleted && !wasCompleted)
            HighlightLastGoal();

        // A goal reports once, on the landing that completes it, and stays silent if its feeder is
        // still open. DropItems also reports the landings before that: with two left, the first
        // landing and the second each send a message.
        if (item.IsCompleted ? !mayGrow && !wasCompleted : item.GoalType == GoalType.DropItems)
            TellFilled(item.GoalType);
    }

    /// <summary>Waits for all pieces of a match and shows their number in its middle.</summary>
    private void CollectEventScore(Coords coords, int sameTileCount, string? gameEventUid)
    {
        _pendingEventCells.Add(coords);
        if (_pendingEventCells.Count < sameTileCount || !_gameEventHandler.IsAlive())
            return;

        // The middle is taken in order of arrival, not by position: of 3 cells it is the second,
        // of 4 the third.
        Coords middle = _pendingEventCells[_pendingEventCells.Count / 2];
        _pendingEventCells.Clear();

        // Two numbers in one place would cover each other.
        float delay = middle.Equals(_lastSpawnPosition) ? _settings.CollectEventTileDelay : 0;
        _lastSpawnPosition = middle;
        int count = Math.Max(1, sameTileCount);
        if (delay > 0)
            Rx.Invoke(delay, _ => _gameEventHandler.OrNull()?.OnGameEventScoreCollected(gameEventUid ?? "", middle, count));
        else
            _gameEventHandler.OnGameEventScoreCollected(gameEventUid ?? "", middle, count);
    }
}
