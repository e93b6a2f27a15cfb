/*
 * Shows the rows of a league group in a looped list and plays the introduction of the player's own
 * row. Init must come first, because it resolves the services and hooks the list's events. Refresh
 * and HandleContentChangeEnded both empty the list, store the new items and league, fill the list
 * and start an introduction, whose end pins the submitted row. Rows are bound in OnItemSpawned,
 * which reads the league, the common data and the ready-to-submit flag, so these have to be set
 * before the list is filled.
 */
using System.Numerics;
using Engine.Particles;
using Tilewind.App;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.App.Messages;
using Tilewind.Core.Components;
using Tilewind.Core.Extensions;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Meta.Collection;
using Tilewind.Meta.GameEvents.Competitions;
using Tilewind.Meta.Social.TeamScreen;
using Tilewind.Ui.Lists;
using Tilewind.Ui.Look;
using Tilewind.Ui.OverlayDialogs;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.GameEvents.CompetitionScreens.Standings;

/// <summary>Lists a league group: players, zone borders and gaps. The player's row is introduced and then pinned.</summary>
/// <remarks>The end of the introduction after a refresh sends <see cref="EventLeaderboardIntroComplete"/>.</remarks>
public sealed class EventLeaderboardScrollView : QzvComponent, IEventLeaderboardMembersView
{
    /// <summary>The rows are laid out for this width.</summary>
    public const float Width = 880;

    /// <summary>
    /// Also serves as the wheel step, and together with BorderRowHeight it gives the height of the
    /// list in the modal, so a change here resizes the standings there too.
    /// </summary>
    public const float PlayerRowHeight = 132;
    public const float BorderRowHeight = 76;

    /// <summary>The row templates, indexed by <see cref="EventLeaderboardItemBase.PrefabIndex"/>.</summary>
    [Authored]
    private LoopScrollListItem[] _itemTemplates = [];

    [Authored]
    private LoopScroll _loopScrollList = null!;

    [Authored]
    private LoopScrollSnappedItemVisibilitySwitcher _loopScrollSnapItems = null!;

    [Authored]
    private OwnRowIntroduction _introduction = null!;

    [Authored]
    private ParticleEffect _leagueUpEffect = null!;

    /// <summary>
    /// Handed to the common view data by Refresh, so a changed value shows from the next Refresh
    /// on.
    /// </summary>
    [Authored]
    private float _submittableRewardAlpha = 0.5f;

    /// <summary>
    /// One object serves each reward bubble; ShowRewardBubble overwrites its reward and target
    /// before toggling the dialog.
    /// </summary>
    private readonly OverlayDialogConfig _overlayDialogConfig = new() { DisplayType = DisplayType.RewardSpeechBubble };
    /// <summary>
    /// Created in Init and refilled in Refresh. HandleContentChangeEnded does not refill it, so
    /// rows built after a submit are set up with the data object of the last Refresh.
    /// </summary>
    private EventLeaderboardCommonViewData _commonViewData = null!;
    private IEventDispatcher _eventDispatcher = null!;
    private ICoroutineExecutor? _routineExecutor;
    private IGameEventManager _gameEventManager = null!;
    private IOverlayDialogManager? _overlayDialogManager;

    /// <summary>The items in their final order.</summary>
    private List<EventLeaderboardItemBase> _items = [];

    /// <summary>
    /// The introduction that was started last. It runs on the resolved executor, so ClearList and
    /// OnDestroyed have to stop it explicitly.
    /// </summary>
    private Routine? _routine;
    private League _league;
    private string? _eventUid;
    /// <summary>
    /// Kept as a flag because a row can be spawned again after scrolling; OnItemSpawned then has to
    /// put the run's row back into this state. ClearList resets it.
    /// </summary>
    private bool _readyToSubmitState;
    private bool _animate = true;
    /// <summary>
    /// False from the start of a drag until the list reports the end of scrolling. While it is
    /// false, ShowRewardBubble ignores taps.
    /// </summary>
    private bool _scrollEnded;

