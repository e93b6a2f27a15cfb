/*
 * Drives the competition introduction modal: it shows a CompetitionEventViewModel in a
 * qualification or a league layout and raises events for button presses. OnContextInitialized
 * resolves the resource manager and wires the buttons, so it has to run before Refresh. Refresh
 * draws the starting state and schedules AnimateProgressView, which hands positive deltas to Fill.
 * When a bar arrives, OnProgressAnimationDone frees the buttons and lets TrySwitchToCollect decide
 * whether the reward can be collected. The stored view model selects the layout, bar and score for
 * these steps, until OnHide clears it.
 */
using Engine.Content;
using Engine.Motion;
using Engine.Particles;
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.App.Rewards;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Levels.Screens;
using Tilewind.Meta.GameEvents.Competitions;
using Tilewind.Ui.Currencies;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.GameEvents.CompetitionScreens.Introduction;

/// <summary>Shows the bar towards the qualification with its reward, or the player's place among the leagues.</summary>
/// <remarks>The buttons rest while a bar fills. A full qualification bar turns the play button into one that collects.</remarks>
public sealed class CompetitionEventGenericViewPresenter : ModalsViewPresenter, ICompetitionEventGenericViewPresenter
{
    /// <summary>Progress that is summed from shares may fall short of 1 by a rounding error.</summary>
    private const float FullProgress = 0.9999f;

    /// <summary>The button behind the panel, which closes the modal.</summary>
    [Authored]
    internal UiButton _backgroundButton = null!;

    [Authored]
    internal UiButton _goButton = null!;

    [Authored]
    internal UiButton _collectButton = null!;

    [Authored]
    internal UiButton _rewardInfoButton = null!;

    [Authored]
    internal UiButton _leagueRewardButton = null!;

    [Authored]
    internal ProgressBar _qualificationBar = null!;

    [Authored]
    internal ProgressBar _leagueBar = null!;

    [Authored]
    internal ProgressBar _forecastBar = null!;

    /// <summary>The icon of each league.</summary>
    [Authored]
    internal UiImage[] _leagueIcons = [];

    [Authored]
    internal LocalizedTextPro _nameText = null!;

    [Authored]
    internal UiText _descriptionText = null!;

    [Authored]
    internal LocalizedTextPro _longText = null!;

    [Authored]
    internal AnimatableNumberText _qualificationScore = null!;

    [Authored]
    internal AnimatableNumberText _leagueScore = null!;

    /// <summary>
    /// Holds a slash and the target, such as "/50", and so completes the running number in
    /// _qualificationScore.
    /// </summary>
    [Authored]
    internal UiText _targetScoreText = null!;

    [Authored]
    internal ClockCountdownText _countdownText = null!;

    /// <summary>The share of a bar that fills in a second.</summary>
    [Authored]
    internal float _progressBarAnimationSpeed = 0.2f;

    [Authored]
    internal Ease _progressBarAnimationEase = Ease.OutQuad;

    [Authored]
    internal ParticleEffect _fillEffect = null!;

    [Authored]
    internal CompetitionEventView _eventView = null!;

    [Authored]
    internal UiText _bottomDescriptionText = null!;

    [Authored]
    internal UIRewardComponent _qualificationReward = null!;

    [Authored]
    internal UiText _leagueNameText = null!;

    [Authored]
    internal SceneObject _qualificationHolder = null!;

    [Authored]
    internal SceneObject _leagueHolder = null!;

    [Authored]
    internal CompetitionEventGenericModalPaletteApplier _eventPaletteApplier = null!;

    /// <summary>Shown if the first place of the highest league wins a physical prize.</summary>
    [Authored]
    internal SceneObject _topRewardHolder = null!;

    [Authored]
    internal UiImage _topRewardImage = null!;

    [Authored]
    internal LocalizedTextPro _topRewardTitle = null!;

    [Authored]
    internal UiImage _eventIcon = null!;

    /// <summary>
    /// All of these receive the same outlined score sprite in Refresh.
    /// </summary>
    [Authored]
    internal UiImage[] _scoreIcons = [];

    /// <summary>Seconds from the opening to the start of the bars' animation.</summary>
    [Authored]
    internal float _delayedOnShowAnimation = 0.35f;

    private IGameEventResourceManager _resourceManager = null!;
    /// <summary>
    /// Null before the first Refresh and again after OnHide.
    /// </summary>
    private CompetitionEventViewModel? _viewModel;
    /// <summary>
    /// Kept so that OnHide or a newer Refresh can cancel the pending start; null once the delay has
    /// fired.
    /// </summary>
    private Tween? _delayedStart;

    public event Action<Transform>? OkayButtonPressedEvent;

    public event Action? CollectButtonPressedEvent;

    public event Action? RewardButtonPressedEvent;

    public event Action? LeagueRewardButtonPressedEvent;

    /// <summary>
    /// The empty accessors accept a handler and drop it, which satisfies the interface without a
    /// stored delegate.
    /// </summary>
    event Action? ICompetitionEventGenericViewPresenter.LotteryButtonPressedEvent
    {
        add { }
        remove { }
    }

