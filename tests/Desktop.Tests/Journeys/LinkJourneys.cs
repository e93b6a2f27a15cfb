/*
 * Plays deep links through the running game and its local server, mostly to check that a gift is
 * paid exactly once whatever interrupts it. A link enters while the game runs, through OpenLink,
 * or with a start, through LaunchLink or StartWithLink. The server scripts IsLinkValid and
 * ConsumeLink then decide it, and the reward comes from the server's gift, not from the link's
 * text. MakeGift creates gifts in the server's world, and Ask calls the scripts directly as
 * another player. Tests that repeat a link call Settle before they count coins, because links are
 * worked off over several frames.
 */
using Engine.Devices;
using Engine.Drawing;
using Tilewind.App;
using Tilewind.App.Platform;
using Tilewind.Backend.Records.Account;
using Tilewind.DevTools.Journeys;
using Tilewind.LocalServer.Failures;
using Tilewind.LocalServer.Features;
using Tilewind.Meta.DiscoBalls;
using Tilewind.Services.Analytics;
using Tilewind.Services.Analytics.Clients;
using Tilewind.Services.DeepLinks;
using Tilewind.Services.DeepLinks.Sharing;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.Desktop.Tests.Journeys;

public class LinkJourneys
{
    /// <summary>
    /// The server knows this gift without a call to MakeGift. It pays WelcomeCoins and one bomb.
    /// </summary>
    private const string Welcome = "tilewind://gift?uid=welcome";
    private const string SettingsLink = "tilewind://modal?action=SettingsModal";
    private const int Coins = 1000;
    private const int WelcomeCoins = 200;

    /// <summary>
    /// Builds a new record on every read, so a change made by one test through "with" cannot reach
    /// another. The 1000 coins are the base of the sums asserted below.
    /// </summary>
    private static JourneyStart InTheHarbour => new() { LevelsWon = 11, Coins = Coins };

    [Fact]
    public void The_welcome_link_pays_once()
    {
        // The link is set as the launch link, so the claim modal has to come from the start
        // itself, without a call to OpenLink.
        using var journey = new Journey(InTheHarbour with { Prepare = static () => AppEvents.LaunchLink = Welcome });

        journey.WaitForModal(ModalsType.ClaimGift);
        journey.KeepPicture("gift-claim");
        journey.ClaimGift();
        // Keeps just the digits of the counter's text, so a group separator does not matter:
        // "1,200" is compared as "1200", which is 1000 + 200.
        Assert.Equal("1200", string.Concat(journey.Read("CoinsButton").Where(char.IsDigit)));

        journey.Quit();
        journey.StartWithLink(Welcome);
        // Without this wait the coins could be read while the repeated link is still undecided,
        // and a second payment would go unnoticed.
        Settle(journey);

        Assert.Equal(Coins + WelcomeCoins, journey.Coins);
        Assert.Equal(1, journey.Player.Inventory.GetBoosterAmount("bomb"));
    }

    [Fact]
    public void A_gift_opened_in_a_level_comes_in_the_harbour_with_its_texts_as_written_and_the_servers_reward()
    {
        // The gift is made and the boosters are counted before the level opens, so the later
        // checks compare differences and do not depend on what the player starts with.
        using var journey = new Journey(InTheHarbour);
        string link = MakeGift(journey, "regular=50,shovel=2");
        int shovels = journey.Player.Inventory.GetBoosterAmount("shovel");
        int bombs = journey.Player.Inventory.GetBoosterAmount("bomb");
        journey.OpenLevel();

        // Adds parameters that the stored gift does not have. The reward of 9999 must have no
        // effect, the title decodes to "<b>Hello there", and the 900 letters strain the layout of
        // the message.
        journey.OpenLink($"{link}&reward=regular:9999&title=%3Cb%3EHello+there&subtitle=For+you&message={new string('W', 900)}");
        journey.Run(2);
        // Nothing may be paid while the level is still open. The claim modal is expected after
        // leaving it.
        Assert.Equal(Coins, journey.Coins);
        journey.Tap("Menu");
        journey.Tap("Leave");

        journey.WaitForModal(ModalsType.ClaimGift);
        journey.KeepPicture("gift-long-message");
        journey.Tap("ClaimButton");
        // The opening bracket is expected as "<lt>", so the title's tag appears as plain
        // characters and does not turn the text bold.
        journey.WaitFor("<lt>b>Hello there");
        journey.KeepPicture("gift-reward");
        journey.ClosePopups();
        Assert.Equal((Coins + 50, shovels + 2), (journey.Coins, journey.Player.Inventory.GetBoosterAmount("shovel")));

        // A second gift with three kinds of reward adds to the first: 50 + 7 gives 57 coins and 2
        // + 1 gives 3 shovels, while the 3 bombs come from this gift alone.
        journey.OpenLink(MakeGift(journey, "regular=7,shovel=1,bomb=3"));
        journey.ClaimGift();
        journey.WaitForCoinCounter(Coins + 57);
        Assert.Equal(
            (shovels + 3, bombs + 3),
            (journey.Player.Inventory.GetBoosterAmount("shovel"), journey.Player.Inventory.GetBoosterAmount("bomb")));
    }

