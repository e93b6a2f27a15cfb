/*
 * Scripts three walks through the store, a basket purchase and the promotions, each played by the
 * tour on a fresh journey. A leg pairs the state the player starts in with a method that taps
 * controls by name, so a renamed control has to be changed here too. Steps build on each other, as
 * a tap needs the view that earlier ones opened.
 */
using FBConfig;
using Tilewind.Config;
using Tilewind.DevTools.Journeys;
using Tilewind.LocalServer.Features;
using Tilewind.Ui.Modals;

namespace Tilewind.DevTools.Tours;

/// <summary>The store with its wheel and gift cards, and the promotions.</summary>
internal static class ShopLegs
{
    private const int GiftCardOnWheel = 40;
    private const int LevelsForAllPromotions = 57;

    public static IEnumerable<Leg> All =>
    [
        new("store", new JourneyStart { LevelsWon = 5 }, BuyCoins),
        new("basket", JourneyRaces.StartOn(DayOfWeek.Saturday, levelsWon: 37), BuyBasket),
        new("promotions", JourneyRaces.StartOn(DayOfWeek.Monday, LevelsForAllPromotions), OpenPromotions),
    ];

    private static void BuyCoins(Journey journey)
    {
        journey.WaitForSignIn();
        // Has to come before the wheel is reached, as the taps on BuddyGiftCardModal below count
        // on the draw giving a gift card.
        LoadedDraw.Install(journey, GiftCardOnWheel);
        journey.FromMap("CoinsButton", "ShowMoreButton", "BonusSpinButton", "Note", "boostsTab", "premiumTab", "featuredTab");
        journey.BuyInStore("com.kitewren.qp.packs.gold");
        journey.Follow("OddsButton", "OddsOkButton", "StopButton", "BuddyGiftCardModal/CloseButton", "RejectButton");
        journey.ClaimPrize();
        journey.ClosePopups();
        // The first card was only closed. This one arrives by a link that the local server makes,
        // so that the modal's ActionButton is visited too.
        journey.OpenLink(journey.Server.Run(static world =>
            world.Feature<Links>().MakeGiftCard(world.Population[0], "com.kitewren.qp.gift.premium")));
        journey.Follow("BuddyGiftCardModal/ActionButton");
    }

    private static void BuyBasket(Journey journey)
    {
        journey.ClosePopups();
        journey.TapPromotionButton("promo_sale");
        journey.Follow("StoreButton", "featuredTab");
        journey.ScrollTo("basket_bronze/BuyButton", "StoreModal/List");
        // The first purchase is cancelled at the store's sheet to reach the failure view. The same
        // basket is then bought, as the claim needs a completed purchase.
        journey.Follow("basket_bronze/BuyButton", "BasketModal/BuyButton", "StoreSheet/CancelButton", "Failed/Button");
        journey.Follow("basket_bronze/BuyButton", "BasketModal/BuyButton", "StoreSheet/BuyButton", "SuccessBasket/Button");
        journey.Follow("StoreGacha/CloseButton", "basket_bronze/ClaimButton", "BasketModal/CollectButton");
    }

    /// <summary>Most promotions pop up by themselves over weeks, so they are opened by the action that tables use.</summary>
    private static void OpenPromotions(Journey journey)
    {
        journey.ClosePopups();
        journey.TapPromotionButton("promo_treasure");
        journey.WaitForModal(ModalsType.EndlessTreasure);
        foreach (UnifiedPromotionConfig row in journey.Resolve<IConfig>().Get<UnifiedPromotionConfig>()!.Values)
        {
            if (string.IsNullOrEmpty(row.ModalPrefab))
                continue;

            journey.ClosePopups();
            journey.OpenPromotion(row.Uid);
            journey.Run(1);

            // A form that is sent empty says what it wants.
            if (journey.CanTap("SubmitButton"))
                journey.Follow("SubmitButton");
        }

        journey.ClosePopups();
        // The loop sends forms empty, so this one is opened again and its field filled, to get as
        // far as ConfirmButton.
        journey.OpenPromotion("promo_tshirt");
        journey.Type("Field", "ada@example.org");
        journey.Follow("SubmitButton", "ConfirmButton");
    }
}
