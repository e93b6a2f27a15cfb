/*
 * Shows one leaderboard category at a time in a modal of tabs, a scrolling list and a weekly
 * podium. A tab click only raises TabCategorySelected; the view itself changes when ShowCategory
 * or ShowNoConnection is called. Both start with RefreshCategoryView, which stores the current
 * category that the offsets and sub tabs are derived from, so it has to run before any scores are
 * filled in. On the weekly board the first three scores go to the podium and the list starts at
 * the fourth, so indexes passed in count all scores and are reduced by Offset before they reach
 * the list.
 */
using System.Numerics;
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.Backend;
using Tilewind.Content.Resources;
using Tilewind.Match3.Model.Levels;
using Tilewind.Meta.Social.Browsing;
using Tilewind.Services.Notifiers;
using Tilewind.Ui.Lists;
using Tilewind.Ui.Modals;
using Tilewind.Ui.OverlayDialogs;
using Tilewind.Ui.Widgets;
using Tilewind.Ui.Widgets.Switchers;

namespace Tilewind.Meta.Leaderboards.Views;

/// <summary>The tabs of the leaderboards, the banner of the weekly top three, and the list with the pinned own row.</summary>
public sealed class LeaderboardViewPresenter : ModalsViewPresenter, ILeaderboardViewPresenter
{
    /// <summary>
    /// Decides where the weekly list starts, so it must equal the number of podium items in
    /// _topBanners; a larger value would leave scores shown in neither place.
    /// </summary>
    private const int BannerPlaces = 3;

    [Authored]
    internal TabButton _weeklyTab = null!;

    [Authored]
    internal TabButton _playersTab = null!;

    [Authored]
    internal TabButton _teamsTab = null!;

    [Authored]
    internal SceneObject _subTabsHolder = null!;

    [Authored]
    internal SceneObject _weeklyTop3Banner = null!;

    [Authored]
    internal TabButton _worldTab = null!;

    [Authored]
    internal TabButton _countryTab = null!;

    [Authored]
    internal RankUiItem _playerItemTemplate = null!;

    /// <summary>The rows of the banner, from the first place.</summary>
    [Authored]
    internal RankUiItem[] _topBanners = [];

    [Authored]
    internal TeamLeaderboardItem _teamItemTemplate = null!;

    /// <summary>
    /// Used by the weekly board, where the banner replaces the sub tabs; it is the shorter of the
    /// two sizes that the template sets, 822 high against 1160.
    /// </summary>
    [Authored]
    internal Vector2 _scrollSizeDeltaWithoutSubTabs;

    [Authored]
    internal Vector2 _scrollSizeDeltaWithSubTabs = new(0, -105);

    [Authored]
    internal LoopScroll _loopScrollList = null!;

    [Authored]
    internal LoopScrollAnimaionController _loopScrollListAnimator = null!;

    /// <summary>
    /// Keeps a copy of the player's own row at the top or bottom edge of the list. The copies are
    /// filled by FillScrollList, apart from the ordinary rows.
    /// </summary>
    [Authored]
    internal LoopScrollSnappedItemVisibilitySwitcher _loopScrollSnapItem = null!;

    [Authored]
    internal NoConnectionView _noConnectionView = null!;

    /// <summary>The hint shown for an empty leaderboard.</summary>
    [Authored]
    internal SceneObject _emptyHint = null!;

    /// <summary>Turns while the rows are on their way.</summary>
    [Authored]
    internal SceneObject _spinner = null!;

    [Authored]
    internal ClockCountdownText _weeklyCountdownText = null!;

    [Authored]
    internal string _soundUidAnimatedOtherRankItemMoveDown = "ScrollTick";

    [Authored]
    internal string _soundUidAnimatedPlayerItemScaleUp = "LevelSuccessPopupAppearing";

    [Authored]
    internal string _soundUidAnimatedPlayerItemScaleDown = "GenericBurst";

    [Authored]
    internal NotifierWidget _teamsNotifier = null!;

    [Authored]
    internal NotifierWidget _playersNotifier = null!;

    [Authored]
    internal NotifierWidget _weeklyNotifier = null!;

    [Authored]
    internal NotifierWidget _worldNotifier = null!;

