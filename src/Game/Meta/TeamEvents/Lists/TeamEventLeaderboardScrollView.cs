/*
 * Shows standings in a pooled scroll list and plays the entrance of the player's own row. Refresh
 * stores the event and empties the list; HandleDataFetched turns an answer into entries, plans the
 * climb and starts it as a routine. When the routine ends, its callback pins the own row. The list
 * object in _leaderboardItems also serves as a token: a callback whose list is no longer the
 * current one does nothing. Rows, the pinned ones included, get their content in OnItemSpawned.
 */
using Tilewind.App;
using Tilewind.App.Contexts;
using Tilewind.Backend.BrainCloud;
using Tilewind.Core.Components;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.GameEvents.Competitions;
using Tilewind.Meta.GameEvents.CompetitionScreens.Standings;
using Tilewind.Meta.Social.TeamScreen;
using Tilewind.Meta.TeamEvents.Battle;
using Tilewind.Meta.TeamEvents.Standings;
using Tilewind.Player;
using Tilewind.Ui.Lists;
using Tilewind.Ui.Look;
using Tilewind.Ui.OverlayDialogs;

namespace Tilewind.Meta.TeamEvents.Lists;

/// <summary>The list of a team's members or of a battle's teams. The player's row climbs or throbs, and is then pinned.</summary>
/// <remarks>
/// A showing is <see cref="Refresh"/>, then <see cref="HandleDataFetched"/> for each answer, then <see cref="Clear"/>.
/// </remarks>
public sealed class TeamEventLeaderboardScrollView : QzvComponent
{
    private const float Width = 880;
    private const float RowHeight = 132;
    private const float SeparatorHeight = 76;

    /// <summary>The row templates, indexed by <see cref="EventLeaderboardItemBase.PrefabIndex"/>.</summary>
    [Authored]
    private LoopScrollListItem[] _itemTemplates = [];

    [Authored]
    private LoopScroll _loopScrollList = null!;

    [Authored]
    private LoopScrollSnappedItemVisibilitySwitcher _loopScrollSnapItems = null!;

    [Authored]
    private OwnRowIntroduction _introduction = null!;

    private IGameEventResourceManager _resourceManager = null!;
    private BrainCloudManager _brainCloudManager = null!;
    private IAccountManager _accountManager = null!;
    private IOverlayDialogManager _overlayDialogManager = null!;
    /// <summary>
    /// Null until Init, so a view that is destroyed without having been set up has nothing to stop.
    /// </summary>
    private ICoroutineExecutor? _routineExecutor;
    /// <summary>
    /// Rows of a battle's members need this, so SetupNudge has to be called before their data is
    /// handled.
    /// </summary>
    private TeamVsTeamNudgeManager? _nudgeManager;
    /// <summary>
    /// Set by Refresh. PlanClimb and OnItemSpawned use it without a null check, so data must not be
    /// handled before the first Refresh.
    /// </summary>
    private TeamCoopEventLeaderboardCommonViewData? _commonViewData;
    private List<EventLeaderboardItemBase> _leaderboardItems = [];
    private Routine? _routine;

    /// <summary>True from <see cref="Refresh"/> until the player's row is in its place.</summary>
    public bool LeaderboardSetupInProgress { get; private set; }

    /// <summary>
    /// Call this once for a view, since a second call would subscribe both list handlers again.
    /// </summary>
    public void Init(IContext context)
    {
        _resourceManager = context.Resolve<IGameEventResourceManager>();
        _brainCloudManager = context.Resolve<BrainCloudManager>();
        _accountManager = context.Resolve<IAccountManager>();
        _overlayDialogManager = context.Resolve<IOverlayDialogManager>();
        _routineExecutor = context.Resolve<ICoroutineExecutor>();
        _loopScrollList.onItemSpawnedEvent += OnItemSpawned;
        // Prize bubbles are anchored to a button on a row, so they are hidden as soon as the rows
        // begin to move.
        _loopScrollList.onDragStarted += () => _overlayDialogManager.HideAllOverlayDialogs();
    }

