/*
 * Plays the reward modal, the flights that carry its items to the counters and the reward bubble
 * in a running game, and compares what the player sees with what was booked. A reward passes
 * through two stages: Book makes a transaction under a tag, and the UI wallet later shows the
 * transactions of that tag, which moves the counter. ShownCoins reads the counter's side and
 * journey.Coins the balance, so the two can be compared. Announce ties both stages to the hiding
 * of a modal, and WaitForLanding bridges the time the flights take.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Input;
using Engine.Scene;
using Engine.Ui;
using Engine.Values;
using Tilewind.App.Messages;
using Tilewind.DevTools.Journeys;
using Tilewind.Levels.Starting;
using Tilewind.Meta.Flow;
using Tilewind.Meta.Hud.TopBar;
using Tilewind.Meta.Lives;
using Tilewind.Meta.Wallet;
using Tilewind.Meta.Wallet.Flights;
using Tilewind.Services.Ads;
using Tilewind.Ui.Effects.Paths;
using Tilewind.Ui.Modals;
using Tilewind.Ui.OverlayDialogs;
using Tilewind.Ui.Popups;
using Tilewind.Ui.Rewards;
using Tilewind.Ui.Screens;

namespace Tilewind.Desktop.Tests.Journeys;

public class RewardJourneys
{
    private const string Continue = "CurrenciesRewardModal/ContinueButton";

    /// <summary>
    /// Both modals are requested before the game runs on, so the second has to wait behind the
    /// first. The rewards are booked in the hide actions, so the sums also show that each action
    /// ran once: 100 + 250 + 75 = 425 coins.
    /// </summary>
    [Fact]
    public void Two_rewards_of_one_frame_follow_each_other_and_are_paid_once()
    {
        using Journey journey = StartInHarbour();
        // Read before anything is booked, because the starting stock is not set here and the last
        // check counts from it.
        int bombs = journey.Player.Inventory.GetBoosterAmount("bomb");
        List<string> calls = [];
        Announce(journey, new() { ["regular"] = 250, ["bomb"] = 2, ["life_inf"] = 30, ["shovel"] = 1 }, "first", calls);
        Announce(journey, new() { ["regular"] = 75 }, "second", calls);

        journey.WaitFor("250");
        journey.KeepPicture("reward-several");
        // Two taps may close one modal only. If the second one counted as well, the list below
        // would hold a repeated hide or one of the second reward.
        journey.Tap(Continue, times: 2);
        Assert.Equal(["first hide", "first post-hide"], calls);
        journey.WaitFor("75");
        journey.KeepPicture("reward-coins");
        // Escape takes the place of the button for the second reward and has to run the same hide
        // and post-hide actions.
        journey.Press(Key.Escape);
        WaitForLanding(journey);

        Assert.Equal(["first hide", "first post-hide", "second hide", "second post-hide"], calls);
        Assert.Equal((425, 425), (journey.Coins, ShownCoins(journey)));
        Assert.Equal(bombs + 2, journey.Player.Inventory.GetBoosterAmount("bomb"));
    }

    /// <summary>
    /// One reward is on show and another waits when a level opens. Both must still pay, 100 + 10 +
    /// 5 = 115, and four calls stand for a hide and a post-hide of each.
    /// </summary>
    [Fact]
    public void A_screen_change_loses_neither_the_shown_reward_nor_the_waiting_one()
    {
        using Journey journey = StartInHarbour();
        List<string> calls = [];
        Announce(journey, new() { ["regular"] = 10 }, "first", calls);
        Announce(journey, new() { ["regular"] = 5 }, "second", calls);
        journey.WaitFor("10");

        // The level starts while the modal is still unanswered; the button is tapped only after
        // the Levels screen has come.
        journey.Resolve<LevelStarter>().StartLevel("level6");
        journey.WaitForScreen(ScreenType.Levels);
        journey.Tap(Continue);
        WaitForLanding(journey);

        Assert.Equal(4, calls.Count);
        Assert.Equal((115, 115), (journey.Coins, ShownCoins(journey)));
    }

    [Fact]
    public void Endless_lives_reach_the_counter_which_answers_a_tap_although_it_is_full()
    {
        using Journey journey = StartInHarbour();
        // The icon and its sprite are kept from before the gift, because the change is recognised
        // by the sprite no longer being this one.
        UiImage heart = journey.WaitFor<LivesTopBarWidget>()._livesIcon;
        Sprite? plainHeart = heart.Sprite;
        Announce(journey, new() { ["life_inf"] = 30 }, "gift", calls: []);
        journey.Tap(Continue);
        WaitForLanding(journey);

        journey.WaitUntil(() => heart.Sprite != plainHeart, "the heart is the endless one");
        journey.KeepPicture("endless-lives");
        Assert.False(journey.Sees("LIVES_FULL"));
        journey.Tap("LivesButton");
        journey.WaitForModal(ModalsType.Store);
        journey.KeepPicture("endless-lives-store");
        // The gift was 30 and the countdown is already running, so the text begins with 29 and the
        // rest is left open. The plain number of lives gives way to this timer.
        Assert.StartsWith("29:", journey.Read("LivesBalance/UnlimitedTime"));
        Assert.False(journey.Sees("LivesBalance/Value"));
    }

    /// <summary>
    /// Doubling changes the view model itself, from 120 to 240, and sets its Doubled flag. No hide
    /// action is passed, so this test books nothing and checks the view model instead of the coins.
    /// </summary>
    [Fact]
    public void A_video_doubles_a_reward_once()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 18 });
        journey.ClosePopups();
        var reward = new CurrenciesRewardViewModel
        {
            RewardDict = new() { ["regular"] = 120 },
            AdPlacement = VideoAdManager.PopcornLootBox,
        };
        // The modal is kept because it is set up and shown twice, to see that nothing of the first
        // offer clings to the second.
        var modal = journey.Resolve<IModalsBuilder>()
            .CreateModalView<CurrenciesRewardModalController>(ModalsType.CurrenciesRewardModal)!;
        modal.SetupInitialParams(reward, onHide: null);
        modal.ShowModal();
        journey.WaitFor("120");
        journey.KeepPicture("reward-video-offer");

        journey.Tap("CurrenciesRewardModal/AdButton");
        journey.WatchVideo();
        journey.WaitFor("240");

        Assert.False(journey.Sees("CurrenciesRewardModal/AdButton"));
        journey.Tap(Continue);
        Assert.Equal((true, 240), (reward.Doubled, reward.RewardDict["regular"]));

        // This set-up takes a bare dictionary without an ad placement, so the reused modal must no
        // longer offer a video.
        modal.SetupInitialParams(new() { ["regular"] = 70 }, headerTextId: null, onHide: null);
        modal.ShowModal();
        journey.WaitFor("70");
        Assert.False(journey.Sees("CurrenciesRewardModal/AdButton"));
    }

    [Fact]
    public void A_reward_with_a_custom_gift_and_a_subtitle_shows_all_its_items()
    {
        using Journey journey = StartInHarbour();
        string[] uids = ["bomb", "shovel", "linecrush", "lightningstrike", "vertical", "horizontal", "life", "hard"];
        var reward = new CurrenciesRewardViewModel
        {
            RewardDict = uids.ToDictionary(static uid => uid, static _ => 2),
            SubtitleText = "ALL_LEVELS_WON_TITLE",
            SubtitleTextActiveState = true,
            RewardViewOverride = new RewardViewOverride { Icon = "chest" },
        };
        // Booked under the same tag that ShowReward receives, and before it, so that the
        // transactions exist when the items are to fly.
        Book(journey, reward.RewardDict, TransactionTag.Gift);
        bool hasLanded = false;
        journey.Resolve<IModalsBuilder>().ShowReward(
            reward, journey.Resolve<IUIWalletManager>(), TransactionTag.Gift, onLanded: () => hasLanded = true);

        journey.WaitUntil(() => Sight.FindAll<GenericRewardItem>().Count() == uids.Length, "all items show");
        journey.KeepPicture("reward-chest");
        journey.Tap(Continue);
        journey.WaitUntil(() => hasLanded, "the items have landed");
        // The callback may come before the item objects are gone, so the game runs on a little
        // before they are looked for.
        journey.Run(0.1);

        Assert.Empty(Sight.FindAll<GenericRewardItem>());
    }

    /// <summary>
    /// The gifts of 50 and 25 are held back, while the hidden transaction of 5 counts at once: 100
    /// + 5 = 105. Showing the tag adds 75 and gives 180.
    /// </summary>
    [Fact]
    public void Counters_show_a_change_only_when_its_screen_asks_for_it()
    {
        using Journey journey = StartInHarbour();
        var wallet = journey.Resolve<IUIWalletManager>();
        List<string> shown = [];
        // Keeps the amounts of each showing as text. The blank at the end of the expected
        // "regular:75 " belongs to that text.
        wallet.CurrenciesVisualizationStartedEvent += (amounts, _) => shown.Add(amounts.ToString());

        Book(journey, new() { ["regular"] = 50 }, TransactionTag.Gift);
        Book(journey, new() { ["regular"] = 25 }, TransactionTag.Gift);
        journey.Resolve<IWalletManager>().TransactionController
            .MakeTransaction(new Transaction().Earn("regular", 5).SetIsHidden(true));
        Assert.Equal(105, ShownCoins(journey));
        wallet.VisualizeAllTransactionsWithTag(TransactionTag.Gift);
        // The first request has used up the tag's transactions, so this one must neither raise the
        // event again nor add the 75 twice.
        wallet.VisualizeAllTransactionsWithTag(TransactionTag.Gift);
        WaitForLanding(journey);
        Assert.Equal(180, ShownCoins(journey));
        Assert.Equal(["regular:75 "], shown);

        // A life spent openly is in the counter's figure straight away, without a request by tag.
        journey.Resolve<ILivesManager>().SpendLife(hidden: false);
        Assert.Equal(4, wallet.GetDeltaFreeBalance("life"));
    }

    /// <summary>
    /// The second showing queues behind the first, so the counter goes from 100 to 150 to 157. A
    /// tag without transactions has nothing to wait for, and its callback comes ahead of both.
    /// </summary>
    [Fact]
    public void Showings_wait_for_each_other_and_hold_their_amounts_back_until_they_fly()
    {
        using Journey journey = StartInHarbour();
        var wallet = journey.Resolve<IUIWalletManager>();
        List<string> landed = [];
        Book(journey, new() { ["regular"] = 50 }, "first");
        Book(journey, new() { ["regular"] = 7, ["bomb"] = 1 }, "second");
        wallet.VisualizeAllTransactionsWithTag("first", animCallback: () => landed.Add("first"));
        wallet.VisualizeAllTransactionsWithTag("second", animCallback: () => landed.Add("second"));
        wallet.VisualizeAllTransactionsWithTag("nothing", animCallback: () => landed.Add("nothing"));
        Assert.Equal(100, ShownCoins(journey));

        // An amount joins the counter when its coins set off, not when they land: at 150 the
        // callback of "first" has not run yet.
        journey.WaitUntil(() => ShownCoins(journey) == 150, "the first coins fly");
        Assert.Equal(["nothing"], landed);
        WaitForLanding(journey);

        Assert.Equal(["nothing", "first", "second"], landed);
        Assert.Equal(157, ShownCoins(journey));
        // Once the last showing is over, no hold on the modals may be left behind.
        Assert.False(journey.Resolve<IGenericModalsBlocker>().IsBlocked());
    }

    [Fact]
    public void An_interruption_lands_the_running_showing_and_the_waiting_one()
    {
        using Journey journey = StartInHarbour();
        var wallet = journey.Resolve<IUIWalletManager>();
        int landed = 0;
        foreach (string tag in new[] { "first", "second" })
        {
            Book(journey, new() { ["regular"] = 50, ["shovel"] = 1 }, tag);
            wallet.VisualizeAllTransactionsWithTag(tag, animCallback: () => landed++);
        }

        // Gives the first showing time to begin, so that the event meets one that runs and one
        // that waits.
        journey.Run(0.1);
        var messages = journey.Resolve<IEventDispatcher>();
        messages.TriggerEvent(messages.GetMessage<LevelRewardInterruptionEvent>());
        // A few steps instead of WaitForLanding: the event itself has to finish both showings, 100
        // + 50 + 50 = 200, and flights that merely ran their course would come too late.
        journey.Stage.Step(3);

        Assert.Equal((2, 200), (landed, ShownCoins(journey)));
        Assert.Empty(Sight.FindAll<GenericFlyingCurrencyItem>());
    }

    /// <summary>
    /// Without a flight, the event, the counter and the callback must still come out as they do
    /// with one: 30 announced, 100 + 30 = 130 shown, and the showing complete.
    /// </summary>
    [Theory]
    [InlineData("the path is blocked")]
    [InlineData("the change does not fly")]
    public void Coins_reach_the_counter_without_a_flight(string reason)
    {
        using Journey journey = StartInHarbour();
        var wallet = journey.Resolve<IUIWalletManager>();
        // One flag drives both settings, so that each case has a single obstacle. True blocks the
        // path while icons are wanted; false leaves the path free and turns the icons off in the
        // transaction.
        bool isBlocked = reason == "the path is blocked";
        ((TransformDrivenPathHolder)TransformDrivenPathsRegister.GetPathHolder(FlightPaths.Coins)!).Init(() => isBlocked);
        long announced = 0;
        bool isComplete = false;
        wallet.CurrenciesVisualizationStartedEvent += (amounts, _) => announced += amounts["regular"];

        journey.Resolve<IWalletManager>().TransactionController.MakeTransaction(
            new Transaction().Earn("regular", 30).AddTag("gift").SetIsShowFlyingIcons(isBlocked));
        wallet.VisualizeAllTransactionsWithTag("gift", animCallback: () => isComplete = true);
        journey.Stage.Step(3);

        Assert.Equal((30, 130, true), (announced, ShownCoins(journey), isComplete));
    }

    /// <summary>
    /// The targets lie near a corner and near the left edge, where a bubble centred on its target
    /// could stick out. The first bubble has no text and the second has some, so both sizes are
    /// fitted.
    /// </summary>
    [Fact]
    public void Reward_bubbles_stay_inside_the_screen_and_a_tap_closes_the_latest()
    {
        using Journey journey = StartInHarbour();
        Rect screen = Rect.Between(Vector2.Zero, GameScreen.Size);
        Vector2[] places = [screen.Max - new Vector2(40), new(60, screen.Height / 2)];
        foreach ((int index, Vector2 place) in places.Index())
        {
            // The dialog takes a transform and not a position, so an empty object serves as the
            // thing to point at.
            var target = new SceneObject("Target", journey.Resolve<PopupManager>().Transform, ui: true);
            target.Transform.Position = new Vector3(place, 0);
            journey.Resolve<IOverlayDialogManager>().ShowOverlayDialog(new OverlayDialogConfig
            {
                TargetTransform = target.Transform,
                TextToDisplay = index == 0 ? "" : "EARN_STARS_MESSAGE",
                RewardToDisplay = new() { ["regular"] = 500, ["bomb"] = 1, ["shovel"] = 2, ["life_inf"] = 15 },
            });
            journey.KeepPicture($"reward-bubble-{index}");

            // Single also demands that the first bubble is gone when the second one stands. Two
            // opposite corners inside the screen mean that the whole upright box is inside.
            UiRect body = Assert.Single(Sight.Named("Bubble/Body"));
            Assert.True(screen.Contains(body.ToScreen(body.Rect.Min)) && screen.Contains(body.ToScreen(body.Rect.Max)));
        }

        // The right edge at half height, away from the second target at the left, so the tap does
        // not land on what the bubble points at.
        journey.TapAt(new Vector2(screen.Width - 30, screen.Height / 2));
        journey.Run(0.5);
        Assert.Null(Sight.Find<RewardInfoController>());
    }

    /// <summary>
    /// The 100 coins are the base of the sums in the tests. Popups are closed first so that none
    /// stands before the modal a test opens.
    /// </summary>
    private static Journey StartInHarbour()
    {
        var journey = new Journey(new JourneyStart { LevelsWon = 5, Coins = 100 });
        journey.ClosePopups();
        return journey;
    }

    /// <summary>
    /// The balance as the counters show it. It leaves out tagged transactions that have not been
    /// shown yet, so it can lag behind journey.Coins.
    /// </summary>
    private static long ShownCoins(Journey journey) => journey.Resolve<IUIWalletManager>().GetDeltaFreeBalance("regular");

    /// <summary>
    /// Looks the wallet component up again at each poll. It ends at once when nothing is being
    /// shown, so whatever starts the showing has to come first.
    /// </summary>
    private static void WaitForLanding(Journey journey) =>
        journey.WaitUntil(static () => !Sight.Find<UIWalletManager>()!.IsVisualizing, "all rewards have landed");

    /// <summary>
    /// Changes the balance but not the counter, which follows when the same tag is passed to
    /// VisualizeAllTransactionsWithTag.
    /// </summary>
    private static void Book(Journey journey, Dictionary<string, int> reward, string tag) =>
        journey.Resolve<IWalletManager>().TransactionController.MakeTransaction(new Transaction().Earn(reward).AddTag(tag));

    /// <summary>Books the reward only in the on-hide action, as some features do.</summary>
    private static void Announce(Journey journey, Dictionary<string, int> reward, string name, List<string> calls)
    {
        var modal = journey.Resolve<IModalsBuilder>()
            .CreateModalView<CurrenciesRewardModalController>(ModalsType.CurrenciesRewardModal)!;
        // The modal hands over the skipped value when it hides, and it is passed on unchanged to
        // the showing.
        modal.SetupInitialParams(new CurrenciesRewardViewModel { RewardDict = reward }, skipped =>
        {
            calls.Add(name + " hide");
            // Booking has to come before the showing, which looks for transactions under this tag.
            // The name serves as the tag, so two announced rewards are shown apart.
            Book(journey, reward, name);
            journey.Resolve<IUIWalletManager>().VisualizeAllTransactionsWithTag(name, skipped);
        });
        // Logged apart from the hide, so that a test can check that it follows the hide and comes
        // before the next reward's.
        modal.SetOnPostHide(() => calls.Add(name + " post-hide"));
        modal.ShowModal();
    }
}