    [Authored]
    internal NotifierWidget _countryNotifier = null!;

    [Authored]
    internal OverlayDialogConfig _overlayDialogConfig = new();

    [Authored]
    internal Transform? _floatingTextAnchor;

    /// <summary>
    /// The services from here on are resolved in OnContextInitialized and are null before it, so no
    /// category can be shown earlier.
    /// </summary>
    private WeeklyLeaderboardRewardsManager _weeklyRewardsManager = null!;
    private ILevelsOrderingManager _levelsOrderingManager = null!;
    private WeeklyLeaderboardManager _weeklyLeaderboardManager = null!;
    private GameNotificationManager _notificationManager = null!;
    private FlagsLoader _flagsLoader = null!;
    private ConnectionKeeper _connection = null!;
    private IOverlayDialogManager _overlayDialogManager = null!;
    /// <summary>
    /// Remembers the last sub tab used for teams, and the next field does so for players, so that
    /// returning to a main tab reopens the same choice.
    /// </summary>
    private string _lastTeamsCategory = LeaderboardFilterTypes.TeamsWorld;
    private string _lastPlayersCategory = LeaderboardFilterTypes.PlayersCountry;
    private string _currentCategory = LeaderboardFilterTypes.PlayersCountry;

    /// <summary>The index of the player's score, counting those in the banner; -1 for none.</summary>
    private int _playerItemIndex = -1;

    private Action? _debugCallback;

    /// <summary>
    /// Carries the category that was asked for, not one already shown; nothing in the view has
    /// changed when it is raised.
    /// </summary>
    public event Action<string>? TabCategorySelected;

    public Transform FloatingTextAnchor => _floatingTextAnchor.OrNull() ?? Transform;

    /// <summary>
    /// Within this class only the tab clicks obey the lock; scrolling and the reward buttons do not
    /// check it.
    /// </summary>
    internal bool IsInputLocked { get; private set; }

    /// <summary>
    /// Turns an index among all scores into a list index by subtraction: on the weekly board score
    /// 5 is list row 2, on the others the two are equal.
    /// </summary>
    private int Offset => GetPlayerIndexOffsetForLeaderboard(_currentCategory);

    private bool IsWeekly => _currentCategory == LeaderboardFilterTypes.PlayersWeekly;

    private bool IsOfTeams => LeaderboardFilterTypes.IsOfTeams(_currentCategory);

    /// <summary>
    /// Follows the kind of board now shown, which lets one pair of sub tabs serve both players and
    /// teams.
    /// </summary>
    private string WorldCategory => IsOfTeams ? LeaderboardFilterTypes.TeamsWorld : LeaderboardFilterTypes.PlayersWorld;

    private string CountryCategory => IsOfTeams ? LeaderboardFilterTypes.TeamsCountry : LeaderboardFilterTypes.PlayersCountry;

    /// <summary>Returns how many of a leaderboard's first scores stand in the banner instead of the list.</summary>
    public static int GetPlayerIndexOffsetForLeaderboard(string category) =>
        category == LeaderboardFilterTypes.PlayersWeekly ? BannerPlaces : 0;

    public void SetupTimerView(bool weeklyLeaderboardsEnded)
    {
        // The template builds the countdown hidden, so it has to be switched on before either text
        // can be seen.
        _weeklyCountdownText.SceneObject.SetActive(true);
        if (weeklyLeaderboardsEnded)
            _weeklyCountdownText.SetAsFinished(Localization);
        else
            _weeklyCountdownText.Init(Localization, _ => _weeklyLeaderboardManager.GetTimeLeft());
    }

    /// <summary>
    /// Leaves the chosen tab selected but empties everything else, so that no scores of an earlier
    /// category stay behind the message.
    /// </summary>
    public void ShowNoConnection(string category)
    {
        RefreshCategoryView(category);
        ClearScrollList();
        // An empty list of scores switches off all places of the podium.
        PopulateTop3Players([]);
        _emptyHint.SetActive(false);
        _spinner.SetActive(false);
        _noConnectionView.Show();
    }

