/*
 * Runs the sweepstakes panel on the map: a carousel with the progress bar as page 0 and prize
 * banners after it. Refresh builds the pages once per event and sets them up again each time.
 * Scrolling is shared between three users: the title pauses it, arriving tickets stop it, and
 * SetFlowInProgress stops it for as long as a level's results are shown. When tickets arrive,
 * AnimateMilestone fills the bar and, at a newly reached goal, lends the prize picture to the
 * reward modal and waits until it is back.
 */
using System.Collections;
using System.Numerics;
using FBConfig;
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Core.Routines;
using Tilewind.Formats.Tables.Values;
using Tilewind.Meta.Flow;
using Tilewind.Meta.GameEvents.Collecting;
using Tilewind.Meta.GameEvents.Collecting.Widget;
using Tilewind.Meta.GameEvents.CompetitionScreens.Pages;
using Tilewind.Meta.Hud;
using Tilewind.Meta.Hud.Events;
using Tilewind.Services.Analytics;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Modals.Generic;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.GameEvents.Sweepstakes.Widget;

/// <summary>
/// The panel of the running sweepstakes below the top bar: its progress, and then a banner for each prize, in turn.
/// </summary>
/// <remarks>
/// The pages stand still while the title plays, while the map shows a level's results, and while tickets arrive.
/// </remarks>
public sealed class SweepstakesGameEventWidget : UnifiedGameEventWidget
{
    private const int ProgressBarPageIndex = 0;
    /// <summary>
    /// Names this widget's block on modals, so that starting and stopping refer to the same one.
    /// </summary>
    private const string ModalBlock = GenericModalsBlocker.BlockingReason.SweepstakesMilestone;

    [Authored]
    internal HorizontalCarousel _horizontalCarousel = null!;

    [Authored]
    internal SweepstakesItemView _progressBarView = null!;

    [Authored]
    internal SweepstakesTitle _title = null!;

    /// <summary>The picture of the next prize, which the reward modal borrows.</summary>
    [Authored]
    internal Transform _rewardItem = null!;

    [Authored]
    internal UiButton _termsButton = null!;

    [Authored]
    internal SceneObject _checkmark = null!;

    /// <summary>
    /// The pages in carousel order, kept so that Refresh can set them up again without rebuilding.
    /// </summary>
    private readonly List<SweepstakesItemView> _pages = [];
    private IGameEventResourceManager _gameEventResourceManager = null!;
    private IModalsManager _modalsManager = null!;

    /// <summary>The event that the pages were built for.</summary>
    private string? _lastGameEventUid;

    /// <summary>
    /// Kept as a field because the title, the ticket animation and re-enabling must all know later
    /// whether scrolling may go on.
    /// </summary>
    private bool _levelWinFlowInProgress;

    private bool IsOnBanner => _horizontalCarousel.ActivePage != ProgressBarPageIndex;

    public override void Init(IContext context)
    {
        base.Init(context);
        _gameEventResourceManager = context.Resolve<IGameEventResourceManager>();
        _modalsManager = context.Resolve<IModalsManager>();
        _horizontalCarousel.Initialize();
        _termsButton.AddOnClick(() => LogTap(DauInteractions.Sweepstakes.Terms));
    }

    public override bool ShouldBeShown() => IsOnMap && GetCurrentGameEvent() is not null;

    public override void Refresh()
    {
        base.Refresh();
        if (GetCurrentGameEvent() is not SweepstakesGameEvent gameEvent)
            return;

        // Rebuilding would throw the player back to a fresh carousel, so it happens only when the
        // event's id changes.
        if (gameEvent.Uid != _lastGameEventUid)
            BuildPages(gameEvent);

        // The language may have changed, and a sign-in replaces the event's object.
        _pages.ForEach(page => SetupPage(page, gameEvent));
    }

    public void SetFlowInProgress(bool isInProgress)
    {
        _levelWinFlowInProgress = isInProgress;
        if (isInProgress)
            _horizontalCarousel.StopAutoScroll();
        else
            _horizontalCarousel.StartAutoScroll();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // The widget may be gone by the next frame, hence the check. The scroll state is restored
        // first, since PlayTitle then pauses it.
        Rx.InvokeNextFrame(() =>
        {
            if (!this.IsAlive())
                return;

            SetFlowInProgress(_levelWinFlowInProgress);
            PlayTitle();
        });
    }

