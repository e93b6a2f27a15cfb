/*
 * Plays the card collection through its screens: packs reveal cards, duplicates turn into tokens,
 * tokens into wild cards, wild cards into missing cards, and full sets pay coins. Start opens a
 * journey past the intro, with a save that Owning and MakeSeen can fill; tests that need the intro
 * or another level count build the Journey themselves. Reward books amounts and then shows them,
 * WatchReveal sits through the cards that follow, and Badge reads the notifier. Bookings take
 * effect before the screens that show them, so starting values have to be read before an amount is
 * earned.
 */
using System.Numerics;
using Engine.Content;
using Engine.Input;
using Engine.Testing;
using FBConfig;
using Tilewind.Config;
using Tilewind.Core.Culling;
using Tilewind.DevTools.Journeys;
using Tilewind.Formats.Messages.Save;
using Tilewind.Meta.Collection;
using Tilewind.Meta.Collection.Cards;
using Tilewind.Meta.Collection.Sets;
using Tilewind.Meta.Flow;
using Tilewind.Meta.Wallet;
using Tilewind.Services.Notifiers;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Rewards;
using Tilewind.Ui.Screens;

namespace Tilewind.Desktop.Tests.Journeys;

public class CollectionJourneys
{
    private const string FirstSet = "collection_set_1";
    /// <summary>
    /// The ninth card of the first set. Packs do not bring it, so the set can be filled only with a
    /// wild card.
    /// </summary>
    private const string EpicCard = "card_tall_ship";

    /// <summary>
    /// The cards that packs bring in the first set. The order matters because tests own the first
    /// few: the first four give 10 tokens each as duplicates, and the two rare ones, worth 40 each,
    /// come after them.
    /// </summary>
    private static readonly string[] s_drawnCards =
    [
        "card_lighthouse", "card_sailboat", "card_anchor", "card_gull",
        "card_crab", "card_lifebuoy", "card_compass", "card_bottle",
    ];

    [Fact]
    public void The_intro_deals_three_cards_and_the_first_visit_leads_to_them()
    {
        // The intro is not skipped here. The level won below unlocks the collection and brings the
        // intro up.
        using var journey = new Journey(new JourneyStart { LevelsWon = 25 });

        // What was won while the collection was locked has waited for it.
        journey.Earn(new() { [CollectionManager.CardPackUId] = 1, [CollectionManager.WildCardTokenUId] = 30 });
        // Both stay at zero while the collection is locked, although the pack and the tokens were
        // booked.
        Assert.Equal((0, 0), (journey.OwnedCards, journey.Collection.WildCardTokenAmount));
        journey.OpenLevel();
        journey.Win();
        journey.LeaveLevel();

        journey.WaitForModal(ModalsType.GenericInfoModal);
        journey.KeepPicture("collection-intro");
        journey.Press(Key.Escape);
        WatchReveal(journey, "collection-first-cards");
        journey.Run(3);
        // Three cards from the intro and one from the waiting pack make four, all of them new and
        // so on the badge. The 30 waiting tokens arrive unchanged.
        Assert.Equal((4, 4, 30), (journey.OwnedCards, Badge(journey), journey.Collection.WildCardTokenAmount));
        Assert.Equal(0, journey.Player.Inventory.GetItemCount(CollectionManager.CardPackUId));

        journey.OpenCollection();
        journey.WaitFor("FirstVisit/Pointer");
        journey.KeepPicture("collection-first-visit");
        journey.Tap("FirstVisit");
        journey.WaitForModal(ModalsType.GenericTutorialModal);
        journey.Run(4);
        journey.KeepPicture("collection-info");
        journey.Press(Key.Escape);
        journey.WaitFor("FirstVisit/Pointer");
        journey.Tap("FirstVisit");
        journey.WaitForModal(ModalsType.CollectionContentModal);
        journey.KeepPicture("collection-set");
        journey.Press(Key.Escape);
        journey.Run(1);
        // Opening the set marks its cards as seen, which takes the badge from 4 to 0.
        Assert.Equal(0, Badge(journey));

        // Another tab opens its page also while a set is open above this one.
        journey.Tap("CollectionMainModal/Card");
        journey.WaitForModal(ModalsType.CollectionContentModal);
        journey.Tap("JournalTab");
        journey.WaitForModal(ModalsType.ZazevovozizModal);
        Assert.False(journey.Modals.IsShowingModal(ModalsType.CollectionContentModal));
    }