    /// <summary>
    /// With clear set, running animations, visible rows and pins are dropped first; without it the
    /// rows are refreshed in place. The content is replaced either way.
    /// </summary>
    public void ShowCategory(string category, FilteredScoresData data, bool clear)
    {
        RefreshCategoryView(category);
        _noConnectionView.Hide();
        // Without scores, a missing connection counts as waiting too, so the spinner turns instead
        // of the board being called empty.
        bool isWaiting = data.ScoresCount == 0 && (data.Loading || !_connection.IsReady);
        _spinner.SetActive(isWaiting);
        // Compares with Offset because the hint speaks for the list: a weekly board with three
        // scores fills the podium and leaves no rows, so the hint shows.
        _emptyHint.SetActive(!isWaiting && data.ScoresCount <= Offset);
        FillScrollList(data, clear);
        // Stops a scroll still in motion from carrying on through the new content.
        _loopScrollList.SetVelocity(0);
    }

    /// <summary>
    /// Plays the player's climb by animatedDelta places. The data must still hold the old place,
    /// since the target is found by subtracting the delta from the own score's index.
    /// </summary>
    public void ShowDeltaAnimated(FilteredScoresData data, int animatedDelta, Action? completedCallback)
    {
        // A hidden list cannot play the move, so the callback is invoked at once and a caller
        // waiting for the end is not held up.
        if (!_loopScrollList.SceneObject.ActiveInHierarchy)
        {
            completedCallback?.Invoke();
            return;
        }

        data.FindOwnScore(out int index);
        int target = index - animatedDelta;
        // A target below Offset lies on the podium. On the weekly board, index 5 with a delta of 3
        // gives target 2, so the third podium place celebrates.
        if (target >= 0 && target < Offset)
        {
            _topBanners[target].PlayLevelUpAnimation();
            AudioProxy.PlaySound(_soundUidAnimatedPlayerItemScaleUp);
        }

        // The list counts without the podium, so both ends are shifted by Offset. The place number
        // changes before the row grows and the burst starts before it shrinks back; team rows fail
        // the cast and get only the sounds.
        _loopScrollListAnimator.AnimatedMoveItemHighlightedWithAutofocus(
            index - Offset,
            target - Offset,
            onBeforeScaleUp: row =>
            {
                (row as RankUiItem).OrNull()?.DecrementPositionInstant(animatedDelta);
                AudioProxy.PlaySound(_soundUidAnimatedPlayerItemScaleUp);
            },
            onBeforeScaleBack: row =>
            {
                (row as RankUiItem).OrNull()?.SetPlayRankProgressFx(true);
                AudioProxy.PlaySound(_soundUidAnimatedPlayerItemScaleDown);
            },
            onOtherItemMoved: _ => AudioProxy.PlaySound(_soundUidAnimatedOtherRankItemMoveDown),
            completedCallback);
    }

    /// <summary>
    /// Takes an index among all scores: 10 on the weekly board scrolls to row 7.
    /// </summary>
    public void FocusOnListItem(int listItemIndex) =>
        _loopScrollList.SetContentNormalizedPosition(_loopScrollList.CalcNormalizedItemPosition(listItemIndex - Offset));

    public void SetInputLocked(bool isLocked) => IsInputLocked = isLocked;

    public void SetSnappingEnabled(bool isSnappingEnabled) => _loopScrollSnapItem.IsPaused = !isSnappingEnabled;

    public void SetupDebugAnimationCallback(Action? callback) => _debugCallback = callback;

    public void InvokeDebugAnimation() => _debugCallback?.Invoke();