    protected override void Subscribe()
    {
        base.Subscribe();
        GenericHudManager.HudShown += OnHudShown;
        _horizontalCarousel.OnPageChanged += OnPageChanged;
    }

    protected override void Unsubscribe()
    {
        base.Unsubscribe();
        GenericHudManager.HudShown -= OnHudShown;
        _horizontalCarousel.OnPageChanged -= OnPageChanged;
    }

    protected override GameEventBase? GetCurrentGameEvent() =>
        FindEvent(static gameEvent => gameEvent.GameplayType == GameEventGameplayType.Sweepstakes);

    protected override bool IsLocked() => GenericHudManager.IsBlockedByOther;

    protected override (int MilestoneIndex, int TotalScore) RefreshWithNoAnimation(IGameEventWithMilestones gameEvent)
    {
        (int index, int totalScore) = base.RefreshWithNoAnimation(gameEvent);
        // The check mark needs both the last milestone and its goal. If there is no such
        // milestone, the comparison with null is false and the mark stays off.
        _checkmark.SetActive(
            index >= gameEvent.GetLastMilestoneIndex() && totalScore >= gameEvent.GetMilestoneByIndex(index)?.Goal);
        return (index, totalScore);
    }

    protected override void OnAnimationScheduledHandler()
    {
        // The bar must be in view and stay there while the tickets arrive.
        _horizontalCarousel.SetActivePage(ProgressBarPageIndex);
        _horizontalCarousel.StopAutoScroll();
    }

    protected override void OnAnimationCompleteHandler()
    {
        // During the results flow scrolling stays off and only the title plays;
        // SetFlowInProgress(false) starts the scrolling later.
        if (_levelWinFlowInProgress)
            PlayTitle();
        else
            _horizontalCarousel.StartAutoScroll();
    }

    protected override IEnumerator AnimateMilestone(IGameEventWithMilestones gameEvent, int index, int lastIndex)
    {
        if (gameEvent.GetMilestoneByIndex(index) is not { } milestone)
            yield break;

        // Reached and new differ: with a goal of 100, going from 80 to 120 is both, while going
        // from 110 to 120 is reached but not new, and opens no reward modal.
        bool isReached = milestone.IsReachedAt(gameEvent.CurrentScore);
        bool isNew = !milestone.IsReachedAt(gameEvent.PreviousTotalScore);
        if (isReached)
        {
            _modalsManager.HideAllModals();
            // Keeps other modals away while the bar fills. The time limit lifts the block even if
            // this routine is cut short.
            ModalsBlocker.StartBlocking(ModalBlock, _scoreBar.MaxSeconds);
            EventDispatcher.Send<SweepstakesMilestoneReachedEvent>();
        }

        // The bar fills even if the goal is missed; the steps after it are for a reached goal
        // only.
        yield return FillBar(gameEvent, milestone);
        if (!isReached)
            yield break;

        AudioProxy.PlaySound(GoalSound);
        // Has to end before the reward modal is asked for, which the block would hold back too.
        ModalsBlocker.StopBlocking(ModalBlock);
        if (isNew)
            yield return LendPrizeToRewardModal((SweepstakesGameEvent)gameEvent);

        // Runs only after the prize picture is back, as the next goal's introduction needs the
        // panel complete.
        if (index >= lastIndex)
            _checkmark.SetActive(true);
        else
            yield return IntroduceNextGoal(gameEvent, index);
    }

    /// <summary>The server pays the prizes.</summary>
    protected override void PayWhatIsDue()
    {
    }

    protected override void ReportDauInteractionEvent(int notifierStatus)
    {
        // On banner page 2 the item ends in 2. On the progress bar it ends in the milestone's
        // index plus 1, so the first milestone counts as 1. Without an event it is empty.
        string item = IsOnBanner ? DauInteractions.Sweepstakes.CarouselReward + _horizontalCarousel.ActivePage
            : GetCurrentGameEvent() is IGameEventWithMilestones gameEvent
                ? DauInteractions.Sweepstakes.ProgressBarReward + (gameEvent.GetCurrentMilestoneIndex() + 1)
                : "";
        HudTaps.Log(DauInteractions.Sweepstakes.Name, item, notifierStatus);
    }