    /// <summary>
    /// False without a view model, so CurrentBar and CurrentScore then fall back to the league
    /// widgets.
    /// </summary>
    private bool IsQualification => _viewModel?.ViewMode == CompetitionEventViewMode.Qualification;

    private ProgressBar CurrentBar => IsQualification ? _qualificationBar : _leagueBar;

    private AnimatableNumberText CurrentScore => IsQualification ? _qualificationScore : _leagueScore;

    public void Refresh(CompetitionEventViewModel viewModel)
    {
        // Must be stored first, because IsQualification, CurrentBar and CurrentScore read it in
        // the steps below.
        _viewModel = viewModel;
        string uid = viewModel.GameEventUid;
        // Undoes the collect state that an earlier showing may have left behind.
        _goButton.SceneObject.SetActive(true);
        _collectButton.SceneObject.SetActive(false);
        // A palette with a fully transparent title colour counts as unset, and the applier is then
        // not called.
        if (_resourceManager.GetSettings(uid)?.EventGenericModalPaletteSettings is { TitleColor.A: > 0 } palette)
            _eventPaletteApplier.Setup(palette);

        if (_resourceManager.GetGenericAsset<Atlas>(uid, GameEventResKeys.SpriteAsset) is { } textIcons)
            _longText.SetTextAsset(textIcons);

        RefreshTopReward(viewModel.CompetitionGameEvent);
        _resourceManager.ShowSprite(uid, GameEventResKeys.Icon, "Icon", _eventIcon);
        _resourceManager.ShowSprite(uid, GameEventResKeys.ScoreIconOutline, "ScoreIconOutline", _scoreIcons);
        _qualificationHolder.SetActive(IsQualification);
        _leagueHolder.SetActive(!IsQualification);
        // The qualification layout has no league to name, so a "{0}" in its long text is replaced
        // with nothing.
        string shortLeagueName = IsQualification ? "" : Localization.getLocalizedText(viewModel.League.ToShortNameLoc());
        if (IsQualification)
        {
            _targetScoreText.Text = $"/{viewModel.QualificationTarget}";
            _qualificationReward.SetupReward(viewModel.QualificationReward);
        }
        else
        {
            RefreshLeagues(viewModel);
        }

        _nameText.SetRawText(viewModel.NameText);
        _descriptionText.Text = viewModel.DescriptionText;
        _longText.SetRawText(viewModel.LongText.Replace("{0}", shortLeagueName, StringComparison.Ordinal));
        // Has to follow the three texts above: if the bar is already full, TrySwitchToCollect
        // overwrites them with the congratulation.
        RefreshProgressView(viewModel);
        _countdownText.Init(Localization, viewModel.TimeLeftGetter);
        _eventView.Refresh(viewModel);

        // In the qualification layout a coming fill blocks the buttons from the start, through the
        // delay. A league fill blocks them when Fill begins.
        bool willFill = viewModel.ProgressDeltaToAnimate > 0 && IsQualification;
        SetButtonsInteractable(!willFill);
        // Leaves the close button usable during the delay; Fill then disables it along with the
        // others until the bar arrives.
        CloseButton?.Interactable = true;
        // The play button stays hidden until OnProgressAnimationDone knows whether play or collect
        // should appear.
        if (willFill)
            _goButton.SceneObject.SetActive(false);

        // Without this, two quick refreshes would start two animations, the first with an outdated
        // model.
        _delayedStart?.Stop();
        _delayedStart = Tweens.Delay(_delayedOnShowAnimation, () => AnimateProgressView(viewModel), this);
    }

    protected override void OnContextInitialized(IContext context)
    {
        base.OnContextInitialized(context);
        _resourceManager = context.Resolve<IGameEventResourceManager>();
        _eventView.Init(context);
        _qualificationReward.Init(context);
        _backgroundButton.ReplaceOnClick(OnCloseButton);
        // The handlers read the event when the click happens, so listeners that subscribe after
        // this wiring are still reached.
        _goButton.ReplaceOnClick(() => OkayButtonPressedEvent?.Invoke(_goButton.Transform));
        _collectButton.ReplaceOnClick(() => CollectButtonPressedEvent?.Invoke());
        _rewardInfoButton.ReplaceOnClick(() => RewardButtonPressedEvent?.Invoke());
        _leagueRewardButton.ReplaceOnClick(() => LeagueRewardButtonPressedEvent?.Invoke());
    }

    protected override void OnHide()
    {
        // A start that fired after hiding would find no view model and animate the league bar.
        _delayedStart?.Stop();
        _countdownText.Uninit();
        _qualificationBar.Clean();
        _leagueBar.Clean();
        _forecastBar.Clean();
        _fillEffect.SceneObject.SetActive(false);
        _viewModel = null;
        base.OnHide();
    }

