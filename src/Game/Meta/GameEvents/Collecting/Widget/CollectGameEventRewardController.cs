/*
 * Plays the reward of a reached milestone in steps, as routines that a caller runs one after
 * another: showcase, wait for a tap, payment, then the next milestone. Init comes first, since it
 * resolves the services and records the picture's resting place, to which ResetImageState returns
 * it. The steps share one picture, one scrim and one awaited animator mark, so they must not
 * overlap. LaunchRewardTransaction books the milestone and lets the wallet show it, while
 * MoveRewardToCloud is a separate display that pays nothing.
 */
using System.Collections;
using System.Numerics;
using Engine.Clips;
using Engine.Motion;
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Content;
using Tilewind.Core.Components;
using Tilewind.Core.Routines;
using Tilewind.Meta.Collection;
using Tilewind.Meta.Hud;
using Tilewind.Meta.Wallet;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Widgets;
using Tilewind.Ui.Widgets.Triggers;

namespace Tilewind.Meta.GameEvents.Collecting.Widget;

/// <summary>Stages the reward of a reached milestone for the event's widget, which calls its steps in order.</summary>
/// <remarks>
/// The reward's picture flies to the middle of the screen over a scrim, opens at a tap, and returns as the next milestone's.
/// The steps wait for marks of the picture's animator, but never longer than <see cref="LongestMarkSeconds"/>.
/// </remarks>
public sealed class CollectGameEventRewardController : QzvComponent
{
    /// <summary>
    /// These names must equal the clip names of the two animators; Show and Hide belong to the
    /// caption's, the rest to the picture's.
    /// </summary>
    internal const string Landing = "Landing";
    internal const string StartImpact = "StartImpact";
    internal const string Open = "Open";
    internal const string FreshAppear = "FreshAppear";
    internal const string FinalImpact = "FinalImpact";
    internal const string ShowCaption = "Show";
    internal const string HideCaption = "Hide";

    /// <summary>
    /// A mark is the text that a clip passes to the event catcher. If the clip raised another text,
    /// PlayUntilMark would run to its time limit.
    /// </summary>
    internal const string ReachedFlyStartMark = "reached_fly_start";
    internal const string BackFlyStartMark = "back_fly_start";
    internal const string FinalImpactFinishedMark = "final_impact_finished";

    /// <summary>
    /// Keeps a step from hanging when its mark does not come. MilestoneWidgetLook raises its marks
    /// 0.2 to 0.45 seconds into a clip, well inside this limit.
    /// </summary>
    private const float LongestMarkSeconds = 1.5f;

    /// <summary>A reward uid that stands for no currency, and is not opened.</summary>
    private const string MultipleUid = "multiple";

    [Authored]
    internal AnimationEventCatcher _eventCatcher = null!;

    [Authored]
    internal UiButton _collectRewardButton = null!;

    [Authored]
    internal UiCanvas _scrimCanvas = null!;

    [Authored]
    internal UiImage _scrimImage = null!;

    [Authored]
    internal UiImage _scoreIcon = null!;

    [Authored]
    internal UiImage _rewardIcon = null!;

    [Authored]
    internal UiText _rewardAmount = null!;

    [Authored]
    internal Animator _rewardAnimator = null!;

    [Authored]
    internal Animator _textAnimator = null!;

    [Authored]
    internal UiRect _rewardImageHolder = null!;

    [Authored]
    internal SceneObject _giftboxImageHolder = null!;

    [Authored]
    internal SceneObject _rewardRibbonObject = null!;

    [Authored]
    internal List<Transform> _transformsReachedShowcasePath = [];

    [Authored]
    internal Curve _reachedShowcaseCurve = Curve.Smooth;

    [Authored]
    internal float _reachedGoalFlyDuration = 1;

    [Authored]
    internal float _delayBeforeStartImpact = 0.75f;

    [Authored]
    internal float _delayBeforeStartGiftBoxFly = 0.75f;

    [Authored]
    internal float _scrimTargetAlpha = 0.3f;

