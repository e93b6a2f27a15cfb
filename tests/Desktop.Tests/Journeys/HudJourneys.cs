/*
 * Checks the map's surroundings: popups that open by themselves, side buttons, tabs, counters and
 * the blocks that keep them from getting in each other's way. The tests start a journey with a
 * chosen number of won levels and mostly close the first popups, so that the next modal or button
 * is caused by the test itself. Where timing matters, they first wait for a particular state, such
 * as a landing score or a blocked modal, and only then act. Two small helpers at the end feed the
 * HUD and the popup chain with an element that is always wanted.
 */
using System.Collections;
using System.Numerics;
using Engine.Devices;
using Engine.Drawing;
using Engine.Input;
using Engine.Loop;
using Engine.Ui;
using FBConfig;
using Tilewind.App;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Backend.BrainCloud;
using Tilewind.Config;
using Tilewind.DevTools.Journeys;
using Tilewind.Levels.Starting;
using Tilewind.Levels.Success;
using Tilewind.Meta.Flow;
using Tilewind.Meta.GameEvents.Sweepstakes;
using Tilewind.Meta.Hud;
using Tilewind.Meta.Hud.AutoPopups;
using Tilewind.Meta.Hud.BottomBar;
using Tilewind.Meta.Hud.Events;
using Tilewind.Meta.Wallet;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Modals.Messages;
using Tilewind.Ui.Screens;

namespace Tilewind.Desktop.Tests.Journeys;

