/*
 * Runs the co-op's screen from opening to hiding. Refresh draws the score and chests shown last,
 * or the final ones, and starts both the opening delay and, if needed, a fetch. Each of these sets
 * a flag and calls TryHandleDataShow, which moves the screen to the current score once both are
 * done. _shownScore keeps a second call from repeating the drive, and _showing keeps an answer
 * from reaching a later showing. Taps leave through the handler events.
 */
using Engine.Motion;
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Levels.Screens;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.GameEvents.CompetitionScreens;
using Tilewind.Meta.Social;
using Tilewind.Meta.Social.Logos;
using Tilewind.Meta.TeamEvents.Lists;
using Tilewind.Meta.TeamEvents.Screens;
using Tilewind.Meta.TeamEvents.Standings;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;
using Tilewind.Ui.OverlayDialogs;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.TeamEvents.Coop;

/// <summary>The screen of the co-op: the van on its road, the chests, and the members by their scores.</summary>
/// <remarks>
/// It opens with what the player saw last time. When the standings are there and the modal has opened, it catches up.
/// </remarks>
public sealed class TeamCoopMainPresenter : ModalsViewPresenter, ITeamCoopMainPresenter
{
    private const float OpeningSeconds = 0.35f;

    /// <summary>The share of the next milestone's score from which the team can be nudged.</summary>
    [Authored]
    internal float _milestoneProgressToShowNudge = 0.9f;

    /// <summary>In seconds, for all steps together.</summary>
    [Authored]
    internal float _progressBarAnimDuration = 1;

    [Authored]
    internal Ease _progressBarAnimEase = Ease.OutCubic;

    [Authored]
    internal LocalizedTextPro _headerText = null!;

    [Authored]
    internal UiButton _infoButton = null!;

    [Authored]
    internal ClockCountdownText _clockCountdownText = null!;

    [Authored]
    internal TeamLogoView _teamLogoView = null!;

    [Authored]
    internal UiText _teamNameText = null!;

    [Authored]
    internal UiButton _nudgeButton = null!;

    [Authored]
    internal UiImage _carBackgroundImage = null!;

    [Authored]
    internal CarAnimationView _carAnimationView = null!;

    [Authored]
    internal TeamCoopVerticalProgressBar _verticalProgressBar = null!;

    [Authored]
    internal MilestoneChestView[] _milestoneChestViews = [];

    [Authored]
    internal UiImage _smallEventIcon = null!;

    [Authored]
    internal ProgressBar _smallProgressBar = null!;

    [Authored]
    internal AnimatableNumberText _smallAnimatableNumberText = null!;

    [Authored]
    internal SceneObject _finalizedTextGroupGo = null!;

    [Authored]
    internal UiText _finalizedText = null!;

    [Authored]
    internal TeamEventLeaderboardScrollView _scrollView = null!;

    [Authored]
    internal UiButton _continueButton = null!;

    [Authored]
    internal UiButton _claimButton = null!;

    private ISocialManager _socialManager = null!;
    private IGameEventResourceManager _resourceManager = null!;
    private IOverlayDialogManager _overlayDialogManager = null!;
    private TeamEvent _teamEvent = null!;
    /// <summary>
    /// Refresh clears this flag and the next; TryHandleDataShow waits until both are set.
    /// </summary>
    private bool _dataFetched;
    private bool _showAnimFinished;

    /// <summary>The team score that the screen shows, or is on its way to.</summary>
    private int _shownScore;

    /// <summary>Counts the hides, so that a late answer does not reach another showing.</summary>
    private int _showing;

    public event Action? InfoButtonHandler;

    public event Action<int>? ChestButtonHandler;

    public event Action? ContinueButtonHandler;

    public event Action? LogoButtonHandler;

    /// <summary>
    /// Either flag is enough, since an event can be over before it is finalized.
    /// </summary>
    private bool EventFinished => _teamEvent.Finalized || _teamEvent.Finished;

    /// <summary>
    /// Chest views beyond the configured milestones are left out of each pass that uses this.
    /// </summary>
    private IEnumerable<MilestoneChestView> Chests => _milestoneChestViews.Take(_teamEvent.MilestoneConfigs.Count);

