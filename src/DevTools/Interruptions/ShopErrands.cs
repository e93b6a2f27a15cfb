using Tilewind.DevTools.Journeys;
using Tilewind.DevTools.Tours;
using Tilewind.Ui.Modals;

namespace Tilewind.DevTools.Interruptions;

/// <summary>What is bought, and what is given away.</summary>
internal static class ShopErrands
{
    private const int LevelsForTreasure = 57;

    public static IEnumerable<Errand> All =>
    [
        new("news", new JourneyStart { LevelsWon = 27 }, static journey =>
        {
            journey.ClosePopups();
            journey.OpenPromotion("promo_news");
            journey.Follow("RewardButton");
        }),
        new(Errands.Short, new JourneyStart { LevelsWon = 12 }, static journey =>
        {
            journey.OpenStore();
            journey.BuyInStore("com.kitewren.qp.packs.gold");
            journey.StopWheel();
            journey.ClaimPrize();
        }),
        new("basket", JourneyRaces.StartOn(DayOfWeek.Saturday, levelsWon: 37), static journey =>
        {
            journey.FromMap("CoinsButton", "ShowMoreButton", "featuredTab");
            journey.ScrollTo("basket_bronze/BuyButton", "StoreModal/List");
            journey.Follow("basket_bronze/BuyButton", "BasketModal/BuyButton", "StoreSheet/BuyButton", "SuccessBasket/Button");
            journey.Follow("StoreGacha/CloseButton", "basket_bronze/ClaimButton", "BasketModal/CollectButton");
        }),
        new("lives", new JourneyStart { LevelsWon = 12, Coins = 2000 }, static journey =>
            journey.FromMap("LevelButton", "OutOfLivesModal/Refill"))
        {
            Prepare = static journey =>
            {
                journey.SpendAllLives();
                journey.Run(1);
            },
        },
        new("own team", new JourneyStart { LevelsWon = JourneyTeams.LevelsForTeams, Coins = 500 }, static journey =>
        {
            journey.OpenTeamScreen();
            journey.Follow("CreateTab", "ChooseLogo", "logo_2");
            journey.Type("CreatePage/Name", "Sea Stars");
            journey.Tap("Found");
            journey.WaitForChat();
        }),
        new("gift", new JourneyStart { LevelsWon = 12 }, static journey =>
        {
            journey.OpenLink("tilewind://gift?uid=welcome");
            journey.ClaimGift();
        }),
        new("treasure", JourneyRaces.StartOn(DayOfWeek.Monday, LevelsForTreasure), static journey =>
        {
            journey.ClosePopups();
            journey.TapPromotionButton("promo_treasure");
            journey.TakeTreasure();
            journey.Run(2);
            journey.TakeTreasure();
            journey.WaitForModal(ModalsType.CurrenciesRewardModal);
        })
        {
            Prepare = static journey => journey.Player.EndlessTreasureProgress.Clear(),
        },
    ];
}