    [Fact]
    public void A_reward_reveals_its_cards_before_its_coins_fly_and_duplicates_become_tokens()
    {
        using Journey journey = Start(Owning(s_drawnCards[..4]));
        // Has to come before Reward, which books the coins at once and not when they fly.
        long coins = journey.Coins;

        Reward(journey, new() { ["regular"] = 50, [CollectionManager.CardPackUId] = 8 });
        journey.WaitForModal(ModalsType.CurrenciesRewardModal);
        journey.KeepPicture("collection-reward");
        journey.Tap("CurrenciesRewardModal/ContinueButton");
        WatchReveal(journey, "collection-duplicates");
        journey.Run(6);

        // Four of the eight cards were owned, so four are new and four are duplicates: 4 x 10 = 40
        // tokens.
        Assert.Equal((8, 40), (journey.OwnedCards, journey.Collection.WildCardTokenAmount));
        Assert.Equal(coins + 50, journey.Coins);
        Assert.Equal(0, journey.Player.Inventory.GetItemCount(CollectionManager.CardPackUId));

        // Now all of them are duplicates, two of which are rare.
        journey.Earn(new() { [CollectionManager.CardPackUId] = 8 });
        // Six common cards give 60 and two rare ones 80, so the 40 tokens grow to 180.
        Assert.Equal((8, 40 + (6 * 10) + (2 * 40)), (journey.OwnedCards, journey.Collection.WildCardTokenAmount));
    }

    [Fact]
    public void A_link_that_closes_a_reward_reveals_its_cards_before_those_of_the_next()
    {
        using Journey journey = Start();
        Reward(journey, new() { [CollectionManager.CardPackUId] = 2 });
        journey.WaitForModal(ModalsType.CurrenciesRewardModal);
        // Asked for while the first reward is still open, so two packs of cards, 2 and 3, are
        // waiting when the link arrives.
        Reward(journey, new() { [CollectionManager.CardPackUId] = 3 });

        journey.OpenLink("tilewind://modal?action=SettingsModal");
        journey.WaitForModal(ModalsType.CardsRewardModal);
        journey.Tap("CurrenciesRewardModal/ContinueButton");
        // Two separate screens are expected, first with 2 cards and then with 3. One screen of 5
        // would mean that the rewards were mixed.
        foreach (int cards in new[] { 2, 3 })
        {
            // The button can be tapped once the reveal is through, so waiting for it comes before
            // counting and tapping.
            journey.WaitUntil(() => journey.CanTap("CardsRewardScreen/ContinueButton"), "the cards are revealed");
            Assert.Equal(cards, Sight.FindAll<CardRewardItem>().Count());
            journey.Tap("CardsRewardScreen/ContinueButton");
            journey.Run(1);
        }

        // Nothing may be left over to be revealed on a later occasion.
        Assert.False(journey.Collection.HasHiddenCards);
        journey.Tap("SettingsModal/CloseButton");
    }

    [Fact]
    public void Two_rewards_reveal_the_cards_of_their_own_packs()
    {
        using Journey journey = Start();
        Reward(journey, new() { [CollectionManager.CardPackUId] = 2 });
        journey.Run(1);
        Reward(journey, new() { [CollectionManager.CardPackUId] = 3 });

        // Both rewards are booked before the first is closed, so all 5 cards are already there.
        // Each reveal must still show just its own share.
        foreach (int cards in new[] { 2, 3 })
        {
            journey.Tap("CurrenciesRewardModal/ContinueButton");
            journey.WaitForModal(ModalsType.CardsRewardModal);
            Assert.Equal(cards, Sight.FindAll<CardRewardItem>().Count());
            journey.WaitUntil(() => journey.CanTap("CardsRewardScreen/ContinueButton"), "the cards are revealed");
            journey.Tap("CardsRewardScreen/ContinueButton");
        }
    }

    [Theory]
    [InlineData("JournalTab")]
    [InlineData("CollectionMainModal/CloseButton")]
    public void The_choice_for_a_wild_card_does_not_follow_to_another_page(string way)
    {
        using Journey journey = Start(Owning(s_drawnCards));
        journey.Earn(new() { [CollectionManager.WildCardUId] = 1 });
        journey.OpenCollection();
        journey.Run(3);
        // The point is worked out beforehand, because the two taps below have to follow each other
        // directly.
        Vector2 exit = TestStage.MiddleOf(Sight.Named(way).First());

        // Taps the stage at fixed points with no Run between them, so the player leaves the page
        // while the choice for the wild card is still on its way.
        journey.Stage.Tap(TestStage.MiddleOf(Sight.Named("WildCardButton/Button").First()));
        journey.Stage.Tap(exit);
        journey.Run(3);

        Assert.False(journey.Modals.IsShowingModal(ModalsType.WildCardUseModal));
    }

