using System.Numerics;
using Tilewind.Meta.Purchases.Treasures;
using Tilewind.Meta.Wallet;
using Tilewind.Ui.Modals;

namespace Tilewind.DevTools.Journeys;

/// <summary>The steps of a <see cref="Journey"/> that buy in the store and spin the prize wheels.</summary>
internal static class JourneyStore
{
    extension(Journey journey)
    {
        /// <summary>Opens the store with the coin counter's plus.</summary>
        public void OpenStore()
        {
            journey.Tap("CoinsButton");
            journey.WaitForModal(ModalsType.Store);
        }

        /// <summary>Buys a product of the open tab and closes its reward modal. Ends on the bonus wheel.</summary>
        public void BuyInStore(string productUid)
        {
            journey.ScrollTo($"{productUid}/BuyButton", "StoreModal/List");
            journey.Tap($"{productUid}/BuyButton");
            journey.Tap("StoreSheet/BuyButton");
            journey.WaitForModal(ModalsType.CurrenciesRewardModal);
            journey.WaitUntil(
                () =>
                {
                    if (journey.Modals.IsShowingModal(ModalsType.CurrenciesRewardModal))
                        journey.TapAt(new Vector2(GameScreen.Size.X / 2, GameScreen.Size.Y / 8));

                    return journey.Modals.IsShowingModal(ModalsType.StoreGacha);
                },
                "the bonus wheel shows");
        }

        /// <summary>Stops the open wheel, which draws its prize.</summary>
        public void StopWheel() => journey.Tap("StopButton");

        /// <summary>Waits for the prize of a stopped wheel and claims it.</summary>
        public void ClaimPrize() => journey.Tap("GachaClaimModal/ClaimButton");

        /// <summary>Takes the current item of the open endless treasure, which is the topmost one.</summary>
        public void TakeTreasure()
        {
            journey.WaitFor<EndlessTreasureItem>();
            UiRect topmost = Sight.Named("EndlessTreasureModal/ClaimButton").Where(Sight.IsOnScreen)
                .MaxBy(static button => button.Position.Y)!;
            journey.Tap(topmost.SceneObject.Get<UiButton>()!);
        }

        /// <summary>Waits until the player has that many coins and the counter shows them.</summary>
        public void WaitForCoinCounter(long coins) => journey.WaitUntil(
            () => journey.Coins == coins && journey.Resolve<IUIWalletManager>().GetDeltaFreeBalance("regular") == coins,
            $"the counter shows {coins} coins");
    }
}
