/*
 * Runs the modal that offers a reward for a video. Setup must hand over the reward and the
 * callback before the modal is shown. A tap on the watch button starts the video; success calls
 * back with true, which pays the reward, and then reveals it, while failure hides the modal. After
 * hiding, the wallet shows the transactions tagged as Ad.
 */
using Tilewind.App.Contexts;
using Tilewind.Meta.Wallet;
using Tilewind.Services.Ads;
using Tilewind.Services.Analytics;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.LootBoxes;

/// <summary>The offer of a loot box, and after the video its reveal. The reward is paid before it is revealed.</summary>
public sealed class AdLootboxController : BaseModalsController<IAdLootboxViewPresenter>
{
    private VideoAdManager _videoAdManager = null!;
    private IUIWalletManager _uiWalletManager = null!;
    private Dictionary<string, int> _reward = [];
    private Action<bool>? _adShown;
    private bool _isPlaying;

    /// <param name="adShown">Gets true as soon as the video was watched, and false if it fails or is declined.</param>
    public void Setup(Dictionary<string, int> reward, Action<bool> adShown) => (_reward, _adShown) = (reward, adShown);

    protected override void OnInitializeByContext(IContext context)
    {
        base.OnInitializeByContext(context);
        _videoAdManager = context.Resolve<VideoAdManager>();
        _uiWalletManager = context.Resolve<IUIWalletManager>();
    }

    protected override void OnShow()
    {
        base.OnShow();
        _isPlaying = false;
        // Removing the handlers first keeps a repeated show from subscribing them twice, which
        // would run them twice for one tap.
        Unsubscribe();
        View!.WatchAdButtonClicked += Watch;
        View.TapToContinueButtonClicked += Hide;
    }

    protected override void OnHide()
    {
        base.OnHide();
        Unsubscribe();
        // Also runs after a watched video, so the callback can get true and then false. The
        // receiver must not take the reward back on false.
        _adShown?.Invoke(false);
    }

    protected override void OnPostHide()
    {
        base.OnPostHide();
        _uiWalletManager.VisualizeAllTransactionsWithTag(TransactionTag.Ad);
        // ShowAnnouncement made both families awaited. One is logged, depending on how the modal
        // was closed, before both are cleared.
        DauInteractions.TapOnAutoPopups.LogIfExpected(
            ClosedIntentionally ? AdLootboxManager.CloseFamily : AdLootboxManager.ClicksFamily, "");
        DauInteractions.TapOnAutoPopups.ClearAwaitLogs(AdLootboxManager.CloseFamily, AdLootboxManager.ClicksFamily);
    }

    private void Unsubscribe()
    {
        View?.WatchAdButtonClicked -= Watch;
        View?.TapToContinueButtonClicked -= Hide;
    }

    private void Watch()
    {
        if (_isPlaying)
            return;

        _isPlaying = true;
        _videoAdManager.TryToPlayVideoAd(AdLootboxManager.AdSource, VideoAdManager.PopcornLootBox, OnWatched, OnFailed);
    }

    private void OnWatched()
    {
        _adShown?.Invoke(true);
        // The modal may have been hidden while the video ran. OnPostHide can then have run before
        // the payment, so the wallet is told to show it here.
        if (IsVisible())
            View!.ShowReward(_reward);
        else
            _uiWalletManager.VisualizeAllTransactionsWithTag(TransactionTag.Ad);
    }

    private void OnFailed()
    {
        if (IsVisible())
            Hide();
    }
}