    protected override void OnContextInitialized(IContext context)
    {
        base.OnContextInitialized(context);
        _overlayDialogManager = context.Resolve<IOverlayDialogManager>();
        _weeklyRewardsManager = context.Resolve<WeeklyLeaderboardRewardsManager>();
        _levelsOrderingManager = context.Resolve<ILevelsOrderingManager>();
        _weeklyLeaderboardManager = context.Resolve<WeeklyLeaderboardManager>();
        _notificationManager = context.Resolve<GameNotificationManager>();
        _flagsLoader = context.Resolve<FlagsLoader>();
        _connection = context.Resolve<ConnectionKeeper>();

        // The lambdas read the remembered or derived category when clicked, not now, so they
        // follow later changes. ReplaceOnClick keeps one handler per tab if the context is
        // initialised again.
        _teamsTab.ReplaceOnClick(() => TabSelectedHandler(_lastTeamsCategory));
        _playersTab.ReplaceOnClick(() => TabSelectedHandler(_lastPlayersCategory));
        _weeklyTab.ReplaceOnClick(() => TabSelectedHandler(LeaderboardFilterTypes.PlayersWeekly));
        _worldTab.ReplaceOnClick(() => TabSelectedHandler(WorldCategory));
        _countryTab.ReplaceOnClick(() => TabSelectedHandler(CountryCategory));

        // Removing a handler that is not attached does nothing in C#, so taking each one off first
        // keeps it single when this runs more than once.
        _loopScrollList.onItemSpawnedEvent -= ItemSpawnedHandler;
        _loopScrollList.onItemSpawnedEvent += ItemSpawnedHandler;
        _loopScrollList.onItemReleasedEvent -= ItemReleasedHandler;
        _loopScrollList.onItemReleasedEvent += ItemReleasedHandler;
        _loopScrollList.onDragStarted -= _overlayDialogManager.HideAllOverlayDialogs;
        _loopScrollList.onDragStarted += _overlayDialogManager.HideAllOverlayDialogs;

        // Only the main tabs get their badges here; those of the sub tabs depend on the category
        // and are set in RefreshSubTab.
        _teamsNotifier.Init(_notificationManager.GetNotifierByType(NotifierType.TeamsLeaderboardsNotifier));
        _playersNotifier.Init(_notificationManager.GetNotifierByType(NotifierType.PlayerLeaderboardsNotifier));
        _weeklyNotifier.Init(_notificationManager.GetNotifierByType(NotifierType.WeeklyLeaderboardsNotifier));
    }

    private void TabSelectedHandler(string category)
    {
        if (!IsInputLocked)
            TabCategorySelected?.Invoke(category);
    }

    private void RefreshCategoryView(string category)
    {
        // Checked before anything is stored, so an unknown category leaves the current view as it
        // was.
        if (!LeaderboardFilterTypes.IsValid(category))
            throw new ArgumentOutOfRangeException(nameof(category), category, null);

        // Has to come first, because IsWeekly, IsOfTeams and the two sub tab categories below are
        // all computed from it.
        _currentCategory = category;
        _overlayDialogManager.HideAllOverlayDialogs();
        ((UiRect)_loopScrollList.Transform).SizeDelta = IsWeekly ? _scrollSizeDeltaWithoutSubTabs : _scrollSizeDeltaWithSubTabs;
        _weeklyTab.Select(IsWeekly);
        _playersTab.Select(!IsWeekly && !IsOfTeams);
        _teamsTab.Select(IsOfTeams);
        _subTabsHolder.SetActive(!IsWeekly);
        _weeklyTop3Banner.SetActive(IsWeekly);
        // The weekly board has no sub tabs. Leaving here also keeps it out of
        // _lastPlayersCategory, or the players tab would open the weekly board.
        if (IsWeekly)
            return;

        if (IsOfTeams)
            _lastTeamsCategory = category;
        else
            _lastPlayersCategory = category;

        RefreshSubTab(_worldTab, _worldNotifier, WorldCategory);
        RefreshSubTab(_countryTab, _countryNotifier, CountryCategory);
    }

    /// <summary>
    /// Both sub tabs stand for other categories when the board changes between players and teams,
    /// so the badge is bound anew along with the selection.
    /// </summary>
    private void RefreshSubTab(TabButton tab, NotifierWidget badge, string category)
    {
        tab.Select(category == _currentCategory);
        badge.Init(_notificationManager.GetLeaderboardNotifier(LeaderboardFilterTypes.CategoryToNotifierType(category)));
    }

    private void ClearScrollList()
    {
        // Animations are stopped before the rows they move are taken away.
        _loopScrollListAnimator.StopAllAnimations();
        _loopScrollList.contentModel.Clear();
        _loopScrollList.ClearAllVisibleListItems();
        _loopScrollSnapItem.Clear();
        _playerItemIndex = -1;
    }

