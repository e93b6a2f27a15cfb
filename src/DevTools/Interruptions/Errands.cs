using Tilewind.DevTools.Journeys;
using Tilewind.DevTools.Tours;
using Tilewind.Ui.Modals;

namespace Tilewind.DevTools.Interruptions;

/// <summary>The errands that the <see cref="InterruptionCheck"/> interrupts, and what they may amount to then.</summary>
internal static class Errands
{
    /// <summary>The errand that the tests run.</summary>
    public const string Short = "purchase";

    private const string CoinPack = "com.kitewren.qp.packs.gold";

    private static readonly Errand.Alternative s_levelLeft = new(
        "An attempt counts from its first move: it costs a life, the boosters on the board and the streaks.",
        static journey => LeaveLevelAfterMove(journey, []));

    private static readonly string[] s_boosters = ["bomb", "linecrush"];

    public static IReadOnlyList<Errand> All { get; } =
    [
        new("first cards", new JourneyStart { LevelsWon = 25 }, static journey => journey.WinLevels())
        {
            Alternatives = [s_levelLeft],
        },
        new("boosters", new JourneyStart { LevelsWon = 30, Save = GiveBoosters }, static journey =>
        {
            journey.EnterLevelWith(s_boosters);
            journey.Win();
            journey.LeaveLevel();
        })
        {
            Alternatives = [s_levelLeft with { Walk = static journey => LeaveLevelAfterMove(journey, s_boosters) }],
        },
        new("news", new JourneyStart { LevelsWon = 27 }, static journey =>
        {
            journey.ClosePopups();
            journey.OpenPromotion("promo_news");
            journey.Follow("RewardButton");
        }),
        new(Short, new JourneyStart { LevelsWon = 12 }, static journey =>
        {
            journey.OpenStore();
            journey.BuyInStore(CoinPack);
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
        new("daily question", new() { LevelsWon = JourneyTrivia.LevelsForDailyTrivia, HasDailyTrivia = true }, static journey =>
        {
            journey.FromMap("CoinsButton", "StoreModal/GoButton");
            journey.AnswerQuestion(isCorrect: true);
            journey.LeaveAnswer();
        }),
        new("scene", new JourneyStart { LevelsWon = 15, Stars = 15 }, static journey =>
        {
            journey.OpenConstruction();
            journey.Tap("BatchBuildButton");
            journey.WaitUntil(() => journey.Modals.IsShowingModal(ModalsType.CurrenciesRewardModal), "the reward shows", 120);
            journey.Follow("CurrenciesRewardModal/ContinueButton", "NextEpisodeButton");
        }),
    ];

    private static void GiveBoosters(Formats.Messages.Save.PBPlayer save)
    {
        foreach (string uid in s_boosters)
            save.Inventory!.Boosters![uid] = 5;
    }

    private static void LeaveLevelAfterMove(Journey journey, string[] boosters)
    {
        journey.EnterLevelWith(boosters);
        journey.Swap();
        journey.WaitForBoard();
        journey.Follow("Menu", "Leave", "Leave");
        journey.LeaveLevel();
    }

    extension(Journey journey)
    {
        /// <summary>Ticks boosters in the start modal and plays.</summary>
        private void EnterLevelWith(string[] boosters)
        {
            journey.FromMap("LevelButton");
            foreach (string uid in boosters)
                journey.Tap($"StartLevelModal/{uid}");

            journey.Tap(journey.WaitFor<Levels.Starting.StartLevelViewPresenter>()._playButton);
            journey.WaitForBoard();
        }
    }
}
