/*
 * Shows one reward with a button that can double it for a video. The controller calls
 * SetupInitialParams with a view model, OnShow builds the reward, and taps go back as events,
 * which the controller answers through FadeOut and FadeIn or StartOutroAnimation. To show changed
 * amounts it calls Clear, SetupInitialParams and SetupReward in that order.
 */
using Engine.Clips;
using Tilewind.App.Contexts;
using Tilewind.Core.Extensions;
using Tilewind.Services.Ads;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Widgets;

namespace Tilewind.Ui.Rewards;

public sealed class CurrenciesRewardModalViewPresenter : ModalsViewPresenter, ICurrenciesRewardModalViewPresenter
{
    private const string DefaultHeaderLocKey = "REWARD_TITLE_CONGRATULATIONS";
    private const string CleanId = "Clean";

    [Authored]
    internal GenericRewardScreen _genericRewardScreen = null!;

    [Authored]
    internal UiButton _adButton = null!;

    [Authored]
    internal SceneObject _adButtonHolder = null!;

    [Authored]
    internal Animator _animator = null!;

    /// <summary>The objects that are hidden while the card screen is open.</summary>
    [Authored]
    internal SceneObject[] _cardsInterruptedHoldersToDisable = [];

    private VideoAdManager _videoAdManager = null!;
    private CurrenciesRewardViewModel? _viewModel;
    private bool _rewardInitialized;
    private Action? _onHide;

    public event Action? AdRequested;

    public event Action? OnCloseButtonClicked;

    public void SetupInitialParams(CurrenciesRewardViewModel viewModel, Action onHide)
    {
        string header = string.IsNullOrEmpty(viewModel.TitleText) ? DefaultHeaderLocKey : viewModel.TitleText;
        _genericRewardScreen.SetupHeader(header, viewModel.TitleTextLocParams);
        _genericRewardScreen.SetupSubtitle(
            viewModel.SubtitleText, viewModel.SubtitleTextActiveState, viewModel.SubtitleTextLocParams);
        _viewModel = viewModel;
        _onHide = onHide;
        // Comes last, as it reads the placement from the view model just stored.
        RefreshAd();
    }

    public void SetupReward()
    {
        // Without a view model, or with the reward already built, just the buttons are set up;
        // Clear must come first to build again.
        if (_viewModel is null || _rewardInitialized)
        {
            _genericRewardScreen.SetupButtonsOnly();
            return;
        }

        _rewardInitialized = true;
        // The lambdas read _onHide and the event when called, so a later SetupInitialParams or
        // subscriber is honoured.
        _genericRewardScreen.SetupReward(
            _viewModel.RewardDict, () => _onHide?.Invoke(), _viewModel.RewardViewOverride, () => OnCloseButtonClicked?.Invoke());
    }

    public void RefreshAd(bool? isAvailable = null)
    {
        string? placement = _viewModel?.AdPlacement;
        // A caller's answer wins over asking the ad manager, which must be resolved by then.
        _adButtonHolder.SetActive(isAvailable ?? _videoAdManager.IsAdAvailable(placement, placement, true));
    }

    public void Clear()
    {
        _viewModel = null;
        _rewardInitialized = false;
        _genericRewardScreen.Clear();
    }

    public void FadeOut()
    {
        _animator.ResetAllParameters();
        _animator.SetTrigger(CleanId);
        _genericRewardScreen.FadeOut();
    }

    public void FadeIn() => _genericRewardScreen.FadeIn();

    public void StartOutroAnimation() => _genericRewardScreen.StartOutroAnimation();

    [AnimationTriggered(CleanId)]
    public void HideFx() => _cardsInterruptedHoldersToDisable.Enable(false);

    protected override void OnContextInitialized(IContext context)
    {
        _adButton.ReplaceOnClick(() =>
        {
            // The handlers run first, so the refresh sees the placement they left on the view
            // model.
            AdRequested?.Invoke();
            RefreshAd();
        });
        base.OnContextInitialized(context);
        _genericRewardScreen.Init(context);
        _videoAdManager = context.Resolve<VideoAdManager>();
    }

    protected override void OnShow()
    {
        base.OnShow();
        _genericRewardScreen.SceneObject.SetActive(true);
        // Undoes HideFx; without it the next reward would come up with its content hidden.
        _cardsInterruptedHoldersToDisable.Enable(true);
        if (!_rewardInitialized)
            SetupReward();
    }
}
