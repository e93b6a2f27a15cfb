/*
 * Presents a team battle as two switchable lists under a banner, and turns taps into events for
 * its subscribers. OnContextInitialized wires the buttons and lists once, then Refresh sets the
 * event and starts LoadData. Standings, cached or fetched, pass through OnDataFetched to
 * SetupStates, which picks the layout, the open tab and the action of the final button. The lists
 * share _leaderboardData, which is null while loading and again after a hide.
 */
using Tilewind.App.Contexts;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.GameEvents.CompetitionScreens;
using Tilewind.Meta.Races;
using Tilewind.Meta.Social.Browsing;
using Tilewind.Meta.TeamEvents.Lists;
using Tilewind.Meta.TeamEvents.Screens;
using Tilewind.Meta.TeamEvents.Standings;
using Tilewind.Ui.Currencies;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.TeamEvents.Battle;

/// <summary>The screen of a battle: tabs for the teams and for the player's teammates, and the result at the end.</summary>
public sealed class TeamVsTeamMainPresenter : ModalsViewPresenter, ITeamCoopMainPresenter
{
    public const string EventPictureName = "main_event_picture";

    private const string TeamVsTeamFinishedStateBgSprite = "teamcoop_mainmodal_finished_bg";
    private const string RewardClaimButtonText = "CLAIMREWARD_CLAIM_BUTTON";
    private const string ContinueButtonText = "KEEP_PLAYING_QUEST_FLOW";

    [Authored]
    internal LocalizedTextPro _headerText = null!;

    [Authored]
    internal UiButton _infoButton = null!;

    [Authored]
    internal UiButton _continueButton = null!;

    /// <summary>Claims or continues once the event is over.</summary>
    [Authored]
    internal UiButton _multiUseButton = null!;

    [Authored]
    internal LocalizedTextPro _finalButtonState = null!;

    [Authored]
    internal ClockCountdownText _clockCountdownText = null!;

    /// <summary>The members of the player's team.</summary>
    [Authored]
    internal TeamEventLeaderboardScrollView _scrollView = null!;

    [Authored]
    internal TeamEventLeaderboardScrollView _teamScrollView = null!;

    [Authored]
    internal TabButton _myTeamTab = null!;

    [Authored]
    internal TabButton _battleTab = null!;

    [Authored]
    internal SceneObject _normalState = null!;

    [Authored]
    internal SceneObject _finishedState = null!;

    [Authored]
    internal SceneObject _noRewardState = null!;

    [Authored]
    internal UiImage _defaultStateImage = null!;

    [Authored]
    internal UiImage _finishedStateImage = null!;

    [Authored]
    internal UiImage _gameIcon = null!;

    [Authored]
    internal UiText _rank = null!;

    [Authored]
    internal UIRewardComponent _rewardInfo = null!;

    [Authored]
    internal EventPictureRenderer _eventPictureRenderer = null!;

    private IGameEventResourceManager _resourceManager = null!;
    private TeamVsTeamNudgeManager _nudgeManager = null!;
    private TeamEvent _teamEvent = null!;
    /// <summary>
    /// Null means that no standings have arrived for this showing, and ShowList then asks the list
    /// for its loading look.
    /// </summary>
    private TeamCoopLeaderboardData? _leaderboardData;

    /// <summary>Counts the hides, so that a late answer does not reach another showing.</summary>
    private int _showing;

    public event Action? InfoButtonHandler;

    public event Action<int>? ChestButtonHandler;

    public event Action? ContinueButtonHandler;

    /// <summary>This screen has no logo to tap.</summary>
    public event Action? LogoButtonHandler { add { } remove { } }

    /// <summary>
    /// Read afresh on each use, so the event may end between LoadData and SetupStates, and the
    /// layout follows the later answer.
    /// </summary>
    private bool EventFinished => _teamEvent.Finalized || _teamEvent.Finished;

    public void Refresh(TeamEvent? teamEvent)
    {
        _teamEvent = teamEvent ?? throw new ArgumentNullException(nameof(teamEvent));
        // The nudge manager lives as long as the presenter, so it must be told of the event before
        // the member rows ask it who can be nudged.
        _nudgeManager.SetupTeamEvent(teamEvent);
        _headerText.SetRawText(teamEvent.MainTitle);
        _resourceManager.ShowSprite(teamEvent.Uid, TeamEventLook.BackgroundSprite, "default state bg", _defaultStateImage);
        _resourceManager.ShowSprite(teamEvent.Uid, TeamVsTeamFinishedStateBgSprite, "finished state bg", _finishedStateImage);
        _resourceManager.ShowSprite(teamEvent.Uid, GameEventResKeys.TeamCoopGameEventIcon, "game icon", _gameIcon);
        _eventPictureRenderer.ShowPicture(teamEvent, EventPictureName);
        _clockCountdownText.ShowTimeLeft(teamEvent, Localization);
        _infoButton.SceneObject.SetActive(true);
        LoadData();
    }

    public override void Hide()
    {
        // Raised before the base hides the screen, so an answer that arrives during the hide
        // already counts as late.
        _showing++;
        base.Hide();
    }