    /// <summary>
    /// Runs eleven rounds in one journey, so the balance grows by 10 each time and ends at 1110. A
    /// gift lost or paid twice breaks the sum in its own round.
    /// </summary>
    [Fact]
    public void Killed_at_any_moment_and_started_with_the_link_again_a_gift_is_paid_once()
    {
        using var journey = new Journey(InTheHarbour);
        long expected = Coins;
        // The counts lie close together at first and then spread out, so that the kill falls into
        // many different early steps of handling a link.
        foreach (int frames in (int[])[1, 2, 3, 4, 5, 6, 8, 10, 14, 20, 60])
        {
            // Every round needs a gift of its own, since one that is already consumed would pay
            // nothing.
            string link = MakeGift(journey, "regular=10");
            journey.ClosePopups();
            // Raises the event directly and steps an exact number of frames, which fixes the point
            // at which the game is killed.
            AppEvents.OpenLink(link);
            journey.Stage.Step(frames);
            journey.Kill();
            journey.StartWithLink(link);
            Settle(journey);

            // The frame count stands on both sides so that a failure names the round. The expected
            // sum is raised inside the assertion, so this line must run once per round.
            Assert.Equal((frames, expected += 10), (frames, journey.Coins));
        }
    }

    /// <summary>
    /// Each case loses the answers of one of the two scripts that a gift passes through, the check
    /// or the consumption.
    /// </summary>
    [Theory]
    [InlineData("/deeplinks/IsLinkValid")]
    [InlineData("/deeplinks/ConsumeLink")]
    public void With_a_lost_answer_a_gift_is_paid_once(string script)
    {
        using var journey = new Journey(InTheHarbour);
        // These errors are a consequence of the lost answers and are allowed beforehand, so that
        // they do not fail the journey.
        journey.AllowError("code=");
        journey.AllowError("Couldn't consume deeplink");
        journey.AllowError("already queued");
        journey.ClosePopups();
        journey.Faults.Always(Fault.AnswerLost, script);

        // The same link is opened under the fault, again after the fault is cleared, and once more
        // with a new start. All three together may pay 200 coins.
        journey.OpenLink(Welcome);
        journey.Run(40);
        journey.Faults.Clear();
        journey.ClosePopups();
        journey.OpenLink(Welcome);
        // Accepts either sign of progress, because the coins may already be there or the claim
        // modal may still be waiting for the player.
        journey.WaitUntil(() => journey.Coins > Coins || journey.Sees("ClaimGiftModal"), "the gift comes");
        journey.ClosePopups();
        journey.Quit();
        journey.StartWithLink(Welcome);
        Settle(journey);

        Assert.Equal(Coins + WelcomeCoins, journey.Coins);
    }

    [Fact]
    public void Offline_a_gift_says_so_and_comes_at_the_next_start_without_its_link()
    {
        using var journey = new Journey(InTheHarbour);
        // The connection goes before the game quits, so the next start is offline from its
        // beginning.
        journey.GoOffline();
        journey.Quit();

        journey.StartWithLink(Welcome);
        journey.WaitForModal(ModalsType.DeepLinkValidation);
        journey.KeepPicture("gift-waiting");
        journey.WaitFor("Your gift is waiting");
        // A kill leaves no orderly shutdown, so the waiting gift must already be stored. The start
        // that follows is given no link and can take the gift from that store alone.
        journey.Kill();
        journey.GoOnline();
        journey.Start();
        journey.ClaimGift();

        Assert.Equal(Coins + WelcomeCoins, journey.Coins);
    }