    public void Refresh(TeamEvent? teamEvent)
    {
        if (teamEvent is null)
        {
            QzvDebug.LogError(LogCat.Events, "Team Coop is null ");
            HideFromCloseButton();
            return;
        }

        _teamEvent = teamEvent;
        // Finalizing comes before the drawing, because the header, the track and the nudge read
        // the result.
        teamEvent.TryFinalize();
        RefreshHeader();
        RefreshTrack();
        // The nudge takes the place of the team name, and only while the event is open, the team
        // is near a milestone and the social manager allows it.
        ReplaceTeamNameWithNudge(!teamEvent.Finalized && IsCloseToMilestone() && _socialManager.CanNudgeTeamCoop());

        (_dataFetched, _showAnimFinished) = (false, false);
        // The flags are cleared before this delay and before the cached data is handled, or their
        // results would be wiped out.
        Tweens.Delay(OpeningSeconds, OnShowAnimationFinished, this).Unscaled();
        // A fetch is needed when there are no standings at all, or when the event is over or
        // completed and the standings are not yet final.
        bool fetches = teamEvent.LeaderboardData is null
            || ((EventFinished || teamEvent.Completed) && !teamEvent.HasFinalStandings);
        _scrollView.Refresh(teamEvent, showLoading: fetches);
        // Cached standings are shown at once, even when a fetch follows, so OnDataFetched can run
        // twice in one showing.
        if (teamEvent.LeaderboardData is { } cached)
            OnDataFetched(cached);

        // This covers an opening without cached standings, where OnDataFetched has not yet chosen
        // the button.
        SetupStates();
        if (!fetches)
            return;

        // The closure keeps this showing's number. If Hide runs before the answer, the numbers
        // differ and the answer is dropped.
        int showing = _showing;
        teamEvent.FetchData((data, _) =>
        {
            if (this.IsAlive() && showing == _showing)
                OnDataFetched(data);
        }).Forget();
    }

    public override void OnShowAnimationFinished()
    {
        base.OnShowAnimationFinished();
        _showAnimFinished = true;
        TryHandleDataShow();
    }

    public override void Hide()
    {
        // This goes up first, so a fetch still under way is already outdated while the rest is
        // torn down.
        _showing++;
        StopProgressAnimation();
        _overlayDialogManager.HideAllOverlayDialogs();
        base.Hide();
    }

    protected override void OnContextInitialized(IContext context)
    {
        base.OnContextInitialized(context);
        _socialManager = context.Resolve<ISocialManager>();
        _resourceManager = context.Resolve<IGameEventResourceManager>();
        _overlayDialogManager = context.Resolve<IOverlayDialogManager>();
        _scrollView.Init(context);
        _infoButton.ReplaceOnClick(() => InfoButtonHandler?.Invoke());
        _teamLogoView.SetClickCallback(() => LogoButtonHandler?.Invoke());
        _continueButton.ReplaceOnClick(() => ContinueButtonHandler?.Invoke());
        // The claim button uses the same event as a chest, with AllMilestones in place of a single
        // index.
        _claimButton.ReplaceOnClick(() => ChestButtonHandler?.Invoke(TeamEvent.AllMilestones));
        _nudgeButton.ReplaceOnClick(NudgeButtonHandler);
        // Chest handlers are added here and not in Refresh, which can run again and would then
        // raise ChestButtonHandler several times per tap.
        foreach (MilestoneChestView chest in _milestoneChestViews)
            chest.OnChestOpen += index => ChestButtonHandler?.Invoke(index);
    }

    protected override void OnHide()
    {
        base.OnHide();
        // StopProgressAnimation does not touch the vehicle, so its queued clips are cleared here.
        _carAnimationView.ClearAnimations();
        _scrollView.Clear();
    }

    private void RefreshHeader()
    {
        _headerText.SetRawText(_teamEvent.MainTitle);
        _clockCountdownText.ShowTimeLeft(_teamEvent, Localization);
        _resourceManager.ShowSprite(
            _teamEvent.Uid, GameEventResKeys.TeamCoopGameEventIcon, "TeamCoopGameEventIcon", _smallEventIcon);
        const string background = TeamEventLook.BackgroundSprite;
        _resourceManager.ShowSprite(_teamEvent.Uid, background, $"background sprite '{background}'", _carBackgroundImage);
        if (_socialManager.CurrentTeam is { } team)
            _teamLogoView.Setup(team.Icon);
        else
            QzvDebug.LogError(LogCat.Events, "TeamCoopMainPresenter: Player is not in the team");
    }