    [Authored]
    internal float _showTextDuration = 0.3f;

    [Authored]
    internal float _scrimDisappearDuration = 0.5f;

    [Authored]
    internal float _maxTimeToTap = 5;

    /// <summary>
    /// Zero unless set. It has to cover the Open clip, because GiveReward waits for this time and
    /// not for a mark.
    /// </summary>
    [Authored]
    internal float _openingDuration;

    [Authored]
    internal List<Transform> _transformsNextShowcasePath = [];

    [Authored]
    internal Curve _nextShowcaseCurve = Curve.Smooth;

    [Authored]
    internal float _nextGalFlyDuration = 1;

    [Authored]
    internal GameEventCloudReward _gameEventCloudRewardPrefab = null!;

    [Authored]
    internal Transform _gameEventCloudRewardRoot = null!;

    /// <summary>
    /// Needs at least one point: CreateCloudAsync takes a remainder by this length, which throws
    /// for zero.
    /// </summary>
    [Authored]
    internal Transform[] _cloudPoints = [];

    [Authored]
    internal float _cloudRewardFlyDuration = 0.3f;

    [Authored]
    internal float _cloudRewardDelay = 0.15f;

    [Authored]
    internal Curve _cloudRewardFlyCurve = Curve.Smooth;

    [Authored]
    internal float _cloudRewardLifetime = 3;

    private IUIWalletManager _uiWalletManager = null!;
    private CurrencyIconsLoader _currencyIconsLoader = null!;
    private ICollectionManager _collectionManager = null!;
    private ILocalizationManager _localizationManager = null!;
    private IGameEventResourceManager _gameEventResourceManager = null!;
    private IAssetsManager _assetsManager = null!;
    private GenericHudManager _genericHudManager = null!;

    private IGameEventMilestone? _shownMilestone;
    /// <summary>
    /// One mark can be awaited at a time. A second PlayUntilMark would replace it, and the first
    /// would then stop waiting as if its mark had come.
    /// </summary>
    private string? _awaitedMark;
    private bool _waitingForTap;
    /// <summary>
    /// While set, Refresh leaves the picture's place and the scrim alone. Only
    /// SetAnimationActiveFlag changes it, so the caller has to clear it after the last step.
    /// </summary>
    private bool _isAnimationActive;
    private int _occupiedCloudPointsNumber;
    /// <summary>
    /// Marks, with the parent, where the picture rests. Both are read in Init, so Init has to run
    /// while the picture is in the widget and not during a showcase.
    /// </summary>
    private Vector2 _initialPosition;
    private Transform? _initialParent;

    public float DelayBeforeStartGiftBoxFly => _delayBeforeStartGiftBoxFly;

    /// <summary>Books a milestone's reward, unless it is paid already. The last one claims the event.</summary>
    public static void MakeTransaction(IGameEventWithMilestones gameEvent, int milestoneIndex) =>
        (gameEvent as CollectionGameEvent)?.PayMilestone(milestoneIndex);

    public void Init(IContext context)
    {
        // Removing the handler first keeps a repeated Init from subscribing twice; removing one
        // that is not there does nothing.
        _eventCatcher.AnimationEventWithParameter -= OnAnimationEvent;
        _eventCatcher.AnimationEventWithParameter += OnAnimationEvent;
        _uiWalletManager = context.Resolve<IUIWalletManager>();
        _currencyIconsLoader = context.Resolve<CurrencyIconsLoader>();
        _collectionManager = context.Resolve<ICollectionManager>();
        _localizationManager = context.Resolve<ILocalizationManager>();
        _gameEventResourceManager = context.Resolve<IGameEventResourceManager>();
        _assetsManager = context.Resolve<IAssetsManager>();
        _genericHudManager = context.Resolve<GenericHudManager>();
        _collectRewardButton.ReplaceOnClick(() => _waitingForTap = false);
        (_initialPosition, _initialParent) = (_rewardImageHolder.AnchoredPosition, _rewardImageHolder.Parent);
        _scrimCanvas.Enabled = false;
    }