    /// <summary>
    /// Each entry pairs a link with part of the error it must report, or with null if it must be
    /// passed over without one. Ten of the thirteen entries expect an error.
    /// </summary>
    [Fact]
    public void Links_that_lead_nowhere_change_nothing_and_do_not_hold_up_the_next()
    {
        (string Link, string? Error)[] links =
        [
            ("tilewind://promo?action=give_reward&regular=999999", "not allowed"),
            ("tilewind://promo?action=GIVE_REWARD_via_popup&regular=999999", "not allowed"),
            ("tilewind://promo?action=ShowScreen&screen=Match3", "not allowed"),
            ("tilewind://modal?action=SettingsModal&screen=match", "not allowed"),
            ("tilewind://modal?action=give_reward&regular=999999", "not IDeepLinkAction"),
            ("tilewind://invite?from_uid=ada", "Can't find command for Invite"),
            ("tilewind://promo?action", "Couldn't generate deep link data"),
            ("tilewind://promo?x=1", "names no action"),
            ("tilewind://poishare?poi_uid=tower", "names no point of interest"),
            ("tilewind://gift", "it is empty"),
            ("tilewind://poishare?poi_uid=tower&from_uid=ada", null),
            ("tilewind://promo?action=unknown", null),
            ("tilewind://gift?uid=unknown&reward=regular:5", null),
        ];
        using var journey = new Journey(InTheHarbour);
        journey.ClosePopups();
        // Counts openings through the event, because one refused link also names SettingsModal.
        // The count must end at 1, from the good link alone.
        int openings = 0;
        journey.Modals.ModalShownType += type => openings += type == ModalsType.SettingsModal ? 1 : 0;

        foreach ((string link, string? error) in links)
        {
            // A link without an expected error registers its own text here. If it did report
            // something, the comparison of error counts below would still fail.
            journey.AllowError(error ?? link);
            AppEvents.OpenLink(link);
        }

        // This link is raised behind all the others, so its modal shows that none of them blocks
        // the queue.
        journey.OpenLink(SettingsLink);
        journey.WaitForModal(ModalsType.SettingsModal);
        Assert.Equal((Coins, ScreenType.EpisodeScreen), (journey.Coins, journey.Screen));
        Assert.Equal(links.Count(static link => link.Error is not null), journey.Stage.Errors.Count);
        // Losing a level and closing the popups gives a link that was held back another occasion
        // to appear before the openings are counted.
        journey.LoseLevel();
        journey.ClosePopups();

        Assert.Equal(1, openings);
        // Of the two poishare links, the one without from_uid ends in an error, which leaves one
        // to be recorded.
        Assert.Single(LocalAnalytics.Current.Attribution.Journal.Named(EventNames.PoiInstall));
    }

    [Fact]
    public void A_link_behind_a_gift_waits_until_the_gift_is_claimed()
    {
        using var journey = new Journey(InTheHarbour);
        journey.ClosePopups();

        // Both links are raised with no frame between them, so the second is waiting before the
        // gift has been shown.
        AppEvents.OpenLink(Welcome);
        AppEvents.OpenLink(SettingsLink);
        journey.WaitForModal(ModalsType.ClaimGift);
        journey.Run(2);
        journey.Tap("ClaimButton");
        journey.WaitForModal(ModalsType.CurrenciesRewardModal);
        journey.Run(3);
        // The tap in the middle of the screen dismisses the reward, and the settings link gets its
        // turn after that.
        journey.TapAt(GameScreen.Size / 2);

        journey.WaitForModal(ModalsType.SettingsModal);
        journey.ClosePopups();
        // Opening the same link again shows that the queue still accepts links after it has been
        // emptied.
        journey.OpenLink(SettingsLink);
        journey.WaitForModal(ModalsType.SettingsModal);
    }

    [Fact]
    public void A_restart_of_the_game_does_not_follow_the_launch_link_again()
    {
        using var journey = new Journey(InTheHarbour with { Prepare = static () => AppEvents.LaunchLink = SettingsLink });
        journey.WaitForModal(ModalsType.SettingsModal);

        // The old root is held here because its Destroyed flag tells when the restart has really
        // replaced the game.
        AppController root = journey.Game.Root;
        root.Restart(logout: false);
        journey.WaitUntil(() => root.Destroyed, "the game restarts");
        journey.WaitForScreen(ScreenType.Map);
        // Leaves time for a link that was wrongly followed again to open its modal before its
        // absence is checked.
        journey.Run(5);

        Assert.DoesNotContain(ModalsType.SettingsModal, journey.Modals.LastShownModals);
    }