    /// <summary>Draws the final state of a finalized event, and otherwise the state that was shown last.</summary>
    private void RefreshTrack()
    {
        bool isFinal = _teamEvent.Finalized;
        _verticalProgressBar.Refresh(_teamEvent);
        _carAnimationView.InstantiateTemplate(_teamEvent, _resourceManager);
        // The bars, the number and the vehicle start from the same score, so a later animation
        // sets off from what is seen.
        SetProgressInstant(isFinal ? _teamEvent.CurrentTeamTotalScore : _teamEvent.PrevShownTeamTotalScore);
        IReadOnlyList<MilestoneState> states = isFinal ? _teamEvent.CurrentMilestoneStates : _teamEvent.PrevShownMilestoneStates;
        foreach ((int index, MilestoneChestView chest) in Chests.Index())
        {
            chest.Refresh(_overlayDialogManager, _teamEvent, index);
            // A chest without an entry in the list gets the default value of MilestoneState.
            chest.SetStateInstantly(states.ElementAtOrDefault(index));
        }

        // This comes after the states, because the inactive look of a chest replaces its glow and
        // clip.
        RefreshFinalizedLook();
    }

    private void RefreshFinalizedLook()
    {
        bool isFinal = _teamEvent.Finalized;
        _finalizedTextGroupGo.SetActive(isFinal);
        _finalizedText.Text = _teamEvent.GetFinalizedText() ?? "";
        _verticalProgressBar.MakeInactive(isFinal);
        foreach (MilestoneChestView chest in Chests)
            chest.MakeInactive(isFinal);
    }

    private bool IsCloseToMilestone()
    {
        int score = _teamEvent.CurrentTeamTotalScore;
        // The index for a score is that of the milestone ahead, so one less is the milestone
        // passed last.
        int reached = _teamEvent.GetMilestoneScore(_teamEvent.GetMilestoneIndexForScore(score) - 1);
        // The cast avoids integer division, which would cut the share to a whole number. With 0
        // reached and a maximum of 500, 450 points give 0.9 and pass, while 449 give 0.898 and do
        // not.
        return (float)(score - reached) / _teamEvent.CurrentMilestoneMaxScore >= _milestoneProgressToShowNudge;
    }

    private void NudgeButtonHandler()
    {
        // The button takes no second tap until the answer comes; ReplaceTeamNameWithNudge then
        // enables it again.
        _nudgeButton.Interactable = false;
        _socialManager.NudgeTeamCoop((isSuccess, _) =>
        {
            // Success brings the team name back, and failure leaves the button for another try.
            if (this.IsAlive())
                ReplaceTeamNameWithNudge(!isSuccess);
        });
    }

    private void ReplaceTeamNameWithNudge(bool replace)
    {
        _nudgeButton.Interactable = true;
        _nudgeButton.SceneObject.SetActive(replace);
        _teamNameText.Text = _socialManager.CurrentTeam?.Name ?? "";
        _teamNameText.SceneObject.SetActive(!replace);
    }

    private void OnDataFetched(TeamCoopLeaderboardData? data)
    {
        if (data is null)
        {
            // An answer without data is treated like a tap on Continue.
            ContinueButtonHandler?.Invoke();
            return;
        }

        _dataFetched = true;
        _scrollView.HandleDataFetched(data, TeamEventLeaderboardType.MyTeam);
        // New standings can make the event ready to finalize after it was drawn as open, so the
        // track is drawn again in its final state.
        if (_teamEvent is { ReadyToFinalize: true, Finalized: false })
        {
            StopProgressAnimation();
            // Stopping the view's tweens can also cut off the opening delay, so the flag is set by
            // hand.
            _showAnimFinished = true;
            _teamEvent.TryFinalize();
            RefreshTrack();
        }

        TryHandleDataShow();
        // The standings or the finalizing may have changed what can be collected, so the buttons
        // are chosen again.
        SetupStates();
    }

    private void SetupStates()
    {
        // A contribution reward counts only once the event is over; milestone rewards count at any
        // time. Exactly one of the two buttons is then active.
        bool canClaim = _teamEvent.HasMilestoneRewardsToCollect(TeamEvent.AllMilestones)
            || (EventFinished && _teamEvent.HasContributionRewardToCollect);
        _claimButton.SceneObject.SetActive(canClaim);
        _continueButton.SceneObject.SetActive(!canClaim);
    }