public sealed class HudJourneys
{
    [Fact]
    public void The_next_day_brings_its_popups_but_no_old_tap()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = JourneyRanks.LevelsForTournament });
        journey.WaitForRanks();
        journey.AddWeeklyTrophies(150);
        journey.OpenLevel();
        journey.Win();
        journey.WaitFor<LevelSuccessBaseViewPresenter>();
        // The week passes while the success screen is still open, so the tournament is over by the
        // time the player returns to the map.
        journey.MoveClock(TimeSpan.FromDays(7));
        journey.LeaveLevel();

        // The final standings open in place of the level.
        journey.Tap("LevelButton");
        journey.WaitForModal(ModalsType.LeaderboardModal);
        journey.ClosePopups();
        journey.Resolve<IEventDispatcher>().Send<SweepstakesMilestoneReachedEvent>();

        List<ModalsType> shown = [];
        // Recording begins only after the earlier popups are closed, so the list holds just what
        // the next day brings.
        journey.Modals.ModalShownType += shown.Add;
        journey.Sleep(TimeSpan.FromDays(1));
        journey.WaitUntil(() => shown.Count > 0, "the first popup shows");
        journey.ClosePopups();

        Assert.Contains(ModalsType.DailyTasksModal, shown);
        // The tap on the level button was answered by the standings. It must not be kept and open
        // the start modal a day later.
        Assert.DoesNotContain(ModalsType.LevelStart, shown);
    }

    [Fact]
    public void Each_visit_of_the_map_brings_the_next_popups_in_their_order_and_no_more_than_three()
    {
        // The first visit of a scene belongs to its intro. Daily tasks follow their own introduction.
        ModalsType[][] visits =
        [
            [],
            [ModalsType.GenericInfoModal, ModalsType.GenericInfoModal, ModalsType.DailyTasksModal],
            [ModalsType.GenericInfoModal, ModalsType.DailyCollectInfo, ModalsType.GenericInfoModal],
        ];
        // Both intros are marked as unseen and the date is a fixed Monday, because the expected
        // popups depend on the intros and on the events of that day.
        using var journey = new Journey(new JourneyStart
        {
            LevelsWon = 62,
            HasSeenStreakIntro = false,
            HasSeenChallengeIntro = false,
            Date = new DateTimeOffset(2024, 5, 6, 12, 0, 0, TimeSpan.Zero),
        });
        foreach ((int visit, ModalsType[] expected) in visits.Index())
        {
            // The first visit is the start itself. Each later one is reached by winning a level.
            if (visit > 0)
                journey.WinLevels();

            List<ModalsType> shown = [];
            journey.Modals.ModalShownType += shown.Add;
            // Closing a popup lets the next one open, so this runs through the whole chain of the
            // visit while the list records it.
            journey.ClosePopups();
            // The handler belongs to this visit's list and has to be removed, or later visits
            // would go on filling it.
            journey.Modals.ModalShownType -= shown.Add;
            Assert.Equal(expected, shown);
        }
    }

    [Fact]
    public void Side_buttons_fill_both_columns_and_come_back_after_a_level()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 5 });
        journey.ClosePopups();
        List<SampleHudButton> buttons = [.. SampleHudButton.SlotUids.Select(uid => SampleHudButton.AddTo(journey, uid))];
        journey.Run(1);
        journey.KeepPicture("side-buttons");
        // As many different slot orders as buttons means that no two of them share a place.
        Assert.Equal(buttons.Count, buttons.Select(journey.Resolve<HudSlotsManager>().GetSlotOrder).Distinct().Count());

        journey.OpenLevel();
        Assert.DoesNotContain(buttons, static button => button.IsShown);
        journey.WinLevels();
        journey.ClosePopups();
        buttons.ForEach(button => journey.Tap(button._actionButton));
        journey.Run(1);

        // Exactly one tap each: a button that is covered by another would get none, and the one
        // above it would get two.
        Assert.All(buttons, static button => Assert.Equal(1, button.Taps));
    }

    [Fact]
    public void Holding_the_scene_while_a_score_lands_does_not_lose_the_buttons()
    {
        var monday = new DateTimeOffset(2024, 5, 6, 12, 0, 0, TimeSpan.Zero);
        using var journey = new Journey(
            new JourneyStart { LevelsWon = JourneyCompetitions.LevelsForCompetitions, Date = monday });
        journey.WaitForSignIn();
        journey.JoinCompetition(JourneyCompetitions.StarCup);
        journey.WinLevels();
        var hud = journey.Resolve<GenericHudManager>();
        // The hold must begin in the short time when the score blocks the HUD while the buttons
        // are still visible and the pointer works. Earlier or later it would test nothing special.
        journey.WaitUntil(() => hud.IsBlockedByOther && hud.IsHudVisible && UiPointer.Enabled, "a score lands on its button");

        journey.Hold(GameScreen.Size / 2, 0.6);
        journey.ClosePopups();

        Assert.True(journey.CanTap("MenuButton"));
    }

    [Fact]
    public void A_locked_tab_names_the_level_that_opens_it_and_takes_no_tap_from_the_next()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 5 });
        journey.ClosePopups();
        journey.Tap("TeamTab");
        journey.Run(0.5);
        journey.KeepPicture("locked-tab");

        // The label has to name level 25 for this tab. The cards tab below has to name 27.
        Assert.Contains(Sight.FindAll<UiText>(), static label => label.Text.Contains("25", StringComparison.Ordinal));
        Assert.Null(journey.Modals.CurrentActiveModal);

        // Follows while the first tab's message may still be up, to show that it does not swallow
        // the tap.
        journey.Tap("CardsTab");
        journey.Run(0.5);

        Assert.Contains(Sight.FindAll<UiText>(), static label => label.Text.Contains("27", StringComparison.Ordinal));
    }

    [Fact]
    public void Cards_that_were_never_loaded_need_the_internet_and_say_so()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 30 });
        // The journey quits and loses its connection before it starts again, so the new start has
        // had no chance to load the cards.
        journey.Quit();
        journey.GoOffline();
        journey.Start();
        journey.ClosePopups();
        journey.Tap("CardsTab");
        journey.WaitForModal(ModalsType.NoConnectionModal);

        Assert.NotEmpty(Sight.Find<NoConnectionModalViewPresenter>()!._message.Text);
    }

    [Fact]
    public void A_double_tap_on_the_gear_leaves_the_settings_open()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 5 });
        journey.ClosePopups();

        // The second tap comes while the settings are opening and must not close them again.
        journey.Tap("Menu/MenuButton", times: 2);
        journey.Run(1);

        Assert.True(journey.Modals.IsShowingModal(ModalsType.SettingsModal));
    }

    [Fact]
    public void A_required_update_is_announced_on_the_open_map()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 5 });
        journey.ClosePopups();
        // The entry goes straight into the running configuration and demands version 99.0, so the
        // announcement has to come without a restart.
        journey.Resolve<IConfig>().UpdateBrainCloudConfigOverrides(new Dictionary<string, BCGlobalPropertiesDataEntry>
        {
            ["update"] = new() { Name = nameof(GameUpdateConfig), Value = """{ "Android": { "MinRequiredVersion": "99.0" } }""" },
        });

        journey.WaitForModal(ModalsType.GenericModal);
        journey.KeepPicture("forced-update");
    }

    [Fact]
    public void A_popup_that_is_withdrawn_while_it_waits_ends_its_showing()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 5 });
        journey.ClosePopups();
        var modal = journey.Resolve<IModalsBuilder>().CreateModalView<ComingSoonModalController>(ModalsType.ComingSoon)!;
        // Blocking modals keeps the popup waiting in the queue. The fallback of 60 seconds is far
        // longer than the test needs, so the block does not lift by itself.
        journey.Resolve<IGenericModalsBlocker>().StartBlocking("Test", fallbackSeconds: 60);
        var showing = new AutoPopupShowing(new ModalHandler(modal), journey.Modals, journey.Resolve<IScreensManager>());
        Routine run = journey.Resolve<ICoroutineExecutor>().StartCoroutine(showing.Run(static () => { }))!;
        journey.Run(1);
        Assert.False(run.Done);

        // The popup is withdrawn before it has ever been shown, so no closing by the player can
        // end the wait.
        modal.Hide();
        journey.Run(1);

        // The showing must finish and also report a broken chain, which tells this end apart from
        // a popup that was shown and closed.
        Assert.True(run.Done && showing.IsChainBroken);
    }

    [Fact]
    public void Every_configured_popup_and_side_button_has_its_handler()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 5 });
        journey.ClosePopups();
        var config = journey.Resolve<IConfig>();
        IContext context = Sight.Find<GenericHudManager>()!.SceneObject.Add<RootServices>().Found!;

        IEnumerable<string?> popups = config.Get<AutoPopupPriorityConfig>()!.Values
            .SelectMany(static row => new AutoPopupScreenHandler(row).PriorityConfigs)
            .Select(static entry => entry.HandlerName);
        // Both sides are sorted and repeats are dropped, so the names must match both ways: a
        // handler without a row fails, and so does a row with an unknown handler.
        Assert.Equal(PriorityHandlerNames.All.Order(), popups.Distinct().Order());
        Assert.All(
            config.Get<HudAssetReferenceConfig>()!.Values,
            row => Assert.NotNull(context.CreateHudAssetReference(row.Handler!, row.Uid!)));
    }

    [Fact]
    public void A_side_button_whose_load_throws_does_not_keep_the_hud_loading()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 5 });
        journey.ClosePopups();
        journey.AllowError("Cannot cast cached asset");
        var hud = journey.Resolve<GenericHudManager>();

        // The icon is cached as a sprite, so loading it as a template throws.
        hud.SceneObject.Get<EventHudManager>()!.Add(new AlwaysWanted { AssetName = "airport_icon" });
        hud.RefreshHud();
        journey.Run(1);

        // If the exception left the loading state set, this would still be true after the run.
        Assert.False(hud.IsLoadingElements);
    }

    [Fact]
    public void The_reward_bubble_lifts_the_flow_buttons_until_a_second_tap_closes_it()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 5 });
        journey.ClosePopups();
        var buttons = journey.WaitFor<MapScreenCombinedFlowButtonsController>();
        // The position is taken before the bubble opens, so the closing tap goes to the place
        // where the player tapped first.
        Vector2 gift = buttons._nextMonumentRewardButton.Transform.Position.AsVector2();

        // The second round shows that closing the bubble leaves it ready to open again.
        for (int round = 0; round < 2; round++)
        {
            journey.Tap("SceneRewardButton");
            journey.Run(1);
            journey.KeepPicture("scene-reward-bubble");
            Assert.Equal(buttons._speechBubbleSortOrder, buttons._flowButtonsCanvas.Order);

            journey.TapAt(gift);
            journey.Run(1);
            Assert.Equal(buttons._defaultSortOrder, buttons._flowButtonsCanvas.Order);
        }

        journey.Tap("SceneRewardButton");
        journey.Run(1);
        // Closes the bubble in another way, by a tap on the level button. The start modal must
        // open and the buttons must go back to their usual order here too.
        journey.TapAt(buttons._levelFlowButton.Transform.Position.AsVector2());
        journey.WaitForModal(ModalsType.LevelStart);
        journey.Run(1);
        Assert.Equal(buttons._defaultSortOrder, buttons._flowButtonsCanvas.Order);
    }

    [Fact]
    public void Leaving_the_map_while_rewards_fly_lifts_the_block_on_modals()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 5 });
        journey.WinLevels();
        var blocker = journey.Resolve<IGenericModalsBlocker>();
        // Makes sure that the rewards really block modals at this moment. Without the block the
        // last assertion would hold for nothing.
        Assert.True(blocker.IsBlockedBy(GenericModalsBlocker.BlockingReason.LevelFX));

        // The level is started directly, because the start modal could not open while modals are
        // blocked.
        journey.Resolve<LevelStarter>().StartLevel("level7");
        journey.WaitUntil(() => journey.IsOn(ScreenType.Levels), "the level shows");

        Assert.False(blocker.IsBlockedBy(GenericModalsBlocker.BlockingReason.LevelFX));
    }

    [Fact]
    public void Coins_are_counted_up_although_a_star_flies_before_them()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 5, Coins = 100 });
        journey.ClosePopups();
        // The star is earned before the coins and both carry the same tag, so one call shows them
        // together with the star in front.
        journey.Resolve<IWalletManager>().TransactionController.MakeTransaction(
            new Transaction().AddTag(TransactionTag.Gift).Earn(WalletResources.HardCurrency, 1).Earn("regular", 50));
        journey.Resolve<IUIWalletManager>().VisualizeAllTransactionsWithTag(TransactionTag.Gift);

        journey.WaitUntil(() => journey.Sees("CoinsButton/Counted"), "the coins are counted");
        journey.Run(4);
        // The counter must end at 100 + 50 = 150.
        Assert.Equal("150", journey.Read("CoinsButton"));
    }

    [Fact]
    public void The_key_for_free_coins_does_nothing_for_a_player()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 5, Coins = 100 });
        journey.ClosePopups();
        journey.Press(Key.W);
        journey.Run(1);

        Assert.Equal(100, journey.Coins);
    }

    [Fact]
    public void A_start_from_the_icons_menu_is_answered_once()
    {
        using var journey = new Journey(new JourneyStart
        {
            LevelsWon = 5,
            Prepare = static () => AppShortcuts.LastPerformedId = QuickActionsManager.UninstallQuickActionId,
        });
        journey.WaitForScreen(ScreenType.EpisodeScreen);

        // The stored id becomes null when the shortcut is answered, so a later look finds nothing
        // to answer again.
        journey.WaitUntil(static () => AppShortcuts.LastPerformedId is null, "the help centre has opened");
        // Only the performed id is used up. The shortcut itself must stay in the icon's menu.
        Assert.True(AppShortcuts.Contains(QuickActionsManager.UninstallQuickActionId));
    }

    /// <summary>
    /// Asks for its asset whatever the context, so in its test only the failing load decides the
    /// outcome.
    /// </summary>
    private sealed class AlwaysWanted : IGenericHudDrivenAssetReference
    {
        public string AssetName { get; set; } = "";

        public bool ShouldBeInstantiated(IContext context) => true;
    }

    /// <summary>
    /// Reports success as soon as the modal is queued, not when it is visible. The showing that
    /// runs it must therefore notice by itself when the modal is withdrawn.
    /// </summary>
    private sealed class ModalHandler(ComingSoonModalController modal) : ModalPriorityHandlerBase
    {
        public override bool ShouldShow(ScreenType currentScreen) => true;

        public override IEnumerator Show(Action<bool> successCallback)
        {
            modal.ShowModal(ShowMode.Delayed);
            successCallback(true);
            yield break;
        }
    }
}