    /// <summary>Shows a milestone at rest. While an animation is active, only its icons and amount change.</summary>
    public void Refresh(IGameEventMilestone milestone)
    {
        UpdateIconsAndText(milestone);
        _collectRewardButton.Interactable = false;
        if (_isAnimationActive)
            return;

        UpdateRewardIconVisibility(milestone.IsGiftBoxReward(), showRibbon: true);
        ResetImageState();
        _scrimCanvas.Enabled = false;
    }

    public void UpdateIconsAndText(IGameEventMilestone? milestone)
    {
        if (milestone is null)
        {
            QzvDebug.LogError(LogCat.General, "Milestone is null in UpdateIconsAndText");
            return;
        }

        // Has to be set before the loads start, since IsStillShown compares against it and a load
        // may finish at once.
        _shownMilestone = milestone;
        // The loads are not awaited, and may finish after another milestone has been shown.
        // IsStillShown lets such a late result be told apart.
        _scoreIcon.ShowAsync(LoadScoreIconAsync(milestone), IsStillShown).Forget();
        _rewardIcon.ShowAsync(LoadRewardIconAsync(milestone), IsStillShown).Forget();
        _rewardAmount.Text = milestone.RewardUid is { } uid ? LocalizeCount(uid, milestone.RewardNumber) : "";

        bool IsStillShown() => _shownMilestone == milestone;
    }

    /// <summary>
    /// The box and the picture exclude each other, and the ribbon goes with the picture. So if both
    /// arguments are true, just the box is shown.
    /// </summary>
    public void UpdateRewardIconVisibility(bool showGiftBox, bool showRibbon)
    {
        _giftboxImageHolder.SetActive(showGiftBox);
        _rewardImageHolder.SceneObject.SetActive(!showGiftBox);
        _rewardRibbonObject.SetActive(!showGiftBox && showRibbon);
    }

    public void HideReward()
    {
        _giftboxImageHolder.SetActive(false);
        _rewardImageHolder.SceneObject.SetActive(false);
        _rewardRibbonObject.SetActive(false);
    }

    /// <summary>
    /// The scrim starts clear. AnimateReachedSingleGoalShowcase fades it in but does not enable the
    /// canvas, so this call has to come before it.
    /// </summary>
    public void PrepareScrimCanvas() => SetScrim(isEnabled: true);

    public void ResetScrimCanvas() => SetScrim(isEnabled: false);

    /// <summary>Puts the picture in the middle of the screen, where a gift box has just been opened.</summary>
    public void PrepareScrimWithGiftBox()
    {
        PrepareScrimCanvas();
        _rewardImageHolder.SetParent(_scrimCanvas.Transform);
        _rewardImageHolder.AnchoredPosition = Vector2.Zero;
        _rewardImageHolder.SceneObject.SetActive(true);
        _rewardAnimator.Rebind();
    }

    public void SetAnimationActiveFlag(bool isActive) => _isAnimationActive = isActive;

    public void ResetRewardPoints() => _occupiedCloudPointsNumber = 0;

    public void ResetImageState()
    {
        // A running flight would go on writing the position and scale that are set below.
        _rewardImageHolder.StopTweens();
        _rewardImageHolder.SetParent(_initialParent, keepWorldPlace: false);
        _rewardImageHolder.AnchoredPosition = _initialPosition;
        _rewardImageHolder.LocalScale = Vector3.One;
        _rewardAnimator.Rebind();
        _textAnimator.Rebind();
    }