    private void TryHandleDataShow()
    {
        // The delay and the data can finish in either order; whichever is last gets past this
        // line.
        if (!_dataFetched || !_showAnimFinished || !_teamEvent.IsLaunched)
            return;

        // After the first run _shownScore equals the current score, so a further call does not
        // start the bars again.
        if (_teamEvent.ShouldAnimateTeamProgress() && _shownScore < _teamEvent.CurrentTeamTotalScore)
            AnimateProgress(_shownScore, _teamEvent.CurrentTeamTotalScore);

        // The chests change at once, while the bars are still filling. Those already in their
        // state do nothing.
        foreach ((MilestoneChestView chest, MilestoneState state) in Chests.Zip(_teamEvent.CurrentMilestoneStates))
            chest.AnimateToState(state);

        if (!_teamEvent.WasNotIntroduced)
            return;

        // The first showing points out the chest that the team is heading for.
        if (!_teamEvent.Finalized)
            Chests.ElementAtOrDefault(_teamEvent.GetNextToBeReachedMilestone())?.OnButtonTapped(enableAutoHide: true);

        // Marking happens even when a finalized event shows no bubble, so the introduction is not
        // tried again.
        _teamEvent.MarkAsIntroduced();
    }

    private void SetProgressInstant(int score)
    {
        // The index serves in two ways: it points to the milestone ahead for the bar and its
        // maximum, and it counts the milestones reached for the vehicle.
        int milestone = _teamEvent.GetMilestoneIndexForScore(score);
        _shownScore = score;
        _smallProgressBar.SetProgress(_teamEvent.GetMilestoneShare(milestone, score));
        _smallAnimatableNumberText.SetMaxScore(_teamEvent.GetMilestoneScore(milestone));
        _smallAnimatableNumberText.SetScoreInstant(score);
        _verticalProgressBar.SetProgress(score);
        _carAnimationView.SetToMilestoneIndex(milestone);
    }

    /// <summary>Fills the small bar once for each milestone on the way, and then lets the van drive.</summary>
    private void AnimateProgress(int from, int to)
    {
        StopProgressAnimation();
        // This also parks the vehicle at the starting milestone, from which
        // AnimateToMilestoneIndex counts.
        SetProgressInstant(from);
        // The target is recorded at the start, not at the end, so a call during the animation
        // finds nothing left to do.
        _shownScore = to;
        // With milestones at 100, 300 and 600, going from 50 to 350 gives first 0, reached 2 and
        // last 2: three fills, each a third of the duration, running 50 to 100, 100 to 300 and 300
        // to 350.
        int reached = _teamEvent.GetMilestoneIndexForScore(to);
        int first = _teamEvent.GetMilestoneIndexForScore(from);

        // After the last milestone there is no further one to fill, and the bar stays full.
        int last = Math.Min(reached, _teamEvent.MilestoneConfigs.Count - 1);
        float stepSeconds = _progressBarAnimDuration / (last - first + 1);
        AudioProxy.PlaySound("GameEventProgressBar");
        // The upright bars cover the whole way in one run, and the small bar's steps add up to the
        // same time.
        _verticalProgressBar.AnimateProgressTo(to, _progressBarAnimDuration, _progressBarAnimEase);
        Fill(first);

        void Fill(int milestone)
        {
            (int lower, int upper) = (_teamEvent.GetMilestoneScore(milestone - 1), _teamEvent.GetMilestoneScore(milestone));
            _smallAnimatableNumberText.SetMaxScore(upper);
            // The limits cut the first step to start at from and the last one to end at to.
            _smallAnimatableNumberText.SetScoreAnimated(
                Math.Max(lower, from), Math.Min(upper, to), stepSeconds, hasHaptics: false);
            float share = _teamEvent.GetMilestoneShare(milestone, to);
            _smallProgressBar.AnimateProgressTo(share, stepSeconds, _progressBarAnimEase, _ =>
            {
                // The next step starts from this one's completion, so the fills run one after
                // another. The bar is emptied in between.
                if (milestone < last)
                {
                    _smallProgressBar.SetProgress(0);
                    Fill(milestone + 1);
                }
                else if (reached > first)
                {
                    // The vehicle moves only if a milestone was passed, and only after the last
                    // fill.
                    _carAnimationView.AnimateToMilestoneIndex(reached);
                }
            });
        }
    }

    private void StopProgressAnimation()
    {
        // The bars and the number run animations of their own, so stopping this view's tweens
        // alone would leave them moving.
        this.StopTweens();
        _smallProgressBar.Clean();
        _smallAnimatableNumberText.KillIfNeeded();
        _verticalProgressBar.StopTweens();
    }
}