    /// <summary>
    /// Looked up at each read instead of being stored, so it turns null when the event is no longer
    /// found or is not a competition.
    /// </summary>
    private CompetitionGameEvent? GameEvent => _gameEventManager.FindGameEventByUid(_eventUid) as CompetitionGameEvent;

    /// <summary>
    /// Searches the current items at each read, so it is null as soon as ClearList has run.
    /// </summary>
    private PlayerEventLeaderboardItem? OwnSubmitted => FindOwn(PlayerItemType.OwnSubmitted);

    private PlayerEventLeaderboardItem? OwnUnsubmitted => FindOwn(PlayerItemType.OwnUnsubmitted);

    public static EventLeaderboardScrollView Build(UiBuilder ui, SceneObject parent, float height, Vector2? at = null)
    {
        SceneObject root = ui.Object(parent, "Leaderboard", new(Width, height), at);
        LoopScroll list = ui.LoopList(root, "List", new(Width, height));
        list.SceneObject.Add<UiGroup>();
        return root.Add<EventLeaderboardScrollView>(view =>
        {
            view._loopScrollList = list;
            // The order is a contract with the items: index 0 is a player, 2 the gap, 3 the
            // promotion border and 4 the demotion border. A template inserted in the middle would
            // shift those after it and give items the wrong row.
            view._itemTemplates =
            [
                ui.ListRow<EventLeaderboardItemView>(list, "PlayerRow", PlayerRowHeight, (row, card) => row.Build(ui, card)),
                AddBorder<EventLeaderboardFireLeagueItemView>("league-fire", LookColors.Amount),
                ui.ListRow<EventLeaderboardDotsItemView>(list, "Gap", BorderRowHeight, (row, card) => row.Build(ui, card)),
                AddBorder<EventLeaderboardPromotionItemView>("zone-up", LookColors.GreenEdge),
                AddBorder<EventLeaderboardDemotionItemView>("zone-down", LookColors.RibbonEdge),
            ];
            list.WheelStep = PlayerRowHeight;
            // The pinned row is made from template 0, the player row, because PinOwnRow binds a
            // player item to it.
            view._loopScrollSnapItems = ui.PinnedRow(list, view._itemTemplates[0]);
            view._introduction = list.SceneObject.Add<OwnRowIntroduction>(introduction =>
                (introduction._loadingIndicator, introduction._maxMoveDuration) = (ui.Spinner(root, 160), 2.5f));
            view._leagueUpEffect = ui.Burst(root, "LeagueUp", speed: 1100);
        });

        T AddBorder<T>(string picture, Tint color)
            where T : EventLeaderboardBorderItemView, new() =>
            ui.ListRow<T>(list, "Border", BorderRowHeight, (row, card) => row.Build(ui, card, picture, color));
    }

    public void Init(IContext context)
    {
        _commonViewData = new EventLeaderboardCommonViewData(context);
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _routineExecutor = context.Resolve<ICoroutineExecutor>();
        _gameEventManager = context.Resolve<IGameEventManager>();
        // Sets both options back to true, so a caller that wants other values must call Configure
        // after Init.
        Configure(scrollable: true, animate: true);
        // Removing the handlers first keeps a second Init from registering them twice, which would
        // bind each spawned row twice.
        Unsubscribe();
        _loopScrollList.onItemSpawnedEvent += OnItemSpawned;
        _loopScrollList.onDragStarted += OnDragStarted;
        _loopScrollList.onScrollEnded += OnScrollEnded;
    }

    /// <param name="scrollable">Whether the player can scroll the list.</param>
    /// <param name="animate">Whether the player's row climbs, counts and throbs.</param>
    public void Configure(bool scrollable, bool animate) => (_loopScrollList.Interactable, _animate) = (scrollable, animate);

