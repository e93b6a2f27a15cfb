using FBConfig;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.PrizeWheel.GiftCards;

/// <summary>Shows a gift card that the player can send, or one that a friend has sent.</summary>
public interface IBuddyGiftCardViewPresenter : IModalsViewPresenter
{
    void SetupInSendMode(Prize prize, Action onRejected, Action onSent);

    void SetupInReceiveMode(
        string? avatarImage, string friendName, IAPStoreMarketItemConfig config, Action onRejected, Action onAccepted);
}