    private void BuildPages(SweepstakesGameEvent gameEvent)
    {
        SweepStakesGameEventConfig settings = GameEventManager.SweepStakesGameEventConfig;
        _lastGameEventUid = gameEvent.Uid;
        // Takes the authored view out of the carousel before Clear, so that it outlives the
        // clearing and can be added again.
        _progressBarView.Transform.SetParent(Transform, keepWorldPlace: false);
        _horizontalCarousel.OverrideScrollDuration(settings.MainBannersScrollDuration);
        _horizontalCarousel.Clear();
        _pages.Clear();
        // Must be added first, because ProgressBarPageIndex expects it at index 0.
        AddPage(_progressBarView, settings.MainProgressBarStayDuration);
        for (int number = 1; number <= gameEvent.TotalMilestones; number++)
        {
            SceneObject? banner = _gameEventResourceManager.FindBanner(gameEvent.Uid, GameEventResKeys.MilestoneBanner, number);
            // A milestone without a banner, or whose banner lacks the item view, gets no page, and
            // later banners move up.
            if (banner?.Get<SweepstakesItemView>() is { } template)
                AddPage(Templates.Copy(template, Transform, active: true), settings.MainBannersStayDuration);
        }
    }

    private void AddPage(SweepstakesItemView page, float staySeconds)
    {
        // AddChild returns the page's index, for which the stay time is then set.
        _horizontalCarousel.SetDelayTimeOverride(_horizontalCarousel.AddChild(page.SceneObject), staySeconds);
        _pages.Add(page);
    }

    private void SetupPage(SweepstakesItemView page, SweepstakesGameEvent gameEvent)
    {
        // Replaces the handler instead of adding one, since Refresh sets up the same pages
        // repeatedly and one tap would otherwise open the info several times.
        page.InfoButton.ReplaceOnClick(ShowInfo);
        page.ClockCountdownText?.Init(LocalizationManager, gameEvent.GetTimeLeft);
        page.Title?.Text = gameEvent.NameText;
    }

    private void PlayTitle()
    {
        // Several events ask for the title, so a request is dropped while it already plays or
        // cannot be seen.
        if (_title.IsPlaying || !_title.ActiveAndEnabled)
            return;

        _horizontalCarousel.PauseAutoScroll();
        _title.Play(() =>
        {
            // During the results flow the title repeats, because the pages may not move on yet.
            // Otherwise the pause made above ends here.
            if (_levelWinFlowInProgress)
                PlayTitle();
            else
                _horizontalCarousel.ResumeAutoScroll();
        });
    }

    private void OnHudShown(bool isShown)
    {
        if (isShown)
            PlayTitle();
        else
            _title.Stop();
    }

    private void OnPageChanged(int page)
    {
        // Back on the progress bar the title plays again and holds the page; a banner has no title
        // to wait for.
        if (page == ProgressBarPageIndex)
            PlayTitle();
        else
            _horizontalCarousel.ResumeAutoScroll();
    }

    /// <summary>
    /// Parent, place and sibling index are noted before the modal moves the picture. The returned
    /// wait ends only when the callback has run, so the modal must call it however it closes.
    /// </summary>
    private ConditionWait LendPrizeToRewardModal(SweepstakesGameEvent gameEvent)
    {
        (Transform? parent, Vector3 place, int siblingIndex) =
            (_rewardItem.Parent, _rewardItem.LocalPosition, _rewardItem.SiblingIndex);
        bool isBack = false;
        GameEventManager.ShowSweepstakesMilestoneRewardModal(gameEvent, _rewardItem, () =>
        {
            // The parent comes first, because the local place and the sibling index count within
            // it. The scale goes back to one, as the flight has enlarged the picture.
            _rewardItem.SetParent(parent, keepWorldPlace: false);
            (_rewardItem.LocalPosition, _rewardItem.LocalScale, _rewardItem.SiblingIndex) = (place, Vector3.One, siblingIndex);
            isBack = true;
        });
        return Wait.Until(() => isBack);
    }

    private void ShowInfo()
    {
        LogTap(DauInteractions.Sweepstakes.Info);
        AudioProxy.PlaySound(TapSound);
        ScreensManager.RunThroughFlow(ShowRules);
    }

    private void ShowRules()
    {
        // The flow may run this later than the tap, so the event is looked up again and may be
        // gone.
        if (GetCurrentGameEvent() is { } gameEvent)
            ModalsBuilder.ShowTutorial(new CompetitionEventTutorialModel(gameEvent, skipCompetitors: false), ShowMode.Delayed);
    }

    private void LogTap(string family) =>
        SweepstakesTaps.Log(family, IsOnBanner ? DauInteractions.Sweepstakes.Carousel : DauInteractions.Sweepstakes.ProgressBar);
}