    public void Refresh(
        EventLeaderboardViewModel viewModel, Action<League>? leagueRefreshedCallback, IOverlayDialogManager overlayDialogManager)
    {
        (_eventUid, _overlayDialogManager) = (viewModel.EventUid, overlayDialogManager);
        // Comes before the list is filled, because rows read this data while they are being set
        // up.
        _commonViewData.Refresh(viewModel, _submittableRewardAlpha);
        ClearList(showsLoading: viewModel.Items is null);
        // Without items the loading indicator stays, and neither the league callback nor the
        // introduction runs. A later Refresh with items has to finish the job.
        if (viewModel.Items is null)
            return;

        (_items, _league) = ([.. viewModel.Items], viewModel.League);
        // PlanClimb moves the own row inside this copy, while _items keeps the final order that
        // the climb's end index and the pinning refer to.
        List<EventLeaderboardItemBase> startOrder = [.. _items];
        OwnRowClimb? climb = PlanClimb(startOrder, _gameEventManager.GetLastScoreShown(_eventUid));
        FillList(startOrder);
        leagueRefreshedCallback?.Invoke(_league);
        // Runs only when the introduction has ended. The message lets the presenter show its
        // result and buttons; the run's row is marked as ready after that.
        Introduce(climb, () =>
        {
            _eventDispatcher.TriggerEvent(_eventDispatcher.GetMessage<EventLeaderboardIntroComplete>());
            TrySetReadyToSubmit();
        });
    }

    public void HandleContentChangeStarted() => ClearList(showsLoading: true);

    /// <summary>
    /// Shows the group after a submit. The own row stays at its new place and counts up from 0, and
    /// the league effect plays at the end. No EventLeaderboardIntroComplete is sent on this path,
    /// so the presenter enables its buttons itself.
    /// </summary>
    public void HandleContentChangeEnded(List<EventLeaderboardItemBase> items, League league)
    {
        ClearList(showsLoading: true);
        (_items, _league) = ([.. items], league);
        // Only the list was copied, not its items, so this reset is also seen by whoever else
        // holds the same item.
        OwnUnsubmitted?.ResetScore();
        // -1 lies below a score of 0, so PlanClimb would take even 0 as growth, unless
        // SetShownValues has stored another value by then.
        _gameEventManager.SetLastScoreShown(_eventUid ?? "", -1);
        OwnRowClimb? climb = null;
        if (OwnSubmitted is { } own)
        {
            _gameEventManager.SetLastRankShown(_eventUid, own.Place);
            // Start and end index are equal, which means a count without a move.
            climb = new OwnRowClimb(_items.IndexOf(own), _items.IndexOf(own), FromScore: 0, own.Place);
        }

        FillList(_items);
        Introduce(climb, () =>
        {
            // ClearList has switched the effect's object off, so it must be active again before it
            // plays.
            _leagueUpEffect.SceneObject.SetActive(true);
            _leagueUpEffect.Play();
        });
    }

    /// <summary>
    /// Stores what the player has now seen, as the starting point of the next climb. It has to run
    /// before Clear, which drops both the event's id and the items it reads.
    /// </summary>
    public void SetShownValues()
    {
        if (GameEvent is not { } gameEvent)
            return;

        if (CountedItemOf(gameEvent) is { } counted)
            _gameEventManager.SetLastScoreShown(gameEvent.Uid, counted.Score);

        if (OwnSubmitted is { } own)
            _gameEventManager.SetLastRankShown(gameEvent.Uid, own.Place);
    }

    public void Clear()
    {
        // The dialogs are hidden while the manager is still held; the next statement lets go of
        // it.
        _overlayDialogManager?.HideAllOverlayDialogs();
        (_eventUid, _overlayDialogManager) = (null, null);
        ClearList(showsLoading: false);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        // Keeps a burst cut short by hiding from showing again when the component is next enabled.
        _leagueUpEffect.SetActiveSafe(false);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Unsubscribe();
        _routineExecutor?.StopCoroutine(_routine);
        _commonViewData?.Destroy();
    }