    public void SetupNudge(TeamVsTeamNudgeManager nudgeManager) => _nudgeManager = nudgeManager;

    public void Refresh(TeamEvent teamEvent, bool showLoading)
    {
        SceneObject.SetActive(true);
        _commonViewData = new TeamCoopEventLeaderboardCommonViewData(teamEvent, _resourceManager, _overlayDialogManager);
        ClearList(showLoading);
        LeaderboardSetupInProgress = true;
    }

    public void HandleDataFetched(TeamCoopLeaderboardData data, TeamEventLeaderboardType type)
    {
        // Another answer may come without a Refresh in between, so the climb and rows of the last
        // one are dropped here and the flag is raised again.
        ClearList(showsLoading: false);
        LeaderboardSetupInProgress = true;
        List<EventLeaderboardItemBase> items = _leaderboardItems = TeamCoopUIHelper.ConvertToLeaderboardItems(
            _brainCloudManager.ProfileId, _accountManager.Profile.CurrentTeam?.TeamUid, data, type);
        // This is -1 when the standings do not hold the player or their team. PlanClimb then
        // returns null, and nothing is pinned.
        int ownIndex = items.FindIndex(static item => item is TeamCoopEventLeaderboardStandardItem { IsOwnEntry: true }
            or TeamVsTeamEventTeamLeaderboardStandardItem { IsOwnEntry: true });

        // PlanClimb may reorder this copy. The original list keeps the final order, to which
        // ownIndex refers when the row is pinned.
        List<EventLeaderboardItemBase> startOrder = [.. items];
        OwnRowClimb? climb = PlanClimb(startOrder, ownIndex, type);
        _loopScrollList.SetEntries(startOrder.Select(item => new ListItemData(item, _itemTemplates[item.PrefabIndex])));
        _routine = _routineExecutor?.StartCoroutine(_introduction.Play(climb, isAnimated: true, () =>
        {
            // Clearing the list ends a climb too.
            if (_leaderboardItems != items)
                return;

            SetSnappedItemsTargetIndex(ownIndex);
            LeaderboardSetupInProgress = false;
        }));
    }

    public void Clear()
    {
        ClearList(showsLoading: false);
        // The callback of an interrupted climb returns before it lowers the flag, so it is lowered
        // here.
        LeaderboardSetupInProgress = false;
    }

    /// <summary>Makes way for another list.</summary>
    public void Disable()
    {
        _overlayDialogManager.HideAllOverlayDialogs();
        Clear();
        SceneObject.SetActive(false);
    }

    internal static TeamEventLeaderboardScrollView Build<TRow>(UiBuilder ui, SceneObject parent, string name, float height)
        where TRow : TeamEventLeaderboardStandardItemView, new()
    {
        SceneObject root = ui.Object(parent, name, new(Width, height));
        LoopScroll list = ui.LoopList(root, "List", new(Width, height));
        list.SceneObject.Add<UiGroup>();
        return root.Add<TeamEventLeaderboardScrollView>(view =>
        {
            view._loopScrollList = list;
            // The order has to match PrefabIndex: 0 for a member or a team, 1 for the separator.
            // The pinned row below is made from template 0, so this array must be filled first.
            view._itemTemplates =
            [
                ui.ListRow<TRow>(list, "Row", RowHeight, (row, card) => row.Build(ui, card)),
                ui.ListRow<TeamCoopEventLeaderboardBlueSeparatorItemView>(
                    list,
                    "Separator",
                    SeparatorHeight,
                    (_, card) => TeamCoopEventLeaderboardBlueSeparatorItemView.Build(ui, card)),
            ];
            list.WheelStep = RowHeight;
            view._loopScrollSnapItems = ui.PinnedRow(list, view._itemTemplates[0]);
            view._introduction = list.SceneObject.Add<OwnRowIntroduction>(introduction =>
            {
                introduction._loadingIndicator = ui.Spinner(root, 160);
                (introduction._minMoveDuration, introduction._maxMoveDuration) = (1, 2);
            });
        });
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // The routine was started on the executor and not on this view, so it is stopped by hand.
        _routineExecutor?.StopCoroutine(_routine);
    }