    /// <summary>Flies the picture of a single reward to the middle of the screen, and shows the caption.</summary>
    public IEnumerator AnimateReachedSingleGoalShowcase(IGameEventMilestone milestone)
    {
        _rewardImageHolder.AnchoredPosition = _initialPosition;
        UpdateIconsAndText(milestone);
        UpdateRewardIconVisibility(showGiftBox: false, showRibbon: true);
        yield return WaitCache.Seconds(_delayBeforeStartImpact);
        yield return PlayUntilMark(StartImpact, ReachedFlyStartMark);

        // The parent changes only after the impact clip, so the impact plays in the widget and the
        // flight over the scrim.
        _rewardImageHolder.SetParent(_scrimCanvas.Transform);
        _scrimImage.Alpha = 0;
        _collectRewardButton.Interactable = false;
        // Runs beside the flight, so the sound comes halfway through it: at 0.275 seconds of a
        // flight of 0.55.
        StartRoutine(PlayDelayedClip(_reachedGoalFlyDuration / 2, "ClaimPopupAppearing"));
        FadeScrim(_scrimTargetAlpha, _reachedGoalFlyDuration);
        yield return Fly(_transformsReachedShowcasePath, _reachedGoalFlyDuration, _reachedShowcaseCurve);

        _rewardAnimator.SetTrigger(Landing);
        _textAnimator.SetSwitch(ShowCaption, on: true);
        yield return WaitCache.Seconds(_showTextDuration);
    }

    /// <summary>Waits for a tap anywhere, or for the time limit.</summary>
    public IEnumerator WaitBeforeTap()
    {
        double end = FrameTime.Now + _maxTimeToTap;
        _collectRewardButton.Interactable = _waitingForTap = true;
        // Ends when the button's handler clears the flag, or at the time limit, so the sequence
        // goes on without a tap.
        while (_waitingForTap && FrameTime.Now < end)
            yield return null;

        _collectRewardButton.Interactable = false;
    }

    /// <summary>Opens a single reward, pays it, and waits until it has landed.</summary>
    public IEnumerator GiveReward(IGameEventWithMilestones gameEvent, int milestoneIndex)
    {
        if (gameEvent.GetMilestoneByIndex(milestoneIndex) is not { } milestone)
            yield break;

        yield return null;
        // Nothing is paid on this path; the payment of such a reward has to go through
        // LaunchRewardTransaction.
        if (milestone.RewardUid == MultipleUid)
            yield break;

        // Stays on until ShowcaseNextGoal turns it off.
        _rewardAnimator.SetSwitch(Open, on: true);
        _textAnimator.SetSwitch(ShowCaption, on: false);
        _textAnimator.SetTrigger(HideCaption);
        // The Open clip raises no mark, so its length is waited out; in MilestoneWidgetLook both
        // are 0.2 seconds.
        yield return WaitCache.Seconds(_openingDuration);
        yield return LaunchRewardTransaction(gameEvent, milestone.GetReward(), milestoneIndex, skippedCurrencies: null);
    }

    /// <summary>Pays a milestone and starts to show its reward at once. The result waits until that is over.</summary>
    /// <param name="skippedCurrencies">What a reward modal has shown already, such as a card pack that it opened.</param>
    public ConditionWait LaunchRewardTransaction(
        IGameEventWithMilestones gameEvent, Dictionary<string, int> reward, int milestoneIndex, ISet<string>? skippedCurrencies)
    {
        _giftboxImageHolder.SetActive(false);
        // Booked before anything is shown, because the wallet visualizes transactions by their
        // tag. As this method is no iterator, the payment happens at the call, even if the caller
        // does not yield the result.
        MakeTransaction(gameEvent, milestoneIndex);
        bool isVisualizing = true;
        skippedCurrencies ??= new HashSet<string>();
        bool hasPack = _collectionManager.HasCardPackReward(reward, out string packUid);
        // Add returns false if the pack is in the set already. So with a null set the card screen
        // opens and gets FlyToCounters as a callback, whereas with a set that holds the pack the
        // icons fly at once. Either way the wallet is told to skip the pack, and a set given by
        // the caller is changed.
        if (hasPack && skippedCurrencies.Add(packUid))
            _collectionManager.ShowCardsRewardScreenAsync(ResetScrimCanvas, FlyToCounters, reward[packUid]).Forget();
        else
            FlyToCounters();

        // A pack that comes before the collection is open waits for it.
        if (hasPack)
            _genericHudManager.BottomBarController.TryToShowUnlockLevel(BottomBarController.ButtonType.Collection);

        // Holds until the wallet calls back and clears the captured flag.
        return Wait.While(() => isVisualizing);

        void FlyToCounters()
        {
            FadeScrim(0, _scrimDisappearDuration);
            _uiWalletManager.VisualizeAllTransactionsWithTag(
                TransactionTag.CollectionGameEventReward, skippedCurrencies, () => isVisualizing = false);
        }
    }

