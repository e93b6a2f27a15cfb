using FBConfig;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Views;

namespace Tilewind.Meta.PrizeWheel.GiftCards;

/// <summary>The card of a store pack that a friend has sent. No player can send one, so it has no view.</summary>
public sealed class BuddyGiftCardController : BaseModalsController<IViewPresenter>
{
    /// <param name="onDecided">Runs when the player accepts or declines the pack.</param>
    public void SetupInReceiveMode(string? avatarImage, string? friendName, IAPStoreMarketItemConfig config, Action? onDecided)
    {
    }
}
