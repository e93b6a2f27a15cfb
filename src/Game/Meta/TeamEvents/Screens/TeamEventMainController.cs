using System.Collections;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Core.Extensions;
using Tilewind.Core.Routines;
using Tilewind.Meta.Social;
using Tilewind.Meta.TeamEvents.Reports;
using Tilewind.Player;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.TeamEvents.Screens;

/// <summary>Shows a team event's screen. When that has closed, it collects what was claimed or goes on to a level.</summary>
public abstract class TeamEventMainController : EventBaseModalsController<ITeamCoopMainPresenter>
{
    /// <summary>The backend's clock may be a little behind.</summary>
    private const float SecondsUntilResult = 1;

    private static readonly ProcessValue<bool> s_opponentsDebug = new(false);

    private ITeamEventManager _eventManager = null!;
    private IAccountManager? _accountManager;
    private ISocialManager _socialManager = null!;
    private TeamEvent? _teamEvent;

    /// <summary>The index that a chest or claim button closed the screen with, or null.</summary>
    private int? _chestIndexClicked;

    private bool _continueClicked;
    private bool _finalState;

    /// <summary>A switch of the team event's debug panel. No screen reads it.</summary>
    public static bool OpponentsDebug
    {
        get => s_opponentsDebug.Value;
        set => s_opponentsDebug.Value = value;
    }

    /// <summary>True while the team screen takes the place of this one.</summary>
    private bool _socialVisiting;

    protected override string EventName => _teamEvent?.MainTitle ?? "";

    protected override DateTime? RunningPeriod =>
        _teamEvent is { Finished: false, State.CurrentStartTimestamp: var start } ? ((double)start).FromUnixTimeSecondsUtc() : null;

    /// <param name="teamEvent">The event.</param>
    /// <param name="finalState">True for the last showing, after which the player goes on to a level.</param>
    public void Setup(TeamEvent teamEvent, bool finalState) =>
        (EventUid, _teamEvent, _finalState, _chestIndexClicked, _socialVisiting) =
            (teamEvent.Uid, teamEvent, finalState, null, false);

    public override void DisposeContext()
    {
        base.DisposeContext();
        Unsubscribe();
    }

    protected override void OnInitializeByContext(IContext context)
    {
        _eventManager = context.Resolve<ITeamEventManager>();
        _accountManager = context.Resolve<IAccountManager>();
        _socialManager = context.Resolve<ISocialManager>();
        base.OnInitializeByContext(context);
    }

    protected override void OnShow()
    {
        base.OnShow();
        View!.Refresh(_teamEvent);
        Subscribe();
    }

    /// <summary>Offers the prizes of the final standings. A notice does if there are none.</summary>
    protected override IEnumerator ShowEnd()
    {
        TeamEvent teamEvent = _teamEvent!;
        yield return WaitCache.Seconds(SecondsUntilResult);

        bool? isFetched = null;
        teamEvent.FetchData((_, success) => isFetched = success).Forget();
        while (isFetched is null)
            yield return null;

        if (isFetched == true && teamEvent.HasAnyRewardsToCollect)
            View!.Refresh(teamEvent);
        else
            MakeWayForNotice();
    }

    protected override void OnHide()
    {
        if (_teamEvent is null)
            QzvDebug.LogError(LogCat.Events, "TeamEvent is null " + EventUid);
        else
            TeamEventTaps.LogClosing(_teamEvent.Finalized ? null : TeamEventTaps.ScreenItem(_teamEvent), ClosedIntentionally);

        base.OnHide();
        Unsubscribe();
    }

    protected override void OnPostHide()
    {
        if (_socialVisiting)
            return;

        // Collecting may set this controller up for the next showing.
        (TeamEvent? teamEvent, int? chestIndex, bool continues, bool isFinal) =
            (_teamEvent, _chestIndexClicked, _continueClicked, _finalState);
        (_teamEvent, _chestIndexClicked, _continueClicked) = (null, null, false);
        base.OnPostHide();

        bool hasCollected = false;
        if (teamEvent is { IsLaunched: true })
        {
            hasCollected = TryCollect(teamEvent, chestIndex);
            teamEvent.ProcessAfterViewing();
            teamEvent.TryLeaveAndRelease();
        }

        if (isFinal || (continues && !hasCollected))
            _eventManager.EnterLevelFlow();
    }

    /// <summary>The prize for the player's place is collected at any closing, once it is the only one left.</summary>
    private bool TryCollect(TeamEvent teamEvent, int? chestIndex)
    {
        bool isClaiming = chestIndex is not null;
        bool hasOtherPrizes =
            teamEvent.HasMilestoneRewardsToCollect(TeamEvent.AllMilestones) || teamEvent.HasTeamVsTeamRewardToCollect;
        if (chestIndex is { } index && teamEvent.HasMilestoneRewardsToCollect(index))
            _eventManager.TryCollectTeamCoopRewards(teamEvent, index);
        else if (isClaiming && teamEvent.HasTeamVsTeamRewardToCollect)
            _eventManager.TryCollectTeamVsTeamRewards(teamEvent);
        else if (teamEvent.HasContributionRewardToCollect && (isClaiming || !hasOtherPrizes))
            _eventManager.ClaimContributionReward(teamEvent);
        else
            return false;

        return true;
    }

    private void Subscribe()
    {
        Unsubscribe();
        View!.InfoButtonHandler += InfoButtonHandler;
        View.ChestButtonHandler += ChestButtonHandler;
        View.ContinueButtonHandler += ContinueButtonHandler;
        View.LogoButtonHandler += TeamLogoButtonHandler;
        _accountManager!.TeamChanged += OnCloseClicked;
    }

    private void Unsubscribe()
    {
        View?.InfoButtonHandler -= InfoButtonHandler;
        View?.ChestButtonHandler -= ChestButtonHandler;
        View?.ContinueButtonHandler -= ContinueButtonHandler;
        View?.LogoButtonHandler -= TeamLogoButtonHandler;
        _accountManager?.TeamChanged -= OnCloseClicked;
    }

    private void InfoButtonHandler()
    {
        TeamEventTaps.Await();
        _eventManager.ShowIntroModal(_teamEvent!, isInfoMode: true, ShowMode.Delayed);
        HideModal();
    }

    private void ChestButtonHandler(int chestIndex)
    {
        _chestIndexClicked = chestIndex;
        OnCloseClicked();
    }

    private void ContinueButtonHandler()
    {
        _continueClicked = true;
        OnCloseClicked();
    }

    private void TeamLogoButtonHandler()
    {
        _socialVisiting = true;
        _socialManager.ShowSocialModal(SocialHiddenCallback, fromTeamEvent: true);
        HideModal();
    }

    private void SocialHiddenCallback(bool isClosed)
    {
        _socialVisiting = false;
        if (isClosed && _socialManager.CurrentTeam is not null && _teamEvent is { Joined: true })
            ShowModal(ShowMode.Delayed);
        else
            OnPostHide();
    }
}
