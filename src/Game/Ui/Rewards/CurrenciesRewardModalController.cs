using Tilewind.App.Contexts;
using Tilewind.Meta.Collection;
using Tilewind.Services.Ads;
using Tilewind.Ui.Modals;

namespace Tilewind.Ui.Rewards;

/// <summary>Announces rewards, one after another. It never changes the wallet: the caller books and flies the reward.</summary>
/// <remarks>
/// Call <c>SetupInitialParams</c>, optionally <see cref="SetOnPostHide"/> and <see cref="SetBypassTransition"/>, and then
/// <see cref="ShowModal"/>. The callbacks of each showing run exactly once, also if a screen change closes the modal.
/// </remarks>
public sealed class CurrenciesRewardModalController
    : QueuedModalsController<ICurrenciesRewardModalViewPresenter, CurrenciesRewardShowing>
{
    /// <summary>A showing that was dropped this often has no view to come to, and ends unseen.</summary>
    private const int MaxDrops = 3;

    private VideoAdManager _videoAdManager = null!;
    private ICollectionManager _collectionManager = null!;

    /// <summary>Collects the set-up calls until the next <see cref="ShowModal"/>.</summary>
    private CurrenciesRewardShowing _draft = new();

    /// <summary>The reward on the screen or, as long as none is there, the one that comes next.</summary>
    internal CurrenciesRewardViewModel? ShownReward => (Current ?? Next)?.ViewModel;

    /// <param name="onHide">Receives the currencies that must not fly, for <c>VisualizeAllTransactionsWithTag</c>.</param>
    public void SetupInitialParams(CurrenciesRewardViewModel viewModel, Action<ISet<string>>? onHide)
    {
        _draft.ViewModel = viewModel;
        _draft.OnHide = onHide;
    }

    public void SetupInitialParams(
        Dictionary<string, int> reward, string? headerTextId, Action<ISet<string>>? onHide, params object[] headerArgs) =>
        SetupInitialParams(
            new CurrenciesRewardViewModel
            {
                RewardDict = reward,
                TitleText = headerTextId,
                TitleTextLocParams = headerArgs,
                SubtitleText = "",
            },
            onHide);

    /// <summary>The subtitle is set but stays hidden; a view model with <c>SubtitleTextActiveState</c> shows one.</summary>
    public void SetupInitialParams(
        Dictionary<string, int> reward,
        string? headerTextId,
        string? subtitleTextId,
        Action<ISet<string>>? onHide,
        params object[] subtitleArgs) =>
        SetupInitialParams(
            new CurrenciesRewardViewModel
            {
                RewardDict = reward,
                TitleText = headerTextId,
                SubtitleText = subtitleTextId,
                SubtitleTextLocParams = subtitleArgs,
            },
            onHide);

    public void SetOnPostHide(Action? onPostHide) => _draft.OnPostHide = onPostHide;

    /// <summary>Lets the next showing appear, and stay, during a screen change.</summary>
    public void SetBypassTransition(bool canBypass) => _draft.CanBypassTransition = canBypass;

    public override bool CanBypassTransition() => (Current ?? Next)?.CanBypassTransition == true;

    public override void ShowModal(
        ShowMode showMode = ShowMode.Immediate, ModalSetupParamsBase? setupParams = null, bool playHaptic = true)
    {
        CurrenciesRewardShowing showing = _draft;
        _draft = new CurrenciesRewardShowing();
        Enqueue(showing, showMode, playHaptic);
    }

    public override void DisposeContext()
    {
        base.DisposeContext();
        _draft = new CurrenciesRewardShowing();
    }

    protected override void OnInitializeByContext(IContext context)
    {
        base.OnInitializeByContext(context);
        _videoAdManager = context.Resolve<VideoAdManager>();
        _collectionManager = context.Resolve<ICollectionManager>();
    }

    protected override void PrepareView(CurrenciesRewardShowing showing)
    {
        View!.OnCloseButtonClicked += CloseClickedHandler;
        View.AdRequested += AdRequestedHandler;
        View.SetupInitialParams(showing.ViewModel, CloseHandler);
    }

    protected override void OnHide()
    {
        // What closes the modal before the tap, such as a link, must not leave the cards to the next reward.
        if (!Current!.IsClosing && _collectionManager.HasHiddenCards)
            TryRevealCards(Current, onStart: null, onRevealed: null);

        Current.RaiseHide();
        base.OnHide();
        View!.Clear();
        View.OnCloseButtonClicked -= CloseClickedHandler;
        View.AdRequested -= AdRequestedHandler;
    }

    protected override void OnPostHide()
    {
        base.OnPostHide();
        Current!.RaisePostHide();
    }

    /// <summary>A reward may be booked in its on-hide action, so it comes on the next screen instead.</summary>
    protected override void OnDropped(CurrenciesRewardShowing showing, ShowMode showMode)
    {
        if (++showing.TimesDropped < MaxDrops)
        {
            Enqueue(showing, showMode, playHaptic: false);
            return;
        }

        showing.RaiseHide();
        showing.RaisePostHide();
    }

    private void CloseClickedHandler()
    {
        if (Current is not { IsClosing: false } showing)
            return;

        showing.IsClosing = true;
        if (!TryRevealCards(showing, View!.FadeOut, OnRevealed))
            View.StartOutroAnimation();

        void OnRevealed()
        {
            if (Current == showing)
                View!.FadeIn();
        }
    }

    /// <summary>Opens the reward's card packs; false if it has none.</summary>
    private bool TryRevealCards(CurrenciesRewardShowing showing, Action? onStart, Action? onRevealed)
    {
        if (!_collectionManager.HasCardPackReward(showing.ViewModel.RewardDict, out string cardPackUid))
            return false;

        showing.CurrenciesToSkipVisualization.Add(cardPackUid);
        int cards = showing.ViewModel.RewardDict[cardPackUid];
        _collectionManager.ShowCardsRewardScreenAsync(onStart, onRevealed, cards).Forget();
        return true;
    }

    private void CloseHandler()
    {
        Current?.RaiseHide();
        Hide();
    }

    private void AdRequestedHandler()
    {
        if (Current is not { IsClosing: false } showing)
            return;

        CurrenciesRewardViewModel viewModel = showing.ViewModel;
        string? placement = viewModel.AdPlacement;
        viewModel.AdPlacement = "";
        bool isAvailable = _videoAdManager.IsAdAvailable(placement, placement, true);
        if (viewModel.Doubled || !isAvailable)
        {
            View!.RefreshAd(isAvailable);
            return;
        }

        _videoAdManager.TryToPlayVideoAd(placement, placement, () => Double(showing), () => ShowAgain(showing));
    }

    private void Double(CurrenciesRewardShowing showing)
    {
        CurrenciesRewardViewModel viewModel = showing.ViewModel;
        viewModel.RewardDict = viewModel.RewardDict.ToDictionary(static entry => entry.Key, static entry => entry.Value * 2);
        viewModel.Doubled = true;
        ShowAgain(showing);
    }

    private void ShowAgain(CurrenciesRewardShowing showing)
    {
        if (Current != showing)
            return;

        View!.Clear();
        View.SetupInitialParams(showing.ViewModel, CloseHandler);
        View.SetupReward();
    }
}