    /// <summary>
    /// The server holds running totals and the player's save holds what was already paid. With 300
    /// saved and 500 on the server, 200 coins are due. Raising the total by 50 later pays 50 more,
    /// giving 1250.
    /// </summary>
    [Fact]
    public void An_operators_gifts_are_paid_by_their_increase_and_switches_are_applied()
    {
        using var journey = new Journey(InTheHarbour with
        {
            Save = static player => player.AdminGifts = new() { ["regular"] = 300 },
        });
        string id = journey.WaitForSignIn();
        journey.Server.Run(world =>
        {
            Progress.Gifts gifts = world.Feature<Progress>().GiftsOf(id);
            gifts.Totals = new() { ["regular"] = 500, ["sdb_toggle"] = 1, ["side_map_event_score"] = 9 };
            // The placeholder is expected to be replaced by the player's display name when the
            // gift is shown.
            gifts.Texts = new Progress.GiftTexts("For <NAME>", Message: null, RewardTitle: null);
        });

        journey.Restart();
        journey.WaitFor($"For {journey.Profile.DisplayName}");
        // The kill comes right after the gift appeared, and the new start must not pay the same
        // increase again.
        journey.Kill();
        journey.Start();
        Settle(journey);

        Assert.Equal(Coins + 200, journey.Coins);
        Assert.True(journey.Resolve<SdbManager>().SuperDiscoBallActive);

        journey.WaitForSignIn();
        journey.Server.Run(world => world.Feature<Progress>().GiftsOf(id).Add("regular", 50));
        journey.Restart();
        journey.WaitUntil(() => journey.Coins > Coins + 200, "the second increase is paid");
        journey.Kill();
        journey.Start();
        Settle(journey);
        Assert.Equal(Coins + 250, journey.Coins);
    }

    [Fact]
    public void The_server_gives_each_status()
    {
        using var journey = new Journey(InTheHarbour);
        var ada = new OtherPlayer(journey.Stage, "ada");
        var bob = new OtherPlayer(journey.Stage, "bob");
        ada.SignIn();
        bob.SignIn();
        // With MaxUses at 1, ada's successful check already takes the single use. Bob is therefore
        // refused before ada has consumed the link, and her own second consumption gives
        // AlreadyUsed.
        string once = MakeGift(journey, "regular=1", new Links.Limits { MaxUses = 1 });

        Assert.Equal(SocialLinkStatus.Success, Ask(ada, "IsLinkValid", once));
        Assert.Equal(SocialLinkStatus.MaxReached, Ask(bob, "IsLinkValid", once));
        Assert.Equal(SocialLinkStatus.Success, Ask(ada, "ConsumeLink", once));
        Assert.Equal(SocialLinkStatus.AlreadyUsed, Ask(ada, "ConsumeLink", once));
        Assert.Equal(SocialLinkStatus.NotFound, Ask(ada, "IsLinkValid", "tilewind://gift?uid=none"));
        Assert.Equal(SocialLinkStatus.Expired, Check(new Links.Limits { ExpiresAt = 1 }));
        Assert.Equal(SocialLinkStatus.WrongUser, Check(new Links.Limits { RecipientId = bob.ProfileId }));
        Assert.Equal(SocialLinkStatus.Success, Check(new Links.Limits { IsForNewPlayers = true }));
        // The same limit gave Success a moment ago. After two hours and another sign-in, ada no
        // longer counts as new.
        journey.MoveClock(TimeSpan.FromHours(2));
        ada.SignIn();
        Assert.Equal(SocialLinkStatus.NotFirstLogin, Check(new Links.Limits { IsForNewPlayers = true }));

        // A buddy gift that carries a reward of its own must be answered with a reason_code.
        string forged = $"tilewind://gift?feature=buddygift&uid={Guid.Empty}&from_uid={ada.ProfileId}&reward=regular:9";
        Assert.NotNull(ada.Script("/deeplinks/RegisterLink", new { url = forged, deeplink = forged })["reason_code"]);

        // Makes a new gift for every call, so that an earlier use cannot influence the status
        // under test.
        SocialLinkStatus Check(Links.Limits limits) => Ask(ada, "IsLinkValid", MakeGift(journey, "regular=1", limits));
    }