    /// <summary>
    /// An empty pack count must change nothing. Twelve cards fill the eight that can be drawn and
    /// leave four duplicates, worth between 4 x 10 and 4 x 40 tokens, depending on how many are
    /// rare.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(12, 8, 4)]
    public void Every_card_of_a_pack_is_drawn(int pack, int owned, int leastDuplicates)
    {
        using Journey journey = Start();

        journey.Earn(new() { [CollectionManager.CardPackUId] = pack });

        Assert.Equal(owned, journey.OwnedCards);
        Assert.InRange(journey.Collection.WildCardTokenAmount, leastDuplicates * 10, leastDuplicates * 40);
        // However many packs are opened, the epic card stays missing.
        Assert.False(journey.Collection.IsCollected(EpicCard, out _));
    }

    [Fact]
    public void A_wild_card_buys_the_epic_card_and_the_full_set_is_paid_once()
    {
        using Journey journey = Start(Owning(s_drawnCards));
        long coins = journey.Coins;
        journey.Earn(new() { [CollectionManager.WildCardTokenUId] = 230 });

        journey.OpenCollection();
        // Opening the collection is what turns the saved tokens into wild cards and announces
        // them.
        journey.WaitForModal(ModalsType.WildCardRewardModal);
        journey.Run(3);
        journey.KeepPicture("collection-wild-card");
        journey.Tap("ContinueButton");
        journey.Tap("WildCardButton/Button");
        journey.WaitForModal(ModalsType.WildCardUseModal);
        journey.Tap(journey.WaitFor<CardRewardItem>());
        journey.KeepPicture("collection-wild-card-use");
        journey.Tap("Use");
        journey.Run(2.5);
        journey.KeepPicture("collection-wild-card-turned");
        journey.Tap("Claim");
        journey.WaitForModal(ModalsType.GenericTutorialModal);
        journey.Run(4);
        journey.KeepPicture("collection-complete");
        journey.Press(Key.Escape);
        journey.WaitForModal(ModalsType.CurrenciesRewardModal);
        // Restarts while the reward is still on the screen. The coins must have been booked by
        // then, and the set must not offer its claim again.
        journey.Restart();
        journey.OpenCollection();
        journey.KeepPicture("collection-claimed");

        Assert.False(journey.Sees("Claim"));
        // WildCardTokenAmount also counts wild cards at hand, each at TokensPerWildCard. The end
        // state is two wild cards and 30 loose tokens.
        int tokens = 30 + (2 * CollectionManager.TokensPerWildCard);
        Assert.Equal((coins + 500, 9, tokens), (journey.Coins, journey.OwnedCards, journey.Collection.WildCardTokenAmount));
        Assert.Equal(1, Badge(journey)); // The new card. None is left for the two wild cards.
    }

    [Fact]
    public void A_wild_card_can_become_a_card_of_any_open_set_and_the_second_full_set_is_paid_too()
    {
        const string secondSet = "collection_set_2";
        // Eight cards of the second set. The missing one is card_sushi, which the wild card has to
        // become.
        string[] tastes = ["croissant", "pizza", "taco", "gelato", "pretzel", "dumplings", "mint_tea", "cake_stand"];
        using var journey = new Journey(new JourneyStart
        {
            LevelsWon = 38,
            Coins = 0,
            Save = Owning([.. s_drawnCards, EpicCard]) + (player =>
            {
                // Joined delegates run in order, so Owning has already created the sets and cards
                // that these lines change. Put first, they would meet collections that are not
                // there yet. Claimed keeps the first set from being paid again.
                player.CollectionSets![0].Claimed = true;
                player.CollectionCards![secondSet] = MakeSeen(secondSet, tastes.Select(static name => "card_" + name));
            }),
        });
        journey.SkipCollectionIntro();
        journey.Earn(new() { [CollectionManager.WildCardTokenUId] = CollectionManager.TokensPerWildCard });
        journey.Earn(new() { [CollectionManager.WildCardUId] = 1 });
        // One wild card comes from the tokens and one directly. The cards of the save are marked
        // as seen and add nothing.
        Assert.Equal(2, Badge(journey));
        journey.OpenCollection();
        journey.WaitForModal(ModalsType.WildCardRewardModal);
        journey.Run(3);
        journey.Tap("ContinueButton");
        journey.Tap("WildCardButton/Button");
        journey.WaitForModal(ModalsType.WildCardUseModal);

        // The list holds more than one set, so the card is brought into view before it is tapped.
        journey.ScrollTo("Sushi", "WildCardUseModal/Sets");
        journey.Tap("Sushi");
        journey.KeepPicture("collection-wild-card-sets");
        journey.Tap("Use");
        journey.Run(2.5);
        Assert.True(journey.Collection.IsCollected("card_sushi", out _));
        journey.Tap("Claim");
        journey.WaitForModal(ModalsType.GenericTutorialModal);
        journey.Run(4);
        journey.Press(Key.Escape);
        journey.WaitForModal(ModalsType.CurrenciesRewardModal);

        // Two wild cards at first, one used for the sushi card, and two more with the full set:
        // three.
        const int wildCards = 2 - 1 + 2;
        int tokens = wildCards * CollectionManager.TokensPerWildCard;
        // The journey starts with 0 coins, so 600 is the payment of the second set alone.
        Assert.Equal((600, tokens), (journey.Coins, journey.Collection.WildCardTokenAmount));
        NotifierWidget wildCardBadge = Sight.Find<CollectionMainModalViewPresenter>()!._wildCardNotifierWidget;
        // The badge on the button shows whole wild cards, here 3, and not tokens.
        Assert.Equal($"{wildCards}", wildCardBadge._notificationText!.Text);
        // The set claimed in the save counts along with the new one, and the profile must agree
        // with the collection.
        Assert.Equal((2, 2), (journey.Profile.SetsCompleted, journey.Collection.GetCompletedSetsCount()));
    }

