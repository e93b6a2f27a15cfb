using System.Collections;
using Tilewind.App.Contexts;
using Tilewind.Meta.Hud.AutoPopups;
using Tilewind.Meta.PrizeWheel.GiftCards;
using Tilewind.Meta.PrizeWheel.Screens;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.PrizeWheel;

/// <summary>
/// Opens a gift card that the end of the program has closed, or else the bonus wheel, once a day and after a restart, while a
/// spin of an earlier purchase waits.
/// </summary>
public sealed class BonusSpinModalPriorityHandler(IContext context) : ModalPriorityHandlerBase
{
    private readonly GachaManager _gachaManager = context.Resolve<GachaManager>();
    private readonly IModalsBuilder _modalsBuilder = context.Resolve<IModalsBuilder>();
    private readonly IModalsManager _modalsManager = context.Resolve<IModalsManager>();

    private bool HasGiftCard =>
        _gachaManager.WaitingGiftCard is not null && !_modalsManager.IsShowingOrQueued(ModalsType.BuddyGiftCard);

    public override bool ShouldShow(ScreenType currentScreen) =>
        HasGiftCard || _gachaManager is { BonusSpinCount: > 0, IsBonusSpinOffered: false };

    public override IEnumerator Show(Action<bool> successCallback)
    {
        if (HasGiftCard)
        {
            // The coins of the card were paid at the draw.
            var prize = new Prize { Type = GachaPrizeType.Other, ExtraUid = _gachaManager.WaitingGiftCard! };
            _modalsBuilder.CreateModalView<BuddyGiftCardController>(ModalsType.BuddyGiftCard)!
                .ShowToSend(prize, onClose: null, ShowMode.Delayed);
        }
        else
        {
            _modalsBuilder.CreateModalView<StoreGachaController>(ModalsType.StoreGacha)!
                .Show(iapUid: "", onClose: null, ShowMode.Delayed);
        }

        successCallback(true);
        yield break;
    }
}