    private void Unsubscribe()
    {
        _loopScrollList.onItemSpawnedEvent -= OnItemSpawned;
        _loopScrollList.onDragStarted -= OnDragStarted;
        _loopScrollList.onScrollEnded -= OnScrollEnded;
    }

    private PlayerEventLeaderboardItem? FindOwn(PlayerItemType type) =>
        _items.OfType<PlayerEventLeaderboardItem>().FirstOrDefault(item => item.Type == type);

    /// <summary>Returns the player's item whose score grows from one showing to the next.</summary>
    private PlayerEventLeaderboardItem? CountedItemOf(CompetitionGameEvent gameEvent) => gameEvent.SpecialType switch
    {
        SpecialCompetitionEventType.None => OwnUnsubmitted,
        SpecialCompetitionEventType.Casual or SpecialCompetitionEventType.SideMap => OwnSubmitted,
        _ => null,
    };

    /// <summary>Moves the player's item back to the rank of the score last shown, and returns the climb from there.</summary>
    private OwnRowClimb? PlanClimb(List<EventLeaderboardItemBase> order, int lastScoreShown)
    {
        // The unsubmitted run takes precedence; the submitted row is introduced only if there is
        // no run in the list.
        if ((OwnUnsubmitted ?? OwnSubmitted) is not { } own)
            return null;

        int index = order.IndexOf(own);
        // A run counts on from the score last shown, whereas a submitted row counts from 0.
        int fromScore = own.Type == PlayerItemType.OwnUnsubmitted ? lastScoreShown : 0;
        var stay = new OwnRowClimb(index, index, fromScore, own.Place);

        // The final standings have no row for a run.
        if (!_animate || GameEvent is not { } gameEvent || gameEvent is { IsEnded: true, ShouldAutoSubmit: false })
            return stay;

        // Null for special types that CountedItemOf doesn't cover, or when the row it asks for is
        // missing. The row then keeps its final place instead of climbing.
        if (CountedItemOf(gameEvent) is null)
        {
            QzvDebug.LogError(LogCat.General, $"Selected item not found for {_eventUid} {gameEvent.SpecialType}");
            return stay;
        }

        // Nothing has grown since the last showing: with 500 shown and 500 now, there is no climb.
        if (lastScoreShown >= own.Score)
            return stay;

        // Take scores of 900, 700 (own), 600 and 400 with 500 last shown. The first player below
        // 500 is the one with 400, so the own row starts in front of it, after 900 and 600.
        // Without a lower score it starts at the end.
        int target = order.FindIndex(item => item is PlayerEventLeaderboardItem player && player.Score < lastScoreShown);
        int start = OwnRowIntroduction.MoveBefore(order, index, target < 0 ? order.Count : target);
        // Borders and gaps take up indexes but no ranks, so only players above the start are
        // counted. In the example these are two, which gives rank 3.
        int fromRank = order.Take(start).OfType<PlayerEventLeaderboardItem>().Count() + 1;
        return new OwnRowClimb(start, index, lastScoreShown, fromRank);
    }

    private void ClearList(bool showsLoading)
    {
        // The introduction is stopped before the rows it works on are taken away.
        _routineExecutor?.StopCoroutine(_routine);
        (_routine, _items, _readyToSubmitState) = (null, [], false);
        _introduction.Conceal(showsLoading);
        _loopScrollSnapItems.Clear();
        _loopScrollList.SetEntries([]);
        _leagueUpEffect.SceneObject.SetActive(false);
    }

    private void FillList(List<EventLeaderboardItemBase> order)
    {
        _loopScrollList.SetEntries(order.Select(item => new ListItemData(item, TemplateOf(item))));

        LoopScrollListItem? TemplateOf(EventLeaderboardItemBase item)
        {
            // A negative or too large index gives null here instead of throwing, so the faulty
            // item is logged with its index.
            LoopScrollListItem? template = _itemTemplates.ElementAtOrDefault(item.PrefabIndex);
            if (template is null)
                EngineLog.Error($"Row template index {item.PrefabIndex} is outside 0..{_itemTemplates.Length}", this);

            return template;
        }
    }

