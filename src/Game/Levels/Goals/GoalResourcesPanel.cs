using System.Numerics;
using Engine.Motion;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Core.Components;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Board;
using Tilewind.Match3.Render.Containers;
using Tilewind.Match3.Render.Goals;
using Tilewind.Match3.Render.Resources;
using Tilewind.Match3.Render.Tiles;
using Tilewind.Match3.Simulation.Goals;

namespace Tilewind.Levels.Goals;

/// <summary>The goals above the board. What is collected flies to them.</summary>
public sealed partial class GoalResourcesPanel
    : QzvComponent, IGoalResourcesPanel, IContextInitializable, IBoardRevealObserver, ILevelRevealObserver
{
    private const int ItemsInFirstRow = 2;

    /// <summary>In seconds, before each item.</summary>
    [Authored]
    internal float _goalRevealDelay = 0.3f;

    [Authored]
    internal float _goalRevealTime = 0.6f;

    [Authored]
    internal Ease _goalRevealEase = Ease.OutBack;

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

    /// <summary>Shows what events collect; null for nothing.</summary>
    [Authored]
    internal GoalResourcesPanelGameEventHandler? _gameEventHandler;

    private readonly List<GoalResourceItem> _allItems = [];
    private readonly List<IGoalUiElement> _allGoalElements = [];
    private readonly Dictionary<GoalType, GoalResourceItem> _goalItems = [];
    private bool _allGoalsFinished;
    private IEventDispatcher? _eventDispatcher;
    private TileResourceSelector _tileResourceSelector = null!;
    private TilesResources _tilesResources = null!;
    private IFxRenderer _fxRenderer = null!;
    private IGridController _gridController = null!;
    private TileController _tileController = null!;
    private RendererContainers _rendererContainers = null!;
    private GoalViewHelper _goalViewHelper = null!;
    private M3Settings _settings = null!;

    /// <summary>In the order in which they were made.</summary>
    public IReadOnlyList<GoalResourceItem> AllItems => _allItems;

    /// <summary>What stays bright while the rest of the screen is dark.</summary>
    public UiRect? InverseMaskTarget
    {
        get => _inverseMaskTarget;
        set => _inverseMaskTarget = value;
    }

    public void InitializeByContext(IContext context)
    {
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
        _gameEventHandler.OrNull()?.Init(context);
    }

    /// <summary>Shows the goals of the level that is set up.</summary>
    public async Task FillGoalsAsync(ILevel level)
    {
        Clear();
        List<GoalViewData> goals = await _goalViewHelper.GetGoalsViewDataAsync();

        // Another call may have filled the panel meanwhile.
        Clear();
        foreach (GoalViewData goal in goals)
            AddItem(goal, _allItems.Count < ItemsInFirstRow ? _firstRow : _secondRow);

        ShowRows(goals.Count);
    }

    public void Clear()
    {
        foreach (GoalResourceItem item in _allItems)
            item.SceneObject.Destroy();

        _allItems.Clear();
        _allGoalElements.Clear();
        _goalItems.Clear();
        _pendingEventCells.Clear();
        _allGoalsFinished = false;
    }

    public async Task AddGoals(Grid grid, GoalsSystem goalsSystem, GoalType goalType)
    {
        List<GoalViewData> goals = await _goalViewHelper.GetGoalsViewDataAsync();
        if (goals.Find(goal => goal.Type == goalType) is { } added)
        {
            added.TotalCount = goalsSystem.GetExistingGoalCount(grid, goalType);
            if (_goalItems.TryGetValue(goalType, out GoalResourceItem? known))
                known.Init(added);
            else
                Reveal(AddItem(added, _firstRow.Children.Count < ItemsInFirstRow ? _firstRow : _secondRow));
        }

        ShowRows(goals.Count);
    }

    public void SetAllGoalsFinished()
    {
        if (_allGoalsFinished)
            return;

        foreach (GoalResourceItem item in _allItems)
        {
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
        _eventDispatcher.TriggerEventNextFrame(message);
    }
}
