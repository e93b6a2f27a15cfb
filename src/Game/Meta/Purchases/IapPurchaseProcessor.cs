/*
 * Leads a purchase from the click through the checks, the purchase modal, the store's dialog, the
 * reward modal and the wheel. Purchase refuses what cannot be bought, OpenModal and
 * StartStorePurchase hand over to IapManager, and its callback comes back through Complete,
 * ShowReward and EndFlow. The goods are already granted by then, so the later steps only show
 * them. No purchase state is kept in fields: row and options travel in the closures, and the
 * modal's close callback, replaced at each stage, decides what follows. InitializeByContext must
 * run before the first purchase.
 */
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Core.Connectivity;
using Tilewind.Formats.Tables.Values;
using Tilewind.Meta.PrizeWheel.Screens;
using Tilewind.Meta.Purchases.Views;
using Tilewind.Meta.Wallet;
using Tilewind.Services.Analytics;
using Tilewind.Services.Analytics.Events.Purchases;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Rewards;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Views;

namespace Tilewind.Meta.Purchases;

/// <summary>The road from a price button to the reward on the screen. Every purchase starts here.</summary>
public sealed class IapPurchaseProcessor : IContextInitializable, IContextReleasable
{
    private const string IapRewardTitle = "IAP_REWARD_TITLE";
    private const string IapRewardSubtitle = "IAP_REWARD_SUBTITLE";

    private IapManager _iapManager = null!;
    private IUIWalletManager _uiWalletManager = null!;
    private IModalsBuilder _modalsBuilder = null!;
    private GenericModalFactory _genericModalFactory = null!;
    private ILocalizationManager _localization = null!;
    private IScreensManager? _screensManager;

    /// <summary>
    /// Each step asks the builder again and changes the callback set by an earlier step, so the
    /// steps count on getting the modal that is already shown.
    /// </summary>
    private IapPurchaseModalController Modal =>
        _modalsBuilder.CreateModalView<IapPurchaseModalController>(ModalsType.IapPurchase)!;

    /// <summary>Returns what the product gives, as the reward modal shows it.</summary>
    public static Dictionary<string, int> ConvertIapToRewardDictionary(IAPStoreMarketItemConfig row)
    {
        if ((IapType)row.Type == IapType.RegularCurrency)
            return new() { [WalletCurrencies.RegularCurrency] = row.Amount };

        // Such a product has nothing to list, and the empty result makes ShowReward skip the
        // reward modal.
        if ((IapType)row.Type != IapType.Other)
            return [];

        // Only logged: GetPackReward returns no amounts for a missing pack, so the result is empty
        // and the flow goes on.
        if (row.RewardOrdered is null)
            QzvDebug.LogError(LogCat.Iap, "RewardOrdered is missing in $" + row.Uid);

        return row.GetPackReward().ToDictionary(static pair => pair.Key, static pair => (int)pair.Value);
    }

    public void InitializeByContext(IContext context)
    {
        _iapManager = context.Resolve<IapManager>();
        _uiWalletManager = context.Resolve<IUIWalletManager>();
        _modalsBuilder = context.Resolve<IModalsBuilder>();
        _genericModalFactory = context.Resolve<GenericModalFactory>();
        _localization = context.Resolve<ILocalizationManager>();
        _screensManager = context.Resolve<IScreensManager>();
        // Removing the handler first keeps a repeated initialisation from subscribing it twice.
        _screensManager.OnScreenChanged -= ResetPurchasePath;
        _screensManager.OnScreenChanged += ResetPurchasePath;
    }

    public void ReleaseByContext(IContext context) => _screensManager?.OnScreenChanged -= ResetPurchasePath;

    /// <summary>
    /// The checks run in the order connection, store, row, store product, and the first that fails
    /// ends the flow with its own failure reason.
    /// </summary>
    public void Purchase(string iapStoreMarketItemUid, IapPurchaseParams purchaseParams)
    {
        string uid = iapStoreMarketItemUid;
        Analytics.LogEvent(new IAPClickedEvent(purchaseParams.PurchaseSource, uid));
        if (!ConnectivityStatusManager.ConnectivityReachable)
        {
            IapManager.ReportFailure(uid, IAPResultEvent.FailureReasonNoNetwork);
            // Here the failure callback is left to the modal, whereas Refuse runs it before its
            // modal is shown.
            _genericModalFactory.ShowNoConnectionModal(_ => purchaseParams.FlowFailedCallback?.Invoke());
            _iapManager.ReInitialize();
            return;
        }

        if (!_iapManager.Ready)
        {
            Refuse(IAPResultEvent.FailureReasonIAPNotReady, "IAP Manager is not ready yet");
            _iapManager.ReInitialize();
            return;
        }

        IAPStoreMarketItemConfig row = _iapManager.GetIapConfig(uid);
        // A row alone is not enough: one that is not offered in the store has no product, and is
        // refused with a different reason.
        if (IapManager.IsDefaultOrNull(row))
            Refuse(IAPResultEvent.FailureReasonConfigProblem, "Couldn't find IAPStoreMarketItemConfig with uid: " + uid);
        else if (_iapManager.GetPurchasableItemByConfigId(uid) is not { } product)
            Refuse(IAPResultEvent.FailureReasonNoValidProduct, "Couldn't find valid product with uid: " + uid);
        else
            OpenModal(row, product, purchaseParams);

        void Refuse(string reason, string message)
        {
            IapManager.ReportFailure(uid, reason);
            QzvDebug.LogError(LogCat.Iap, message);
            purchaseParams.FlowFailedCallback?.Invoke();
            _genericModalFactory.ShowWithOkButton(
                _localization.getLocalizedText("IAP_NOT_READY_TITLE"),
                _localization.getLocalizedText("IAP_NOT_READY_DESC"),
                callback: null,
                autocloseOnOk: true);
        }
    }

