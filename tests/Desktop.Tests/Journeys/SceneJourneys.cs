/*
 * Plays the building of scenes as a player would, from the won star through the built task and the
 * reward for a finished scene to the next scene, the journal and the side map. Each test starts
 * its own journey from a chosen save, taps controls by name, lets time run and then compares the
 * screen with the player's state. Time moves only when the journey is told to run or wait, so the
 * pauses between taps are part of what is tested. The constants describe the first scene, and the
 * expected sums rest on them; tests that build that scene in one go share StartBuildingHarbour.
 */
using Engine.Content;
using Engine.Drawing;
using Engine.Ui;
using FBConfig;
using Tilewind.Config;
using Tilewind.DevTools.Journeys;
using Tilewind.Formats.Messages.Save;
using Tilewind.Levels.Starting;
using Tilewind.Meta.Episodes;
using Tilewind.Meta.Episodes.Scenes;
using Tilewind.Player;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Widgets.Texts;

namespace Tilewind.Desktop.Tests.Journeys;

public sealed class SceneJourneys
{
    private const string Harbour = "airport";
    private const int HarbourTasks = 8;
    /// <summary>
    /// Stars for all tasks of the scene together. A journey that starts with exactly this many has
    /// none left when the scene is done.
    /// </summary>
    private const int HarbourCost = 15;
    /// <summary>
    /// Paid once, when the last task of the scene is finished.
    /// </summary>
    private const int HarbourCoins = 300;