    /// <summary>
    /// If the player's score has risen, moves their entry back to where it was last shown and returns the climb.
    /// </summary>
    private OwnRowClimb? PlanClimb(List<EventLeaderboardItemBase> order, int ownIndex, TeamEventLeaderboardType type)
    {
        TeamEvent teamEvent = _commonViewData!.Event;
        // The old index is read before the new one is recorded. The new one is recorded even when
        // it is -1, so the next showing knows that the player had no row.
        int shownIndex = teamEvent.PrevShownOwnIndex(type);
        teamEvent.SetLastShownIndex(ownIndex, type);
        if (ownIndex < 0)
            return null;

        // Only a gain in score makes the row climb. If it was last shown at index 5 with 40 points
        // and is now at index 2 with 70, it is moved back towards 5 and climbs to 2. If it had no
        // index before, it starts from the end of the list. Without a gain, start equals ownIndex
        // and the order stays as it is.
        int shownScore = teamEvent.GetPrevShownOwnScore(type);
        int start = shownScore < teamEvent.GetCurrentScore(type)
            ? OwnRowIntroduction.MoveBefore(order, ownIndex, shownIndex < 0 ? order.Count : shownIndex)
            : ownIndex;
        return new OwnRowClimb(start, ownIndex, shownScore, start + 1);
    }

    private void ClearList(bool showsLoading)
    {
        _routineExecutor?.StopCoroutine(_routine);
        (_routine, _leaderboardItems) = (null, []);
        // The list field is replaced before this call, so if concealing ends a climb, its callback
        // finds another list and does not pin a row.
        _introduction.Conceal(showsLoading);
        _loopScrollSnapItems.Clear();
        _loopScrollList.SetEntries([]);
    }

    private void SetSnappedItemsTargetIndex(int index)
    {
        if (index < 0)
            return;

        EventLeaderboardItemBase own = _leaderboardItems[index];
        _loopScrollSnapItems.SetTargetListItemsIndex(index, snapToTop: true, snapToBottom: true);
        // The pinned copies are filled through the same handler as the rows in the list. If a copy
        // does not exist, the null row matches no case there.
        OnItemSpawned(_loopScrollSnapItems.TopSnappedItemInstance?.Get<ILoopScrollListItem>(), own, index);
        OnItemSpawned(_loopScrollSnapItems.BottomSnappedItemInstance?.Get<ILoopScrollListItem>(), own, index);
    }

    private void OnItemSpawned(ILoopScrollListItem? row, object? model, int index)
    {
        // Other pairs, such as a separator and its entry, need no content and fall through.
        switch (row, model)
        {
            case (TeamCoopEventLeaderboardStandardItemView view, TeamCoopEventLeaderboardStandardItem member):
                // The player's own name, avatar and country come from the local profile, so a
                // change there shows without a new fetch. Score and rank still come from the
                // standings.
                if (member.IsOwnEntry)
                    member.UpdateProfile(_accountManager.Profile);

                // This has to come before SetupNudge, which refreshes the button at once from the
                // item stored here.
                view.SetupForPlayerItem(member, _commonViewData!);
                (view as TeamVsTeamEventPlayerLeaderboardStandardItemView)?.SetupNudge(_nudgeManager!, _overlayDialogManager);
                break;

            case (TeamVsTeamEventTeamLeaderboardStandardItemView view, TeamVsTeamEventTeamLeaderboardStandardItem team):
                view.SetupForTeamItem(team, _commonViewData!);
                break;
        }
    }
}