    private static void ResetPurchasePath(ScreenType screen, IScreensController? controller, IViewPresenter? view) =>
        PurchasePath.Reset();

    private void OpenModal(IAPStoreMarketItemConfig row, ProductData product, IapPurchaseParams options)
    {
        IapPurchaseModalController modal = Modal;

        // A change of screen may close the modal before the store has been asked.
        modal.SetupCloseCallback(options.FlowFailedCallback);
        modal.SetupCustomViews(options.PurchaseSuccessViewPrefab, options.PurchaseFailedViewPrefab);
        modal.ShowModal();
        if (_iapManager.CanPurchase(logError: true))
        {
            // The store is asked only from the dimmer's callback, so the close callback set above
            // covers the time until then.
            modal.ShowDimmer(() => StartStorePurchase(row, product, options));
            return;
        }

        // CanPurchase is false for two reasons, and Ready tells them apart: a store that is ready
        // must be busy with another purchase.
        IapManager.ReportFailure(
            row.Uid,
            _iapManager.Ready ? IAPResultEvent.FailureReasonInProgressPurchase : IAPResultEvent.FailureReasonIAPNotReady);
        modal.ShowDimmer(() => ShowCantPurchase(options));
    }

    private void StartStorePurchase(IAPStoreMarketItemConfig row, ProductData product, IapPurchaseParams options)
    {
        // From here the store decides the outcome. If the modal closes while the store's dialog is
        // open, the flow must not be reported as failed, since the purchase may still succeed and
        // Complete will run.
        Modal.SetupCloseCallback(null);
        StarPurchaseState state = _iapManager.InitiatePurchase(
            product.ID, options.TransactionTag, options.PurchaseSource, (success, _) => Complete(success, row, options));
        // An answer such as NoInternet brings no callback from the manager, so the failure has to
        // be shown from here.
        if (state is not (StarPurchaseState.Success or StarPurchaseState.InProgress))
            ShowCantPurchase(options);
    }

    private void ShowCantPurchase(IapPurchaseParams options)
    {
        Modal.ShowFailed();
        // Replaces any earlier close callback, so the caller hears of the failure once, when the
        // modal closes. The store is restarted after that.
        Modal.SetupCloseCallback(() =>
        {
            options.FlowFailedCallback?.Invoke();
            _iapManager.ReInitialize();
        });
    }

    /// <summary>
    /// Called by IapManager when the purchase ends, on success after the goods are granted and on
    /// failure without any grant.
    /// </summary>
    private void Complete(bool success, IAPStoreMarketItemConfig row, IapPurchaseParams options)
    {
        if (success)
            options.PurchaseCompletedCallback?.Invoke();

        IapPurchaseModalController modal = Modal;
        // The next step is picked once, then either run directly or tied to the closing of the
        // modal.
        Action? next = success ? () => ShowReward(row, options) : options.FlowFailedCallback;

        // A change of screen may have closed the modal while the store's dialog was open.
        if (!modal.IsVisible())
        {
            next?.Invoke();
            return;
        }

        // Set before the modal is hidden or changes its view, so that closing it already leads to
        // the next step.
        modal.SetupCloseCallback(next);
        if (!success)
            modal.ShowFailed();
        else if (options.SkipClaim)
            modal.Hide();
        else
            modal.ShowSuccess(row);
    }

    private void ShowReward(IAPStoreMarketItemConfig row, IapPurchaseParams options)
    {
        // What a product changes for good, such as the maximum of lives, is no item to show.
        Dictionary<string, int> items = ConvertIapToRewardDictionary(row);
        if (!options.ShowGenericRewardScreen || items.Count == 0)
        {
            // The grant booked its transactions under this tag, and the wallet display still has
            // to catch up. With SkipClaim that happens without flying icons.
            if (options.SkipClaim)
                _uiWalletManager.TriggerTransactionsWithTag(options.TransactionTag);
            else
                _uiWalletManager.VisualizeAllTransactionsWithTag(options.TransactionTag);

            EndFlow(row.Uid, options);
            return;
        }

        var reward = new CurrenciesRewardViewModel
        {
            RewardDict = items,
            TitleText = IapRewardTitle,
            SubtitleText = IapRewardSubtitle,
            SubtitleTextActiveState = true,
            RewardViewOverride = options.RewardViewOverride,
        };
        var modal = _modalsBuilder.CreateModalView<CurrenciesRewardModalController>(ModalsType.CurrenciesRewardModal)!;
        // The counters and the wheel wait until the reward modal reports back, and its skipped
        // flag is passed on to the wallet display.
        modal.SetupInitialParams(reward, skipped =>
        {
            _uiWalletManager.VisualizeAllTransactionsWithTag(options.TransactionTag, skipped);
            EndFlow(row.Uid, options);
        });
        modal.ShowModal(options.ShowMode);
    }

    /// <summary>
    /// With the wheel, the completion callback is handed on to its modal; without it, the flow is
    /// complete at once.
    /// </summary>
    private void EndFlow(string uid, IapPurchaseParams options)
    {
        if (!options.ShowGacha)
        {
            options.FlowCompletedCallback?.Invoke();
            return;
        }

        _modalsBuilder.CreateModalView<StoreGachaController>(ModalsType.StoreGacha)!
            .Show(uid, options.FlowCompletedCallback, options.ShowMode);
    }
}
