/*
 * Scripts purchases, gifts, team actions and treasure as errands for InterruptionCheck, which
 * compares what a player owns after a disturbed walk with the ends of the whole walk and of its
 * alternatives. Some rewards here depend on the day or the clock, so some alternatives carry a
 * shift, SetBack or SetAhead, and count only for games reopened with that change. ReturnsAt is the
 * earliest time, before such a shift, at which play goes on for the comparison, so that both sides
 * are past midnight or the team's help.
 */
using Engine.Testing;
using Tilewind.DevTools.Journeys;
using Tilewind.DevTools.Tours;
using Tilewind.Meta.Lives;
using Tilewind.Meta.Purchases.Baskets;
using Tilewind.Ui.Modals;

namespace Tilewind.DevTools.Interruptions;

/// <summary>What is bought, and what is given away.</summary>
internal static class ShopErrands
{
    private const int LevelsForTreasure = 57;
    private const int LevelsForBaskets = 37;
    private const string Basket = "basket_bronze";
    private const string MissedReward = "A day's reward from a basket is gone when the day is over.";

    /// <summary>
    /// Marks the basket as claimed without collecting anything, like a day that went by unused.
    /// Joined to a walk with +, it gives one delegate that runs the walk first and this last.
    /// </summary>
    private static readonly Action<Journey> s_missReward = static journey =>
        journey.Resolve<IAPBasketManager>().RegisterAsClaimed(Basket);

    /// <summary>In this time, as many teammates help as may.</summary>
    private static readonly TimeSpan s_helpTime = TimeSpan.FromMinutes(5);

    /// <summary>Half an hour before midnight.</summary>
    private static readonly JourneyStart s_evening = new()
    {
        LevelsWon = LevelsForBaskets,
        Date = TestStage.FirstDate + TimeSpan.FromHours(11.5),
    };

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
        new("basket", JourneyRaces.StartOn(DayOfWeek.Saturday, LevelsForBaskets), static journey =>
        {
            BuyBasket(journey);
            journey.Follow($"{Basket}/ClaimButton", "BasketModal/CollectButton");
        })
        {
            // The same reason stands here twice because an alternative with a shift holds for that
            // shift alone.
            Alternatives =
            [
                new(MissedReward, BuyBasket + s_missReward, InterruptionCheck.SetAhead),
                new(MissedReward, BuyBasket + s_missReward, InterruptionCheck.SetBack),
            ],
        },
        new("midnight", s_evening, CollectAtMidnight)
        {
            Prepare = static journey => journey.Resolve<IAPBasketManager>().RegisterAsPurchased(Basket),
            ReturnsAt = s_evening.Date + TimeSpan.FromHours(2),
            Alternatives =
            [
                new(MissedReward, CollectAtMidnight + s_missReward, InterruptionCheck.SetAhead),
                new(MissedReward, CollectAtMidnight + s_missReward, InterruptionCheck.SetBack),
            ],
        },
        new("lives", new JourneyStart { LevelsWon = 12, Coins = 2000 }, static journey =>
            journey.FromMap("LevelButton", "OutOfLivesModal/Refill"))
        {
            Prepare = static journey =>
            {
                // The lives are gone before the starting state is read, so that the level button
                // leads to the modal with the refill.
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
        new("lives from the team", new JourneyStart { LevelsWon = JourneyTeams.LevelsForTeams }, static journey =>
        {
            AskForLives(journey);
            // The walk gives the team five minutes, and ReturnsAt lies 3 x 5 = 15 minutes after
            // the first date. A game that was cut off right after asking is thus not compared
            // before that time either.
            journey.MoveClock(s_helpTime);
        })
        {
            Prepare = static journey =>
            {
                journey.OpenTeamScreen();
                journey.JoinTeam();
                journey.Resolve<ILivesManager>().SpendLife(hidden: true);
            },
            ReturnsAt = TestStage.FirstDate + (3 * s_helpTime),
            Alternatives =
            [
                new("A clock that was set back refills the lives at once.", RefillBeforeHelp, InterruptionCheck.SetBack),
                new("Lives come back with time.", RefillBeforeHelp, InterruptionCheck.SetAhead),
            ],
        },
        new("gift", new JourneyStart { LevelsWon = 12 }, static journey =>
        {
            journey.OpenLink("tilewind://gift?uid=welcome");
            journey.ClaimGift();
        }),
        new("treasure", JourneyRaces.StartOn(DayOfWeek.Monday, LevelsForTreasure), static journey =>
        {
            Errands.TakeFirstTreasure(journey);
            journey.TakeTreasure();
            // The modal is left open here. The harvest that follows each walk deals with it before
            // the state is read.
            journey.WaitForModal(ModalsType.CurrenciesRewardModal);
        })
        {
            // The map is harvested before this runs, so clearing the progress here also drops what
            // the harvest may have added to it.
            Prepare = static journey => journey.Player.EndlessTreasureProgress.Clear(),
            Alternatives = [Errands.TreasureLeft()],
        },
    ];

    private static void BuyBasket(Journey journey)
    {
        journey.FromMap("CoinsButton", "ShowMoreButton", "featuredTab");
        journey.ScrollTo($"{Basket}/BuyButton", "StoreModal/List");
        journey.Follow($"{Basket}/BuyButton", "BasketModal/BuyButton", "StoreSheet/BuyButton", "SuccessBasket/Button");
        journey.Follow("StoreGacha/CloseButton");
    }

    private static void CollectAtMidnight(Journey journey)
    {
        journey.FromMap("CoinsButton", $"{Basket}/ClaimButton");
        // The errand starts at 23:30, so this lands at about 00:30: the claim is begun on one day
        // and collected on the next.
        journey.MoveClock(TimeSpan.FromHours(1));
        journey.Follow("BasketModal/CollectButton");
        journey.ClosePopups();
    }

    private static void RefillBeforeHelp(Journey journey)
    {
        AskForLives(journey);
        var lives = journey.Resolve<ILivesManager>();
        // Adding MaxLives is enough from any count, even zero. It has to come after asking and
        // before the clock moves, so that the help finds no life missing.
        lives.AddLife(new LivesData { Count = lives.MaxLives, Hidden = true });
        journey.MoveClock(s_helpTime);
    }

    private static void AskForLives(Journey journey)
    {
        journey.OpenTeamScreen();
        journey.WaitForChat();
        journey.Follow("Actions/AskLives");
        journey.Run(2);
    }
}