    /// <summary>Presents the milestone after the given one, and puts its picture in place.</summary>
    /// <param name="skipTween">True if the picture has not left the widget, and so need not fly back.</param>
    public IEnumerator ShowcaseNextGoal(IGameEventWithMilestones gameEvent, int milestoneIndex, bool skipTween)
    {
        // After the last milestone the picture and the Open switch stay as they are.
        if (gameEvent.GetMilestoneByIndex(milestoneIndex + 1) is not { } next)
            yield break;

        _rewardAnimator.SetSwitch(Open, on: false);
        UpdateIconsAndText(next);
        // The picture is shown even if the next reward is a gift box, since the clips and the
        // flight act on it alone. The box takes its place at the end, so the ribbon is left out.
        UpdateRewardIconVisibility(showGiftBox: false, showRibbon: !next.IsGiftBoxReward());
        if (!skipTween)
        {
            yield return PlayUntilMark(FreshAppear, BackFlyStartMark);
            yield return Fly(_transformsNextShowcasePath, _nextGalFlyDuration, _nextShowcaseCurve);
        }

        yield return PlayUntilMark(FinalImpact, FinalImpactFinishedMark);
        // Only now does the picture go back to its own parent, as the flight moved it without
        // changing that.
        ResetImageState();
        UpdateRewardIconVisibility(next.IsGiftBoxReward(), showRibbon: true);
    }

    /// <summary>Lets each reward of a milestone rise from the widget in a small cloud.</summary>
    /// <param name="useCloudAsInstance">Hands the clouds to the wallet, which flies them in place of its icons.</param>
    public IEnumerator MoveRewardToCloud(IGameEventMilestone milestone, bool useCloudAsInstance)
    {
        Dictionary<string, int> reward = milestone.GetReward();
        // Lets the loop skip the wait after the last cloud: three rewards wait twice, 0.3 seconds
        // at the default delay.
        int cloudsLeft = reward.Count;
        foreach ((string uid, int amount) in reward)
        {
            // In a gift box each cloud loads the icon of its own uid. Otherwise the milestone has
            // to name a sprite, which its clouds use.
            string picture = milestone.IsGiftBoxReward() ? uid : milestone.RewardSpriteName!;
            CreateCloudAsync(uid, picture, amount, useCloudAsInstance).Forget();
            if (--cloudsLeft > 0)
                yield return WaitCache.Seconds(_cloudRewardDelay);
        }
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _scoreIcon.OrNull()?.Sprite = null;
        _rewardIcon.OrNull()?.Sprite = null;
        _eventCatcher.OrNull()?.AnimationEventWithParameter -= OnAnimationEvent;
    }

    private static IEnumerator PlayDelayedClip(float seconds, string soundId)
    {
        yield return WaitCache.Seconds(seconds);
        AudioProxy.PlaySound(soundId);
    }

    private IEnumerator PlayUntilMark(string trigger, string mark)
    {
        double end = FrameTime.Now + LongestMarkSeconds;
        // Set before the trigger, so a mark raised at once is not missed.
        _awaitedMark = mark;
        _rewardAnimator.SetTrigger(trigger);
        while (_awaitedMark == mark && FrameTime.Now < end)
            yield return null;
    }

    private void OnAnimationEvent(string mark, float number, int count)
    {
        // Other marks, such as a late one of an earlier clip, leave the current wait alone.
        if (mark == _awaitedMark)
            _awaitedMark = null;
    }