    private void FillScrollList(FilteredScoresData data, bool clear)
    {
        if (clear)
            ClearScrollList();

        LoopScrollListItem template = IsOfTeams ? _teamItemTemplate : _playerItemTemplate;
        // The pinned copies must be of the same kind as the rows, so the template is set before
        // the index to pin.
        _loopScrollSnapItem.SetTemplate(template.SceneObject);
        Score? own = data.FindOwnScore(out _playerItemIndex);
        if (IsWeekly)
            PopulateTop3Players(data.GetScores());

        // Replaced on every call, even without clear, since the scores may have changed; Skip
        // leaves out those that the podium already shows.
        _loopScrollList.contentModel.Clear();
        _loopScrollList.contentModel.AddRange(data.GetScores().Skip(Offset).Select(score => new ListItemData(score, template)));
        _loopScrollList.ReinitializeVisibleListItems();
        _loopScrollList.RefreshVisibleListItemsAndLayout();

        // An own score in the banner has a negative index in the list, which clears the pin.
        _loopScrollSnapItem.SetTargetListItemsIndex(_playerItemIndex - Offset, snapToTop: true, snapToBottom: true);
        // Without an own score there is nothing to put into a pinned row.
        if (own is not { } ownScore)
            return;

        // The pinned copies are filled directly with the own score. Either may be missing, and
        // InitItem ignores null.
        InitItem(_loopScrollSnapItem.TopSnappedItemInstance?.Get<ILoopScrollListItem>(), ownScore);
        InitItem(_loopScrollSnapItem.BottomSnappedItemInstance?.Get<ILoopScrollListItem>(), ownScore);
    }

    /// <summary>
    /// Goes through the places rather than the scores: two scores fill two places and hide the
    /// third, and scores beyond the podium are ignored.
    /// </summary>
    private void PopulateTop3Players(IReadOnlyList<Score> scores)
    {
        for (int i = 0; i < _topBanners.Length; i++)
        {
            _topBanners[i].SceneObject.SetActive(i < scores.Count);
            if (i < scores.Count)
                InitItem(_topBanners[i], scores[i]);
        }
    }

    /// <summary>
    /// The cast relies on FillScrollList, which wraps a Score in each ListItemData it adds.
    /// </summary>
    private void ItemSpawnedHandler(ILoopScrollListItem row, object? model, int listIndex) => InitItem(row, (Score)model!);

    /// <summary>
    /// Detaches a row that leaves the list; team rows have no reward button and are passed over.
    /// </summary>
    private void ItemReleasedHandler(ILoopScrollListItem row) =>
        (row as RankUiItem)?.RewardButtonClicked -= RewardButtonClickedHandler;

    /// <summary>
    /// The common way in for list rows, pinned copies and podium places. The type of the row picks
    /// the branch, and null matches neither.
    /// </summary>
    private void InitItem(ILoopScrollListItem? row, Score score)
    {
        if (row is TeamLeaderboardItem team)
        {
            // Not awaited, so a slow flag does not hold up the other rows.
            team.InitAsync(score, _flagsLoader).Forget();
        }
        else if (row is RankUiItem player)
        {
            player.Init(
                score, Localization, _levelsOrderingManager, _currentCategory, _weeklyRewardsManager, _loopScrollSnapItem);
            // The same item can be filled again without being released, as on the podium. A second
            // subscription would toggle the bubble twice for one tap.
            player.RewardButtonClicked -= RewardButtonClickedHandler;
            player.RewardButtonClicked += RewardButtonClickedHandler;
        }
    }

    /// <summary>
    /// Looks the reward up by the player's id when tapped; if there is none by then, the tap does
    /// nothing.
    /// </summary>
    private void RewardButtonClickedHandler(string userId, Transform target)
    {
        if (_weeklyRewardsManager.GetBestRewardFor(userId) is not { } reward)
            return;

        // One config object is reused for all rows, so the target and the reward have to be
        // overwritten before each toggle.
        _overlayDialogConfig.TargetTransform = target;
        _overlayDialogConfig.RewardToDisplay = reward;
        _overlayDialogConfig.DisplayType = DisplayType.RewardSpeechBubble;
        _overlayDialogManager.ToggleOverlayDialog(_overlayDialogConfig);
    }
}
