/*
 * Fills the claim modal with one prize and turns the first tap on its button into ClaimEvent.
 * Context setup wires the button and the prize factory, Setup builds the prize for each claim, and
 * OnShow arms the button again. GachaClaimModalController calls Setup, and hides the modal when
 * ClaimEvent is raised.
 */
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.Config;
using Tilewind.Core.Extensions;
using Tilewind.Formats.Messages.Save;
using Tilewind.Meta.PrizeWheel.Views;
using Tilewind.Meta.Wallet;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.PrizeWheel.Screens;

/// <summary>A won prize with its amount. After the bonus wheel the prize's own view flies to its counter.</summary>
public sealed class GachaClaimModalViewPresenter : ModalsViewPresenter, IGachaClaimModalViewPresenter
{
    [Authored]
    internal UiButton _claimButton = null!;

    [Authored]
    internal PrizesGOFactory _factory = null!;

    [Authored]
    internal Transform _holder = null!;

    [Authored]
    internal LocalizedTextPro _titleText = null!;

    [Authored]
    internal LocalizedTextPro _giftName = null!;

    [Authored]
    internal SceneObject _movesCaption = null!;

    private IUIWalletManager _uiWalletManager = null!;
    /// <summary>
    /// Set before ClaimEvent is raised and cleared by OnShow, so a second tap in the same showing
    /// raises nothing.
    /// </summary>
    private bool _isClaimed;

    public event Action? ClaimEvent;

    public void Setup(Prize prize, GachaType gachaType)
    {
        // What an earlier Setup left behind is cleared first, or two prizes would stand in the
        // holder.
        _uiWalletManager.ResetCurrencyInstances();
        _holder.DestroyChildren();
        SceneObject prizeView = _factory.Create(prize, showNumber: false, _holder);
        // The "or" belongs to the pattern, so FreeSpin is required for both types: a booster from
        // the out-of-moves wheel is not registered.
        if (gachaType == GachaType.FreeSpin && prize.Type is GachaPrizeType.Regular or GachaPrizeType.Booster)
            _uiWalletManager.SetCurrencyInstance(prize.CurrencyUid, prizeView);

        _titleText.SetTextId(gachaType == GachaType.OutOfMoves ? "GACHA_CLAIM_MODAL_TITLE_OOM" : "GACHA_CLAIM_MODAL_TITLE");
        _giftName.SetRawText(Localization.ShortAmount(prize.CurrencyUid, prize.Value));
        _movesCaption.SetActive(prize.Type == GachaPrizeType.Moves);
    }

    protected override void OnContextInitialized(IContext context)
    {
        _uiWalletManager = context.Resolve<IUIWalletManager>();
        _factory.ProvideAdditionalSprites(context.Resolve<IConfig>(), updatedConfigs: null);
        // Removing first keeps a single subscription if this runs twice. The event belongs to the
        // type and outlives the view, so OnDestroyed has to unsubscribe.
        Config.Config.OnConfigUpdated -= _factory.ProvideAdditionalSprites;
        Config.Config.OnConfigUpdated += _factory.ProvideAdditionalSprites;
        _claimButton.ReplaceOnClick(Claim);
    }

    protected override void OnShow()
    {
        base.OnShow();
        _isClaimed = false;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Config.Config.OnConfigUpdated -= _factory.ProvideAdditionalSprites;
    }

    private void Claim()
    {
        if (_isClaimed)
            return;

        _isClaimed = true;
        ClaimEvent?.Invoke();
        AudioProxy.PlaySound("CollectReward");
    }
}