    [Fact]
    public void A_won_star_lands_and_builds_a_task_that_outlasts_a_restart()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 5, Stars = 1, Coins = 100 });
        journey.ClosePopups();
        journey.KeepPicture("map");
        journey.WinLevels();
        journey.KeepPicture("map-rewards");
        journey.ClosePopups();
        // One star from the start and one from the level just won.
        Assert.Equal("2", journey.Read("StarsButton"));
        Assert.True(journey.Coins > 100);
        Assert.Equal($"{journey.Coins}", journey.Read("CoinsButton"));

        journey.OpenConstruction();
        journey.KeepPicture("construction");
        // The second tap must not pay again: the stars go from 2 to 1 and a single task is built.
        journey.Tap("task_1", times: 2);
        journey.Run(1.5);
        journey.KeepPicture("building");
        journey.Run(4);
        journey.KeepPicture("built");
        journey.Restart();
        journey.ClosePopups();

        Assert.Equal(["airport_task_1"], journey.BuiltTasks(Harbour));
        Assert.Equal("1", journey.Read("StarsButton"));
    }

    [Fact]
    public void Each_task_that_others_wait_for_has_a_name()
    {
        using var journey = new Journey();
        IEnumerable<string> awaited = journey.Resolve<IConfig>().Get<SceneTaskConfig>()!.Values
            .Select(static task => task.Name!)
            .Where(static name => name != "photograph");

        // A task named "bakery", for instance, needs the text id SCENE_TASK_BAKERY.
        Assert.All(awaited, name => Assert.Contains($"SCENE_TASK_{name.ToUpperInvariant()}", journey.Phrasebook.Ids));
    }

    [Fact]
    public void The_guides_of_the_first_map_speak_only_after_the_rewards_have_landed()
    {
        using var journey = new Journey();
        journey.WinLevels();
        var blocker = journey.Resolve<IGenericModalsBlocker>();

        // A bubble counts as speaking once its scale is above zero, so the wait ends at the very
        // start of its appearance. If the rewards were still landing then, the LevelFX reason
        // would still be set at the check below.
        journey.WaitUntil(
            static () => Sight.FindAll<EpisodeSpeechBubble>().Any(static bubble => bubble.Transform.LocalScale.X > 0),
            "a guide speaks");
        journey.Run(0.3);
        journey.KeepPicture("first-map");

        Assert.False(blocker.IsBlockedBy(GenericModalsBlocker.BlockingReason.LevelFX));
    }

    [Fact]
    public void A_tap_on_the_leaving_bar_opens_nothing_after_the_building()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 5, Stars = 2 });
        journey.ClosePopups();
        // The button is looked up while it can still be tapped. After BuildButton its bar is
        // leaving, so the tap below goes to the object kept here instead of searching for it
        // again.
        UiRect levelButton = Sight.Named("LevelButton").First(Sight.CanBeTapped);

        journey.Tap("BuildButton");
        journey.Stage.Tap(levelButton.SceneObject);
        journey.Tap("ExitButton");
        // Gives a modal that was wrongly asked for time to show up before the check.
        journey.Run(2);

        Assert.Null(journey.Modals.CurrentActiveModal);
    }

    [Fact]
    public void A_pin_without_stars_leads_to_the_next_level_and_one_that_is_not_ready_builds_nothing()
    {
        // One task is already built and two stars are in hand: task_5 still waits for other tasks,
        // task_2 can be paid for, and after it the stars no longer suffice for task_3.
        using var journey = new Journey(new JourneyStart { LevelsWon = 5, Stars = 2, Save = JourneyScenes.Built((Harbour, 1)) });
        journey.OpenConstruction();
        journey.KeepPicture("pins");
        journey.Tap("task_5");
        journey.Run(0.5);
        journey.KeepPicture("not-ready");
        Assert.Contains(Sight.FindAll<UiText>(), static label => label.Text == "First: bakery, post office");
        Assert.Null(journey.Modals.CurrentActiveModal);
        journey.Run(3);

        journey.Tap("task_2");
        journey.Run(6);
        journey.Tap("task_3");
        journey.WaitForModal(ModalsType.NotEnoughStarsModal);
        journey.Tap("NotEnoughStarsModal/CloseButton");
        journey.WaitFor("ExitButton");
        journey.Run(2);
        journey.KeepPicture("pins-again");
        // The same modal is opened twice because it has two ways out: closing it leads back to the
        // pins, continuing leads to the start of the next level.
        journey.Tap("task_3");
        journey.WaitForModal(ModalsType.NotEnoughStarsModal);
        journey.Tap("ContinueButton");
        journey.WaitFor<StartLevelViewPresenter>();

        Assert.Equal(["airport_task_1", "airport_task_2"], journey.BuiltTasks(Harbour));
    }

    /// <summary>
    /// Both rows must end with the same stars, coins and items, so skipping may neither lose the
    /// pay nor double it.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_scene_built_in_one_go_pays_once_and_leads_on_to_the_next(bool skips)
    {
        using Journey journey = StartBuildingHarbour();
        int lineBreakers = journey.Player.Inventory.GetBoosterAmount("linecrush");
        if (skips)
            journey.Tap("SkipButton");

        // The limit is set high because without the skip all the tasks are played out before the
        // photograph.
        journey.WaitUntil(() => journey.Modals.IsShowingModal(ModalsType.SnapshotTaskModal), "the photograph is taken", 90);
        journey.Run(1.2);
        journey.KeepPicture("photograph");
        journey.WaitForModal(ModalsType.CurrenciesRewardModal);
        journey.Run(3);
        journey.KeepPicture("scene-reward");
        // With 15 levels won the cards are not open yet, so the label names the level that opens
        // them. The packs must be in the inventory all the same, as checked further down.
        Assert.Equal("Opens at level 27", journey.Read("WaitingCards"));
        // The condition acts as well as checks: each round taps the middle of the screen and runs
        // half a second, so the reward is taken however many taps it needs.
        journey.WaitUntil(
            () =>
            {
                journey.TapAt(GameScreen.Size / 2);
                journey.Run(0.5);
                return !journey.Modals.IsShowingModal(ModalsType.CurrenciesRewardModal);
            },
            "the reward is taken");
        journey.Run(6);
        journey.KeepPicture("scene-complete");
        // The atlas is kept from the finished scene while its pages are still in use, so that the
        // same pages can be checked for release once the next scene has replaced it.
        Atlas harbour = journey.WaitFor<EpisodeSceneView>().Atlas!;
        Assert.DoesNotContain(harbour.Pages, static page => page.IsReleased);
        journey.Tap("NextEpisodeButton");
        journey.Run(0.4);
        journey.KeepPicture("journey");
        journey.ClosePopups();
        journey.Run(3);
        journey.KeepPicture("next-scene");

        Assert.Equal("paris", journey.Player.CurrentEpisodeScene);
        Assert.All(harbour.Pages, static page => Assert.True(page.IsReleased));
        // All 15 stars are spent, and the coins went from 0 to 300, which rules out a second
        // payment.
        Assert.Equal((0, HarbourCoins), (journey.Stars, journey.Coins));
        Assert.Equal($"{HarbourCoins}", journey.Read("CoinsButton"));
        journey.WaitUntil(() => journey.CanTap("LevelButton"), "the map can be used");
        Assert.Equal(lineBreakers + 1, journey.Player.Inventory.GetBoosterAmount("linecrush"));
        Assert.Equal(3, journey.Player.Inventory.GetItemCount("cardpack"));

        // The stars stand at 0 here, so 3 are added; the first task of the next scene costs one
        // and leaves 2, with the coins untouched.
        journey.Resolve<IPlayerManager>().AddStar(3);
        journey.OpenConstruction();
        journey.Tap("task_1");
        journey.Run(6);
        Assert.Equal((2, HarbourCoins), (journey.Stars, journey.Coins));
        Assert.Equal(["paris_task_1"], journey.BuiltTasks("paris"));
    }

    [Fact]
    public void A_link_to_a_level_during_the_photograph_leaves_nothing_of_the_scene_over_the_board()
    {
        using Journey journey = StartBuildingHarbour();
        journey.WaitUntil(() => journey.Modals.IsShowingModal(ModalsType.SnapshotTaskModal), "the photograph is taken", 90);
        // The link asks for the next level while the photograph is still up. The reward has to be
        // taken first, and the start modal is then used on top of the completed scene.
        journey.OpenLink("tilewind://modal?action=continue_level_flow");
        journey.Tap("CurrenciesRewardModal/ContinueButton");
        journey.WaitFor("NextEpisodeButton");

        journey.Tap("StartLevelModal/Play");
        journey.WaitForBoard();
        Assert.False(journey.Sees("NextEpisodeButton"));
        journey.Win();
        journey.LeaveLevel();
        journey.ClosePopups();

        // The player has moved on to the next scene although NextEpisodeButton was never tapped.
        Assert.Equal("paris", journey.Player.CurrentEpisodeScene);
        Assert.True(journey.CanTap("LevelButton"));
    }

    /// <summary>
    /// The times spread the kill from the first moment of the building to long after its start, so
    /// that it can hit different steps of paying, building and rewarding.
    /// </summary>
    [Theory]
    [InlineData(0.1)]
    [InlineData(2)]
    [InlineData(7)]
    [InlineData(30)]
    public void A_kill_while_building_loses_no_star_and_pays_no_scene_twice(double seconds)
    {
        using Journey journey = StartBuildingHarbour();
        journey.Run(seconds);
        journey.Kill();
        journey.Start();
        journey.ClosePopups();

        // The journey started with exactly the cost of the scene, so the stars left must equal the
        // cost that remains, wherever the kill came. With tasks worth 4 stars built, 11 are left,
        // there are no coins and the scene is still the harbour; with nothing left to pay, the
        // stars are 0, the coins 300 and the scene is paris.
        int left = journey.Resolve<IEpisodeTaskManager>().GetRemainingSceneCost(Harbour);
        Assert.Equal(left, journey.Stars);
        Assert.Equal(left == 0 ? HarbourCoins : 0, journey.Coins);
        Assert.Equal(left == 0 ? "paris" : Harbour, journey.Player.CurrentEpisodeScene);
    }

    [Fact]
    public void The_journal_replays_a_finished_scene_and_leads_back()
    {
        // The coins start at 0 so that a replay which paid the reward again would show in the last
        // check.
        using var journey = new Journey(
            new JourneyStart { LevelsWon = 20, Coins = 0, Save = JourneyScenes.Built((Harbour, HarbourTasks), ("paris", 2)) });
        journey.ClosePopups();
        journey.Tap("JournalTab");
        journey.WaitForModal(ModalsType.ZazevovozizModal);
        journey.Run(1);
        journey.KeepPicture("journal");
        journey.Tap("ViewButton");
        // The postcard can be tapped only when the replay has ended, which makes the button the
        // sign to wait for.
        journey.WaitUntil(() => journey.CanTap("PostcardButton"), "the replay is over", 60);
        journey.Run(1);
        journey.KeepPicture("replay");
        journey.Tap("PostcardButton");
        journey.WaitForModal(ModalsType.ZazevovozizSnapshotModal);
        journey.Run(1);
        journey.KeepPicture("postcard");
        journey.Tap("CloseButton");
        journey.Tap("ExitButton");
        journey.WaitForModal(ModalsType.ZazevovozizModal);
        journey.ClosePopups();

        // The replay showed the harbour, so the scene on display has to be set back to the current
        // one.
        Assert.Equal("paris", journey.Resolve<IEpisodicScenesManager>().UICurrentSceneUid);
        Assert.Equal((2, 0), (journey.BuiltTasks("paris").Count, journey.Coins));
        Assert.True(journey.CanTap("LevelButton"));
    }

    [Fact]
    public void From_a_side_map_the_journal_leads_back_there_and_stays_closed_on_the_main_map()
    {
        using var journey = new Journey(
            new JourneyStart { LevelsWon = 70, Save = JourneyScenes.Built((Harbour, HarbourTasks), ("paris", 2)) });
        journey.ClosePopups();
        journey.Tap("EndOfContentButton");
        journey.EnterSideMap();

        journey.Tap("JournalTab");
        journey.Tap("ViewButton");
        journey.WaitUntil(() => journey.CanTap("PostcardButton"), "the replay is over", 60);
        journey.Tap("ExitButton");
        journey.WaitForScreen(ScreenType.SideMapScreen);
        journey.ClosePopups();

        // The second way out of the journal goes to the construction of the current scene. Leaving
        // it must also end on the side map and not on the main one.
        journey.Tap("JournalTab");
        journey.Tap("BuildButton");
        journey.WaitFor("ExitButton");
        journey.Run(1.5);
        journey.Tap("task_3");
        journey.Tap("NotEnoughStarsModal/CloseButton");
        journey.Tap("ExitButton");
        journey.WaitForScreen(ScreenType.SideMapScreen);
        journey.ClosePopups();

        // Only the first modal is kept, since ClosePopups may go through several. The handler is
        // added after the journal was last used, so its earlier showings don't count.
        ModalsType? opened = null;
        journey.Modals.ModalShownType += modal => opened ??= modal;
        // Single fails unless exactly one of the two tabs is there.
        journey.Tap(Sight.Controls().Single(static control => control.Name is "HomeTab" or "BackTab"));
        journey.WaitForScreen(ScreenType.EpisodeScreen);
        journey.ClosePopups();
        Assert.NotEqual(ModalsType.ZazevovozizModal, opened);
    }

    [Fact]
    public void The_gear_answers_while_rewards_fly_and_a_lost_level_is_offered_again()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 5 });
        journey.WinLevels();
        // The tap comes straight after the win, without a wait for the rewards. The star must be
        // counted even so.
        journey.Tap("MenuButton");
        journey.WaitForModal(ModalsType.SettingsModal);
        journey.ClosePopups();
        Assert.Equal("1", journey.Read("StarsButton"));

        journey.OpenLevel();
        journey.Lose();
        journey.WaitUntil(
            () =>
            {
                journey.Run(1);
                // Looked for before the close button, because otherwise the offered level itself
                // could be closed and the wait would go on.
                if (Sight.Find<StartLevelViewPresenter>() is not null)
                    return true;

                if (journey.CanTap("CloseButton"))
                    journey.Tap("CloseButton");

                return false;
            },
            "the level is offered again");
        journey.LeaveLevel();
        journey.Run(3);
        Assert.Null(journey.Modals.CurrentActiveModal);
    }

    [Fact]
    public void The_last_star_finishes_the_last_scene_and_the_map_stays_usable()
    {
        // Only the last task of the last scene is missing, and the star for it comes from the
        // level won next.
        Action<PBPlayer> save = JourneyScenes.Built((Harbour, HarbourTasks), ("paris", 8), ("oasis", 8), ("aurora", 7));
        using var journey = new Journey(new JourneyStart { LevelsWon = 69, Save = save });
        journey.WinLevels();
        // Read after the win, so that the coins of the level itself don't mix with the 500 of the
        // scene.
        long coins = journey.Coins;
        int bombs = journey.Player.Inventory.GetBoosterAmount("bomb");
        journey.OpenConstruction();
        journey.Tap("task_8");
        journey.WaitForModal(ModalsType.SceneCompletionModal);
        journey.ClosePopups();
        journey.KeepPicture("all-done");

        Assert.Equal((0, coins + 500), (journey.Stars, journey.Coins));
        Assert.Equal(bombs + 2, journey.Player.Inventory.GetBoosterAmount("bomb"));
        Assert.Equal(4, journey.Resolve<IEpisodeTaskManager>().GetCompletedScenesCount());
        journey.Tap("MenuButton");
        journey.WaitForModal(ModalsType.SettingsModal);
    }

    /// <summary>
    /// Returns as soon as the batch has been started, so callers choose how far the building gets.
    /// The caller owns the journey and must dispose it.
    /// </summary>
    private static Journey StartBuildingHarbour()
    {
        var journey = new Journey(new JourneyStart { LevelsWon = HarbourCost, Stars = HarbourCost, Coins = 0 });
        journey.OpenConstruction();
        journey.KeepPicture("batch");
        journey.Tap("BatchBuildButton");
        return journey;
    }
}