    [Fact]
    public void A_gift_card_is_shared_only_once_it_is_registered_and_names_its_sender_by_profile_id()
    {
        using var journey = new Journey(InTheHarbour);
        string id = journey.WaitForSignIn();
        journey.ClosePopups();
        journey.AllowError("code=");
        // Collects what the share callback reports: false for the attempt with the lost answer,
        // then true.
        List<bool> outcomes = [];

        journey.Faults.Always(Fault.AnswerLost, "/deeplinks/RegisterLink");
        Share();
        journey.WaitForModal(ModalsType.NoConnectionModal);
        // The clipboard must stay empty until the server has confirmed the registration, or the
        // player could pass on a link that does not work.
        Assert.Empty(Clipboard.Text);
        journey.Faults.Clear();
        journey.ClosePopups();
        Share();
        journey.WaitFor("Link copied");
        journey.KeepPicture("link-copied");
        journey.Tap("GENERIC_OK");
        journey.ClosePopups();

        Assert.Equal([false, true], outcomes);
        // The shared text puts the link on its last line, below the message.
        string link = Clipboard.Text.Split('\n')[^1];
        DeepLinkData read = DeepLinkFactory.GenerateFromUrl(link);
        Assert.StartsWith("tilewind://buddygift?feature=buddygift&uid=", link);
        // The name contains "&" and "=", which separate parameters in a link, so it comes back
        // whole only if it was escaped.
        Assert.Equal((id, "Tom & Jo=2"), (read.Params["from_uid"], read.Params["from_name"]));
        Assert.DoesNotContain(MultiDevice.GetUserId(), link);

        // Exchanging the sender's id in a registered link must keep the card from opening.
        journey.OpenLink(link.Replace(id, "somebody-else", StringComparison.Ordinal));
        Settle(journey);
        Assert.DoesNotContain(ModalsType.BuddyGiftCard, journey.Modals.LastShownModals);

        void Share() => journey.Resolve<ISocialLinks>()
            .ShareBuddyGiftLink("1", "pack", "A gift", "For you", "Tom & Jo=2", "avatar_toad", "FR", outcomes.Add);
    }

    [Fact]
    public void An_edited_gift_card_survives_a_quit_gives_its_original_pack_and_is_refused_to_a_third_player()
    {
        const string pack = "com.kitewren.qp.gift.premium";
        const int packCoins = 2000;
        using var journey = new Journey(InTheHarbour);
        var sender = new OtherPlayer(journey.Stage, "ada");
        sender.SignIn();
        string link = $"tilewind://buddygift?feature=buddygift&uid={Guid.Empty}&from_uid={sender.ProfileId}&iap_uid={pack}";
        // Registers the link with the premium pack. The copy opened below names another pack but
        // keeps the uid.
        sender.Script("/deeplinks/RegisterLink", new { url = link, deeplink = link });
        journey.ClosePopups();

        journey.OpenLink(link.Replace(pack, "com.kitewren.qp.boosters.bomb", StringComparison.Ordinal));
        journey.WaitForModal(ModalsType.BuddyGiftCard);
        // The link is not opened again after the restart, so the card has to return from what the
        // game kept.
        journey.Restart();
        journey.Tap("BuddyGiftCardModal/ActionButton");
        Settle(journey);

        // The 2000 coins belong to the registered pack, which shows that the edited pack name was
        // ignored.
        Assert.Equal(Coins + packCoins, journey.Coins);
        var third = new OtherPlayer(journey.Stage, "bob");
        third.SignIn();
        Assert.Equal(SocialLinkStatus.MaxReached, Ask(third, "IsLinkValid", link));
    }

    /// <summary>
    /// Returns the link of a new gift, with the reward written as "regular=50,shovel=2". It relies
    /// on Server.Run finishing the callback before it returns, because the link is assigned inside
    /// it.
    /// </summary>
    private static string MakeGift(Journey journey, string reward, Links.Limits? limits = null)
    {
        string link = "";
        journey.Server.Run(world => { link = world.Feature<Links>().MakeGift(reward, limits); });
        return link;
    }

    /// <summary>
    /// Sends just the uid from the link, so its other parameters have no influence on the status. A
    /// link without parameters or an answer without LinkStatus makes the test fail here.
    /// </summary>
    private static SocialLinkStatus Ask(OtherPlayer player, string script, string link) => (SocialLinkStatus)(int)player.Script(
        $"/deeplinks/{script}", new { uid = DeepLinkFactory.GetParamsFromUrl(link)!["uid"] })["LinkStatus"]!;

    /// <summary>Waits until every gift link is decided and consumed, and closes what it opened.</summary>
    private static void Settle(Journey journey)
    {
        // Resolved on each call, because the game may have been restarted since the last one. Both
        // lists must be empty together, as a link that has been executed may still have to be
        // consumed.
        var links = journey.Resolve<IDeepLinkManager>();
        journey.WaitUntil(
            () => links.PendingToBeExecutedDeepLinks.Count + links.PendingToBeConsumedDeepLinks.Count == 0, "no link is pending");
        journey.ClosePopups();
    }
}