    [Fact]
    public void All_cards_fill_the_album_although_another_set_is_to_come()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 70 });
        journey.SkipCollectionIntro();
        // Takes the card ids from the tables, so the test follows them when a set changes its
        // cards. The tables come from the running journey, which is why the cards are not put into
        // a save.
        ILookup<string, string> cards = journey.Resolve<IConfig>().Get<CollectionCardsConfig>()!.Values
            .ToLookup(static card => card.SetUid!, static card => card.Uid);
        foreach (IGrouping<string, string> set in cards)
            journey.Player.CollectionCards[set.Key] = MakeSeen(set.Key, set);

        journey.OpenCollection();
        journey.KeepPicture("collection-full");

        CollectionMainModalViewPresenter album = Sight.Find<CollectionMainModalViewPresenter>()!;
        // Six sets of nine cards are 54. The set that is still to come must not raise either
        // total.
        Assert.Equal(("6/6", "54/54"), (album._setsProgressText.Text, album._cardsProgressText.Text));
    }

    [Fact]
    public void A_drag_from_a_row_scrolls_the_list_and_opens_nothing()
    {
        using Journey journey = Start(Owning(s_drawnCards[..5]));
        journey.OpenCollection();
        journey.KeepPicture("collection-sets");

        journey.Drag("Sets", new Vector2(0, 700));
        journey.Run(2);
        journey.KeepPicture("collection-sets-end");

        // Includes the queue, as a tap taken from the drag might leave a modal waiting that is not
        // yet visible.
        Assert.False(journey.Modals.IsShowingModal(typeof(CollectionContentModalController), includingQueue: true));
        Assert.True(journey.Sees("Coming soon"));
        // Without a wild card the same button leads to the explanation and not to the choice of a
        // card.
        journey.Tap("WildCardButton/Button");
        journey.WaitForModal(ModalsType.WildCardModal);
        journey.KeepPicture("collection-wild-card-info");
    }

    [Fact]
    public void Cards_open_offline_and_outlast_a_quit_in_their_reveal()
    {
        using Journey journey = Start(Owning(s_drawnCards[..1]));
        journey.GoOffline();
        journey.OpenCollection();
        // The row with the largest Y is taken as the first set, in which the lighthouse is tapped
        // next.
        journey.Tap(Sight.FindAll<CollectionSetItem>().MaxBy(static row => row.Transform.Position.Y)!);
        journey.WaitForModal(ModalsType.CollectionContentModal);
        journey.Tap("Lighthouse");
        journey.Run(1);
        journey.KeepPicture("collection-card");
        journey.ClosePopups();

        // One reward may bring its packs in several transactions.
        journey.Earn(new() { [CollectionManager.CardPackUId] = 5 });
        journey.Earn(new() { [CollectionManager.CardPackUId] = 3 });
        // The task is not awaited, because the test quits in the middle of the reveal. The 5 and 3
        // cards must come up together as 8.
        _ = journey.Collection.ShowCardsRewardScreenAsync(null, null);
        journey.WaitForModal(ModalsType.CardsRewardModal);
        journey.WaitUntil(() => Sight.FindAll<CardRewardItem>().Count() == 8, "all cards are revealed");
        journey.Restart();

        // The cards belong to the player from the moment the packs are earned, so quitting before
        // the reveal ends loses none.
        Assert.Equal(8, journey.OwnedCards);
    }

    [Fact]
    public void Card_pictures_are_released_on_low_memory_and_after_a_level_but_not_while_they_show()
    {
        using Journey journey = Start(Owning(s_drawnCards[..1]));
        // The cast gives access to LoadedSetCount, which the release check below needs.
        var resources = (CollectionResourceManager)journey.Resolve<ICollectionResourceManager>();
        journey.OpenCollection();

        // The first warning also disposes of hidden screens, which releases the pictures whatever is open.
        MemoryAdviceApi.OnLowMemory();
        // Loaded after the first warning, so that the second one meets pictures in use by an open
        // screen.
        Atlas cards = LoadCards();
        MemoryAdviceApi.OnLowMemory();
        Assert.False(IsReleased());

        journey.ClosePopups();
        MemoryAdviceApi.OnLowMemory();
        Assert.True(IsReleased());

        // The local functions share this variable. It needs a fresh atlas, or the check after the
        // level would look at pages that are already released.
        cards = LoadCards();
        journey.WinLevels();
        journey.ClosePopups();
        Assert.True(IsReleased());

        // Both halves are needed: the manager must have let go of the set, and the pages
        // themselves must be released.
        bool IsReleased() => resources.LoadedSetCount == 0 && cards.Pages.All(static page => page.IsReleased);

        Atlas LoadCards()
        {
            Task<Atlas?> loading = resources.LoadCardsAtlas(FirstSet);
            // Waiting through the journey keeps the game running while the pictures load. Result
            // is read after completion, so it does not block.
            journey.WaitUntil(() => loading.IsCompleted, "the card pictures are loaded");
            return loading.Result!;
        }
    }

    [Fact]
    public void A_tap_during_the_flow_is_answered_again_after_the_intro_has_played()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 25 });
        // The first win plays the intro, so that the second one meets a flow without it.
        journey.WinLevels();
        journey.ClosePopups();
        Assert.False(journey.Collection.ShouldShowIntro);

        journey.WinLevels();
        bool isAnswered = false;
        var screens = journey.Resolve<IScreensManager>();
        // Makes sure that the request below falls into a running flow; otherwise it could be
        // answered at once and prove nothing.
        Assert.True(((IFlowScreenController)screens.GetCurrentController()!).IsFlowInProgress);
        screens.RunThroughFlow(() => isAnswered = true);

        journey.WaitUntil(() => isAnswered, "the stored tap is answered");
    }

    /// <summary>
    /// Closing the popups last leaves the map free for the first tap of a test. Without a save the
    /// player owns no cards.
    /// </summary>
    private static Journey Start(Action<PBPlayer>? save = null)
    {
        var journey = new Journey(new JourneyStart { LevelsWon = 26, Save = save });
        journey.SkipCollectionIntro();
        journey.ClosePopups();
        return journey;
    }

    /// <summary>
    /// Replaces the sets and cards of the save, so anything to be added must run after it. The set
    /// counts as seen and does not raise the badge.
    /// </summary>
    private static Action<PBPlayer> Owning(string[] cards) => player =>
    {
        player.CollectionSets = [new PBCollectionSet { Id = FirstSet, IsNewStateSeen = true }];
        player.CollectionCards = new() { [FirstSet] = MakeSeen(FirstSet, cards) };
    };

    /// <summary>
    /// Marked as seen, so that the badge counts just what a test brings itself. An amount of 1
    /// means that the next copy is a duplicate.
    /// </summary>
    private static List<PBCollectionCard> MakeSeen(string set, IEnumerable<string> cards) =>
        [.. cards.Select(uid => new PBCollectionCard { Id = uid, SetId = set, Amount = 1, IsSeen = true })];

    private static int Badge(Journey journey) => journey.Resolve<GameNotificationManager>().GetCollectionNotifier().GetStatus();

    private static void Reward(Journey journey, Dictionary<string, int> amounts)
    {
        // The booking comes first and the modal merely shows it. Coins, cards and tokens have
        // therefore changed before the player taps anything.
        journey.Earn(amounts);
        journey.Resolve<IModalsBuilder>().ShowReward(
            new CurrenciesRewardViewModel { RewardDict = amounts },
            journey.Resolve<IUIWalletManager>(),
            TransactionTag.Collection,
            ShowMode.Immediate);
    }

    private static void WatchReveal(Journey journey, string picture)
    {
        journey.WaitForModal(ModalsType.CardsRewardModal);
        // Gives the cards time to turn over, so that the picture shows them all and the button
        // accepts the tap.
        journey.Run(10);
        journey.KeepPicture(picture);
        journey.Tap("ContinueButton");
    }
}
