/*
 * Shows the bonus wheel and passes its draw and its stop on to StoreGachaController as events.
 * Each showing asks GachaManager for prizes, hands them to the wheel and makes it ready at once,
 * with no cooldown, price or timer. The odds panel and the gift card note are plain toggles, reset
 * at each showing so that nothing carries over from the last.
 */
using Tilewind.App.Contexts;
using Tilewind.Config;
using Tilewind.Formats.Messages.Save;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.PrizeWheel.Screens;

/// <summary>The bonus wheel, with a note on the gift card if the deal holds one.</summary>
public sealed class StoreGachaViewPresenter : WheelScreenViewPresenter, IStoreGachaViewPresenter
{
    [Authored]
    internal UiButton _infoButton = null!;

    [Authored]
    internal UiButton _oddsPanelCloseButton = null!;

    [Authored]
    internal SceneObject _buddyGiftCardInfoHolder = null!;

    [Authored]
    internal UiButton _buddyGiftCardInfoButton = null!;

    [Authored]
    internal SceneObject _buddyGiftCardInfoPanel = null!;

    private IConfig _config = null!;

    public event Action<Prize>? PrizeDrawn;

    public event Action<Prize>? PrizeToClaimRolled;

    protected override GachaType GachaType => GachaType.FreeSpin;

    public void RefreshWheel() => _gachaWheelPresenter.SetAvailableToSpinState();

    public void ShowOddsPanel() => _oddsPanel.SceneObject.SetActive(true);

    public void HideOddsPanel() => _oddsPanel.SceneObject.SetActive(false);

    public void ToggleBuddyGiftInfoPanel() => _buddyGiftCardInfoPanel.SetActive(!_buddyGiftCardInfoPanel.ActiveSelf);

    protected override void OnContextInitialized(IContext context)
    {
        base.OnContextInitialized(context);
        _config = context.Resolve<IConfig>();
        _infoButton.ReplaceOnClick(ShowOddsPanel);
        _oddsPanelCloseButton.ReplaceOnClick(HideOddsPanel);
        _buddyGiftCardInfoButton.ReplaceOnClick(ToggleBuddyGiftInfoPanel);
    }

    protected override void OnShow()
    {
        base.OnShow();
        ProbWeightedList<Prize> prizes = GachaManager.GetPrizes(GachaType, GachaManager.SlotCount, paid: false);
        // The note depends on a dealt prize of type Other, so it must be worked out from the same
        // list that ShowPrizes gets below.
        _buddyGiftCardInfoHolder.SetActive(prizes.Any(static prize => prize.Type == GachaPrizeType.Other));
        _buddyGiftCardInfoPanel.SetActive(true);
        HideOddsPanel();
        // The booster icons go in before ShowPrizes hands over the deal, and the wheel is made
        // ready last, once it has its prizes.
        _gachaWheelPresenter.InitFactoryBoosterIcons(_config);
        ShowPrizes(prizes);
        RefreshWheel();
    }

    protected override void OnPrizeDrawn(Prize prize)
    {
        HideOddsPanel();
        PrizeDrawn?.Invoke(prize);
    }

    protected override void OnWheelStopped(Prize prize) => PrizeToClaimRolled?.Invoke(prize);
}
