/*
 * Builds the row of goal items for a level and keeps their counters in step with the board.
 * InitializeByContext must run first, since the other steps use the services it resolves;
 * FillGoalsAsync or AddGoals then creates the items. Collected pieces go through Collect, fly by
 * way of Launch and are counted in Land, which moves the highlight and sends the filled message.
 * Items are hidden from OnLevelRevealStart until OnBoardRevealStart starts the routine that scales
 * them up. The item lists are shared by these paths, and Clear empties them together.
 */
using System.Collections;
using System.Numerics;
using Engine.Motion;
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.App.Messages;
using Tilewind.Core.Components;
using Tilewind.Core.Routines;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Board;
using Tilewind.Match3.Render.Containers;
using Tilewind.Match3.Render.Effects.Creatures;
using Tilewind.Match3.Render.Goals;
using Tilewind.Match3.Render.Renderers.Plain;
using Tilewind.Match3.Render.Resources;
using Tilewind.Match3.Render.Tiles;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Ui.Effects;

namespace Tilewind.Levels.Goals;

/// <summary>The goals above the board. Collected pieces fly to them.</summary>
public sealed class GoalResourcesPanel
    : QzvComponent, IGoalResourcesPanel, IContextInitializable, IBoardRevealObserver, ILevelRevealObserver
{
    /// <summary>
    /// Decides both which row a new item joins and whether the second row is shown.
    /// </summary>
    private const int ItemsInFirstRow = 2;

    /// <summary>
    /// Collect tests a damage source against this mask, and one matching bit is enough.
    /// </summary>
    private const DamageSource Rockets =
        DamageSource.LineBreakerArrowHor | DamageSource.LineBreakerArrowVer | DamageSource.TukTuk;

    /// <summary>The delay before each goal is revealed, in seconds.</summary>
    [Authored]
    internal float _goalRevealDelay = 0.3f;

    [Authored]
    internal float _goalRevealTime = 0.6f;

    /// <summary>
    /// OutBack overshoots its target before settling, so an item briefly grows beyond _itemScale.
    /// </summary>
    [Authored]
    internal Ease _goalRevealEase = Ease.OutBack;

    /// <summary>
    /// Its copy must carry a GoalResourceItem, and the first child of that item must be the
    /// content, since the reveal scales that child and not the item itself.
    /// </summary>
    [Authored]
    internal SceneObject _goalItemTemplate = null!;

    [Authored]
    internal Transform _firstRow = null!;

    [Authored]
    internal Transform _secondRow = null!;

    /// <summary>Shown over the last goal that is open.</summary>
    [Authored]
    internal List<SceneObject> _highlightTemplates = [];

    [Authored]
    internal SharedGoalVisualSettingsAsset _sharedGoalVisualSettings = new();

    [Authored]
    internal UiRect? _inverseMaskTarget;

    [Authored]
    internal float _itemScale = 1;

    /// <summary>Shows what is collected for events. May be null.</summary>
    [Authored]
    internal GoalResourcesPanelGameEventHandler? _gameEventHandler;

    private readonly List<GoalResourceItem> _allItems = [];
    /// <summary>
    /// Holds the same items as _allItems, in the same order, as the interface that
    /// HighlightLastGoal works with.
    /// </summary>
    private readonly List<IGoalUiElement> _allGoalElements = [];
    /// <summary>
    /// Finds an item by its goal type. If two goals share a type, the later one takes the entry,
    /// while both stay in _allItems.
    /// </summary>
    private readonly Dictionary<GoalType, GoalResourceItem> _goalItems = [];
    private bool _allGoalsFinished;
    /// <summary>
    /// Null until the first InitializeByContext, which uses this to tell whether the lasting
    /// services are already resolved.
    /// </summary>
    private IEventDispatcher? _eventDispatcher;
    private TileResourceSelector _tileResourceSelector = null!;
    private TilesResources _tilesResources = null!;
    private IFxRenderer _fxRenderer = null!;
    private IGridController _gridController = null!;
    private TileController _tileController = null!;
    private RendererContainers _rendererContainers = null!;
    private GoalViewHelper _goalViewHelper = null!;
    private M3Settings _settings = null!;

    /// <summary>
    /// Cells of a match that is still being gathered, in order of arrival.
    /// </summary>
    private readonly List<Coords> _pendingEventCells = [];
    private Coords _lastSpawnPosition;

    // The pictures of some goals may come after the reveal has begun.
    private bool _awaitsReveal;

    /// <summary>The goal items in the order of their creation.</summary>
    public IReadOnlyList<GoalResourceItem> AllItems => _allItems;

    /// <summary>The area that stays bright while the rest of the screen is dimmed.</summary>
    public UiRect? InverseMaskTarget
    {
        get => _inverseMaskTarget;
        set => _inverseMaskTarget = value;
    }

    public void InitializeByContext(IContext context)
    {
        // These four services are taken from the first context and kept. Everything below is
        // resolved again on each call, so that the panel follows the board of the current context.
        if (_eventDispatcher is null)
        {
            _eventDispatcher = context.Resolve<IEventDispatcher>();
            _tileResourceSelector = context.Resolve<TileResourceSelector>();
            _tilesResources = context.Resolve<TilesResources>();
            _fxRenderer = context.Resolve<IFxRenderer>();
        }

        context.Resolve<ILevelRevealer>().AddObserver(this);
        _gridController = context.Resolve<IGridController>();
        _gridController.AddRevealObserver(this);
        _tileController = context.Resolve<TileController>();
        _rendererContainers = context.Resolve<RendererContainers>();
        _goalViewHelper = context.Resolve<GoalViewHelper>();
        _settings = context.Resolve<M3Settings>();
        LoadEventIcons(context);
    }

    /// <summary>Loads the pictures of what the level collects for timed events.</summary>
    public void LoadEventIcons(IContext context) => _gameEventHandler.OrNull()?.Init(context);

    /// <summary>Shows the goals of the level that is set up.</summary>
    public async Task FillGoalsAsync(ILevel level)
    {
        // The old goals go away before the wait, so they are not seen while the new data is being
        // loaded.
        Clear();
        List<GoalViewData> goals = await _goalViewHelper.GetGoalsViewDataAsync();

        // Another call may have filled the panel meanwhile.
        Clear();
        // The count is read before the item is added, so the first two goals go to the first row
        // and the third starts the second row.
        foreach (GoalViewData goal in goals)
            AddItem(goal, _allItems.Count < ItemsInFirstRow ? _firstRow : _secondRow);

        ShowRows(goals.Count);
    }

    /// <summary>
    /// Pieces still in the air are not stopped here. Their callbacks come later and Land ignores
    /// them, because their item is no longer alive.
    /// </summary>
    public void Clear()
    {
        foreach (GoalResourceItem item in _allItems)
            item.SceneObject.Destroy();

        _allItems.Clear();
        _allGoalElements.Clear();
        _goalItems.Clear();
        // A half gathered match must not mix its cells into the first match of the next level.
        _pendingEventCells.Clear();
        _allGoalsFinished = false;
    }

    /// <summary>
    /// Adds one goal during play or, if the panel already shows it, sets its item up again with a
    /// fresh total. If the view data has no goal of this type, just the rows are updated.
    /// </summary>
    public async Task AddGoals(Grid grid, GoalsSystem goalsSystem, GoalType goalType)
    {
        List<GoalViewData> goals = await _goalViewHelper.GetGoalsViewDataAsync();
        if (goals.Find(goal => goal.Type == goalType) is { } added)
        {
            _goalItems.TryGetValue(goalType, out GoalResourceItem? known);
            // Pieces in flight will still lower the counter when they land, so they are added to
            // what the grid holds. With 5 on the grid and 2 in the air the total is 7, which is
            // back at 5 after both have landed.
            added.TotalCount = goalsSystem.GetExistingGoalCount(grid, goalType) + (known?.PiecesInFlight ?? 0);
            if (known is not null)
                known.Init(added);
            else
                Reveal(AddItem(added, _firstRow.Children.Count < ItemsInFirstRow ? _firstRow : _secondRow));
        }

        ShowRows(goals.Count);
    }

    /// <summary>
    /// Forces the open goals to zero, for instance when pieces never landed. The flag makes
    /// repeated calls harmless until Clear resets it.
    /// </summary>
    public void SetAllGoalsFinished()
    {
        if (_allGoalsFinished)
            return;

        foreach (GoalResourceItem item in _allItems)
        {
            // The returned number is what was still missing. An item with nothing missing is
            // skipped, and one with 3 missing sends three messages.
            int count = item.SetValueToZero();
            if (count < 1)
                continue;

            for (int i = 0; i < count; i++)
                TellFilled(item.GoalType);

            HighlightLastGoal();
        }

        _allGoalsFinished = true;
    }

    private GoalResourceItem AddItem(GoalViewData goal, Transform row)
    {
        GoalResourceItem item = Templates.Copy(_goalItemTemplate, row, active: true).Get<GoalResourceItem>()!;
        item.Init(goal);
        // Goal data may arrive after the level reveal has started. Such an item starts hidden too,
        // and RevealItems shows it with the others.
        if (_awaitsReveal)
            ContentOf(item).LocalScale = Vector3.Zero;

        _goalItems[goal.Type] = item;
        _allItems.Add(item);
        _allGoalElements.Add(item);
        return item;
    }

    private void ShowRows(int goals)
    {
        _firstRow.SceneObject.SetActive(goals > 0);
        _secondRow.SceneObject.SetActive(goals > ItemsInFirstRow);
    }

    private void HighlightLastGoal()
    {
        // Exactly one open goal gets the highlight. With none or several open, it is taken off
        // again, which also covers the moment when the highlighted goal itself is completed.
        List<IGoalUiElement> open = _allGoalElements.FindAll(static element => !element.IsCompleted);
        if (open.Count == 1)
        {
            open[0].Highlight(_highlightTemplates);
            return;
        }

        foreach (IGoalUiElement element in _allGoalElements)
            element.StopHighlight();
    }

    private void TellFilled(GoalType goal)
    {
        GoalUiItemFilled message = _eventDispatcher!.GetMessage<GoalUiItemFilled>();
        message.Set(goal);
        // The message goes out on the next frame, so listeners do not run in the middle of Land or
        // of the loop in SetAllGoalsFinished.
        _eventDispatcher.TriggerEventNextFrame(message);
    }

    public void VisualizeGoalProgressIfNeeded(
        GoalTypeTagPair goal,
        DamageSource damageSource,
        Coords coords,
        GoalPiece? piece = null)
    {
        piece ??= GoalPiece.Plain;
        // There is no return after this step: an event score that also has an item on the panel is
        // collected for that item as well.
        if (goal.GoalType == GoalType.GameEventScore)
            CollectEventScore(coords, piece.SameTileCount, goal.GoalTag);

        if (_goalItems.TryGetValue(goal.GoalType, out GoalResourceItem? item))
            Collect(item, coords, piece, damageSource);
    }

    public void OnTileCreated(Tile tile)
    {
        foreach (GoalResourceItem item in _allItems)
        {
            if (!item.GoalType.CanReplenish() || !GoalState.IsTileGridBasedGoalRelatedItem(tile, item.GoalType))
                continue;

            // Growth of another goal than sand is reported as an error but is still counted below.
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

            item.ChangeCounter(1, keepNumberAtZero: false);
        }
    }

    public void OnTileModRemoved(Coords coords, TileState state, DamageSource damageSource)
    {
        foreach (GoalResourceItem item in _allItems)
        {
            // The loop goes on after a match, so one removed state can send a piece to several
            // goals.
            if (GoalState.IsModStateRelatedToGoal(state, item.GoalType))
                Collect(item, coords, GoalPiece.Plain, damageSource);
        }
    }

    private static void LogGrowth(string cause, GoalType goal) => QzvDebug.LogError(
        LogCat.Match3, $"Non-sand goal increase max count from created {cause}. Goal={goal.ToNameString()}");

    private static Vector2 ToPlane(Vector3 point) => new(point.X, point.Y);

    private void Collect(GoalResourceItem item, Coords coords, GoalPiece piece, DamageSource damageSource)
    {
        // A completed goal takes no more pieces. Those already flying when it was completed still
        // reach Land.
        if (item.IsCompleted)
            return;

        // The piece has to count even if it cannot fly, so it lands immediately. The same holds
        // below when there are no flight settings.
        if (!_sharedGoalVisualSettings.IsGoalFlyingAllowed(item.GoalType) || item.GetIcon() is not { } icon)
        {
            Land(item);
            return;
        }

        Vector2 from = _gridController.ToDisplacedLocalPosition(coords);
        int? skin = piece.Skin;
        // This may fill in the local skin, so it has to come before the factory below captures it.
        if (item.GoalType.IsGoalTileHaveSkins())
            from += FindSpawnOffset(piece.TileId, piece.CoordsOffset, ref skin);

        (FxType fxType, GoalIconFlySettingsAsset? asset) = _tileResourceSelector.GetGoalFlySettinsForGoal(item.GoalType);
        if (asset is null)
        {
            Land(item);
            return;
        }

        GoalIconFlySettings flight = asset.ToSettingsData(
            _gridController,
            ToPlane(_gridController.Transform.ToWorld(new Vector3(from, 0))),
            ToPlane(icon.Rect.ToWorld(new Vector3(icon.Rect.Rect.Center, 0))),
            () =>
            {
                // The number drops before Land runs, so a landed piece is not counted as flying
                // any more. It drops even if the item has been destroyed meanwhile.
                item.PiecesInFlight--;
                Land(item);
            });
        // The sprite is read now and kept for the factory, which builds the flying object when the
        // flight calls for it.
        Sprite? sprite = item.GetSprite();
        flight.factoryMethod = () => MakeFlying(fxType, asset, sprite, skin);
        if ((damageSource & Rockets) != 0 && item.GoalType.IsTileKind())
            flight.rocketRelatedDelay = _settings.PauseAfterRocketHit;

        // Raised before the launch, so the landing callback finds its piece already counted.
        // AddGoals relies on this number, and a piece that lands without a flight never enters it.
        item.PiecesInFlight++;
        Launch(flight, piece.MatchIndex);
    }

    /// <summary>
    /// Creates the object that is seen flying, or returns null if the container spawns none. The
    /// two components are optional, and the settings asset dresses the object last, after the
    /// sprite and cell size are in place.
    /// </summary>
    private SceneObject? MakeFlying(FxType fxType, GoalIconFlySettingsAsset asset, Sprite? icon, int? skin)
    {
        SceneObject? flying = _rendererContainers.SpawnFx(fxType);
        if (flying is null)
            return null;

        flying.Get<AnimalReleaseEffect>()?.Setup(_tileResourceSelector);
        flying.Get<NormalTileRenderer>()?.SetData(new TileViewData { Sprite = icon, CellSize = _tilesResources.CellSize });
        asset.Dress(flying, skin, _fxRenderer);
        return flying;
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
                // The board may be scaled, so the cell size is converted to world units like the
                // start and end points of the flight.
                Vector2 cellSize = _tilesResources.CellSize * new Vector2(scale.X, scale.Y);
                WaypointFlyAnimator.Instance.Launch(flight, matchIndex, _gridController.GetCenterPosition(), cellSize);
                break;
            default:
                GoalIconFlyAnimator.Instance.Launch(flight);
                break;
        }
    }

    /// <summary>Returns the offset from the cell's centre at which a creature leaves, and sets its skin.</summary>
    private Vector2 FindSpawnOffset(int tileId, Coords coordsOffset, ref int? skin)
    {
        // If the skin came with the piece, so did the offset, and no view is needed. A default
        // offset is answered with zero directly, as ToBoard would convert (0, 0) into half a cell
        // of shift.
        if (skin is not null)
            return coordsOffset.Equals(default(Coords)) ? Vector2.Zero : ToBoard(new Vector2(coordsOffset.X, coordsOffset.Y));

        // A collected tile has often left the board already, so its destroyed view is tried before
        // a living one.
        TileView? view = _tileController.GetDestroyedTileViewById(tileId)
            ?? _tileController.GetExistingTileView(tileId) as TileView;
        if (view is null)
            return Vector2.Zero;

        if (view.TryGetTileViewSkinIndex(out int index))
            skin = index;

        return view.TryGetFxSpawnOffset(out Vector2 offset) ? ToBoard(offset) : Vector2.Zero;
    }

    /// <summary>
    /// Half a cell is taken off on both axes before the conversion, so (1, 0) is converted as (0.5,
    /// -0.5).
    /// </summary>
    private Vector2 ToBoard(Vector2 cells) => _gridController.ToLocalPosition(cells - new Vector2(0.5f));

    /// <summary>Counts a piece that has arrived. More may be on their way than the goal still needs.</summary>
    private void Land(GoalResourceItem item)
    {
        if (!item.IsAlive())
            return;

        item.PlayHit();
        // Must be read before the counter drops, because the steps below act on the change and not
        // on the state.
        bool wasCompleted = item.IsCompleted;
        // True while the goal that feeds this one is on the panel and still open, as it may yet
        // produce more pieces.
        bool mayGrow = item.GoalType.GetFeeder() is { } feeder
            && _goalItems.TryGetValue(feeder, out GoalResourceItem? source)
            && !source.IsCompleted;
        item.DecreaseCounter(mayGrow);
        if (item.IsCompleted && !wasCompleted)
            HighlightLastGoal();

        // The completing landing reports once, unless the feeder is still open; late pieces report
        // nothing. DropItems also reports each landing that leaves it open, so its listeners hear
        // of single pieces.
        if (item.IsCompleted ? !mayGrow && !wasCompleted : item.GoalType == GoalType.DropItems)
            TellFilled(item.GoalType);
    }

    /// <summary>Waits for all pieces of a match and shows their number in its middle.</summary>
    private void CollectEventScore(Coords coords, int sameTileCount, string? gameEventUid)
    {
        _pendingEventCells.Add(coords);
        // A count of -1 or 0 is met by the first cell, which is then shown as 1.
        if (_pendingEventCells.Count < sameTileCount || !_gameEventHandler.IsAlive())
            return;

        Coords middle = _pendingEventCells[_pendingEventCells.Count / 2];
        _pendingEventCells.Clear();

        // Delay a second number at the same position, so that it does not cover the first.
        float delay = middle.Equals(_lastSpawnPosition) ? _settings.CollectEventTileDelay : 0;
        _lastSpawnPosition = middle;
        int count = Math.Max(1, sameTileCount);
        if (delay > 0)
            Rx.Invoke(delay, _ => _gameEventHandler.OrNull()?.OnGameEventScoreCollected(gameEventUid ?? "", middle, count));
        else
            _gameEventHandler.OnGameEventScoreCollected(gameEventUid ?? "", middle, count);
    }

    public void OnLevelRevealStart()
    {
        _awaitsReveal = true;
        foreach (GoalResourceItem item in _allItems)
            ContentOf(item).LocalScale = Vector3.Zero;
    }

    public void OnBoardRevealStart()
    {
        _awaitsReveal = false;
        StartRoutine(RevealItems());
    }

    private static Transform ContentOf(GoalResourceItem item) => item.Transform.Children[0];

    private IEnumerator RevealItems()
    {
        // A copy is used because the panel may be refilled during the pauses, and changing a list
        // breaks a loop over it.
        foreach (GoalResourceItem item in _allItems.ToArray())
        {
            yield return Wait.Seconds(_goalRevealDelay);
            if (item.IsAlive())
                Reveal(item);
        }
    }

    private void Reveal(GoalResourceItem item)
    {
        Transform content = ContentOf(item);
        content.LocalScale = Vector3.Zero;
        content.ScaleTo(_itemScale, _goalRevealTime).WithEase(_goalRevealEase).WhenDone(item.PlayParticleAnimation);
    }
}