    private void RefreshTopReward(CompetitionGameEvent gameEvent)
    {
        // Places count from 0, so 0 is the winner. HasRewardForPlace is asked first because the
        // reward is then used without a null check. One special key among several is enough.
        bool isPhysical = gameEvent.HasRewardForPlace(League.Fire, 0)
            && gameEvent.GetOrderedRewardForPlace(League.Fire, 0, out _)!.Keys.Any(RewardsUtility.IsSpecialReward);
        _topRewardHolder.SetActive(isPhysical);
        if (!isPhysical)
            return;

        _resourceManager.ShowSprite(gameEvent.Uid, GameEventResKeys.TopPlaceReward, "TopPlaceReward", _topRewardImage);
        // The uid is put in upper case, so "fox1" gives GAMEEVENT_FOX1_PLACE1_REWARD_TITLE.
        _topRewardTitle.SetTextId($"GAMEEVENT_{gameEvent.Uid.ToUpperInvariant()}_PLACE1_REWARD_TITLE");
    }

    private void RefreshLeagues(CompetitionEventViewModel viewModel)
    {
        _leagueNameText.Text = Localization.getLocalizedText(viewModel.LeagueNameLoc);
        _bottomDescriptionText.Text = viewModel.BottomDescriptionText;
        _forecastBar.SetProgress(viewModel.ForecastProgressToSet);
        // The enum value is the index, so _leagueIcons needs an entry for every League value, in
        // the order of the values.
        foreach (League league in Enum.GetValues<League>())
        {
            string badge = league.ToBadgeSpriteName();
            _resourceManager.ShowSprite(viewModel.GameEventUid, badge, $"league badge '{badge}'", _leagueIcons[(int)league]);
        }
    }

    private void RefreshProgressView(CompetitionEventViewModel viewModel)
    {
        CurrentScore.SetScoreInstant(viewModel.CurScoreToSet);
        CurrentBar.SetProgress(viewModel.ProgressToSet);
        // A qualification that was full before this showing has nothing to animate, so its collect
        // state is set here.
        TrySwitchToCollect(viewModel.ProgressToSet);
    }

    private void AnimateProgressView(CompetitionEventViewModel viewModel)
    {
        _delayedStart = null;
        // Only a gain is animated. With a zero or negative delta the bar stays where
        // RefreshProgressView put it.
        if (viewModel.ProgressDeltaToAnimate > 0)
        {
            float seconds = Fill(CurrentBar, viewModel.ProgressToSet, viewModel.ProgressDeltaToAnimate);
            // Shares the bar's duration, so that the number and the bar arrive together.
            CurrentScore.SetScoreAnimated(viewModel.TargetScoreToAnimate, seconds);
            AudioProxy.PlaySound("GameEventProgressBar");
        }

        // The forecast belongs to the league layout, so the qualification layout skips it whatever
        // the model holds.
        if (viewModel.ForecastProgressDeltaToAnimate > 0 && !IsQualification)
            Fill(_forecastBar, viewModel.ForecastProgressToSet, viewModel.ForecastProgressDeltaToAnimate);
    }

    /// <summary>Starts to fill a bar, and returns the seconds that it will take.</summary>
    private float Fill(ProgressBar bar, float from, float delta)
    {
        // The duration grows with the distance: at the default speed of 0.2, a delta of 0.5 takes
        // 2.5 seconds and a third takes about 1.7. The authored speed must be above 0.
        float seconds = delta / _progressBarAnimationSpeed;
        SetButtonsInteractable(false);
        // The target is a sum of two rounded floats, which is why the check in TrySwitchToCollect
        // uses FullProgress instead of 1.
        bar.AnimateProgressTo(from + delta, seconds, _progressBarAnimationEase, OnProgressAnimationDone);
        return seconds;
    }

    private void OnProgressAnimationDone(float progress)
    {
        SetButtonsInteractable(true);
        // Shown first and then possibly hidden again: TrySwitchToCollect swaps it for the collect
        // button if the bar is full.
        _goButton.SceneObject.SetActive(true);
        TrySwitchToCollect(progress);
    }

    private void TrySwitchToCollect(float progress)
    {
        // Rejects the league layout too, where a full bar has no qualification reward to collect.
        if (progress < FullProgress || !IsQualification)
            return;

        _fillEffect.SceneObject.SetActive(true);
        _fillEffect.Play();
        _nameText.SetTextId("WELL_DONE_BUDDY_LOC");
        _descriptionText.Text = Localization.getLocalizedText("YOU_ARE_DESC_SUBTITLE_LOC");
        _longText.SetTextId("YOU_ARE_QUALIFIED_LOC");
        _goButton.SceneObject.SetActive(false);
        _collectButton.SceneObject.SetActive(true);
    }

    private void SetButtonsInteractable(bool isInteractable)
    {
        // CloseButton may be null, hence the nullable elements and the conditional assignment
        // below.
        UiButton?[] buttons = [_rewardInfoButton, _leagueRewardButton, _goButton, _collectButton, CloseButton, _backgroundButton];
        foreach (UiButton? button in buttons)
            button?.Interactable = isInteractable;
    }
}