    /// <summary>Moves the picture along the path, scaling it to the size of the last point.</summary>
    private ConditionWait Fly(List<Transform> path, float seconds, Curve curve)
    {
        // The path needs at least one point, as the last one gives the scale. Both tweens share
        // length and curve, so waiting for the move covers the scaling too.
        _rewardImageHolder.ScaleTo(path[^1].LocalScale, seconds).WithEase(curve);
        return _rewardImageHolder.MoveAlong(path.ConvertAll(static point => point.Position), seconds)
            .WithEase(curve)
            .WaitForEnd();
    }

    private void SetScrim(bool isEnabled)
    {
        _scrimImage.StopTweens();
        (_scrimCanvas.Enabled, _scrimImage.Alpha) = (isEnabled, 0);
    }

    private void FadeScrim(float alpha, float seconds)
    {
        _scrimImage.StopTweens();
        // Starts from the present alpha, so a fade that breaks off another does not jump. The
        // canvas stays enabled after a fade to zero, and ResetScrimCanvas or Refresh has to turn
        // it off.
        Tweens.Value(_scrimImage.Alpha, alpha, seconds, value => _scrimImage.Alpha = value, _scrimImage).WithEase(Ease.OutQuad);
    }

    private string LocalizeCount(string uid, int amount) =>
        RewardsAmountStringFormatDefinitions.LocalizeCurrencyCount(uid, amount, _localizationManager, shortVersion: true);

    private async Task<Sprite?> LoadScoreIconAsync(IGameEventMilestone milestone)
    {
        string name = milestone.ScoreSpriteName;
        // A miss here is not logged, because the event's own resources are tried next; only a miss
        // in both is reported.
        Sprite? sprite = await _assetsManager.LoadSpriteAsync(name, logError: false)
            ?? await _gameEventResourceManager.GetSpriteAsync(milestone.EventUid, name);
        if (sprite is null)
            QzvDebug.LogError(LogCat.Resources, $"Couldn't load score icon '{name}' for event {milestone.EventUid}");

        return sprite;
    }

    /// <summary>
    /// Looks in the reverse order: the event's own sprites come first, then the currency icons,
    /// whose loader is told to log a miss. A milestone without a sprite name gives null with no
    /// load.
    /// </summary>
    private async Task<Sprite?> LoadRewardIconAsync(IGameEventMilestone milestone) =>
        milestone.RewardSpriteName is { } name
            ? await _gameEventResourceManager.GetSpriteAsync(milestone.EventUid, name)
                ?? await _currencyIconsLoader.LoadAndGetCurrencySpriteAsync(name, logError: true)
            : null;

    /// <summary>With more clouds than points, the points are used again from the first.</summary>
    private async Task CreateCloudAsync(string uid, string picture, int amount, bool useAsInstance)
    {
        Sprite? icon = await _currencyIconsLoader.LoadAndGetCurrencySpriteAsync(picture, logError: true);
        // The widget may be destroyed while the icon loads.
        if (!this.IsAlive())
            return;

        GameEventCloudReward cloud = Templates.Copy(_gameEventCloudRewardPrefab, _gameEventCloudRewardRoot, active: true);
        cloud.Setup(icon, LocalizeCount(uid, amount));
        // The point is taken after the load, so clouds fill the points in the order their icons
        // arrive. With five points, counts 0 to 4 use each once, and count 5 returns to the first.
        Transform point = _cloudPoints[_occupiedCloudPointsNumber++ % _cloudPoints.Length];
        cloud.Transform.MoveTo(point.Position, _cloudRewardFlyDuration).WithEase(_cloudRewardFlyCurve);
        // A cloud given to the wallet gets no lifetime here; any other is destroyed after
        // _cloudRewardLifetime.
        if (useAsInstance)
            _uiWalletManager.SetCurrencyInstance(uid, cloud.SceneObject);
        else
            Tweens.Delay(_cloudRewardLifetime, () => cloud.SceneObject.Destroy(), cloud);
    }
}
