/*
 * Shows the current milestone of a collection event: its goal, progress, reward and time left. The
 * controller calls Refresh with a view model, which fills the texts and starts loading the goal
 * and reward pictures. After a short delay OnShow leads to the progress animation, and OnHide
 * drops the view model. That field is shared state: late pictures, the animation and the gift box
 * bubble all look at it. The play button only raises an event, and the controller closes the
 * modal.
 */
using System.Globalization;
using Engine.Motion;
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.Content;
using Tilewind.Meta.Wallet;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;
using Tilewind.Ui.OverlayDialogs;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.GameEvents.Collecting.Modal;

public sealed class DailyCollectGameEventViewPresenter : ModalsViewPresenter, IDailyCollectGameEventViewPresenter
{
    /// <summary>
    /// Also used by the template, as the title that the modal has until Refresh chooses one.
    /// </summary>
    internal const string TileCollectTextLocId = "GE_DAILYCOLLECT_TILECOLLECT";

    private const string BoostersCollectTextLocId = "GE_DAILYCOLLECT_BOOSTERCOLLECT";
    private const string DailyCollectRewardSingleLocId = "GE_DAILYCOLLECT_REWARD_SINGLE_{0}";
    private const string DailyCollectRewardLocId = "GE_DAILYCOLLECT_REWARD_{0}";
    private const string DailyCollectTargetTiles = "GE_DAILYCOLLECT_TARGET_TILES";
    /// <summary>
    /// The S belongs to the id: the goal name "bomb" gives GE_DAILYCOLLECT_TARGET_BOMBS.
    /// </summary>
    private const string DailyCollectTargetGeneric = "GE_DAILYCOLLECT_TARGET_{0}S";
    private const string DailyCollectDetails = "GE_DAILYCOLLECT_DETAILS";
    private const string TileColorLoc = "TILE_COLOR_{0}";

    /// <summary>The colour that the description may use for emphasis.</summary>
    private const string EmphasisColor = "FFFFFF";

    /// <summary>
    /// The wait between OnShow and the progress animation.
    /// </summary>
    private const float OpeningSeconds = 0.35f;
    private const float FillSeconds = 0.2f;

    [Authored]
    internal ProgressBar _progressBar = null!;

    [Authored]
    internal UiImage _goalImage = null!;

    [Authored]
    internal UiText _progressText = null!;

    [Authored]
    internal UiImage _rewardImage = null!;

    [Authored]
    internal UiText _rewardAmountText = null!;

    [Authored]
    internal ClockCountdownText _countdownText = null!;

    /// <summary>
    /// Takes turns with the reward image: a gift box shows this picture, a single reward shows the
    /// image and its amount.
    /// </summary>
    [Authored]
    internal SceneObject _giftBoxPicture = null!;

    [Authored]
    internal UiButton _rewardButton = null!;

    [Authored]
    internal LocalizedTextPro _goalDescription = null!;

    /// <summary>
    /// The template sets both event sprites, and Refresh picks one by the kind of target.
    /// </summary>
    [Authored]
    internal Sprite? _tileEventSprite;

    [Authored]
    internal Sprite? _boosterEventSprite;

    [Authored]
    internal UiImage _eventImage = null!;

    [Authored]
    internal UiButton _playButton = null!;

    [Authored]
    internal LocalizedTextPro _nameText = null!;

    /// <summary>Shown only while a colour is collected.</summary>
    [Authored]
    internal SceneObject _tileEventItems = null!;

    /// <summary>Shown only while a power-up is collected.</summary>
    [Authored]
    internal SceneObject _boosterEventItems = null!;

    private IAssetsManager _assetsManager = null!;
    private CurrencyIconsLoader _currencyIconsLoader = null!;
    private IOverlayDialogManager _overlayDialogManager = null!;
    /// <summary>
    /// Null while hidden. Its identity also marks the latest Refresh, so that a picture loaded for
    /// an earlier one is ignored.
    /// </summary>
    private DailyCollectGameEventViewModel? _viewModel;

    public event Action? OkButtonPressedEvent;

    public void Refresh(DailyCollectGameEventViewModel viewModel)
    {
        // Must be set before the loads start, because their callbacks compare it with the view
        // model they were started for.
        _viewModel = viewModel;
        IGameEventMilestone milestone = viewModel.Milestone;
        bool isColor = milestone.GetMilestoneTarget().IsGoalColorTile();
        _nameText.SetTextId(isColor ? TileCollectTextLocId : BoostersCollectTextLocId);
        _eventImage.Sprite = isColor ? _tileEventSprite : _boosterEventSprite;
        _tileEventItems.SetActive(isColor);
        _boosterEventItems.SetActive(!isColor);
        _countdownText.Init(Localization, viewModel.TimeLeftGetter);
        _progressBar.SetProgress(ShareOf(viewModel));
        _progressText.Text = viewModel.CurrentProgressText;
        _goalImage.ShowAsync(_assetsManager.LoadSpriteAsync(milestone.ScoreSpriteName), () => _viewModel == viewModel).Forget();
        ShowReward(viewModel);
        // The text takes its arguments by position: colour, goal, target, reward.
        _goalDescription.SetTextId(
            DailyCollectDetails,
            [EmphasisColor, viewModel.ScoreGoal, DescribeTarget(milestone, isColor), DescribeReward(milestone)]);
    }