    private void Introduce(OwnRowClimb? climb, Action onDone)
    {
        // Remembered as a token. ClearList assigns a new list object, so the comparison by
        // reference below fails for an introduction that has been overtaken, and its ending is
        // skipped.
        List<EventLeaderboardItemBase> introduced = _items;
        _routine = _routineExecutor?.StartCoroutine(_introduction.Play(climb, _animate, () =>
        {
            // Clearing the list ends a climb too.
            if (_items != introduced)
                return;

            onDone();
            PinOwnRow();
        }));
    }

    private void PinOwnRow()
    {
        if (OwnSubmitted is not { } own)
            return;

        int index = _items.IndexOf(own);
        // The pinned copies are then bound by hand through OnItemSpawned. A missing copy is passed
        // as null, which matches none of the cases there.
        _loopScrollSnapItems.SetTargetListItemsIndex(index, snapToTop: true, snapToBottom: true);
        OnItemSpawned(_loopScrollSnapItems.TopSnappedItemInstance?.Get<ILoopScrollListItem>(), own, index);
        OnItemSpawned(_loopScrollSnapItems.BottomSnappedItemInstance?.Get<ILoopScrollListItem>(), own, index);
    }

    private void TrySetReadyToSubmit()
    {
        // The run must have at least 1 point and beat the submitted score: 500 against 300
        // qualifies, 500 against 500 does not. Without a submitted row there is nothing to beat.
        if (OwnUnsubmitted is not { Score: >= 1 } run || OwnSubmitted is { Score: < 1 } || OwnSubmitted?.Score >= run.Score)
            return;

        // The flag covers rows spawned from now on, while the call below changes the one already
        // on screen, if there is one.
        _readyToSubmitState = true;
        (_loopScrollList.listInstances[_items.IndexOf(run)].listItem as EventLeaderboardItemView)
            ?.ChangeToReadyToSubmitState(_commonViewData);
    }

    private void OnItemSpawned(ILoopScrollListItem? row, object? model, int index)
    {
        // Both types must fit. A pair that matches no case, such as a null row, is left untouched.
        switch (row, model)
        {
            case (EventLeaderboardBorderItemView border, ZoneBorderItem item):
                border.Setup(item.NumberOfPlayers, _commonViewData);
                break;
            case (EventLeaderboardItemView player, PlayerEventLeaderboardItem item):
                player.SetRewardButtonCallback(ShowRewardBubble);
                player.Setup(item, _league, _commonViewData);
                // Has to follow Setup, which fills the row afresh for its item.
                if (_readyToSubmitState && item.Type == PlayerItemType.OwnUnsubmitted)
                    player.ChangeToReadyToSubmitState(_commonViewData);

                // A better run would take its place in the numbering.
                if (item.Type == PlayerItemType.OwnSubmitted && OwnUnsubmitted?.Score > item.Score)
                    player.Rank = RankBadgePosition.Unranked;

                break;
            // Reached only by a player row whose model is of another type; a null model is passed
            // over without a log entry.
            case (EventLeaderboardItemView, not null):
                EngineLog.Error(
                    $"Invalid type for item of index {index}, its current type is {model.GetType().Name}, "
                    + "expected='PlayerEventLeaderboardItem'");
                break;
        }
    }

    private void ShowRewardBubble(Dictionary<string, int> reward, Transform target)
    {
        if (!_scrollEnded)
            return;

        (_overlayDialogConfig.RewardToDisplay, _overlayDialogConfig.TargetTransform) = (reward, target);
        _overlayDialogManager?.ToggleOverlayDialog(_overlayDialogConfig);
    }

    private void OnDragStarted()
    {
        // A bubble points at a target inside a row, which is about to move away under it.
        _overlayDialogManager?.HideAllOverlayDialogs();
        _scrollEnded = false;
    }

    private void OnScrollEnded() => _scrollEnded = true;
}