    protected override void OnContextInitialized(IContext context)
    {
        base.OnContextInitialized(context);
        _resourceManager = context.Resolve<IGameEventResourceManager>();
        _nudgeManager = new TeamVsTeamNudgeManager(context);
        _scrollView.Init(context);
        // Only the list of members gets the nudge manager; the list of teams has no one to nudge.
        _scrollView.SetupNudge(_nudgeManager);
        _teamScrollView.Init(context);
        _infoButton.ReplaceOnClick(() => InfoButtonHandler?.Invoke());
        _continueButton.ReplaceOnClick(() => ContinueButtonHandler?.Invoke());
        _myTeamTab.ReplaceOnClick(() => OnTabTapped(TeamEventLeaderboardType.MyTeam));
        _battleTab.ReplaceOnClick(() => OnTabTapped(TeamEventLeaderboardType.Battle));
    }

    protected override void OnHide()
    {
        base.OnHide();
        _scrollView.Clear();
        _teamScrollView.Clear();
        // Without this the next showing could fill its lists with the standings of the previous
        // event.
        _leaderboardData = null;
    }

    /// <summary>A running event shows the standings that it has. One that is over always fetches them first.</summary>
    private void LoadData()
    {
        if (_teamEvent.LeaderboardData is { } data && !EventFinished)
        {
            OnDataFetched(data);
            return;
        }

        // Dropping the old standings first makes ShowList below show loading. Until the answer
        // comes, even an event that is over has the running layout, so no result or claim button
        // appears too early.
        _leaderboardData = null;
        ShowLayout(isOver: false, showsResult: false, showsPrize: false);
        ShowList(TeamEventLeaderboardType.Battle);
        // If the count is 4 here and the screen is hidden before the answer, it becomes 5 and the
        // answer is dropped, even when the screen has been opened again.
        int showing = _showing;
        _teamEvent.FetchData((fetched, _) =>
        {
            if (this.IsAlive() && showing == _showing)
                OnDataFetched(fetched);
        }).Forget();
    }

    private void OnDataFetched(TeamCoopLeaderboardData? data)
    {
        if (data is null)
        {
            // Without standings there is nothing to show, so a failed fetch acts like a tap on the
            // continue button.
            ContinueButtonHandler?.Invoke();
            return;
        }

        _leaderboardData = data;
        SetupStates();
        // Comes after SetupStates, so the layout and the claim button are chosen from the reward
        // flags as they were before finalizing.
        _teamEvent.TryFinalize();
    }

    private void SetupStates()
    {
        // Without details of the player's own team, the rank and the reward keep their earlier
        // contents.
        if (_teamEvent.GetOwnTeamDetails() is { } team)
        {
            _rank.Text = $"#{team.TeamRank}";
            _rewardInfo.SetupReward(team.RewardDictionary);
        }

        bool hasTeamPrize = _teamEvent.HasTeamVsTeamRewardToCollect;
        // The team prize takes precedence: with both prizes waiting this is false, and the result
        // banner and the battle tab are shown.
        bool hasOnlyOwnPrize = !hasTeamPrize && _teamEvent.HasContributionRewardToCollect;
        bool canClaim = hasTeamPrize || hasOnlyOwnPrize;
        // An event that is over with only a contribution prize keeps the normal banner and opens
        // the members list, yet still gets the claim button.
        ShowLayout(EventFinished, showsResult: EventFinished && !hasOnlyOwnPrize, showsPrize: hasTeamPrize);
        ShowList(hasOnlyOwnPrize ? TeamEventLeaderboardType.MyTeam : TeamEventLeaderboardType.Battle);
        _finalButtonState.SetTextId(canClaim ? RewardClaimButtonText : ContinueButtonText);
        // Replaces the earlier handler, as SetupStates can run for many showings and an added one
        // would fire twice. The condition matches that of the label, so text and action agree.
        _multiUseButton.ReplaceOnClick(canClaim ? () => ChestButtonHandler?.Invoke(0) : () => ContinueButtonHandler?.Invoke());
    }

    private void ShowLayout(bool isOver, bool showsResult, bool showsPrize)
    {
        // Info and continue belong to a running event and the final button to one that is over, so
        // the two sets never show together.
        _infoButton.SceneObject.SetActive(!isOver);
        _continueButton.SceneObject.SetActive(!isOver);
        _multiUseButton.SceneObject.SetActive(isOver);
        _normalState.SetActive(!showsResult);
        _finishedState.SetActive(showsResult);
        // Tells the player that there is no prize only on the result banner, so it never appears
        // together with the reward.
        _noRewardState.SetActive(showsResult && !showsPrize);
        _rewardInfo.SceneObject.SetActive(showsPrize);
    }

    private void OnTabTapped(TeamEventLeaderboardType type)
    {
        // A tap is ignored while either list is still being set up, since switching would disable
        // or refresh a list halfway through.
        if (!_scrollView.LeaderboardSetupInProgress && !_teamScrollView.LeaderboardSetupInProgress)
            ShowList(type);
    }

    private void ShowList(TeamEventLeaderboardType type)
    {
        // Battle maps to the list of teams and any other type to the members. The list that is
        // left is disabled before the other is refreshed.
        bool isBattle = type == TeamEventLeaderboardType.Battle;
        _battleTab.Select(isBattle);
        _myTeamTab.Select(!isBattle);
        (isBattle ? _scrollView : _teamScrollView).Disable();
        TeamEventLeaderboardScrollView list = isBattle ? _teamScrollView : _scrollView;
        list.Refresh(_teamEvent, showLoading: _leaderboardData is null);
        // While loading, the list stops here; SetupStates calls this method again when the
        // standings arrive.
        if (_leaderboardData is { } data)
            list.HandleDataFetched(data, type);
    }
}