    public override void OnShowAnimationFinished()
    {
        base.OnShowAnimationFinished();
        // Skips the animation and its sound when nothing has been collected in this milestone, or
        // when the modal was hidden during the delay.
        if (_viewModel is not { CurrentScore: > 0 } viewModel)
            return;

        _progressBar.AnimateProgressTo(ShareOf(viewModel), FillSeconds, Ease.Linear);
        AudioProxy.PlaySound("GameEventProgressBar");
    }

    protected override void OnContextInitialized(IContext context)
    {
        _assetsManager = context.Resolve<IAssetsManager>();
        _currencyIconsLoader = context.Resolve<CurrencyIconsLoader>();
        _overlayDialogManager = context.Resolve<IOverlayDialogManager>();
        // The event is read at each click, so handlers that subscribe after this setup are reached
        // too.
        _playButton.ReplaceOnClick(() => OkButtonPressedEvent?.Invoke());
        _rewardButton.ReplaceOnClick(ToggleGiftBoxContent);
    }

    protected override void OnShow() => Tweens.Delay(OpeningSeconds, OnShowAnimationFinished, this);

    protected override void OnHide()
    {
        _countdownText.Uninit();
        _progressBar.Clean();
        // Makes pictures that are still loading, and a delayed animation, come to nothing.
        _viewModel = null;
    }

    /// <summary>
    /// The cast comes before the division: 30 of 120 gives 0.25, where whole numbers would give 0.
    /// </summary>
    private static float ShareOf(DailyCollectGameEventViewModel viewModel) => (float)viewModel.CurrentScore / viewModel.ScoreGoal;

    /// <summary>
    /// Goal names are in lower case and text ids in upper case, so "red" with TILE_COLOR_{0}
    /// becomes TILE_COLOR_RED.
    /// </summary>
    private static string TextId(string pattern, string name) =>
        string.Format(CultureInfo.InvariantCulture, pattern, name.ToUpperInvariant());

    private void ShowReward(DailyCollectGameEventViewModel viewModel)
    {
        IGameEventMilestone milestone = viewModel.Milestone;
        bool isGiftBox = milestone.IsGiftBoxReward();
        _giftBoxPicture.SetActive(isGiftBox);
        // Only a gift box has content to open, so a single reward does not react to clicks.
        _rewardButton.Interactable = isGiftBox;
        _rewardImage.SceneObject.SetActive(!isGiftBox && milestone.RewardUid is not null);
        // A gift box has a sprite name too, its key, so it has to be ruled out before a currency
        // picture is loaded.
        if (isGiftBox || milestone.RewardSpriteName is not { } picture)
            return;

        // Rewards with this mark are amounts of time: a number of 30 is shown as "30 min", others
        // as the bare number.
        bool countsMinutes = picture.Contains("_inf", StringComparison.Ordinal);
        _rewardAmountText.Text = viewModel.CurrentRewardAmount + (countsMinutes ? " min" : "");
        Task<Sprite?> loading = _currencyIconsLoader.LoadAndGetCurrencySpriteAsync(picture, logError: true);
        _rewardImage.ShowAsync(loading, () => _viewModel == viewModel).Forget();
    }

    /// <summary>
    /// Reads the content at the click, and shows an empty reward if no view model is set.
    /// </summary>
    private void ToggleGiftBoxContent() => _overlayDialogManager.ToggleOverlayDialog(new OverlayDialogConfig
    {
        TargetTransform = _rewardButton.Transform,
        DisplayType = DisplayType.RewardSpeechBubble,
        RewardToDisplay = _viewModel?.Milestone.GiftBoxContent ?? [],
    });

    /// <summary>
    /// A colour takes two lookups: the translated colour name becomes the argument of the text
    /// about tiles. A power-up has a whole text of its own.
    /// </summary>
    private string DescribeTarget(IGameEventMilestone milestone, bool isColor) => isColor
        ? Localization.getLocalizedTextWithArgs(
            DailyCollectTargetTiles, Localization.getLocalizedText(TextId(TileColorLoc, milestone.GoalName)))
        : Localization.getLocalizedText(TextId(DailyCollectTargetGeneric, milestone.GoalName));

    private string DescribeReward(IGameEventMilestone milestone)
    {
        if (milestone.RewardUid is not { } uid)
            return "";

        // One "bomb" uses GE_DAILYCOLLECT_REWARD_SINGLE_BOMB and three use
        // GE_DAILYCOLLECT_REWARD_BOMB. A gift box has the number 1 but is no booster, so it takes
        // the general pattern.
        string pattern =
            milestone.RewardNumber == 1 && uid.IsInventoryBooster() ? DailyCollectRewardSingleLocId : DailyCollectRewardLocId;
        return Localization.getLocalizedTextWithArgs(TextId(pattern, uid), milestone.RewardNumber);
    }
}
