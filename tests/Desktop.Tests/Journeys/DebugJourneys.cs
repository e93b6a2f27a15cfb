/*
 * Operates the debug tools by tapping and typing as a tester would, then checks the effect on the
 * game's services, the local server, the disk or the screen. Most tests begin with Start, which
 * gives three won levels and the debug switch; the others build a start of their own for events,
 * team chat or the absence of the switch. Panels are opened from the hud and left by Back, and
 * PassLevels and SetCoins follow the same path, so they can be chained. Work that ends later, such
 * as uploads, sign-in or video loading, is awaited with WaitUntil or WaitFor before anything is
 * asserted.
 */
using Engine.Devices;
using Engine.Input;
using Engine.Scene;
using Engine.Testing;
using Engine.Ui;
using Engine.Ui.Controls;
using FBConfig;
using Tilewind.App.Constants;
using Tilewind.Backend.Chat;
using Tilewind.Core.Culling;
using Tilewind.DevTools.Debugging;
using Tilewind.DevTools.Debugging.Benches;
using Tilewind.DevTools.Debugging.Levels;
using Tilewind.DevTools.Debugging.Quests;
using Tilewind.DevTools.Debugging.Saves;
using Tilewind.DevTools.Debugging.Screen;
using Tilewind.DevTools.Journeys;
using Tilewind.LocalServer.Features;
using Tilewind.Meta.Episodes;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.GameEvents.Collecting.Widget;
using Tilewind.Meta.GameEvents.LeagueButton;
using Tilewind.Meta.Passport;
using Tilewind.Meta.Quests;
using Tilewind.Meta.Races.Buttons;
using Tilewind.Meta.Social.Chatting;
using Tilewind.Meta.Social.Events;
using Tilewind.Meta.Social.Inbox;
using Tilewind.Meta.TeamEvents.Buttons;
using Tilewind.Player;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.Desktop.Tests.Journeys;

public class DebugJourneys
{
    [Fact]
    public void Without_the_switch_there_is_no_handle()
    {
        // HasDebugTools is left unset here, and the handle has to be absent both on the map and
        // inside a level.
        using var journey = new Journey(new JourneyStart { LevelsWon = 1 });
        journey.ClosePopups();
        Assert.False(journey.Sees("Debug"));
        journey.OpenLevel();
        Assert.False(journey.Sees("Debug"));
    }

    [Fact]
    public void Every_panel_opens_from_the_hud_and_leads_back()
    {
        using Journey journey = Start();
        // Walks the menu's own table, so a panel added there is tested without a change here. The
        // Back at the end of each pass returns to where the next panel can be opened.
        foreach ((string id, Type controller) in DebugPanels.Menu)
        {
            journey.OpenDebugPanel(id);
            // IsType demands the exact type, so a panel that opens a subclass of the listed
            // controller fails.
            Assert.IsType(controller, journey.WaitFor<DebugPanelController>());
            journey.KeepPicture($"debug-{id}");
            journey.Tap("Back");
        }

        journey.KeepPicture("debug-menu");
        journey.OpenDebugPanel("Quests");
        journey.Tap("Objectives");
        journey.WaitFor<DebugQuestObjectivesPanelController>();
        // Back from a nested panel has to lead to its parent, the quests panel, and not straight
        // to the menu.
        journey.Tap("Back");
        journey.WaitFor<DebugQuestsEvaluationPanelController>();
        journey.LeaveDebugScreen();
        // Opens one more panel after the whole debug screen was left, to show that it can be
        // entered again.
        journey.OpenDebugPanel("Profile");
    }

    [Fact]
    public void The_hud_panel_grants_a_reward_and_shows_its_modals_and_overlays()
    {
        using Journey journey = Start();
        long coins = journey.Coins;
        journey.OpenDebugHudPanel();
        journey.Tap("Show Memory Usage");
        // The text is a reward name and an amount, so 70 coins are expected on top of the balance
        // read at the start.
        journey.Type("Reward, as bomb:2", "regular:70");
        journey.KeepPicture("debug-hud");
        journey.Tap("Test reward");
        journey.WaitForModal(ModalsType.CurrenciesRewardModal);
        journey.ClosePopups();
        Assert.Equal(coins + 70, journey.Coins);

        journey.Tap("Tutorial modals");
        journey.KeepPicture("debug-modals");
        journey.Tap("Modals/SdbTutorial");
        journey.WaitForModal(ModalsType.GenericTutorialModal);
        journey.ClosePopups();
        journey.Tap("Hide list");
        journey.Tap("Speech bubbles");
        journey.Tap("Bubble 2");
        journey.KeepPicture("debug-bubbles");
    }

    [Fact]
    public void A_loaded_slot_survives_the_sign_in_although_the_server_was_further_on()
    {
        using Journey journey = Start();
        string profileId = journey.WaitForSignIn();
        // Builds two states that differ in both level and coins: 30 levels with 250 coins go into
        // the slot, then 35 levels with 10 coins go to the server. The final assertion can
        // therefore tell which one won.
        PassLevels(journey, 30);
        SetCoins(journey, 250);
        journey.OpenDebugPanel("Save slots");
        journey.Tap("New slot");
        double saveTime = journey.Player.SaveTime;
        journey.Tap("Save");
        // Saving has to stamp the player with a current time. The range allows up to 60 for the
        // time that the tap takes.
        Assert.InRange(journey.Player.SaveTime, saveTime, saveTime + 60);
        journey.KeepPicture("debug-slot");
        journey.Tap("Back");
        PassLevels(journey, 35);
        SetCoins(journey, 10);
        // Without this wait the slot could be loaded before the server holds the further state,
        // and the test would pass without any conflict to solve.
        journey.WaitUntil(
            () => journey.Server.Run(world => world.Feature<Progress>().SaveOf(profileId).MaxLevel) == 35,
            "the save is uploaded");

        journey.OpenDebugPanel("Save slots");
        journey.Tap("Load");
        journey.WaitForScreen(ScreenType.Map);
        journey.WaitForSignIn();
        // Signs in a second time after a restart, so the loaded state must also have been stored
        // and must hold against the server again.
        journey.Restart();
        journey.WaitForSignIn();
        journey.Run(2);

        // With 30 levels passed the last unlocked one is level31; had the server's save won, it
        // would be level36.
        string level = journey.Resolve<ILocationManager>().MainProgressionLocation.GetLastUnlockedLevel();
        Assert.Equal(("level31", 250), (level, journey.Coins));
    }

    [Fact]
    public void A_copied_replay_lists_its_moves_and_a_bad_clipboard_leaves_them()
    {
        using Journey journey = Start();
        journey.OpenDebugPanel("Levels");
        // The spaces and capitals are deliberate: the panel has to accept them and still open
        // level10, whose stage is checked after the win.
        journey.Type("Level, as 12 or level12:3", " LEVEL10 ");
        journey.Tap("Go to level");
        journey.WaitForBoard();
        journey.Tap("Debug");
        journey.Tap("Assist values");
        journey.Tap("Debug");
        for (int move = 0; move < 3; move++)
        {
            journey.Swap();
            journey.Run(4);
        }

        journey.Tap("Debug");
        journey.KeepPicture("debug-level");
        journey.Tap("Copy replay");
        journey.Tap("Win");
        journey.LeaveLevel();
        // The level was entered through the debug panel, yet its win must count as one stage in
        // the normal progress.
        Assert.Equal(1, journey.Resolve<ILocationManager>().GetLevelStage("level10"));
        journey.OpenDebugPanel("Replay");
        journey.Tap("Paste replay");
        journey.KeepPicture("debug-replay");
        Assert.Equal(3, CountSwaps());

        // The failed paste logs an error, which has to be allowed beforehand. The three swaps of
        // the good replay must stay listed after it.
        journey.AllowError("The clipboard holds no replay");
        Clipboard.Text = "no replay";
        journey.Tap("Paste replay");
        Assert.Equal(3, CountSwaps());

        // One more row holds the disco ball's strength, which every level records at its start.
        static int CountSwaps() =>
            Sight.FindAll<ReplayListItem>()
                .Count(static row => row.SceneObject.GetInChildren<UiText>()!.Text.Contains("Swap: ["));
    }

    [Fact]
    public void The_console_switches_a_hud_object_off_and_on()
    {
        using Journey journey = Start();
        journey.OpenDebugHudPanel();
        journey.Tap("Console");
        (string Line, string Answer, bool IsShown)[] steps =
        [
            ("DEACTGO LevelButton", "Success! All LevelButton set inactive", false),
            ("actgo", "actgo got null or empty argument", false),
            ("actgo LevelButton FIRST", "actgo got wrong argument LevelButton FIRST, mode FIRST is not supported", false),
            ("actgo Level Button first", "actgo got wrong argument Level Button first, more than 2 words", false),
            ("actgo LevelButton first", "Success! LevelButton set active. Path /Main/", true),
            ("actgo Nothing", "Failure! No Nothing found in hierarchy", true),
        ];
        // The steps build on one another: the first hides the button, the three rejected commands
        // must leave it hidden, the fifth shows it, and the failed search leaves it shown.
        // Reordering them changes the expected visibility.
        foreach ((string line, string answer, bool isShown) in steps)
        {
            journey.Type("Command, or help", line);
            journey.Press(Key.Enter);
            // The history echoes the command and then the answer, each after "> ". Contains also
            // accepts a longer answer, so the path in the fifth step needs only its beginning.
            Assert.Contains($"> {line}\n> {answer}", journey.Read("ConsoleWindow/History"));
            Assert.Equal(isShown, journey.Sees("LevelButton"));
        }

        journey.KeepPicture("debug-console");
    }

    [Fact]
    public void The_team_script_runs_to_its_end_and_the_ads_panel_plays_a_video()
    {
        using Journey journey = Start();
        journey.OpenDebugPanel("Ads");
        journey.Tap("Fetch");
        // Show comes only after the label reports a successful load, because fetching takes time.
        journey.WaitUntil(static () => Sight.FindAll<UiText>().Any(IsLoaded), "the video has loaded");
        journey.Tap("Show");
        journey.WatchVideo();
        journey.Tap("Back");
        journey.OpenDebugPanel("RPC scripts");
        journey.Tap("teams");
        // The script reports its progress as a percentage, so reaching 100% stands for having run
        // all its steps.
        journey.WaitFor("teams: 100%");

        static bool IsLoaded(UiText label) => label.Text.StartsWith("OnLoaded Success: True", StringComparison.Ordinal);
    }

    [Fact]
    public void Inbox_rows_delete_their_own_entries_and_the_memory_test_ends_at_a_warning()
    {
        using Journey journey = Start();
        var inbox = journey.Resolve<InboxManager>();
        // Three senders make a mix-up of rows visible: the two deletions must remove ada and bo,
        // so that cy alone is left.
        foreach (string sender in new[] { "ada", "bo", "cy" })
            inbox.AddInboxItem(new FriendshipRequestedEvent { FromPlayerId = sender });

        journey.OpenDebugPanel("Social");
        journey.Tap("InboxEntry/Delete");
        journey.Tap("InboxEntry/Delete");
        Assert.Equal("cy", Assert.Single(inbox.GetInbox()).EventData.FromPlayerId);
        journey.Tap("Back");

        journey.OpenDebugPanel("Tests");
        journey.Tap("Fill the memory");
        var tests = journey.WaitFor<DebugTestsPanelController>();
        // Proves that the test really filled memory; otherwise the zero after the warning would
        // mean nothing.
        Assert.NotEqual(0, tests.TextureCount);
        // Raises the low-memory warning by hand. The short run after it gives the panel time to
        // let go of its textures.
        MemoryAdviceApi.OnLowMemory();
        journey.Run(0.2);
        Assert.Equal(0, tests.TextureCount);
    }

    [Fact]
    public void Help_goes_to_the_open_request_of_the_named_teammate()
    {
        using Journey journey = TeamStage.InChat(new JourneyStart { HasDebugTools = true });
        // Receive supplies a teammate's request for lives. Its sender's id is typed into the
        // panel, and its message id finds it again in the chat.
        ChatMessage request = journey.Receive<AskForLivesView>(MessageType.AskForLives).Message;
        journey.OpenDebugPanel("Social");
        journey.Type("Player's id", request.Sender!.Id!);
        journey.Tap("Send help");

        var chat = journey.Resolve<IChatManager>();
        // Helps may be null until somebody has helped; the comparison with 1 is then false and the
        // wait goes on.
        journey.WaitUntil(() => chat.Messages[request.Id!].Helps?.Count == 1, "the help has arrived");
    }

    [Fact]
    public void The_scroll_bench_keeps_its_rows_in_the_order_of_its_model()
    {
        using Journey journey = Start();
        journey.OpenDebugPanel("Scroll animations");
        // The rows start as item_0 to item_3. Deleting the first leaves 1, 2, 3, and sending the
        // new first one to the end gives 2, 3, 1.
        journey.Tap("Add row", times: 4);
        journey.Tap("Row/Delete");
        journey.Run(2);
        journey.Tap("Row/To end");
        journey.Run(2);
        journey.KeepPicture("debug-bench");

        // Sorts the rows by their place on screen, greatest Y first, rather than by the order in
        // which they are found. The line breaks make the string equal to the text that the panel
        // prints for its model, which is looked for below.
        string rows = string.Concat(Sight.FindAll<DebugScrollAnimTestListItem>()
            .OrderBy(static row => -TestStage.MiddleOf(row.rectTransform).Y).Select(static row => row._nameText.Text + "\n"));
        Assert.Equal("item_2\nitem_3\nitem_1\n", rows);
        Assert.True(journey.Sees(rows));
    }

    [Fact]
    public void Going_to_a_task_completes_the_scenes_before_it()
    {
        using Journey journey = Start();
        journey.OpenDebugPanel("Scenes");
        journey.Tap("Scene");
        journey.Tap("oasis");
        journey.Tap("Go to task");
        journey.LeaveDebugScreen();
        journey.ClosePopups();

        Assert.Equal("oasis", journey.Player.CurrentEpisodeScene);
        // Jumping to oasis has to count the two scenes before it as completed, not just change the
        // current scene.
        Assert.Equal(2, journey.Resolve<IEpisodeTaskManager>().GetCompletedScenesCount());
    }

    [Fact]
    public void The_handle_on_an_event_adds_to_its_score()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 60, HasDebugTools = true });
        journey.WaitForSignIn();
        journey.ClosePopups();
        var widget = journey.WaitFor<UnifiedGameEventWidget>();
        // Looks the event up by the widget's uid, so the score that is checked belongs to the same
        // event whose handle is tapped.
        GameEventBase gameEvent = journey.Resolve<IGameEventManager>().FindGameEventByUid(widget.EventUid)!;
        journey.Tap($"{widget.Name}/Score");
        journey.Type("Points", "3");
        journey.KeepPicture("debug-event");
        journey.Tap("Add score");
        Assert.Equal(3, gameEvent.CurrentScore);
    }

    [Theory]
    [InlineData(JourneyRaces.Regatta)]
    [InlineData(JourneyTeamEvents.Coop)]
    [InlineData(JourneyCompetitions.StarCup)]
    public void The_handle_on_a_side_button_adds_sets_and_resets_the_score(string uid)
    {
        using var journey = new Journey(JourneyRaces.StartOn(DayOfWeek.Tuesday) with { HasDebugTools = true });
        journey.WaitForSignIn();
        journey.ClosePopups();
        (Component button, Func<int> score) = Join(journey, uid);
        // Searches below this one button, because a tap by the name "Score" alone could hit the
        // handle of another event.
        journey.Tap(button.Transform.Find("Score")!.SceneObject.Get<UiButton>()!);
        journey.Type("Points", "4");
        journey.Tap("Set score");
        Assert.Equal(4, score());
        // The typed 4 is still in the field, so adding it to the set score of 4 gives 8.
        journey.Tap("Add score");
        Assert.Equal(8, score());
        journey.KeepPicture($"debug-{uid}");

        journey.Tap("Reset event");
        // The reset doesn't have to be finished on return from the tap, so the score is read
        // repeatedly until it is 0.
        journey.WaitUntil(() => score() == 0, "the event is released");
        journey.Run(2);
        journey.ClosePopups();
        journey.Tap("Hide panel");
        Assert.False(journey.Sees("Points"));
    }

    [Fact]
    public void A_slot_keeps_its_new_name_when_it_is_cleared_and_leaves_no_file_when_it_is_deleted()
    {
        using Journey journey = Start();
        journey.OpenDebugPanel("Save slots");
        journey.Tap("New slot");
        journey.Tap("Save");
        journey.Type("Slot name", "Before the boss");
        journey.Press(Key.Enter);
        // A filled slot accounts for two files. Clearing it removes one and keeps the name, and
        // deleting it removes the last.
        Assert.Equal(("Before the boss", true, 2), Stored());

        journey.Tap("Clear");
        Assert.Equal(("Before the boss", false, 1), Stored());

        // Left without Enter on purpose: a name that is still being edited must not write the
        // slot's file again once the slot is deleted.
        journey.Type("Slot name", "Half typed");
        journey.Tap("Delete");
        journey.Run(0.5);
        Assert.Empty(Directory.GetFiles(new LocalSavesManager().SaveDir));
        Assert.False(journey.Sees("Slot name"));

        // Reads the slots from disk with a new manager, so it sees what was really stored and not
        // what the running game remembers. It expects exactly one slot, which holds a save if its
        // Version has any text.
        static (string Name, bool HoldsSave, int Files) Stored()
        {
            var saves = new LocalSavesManager();
            saves.LoadSlotsDataVer2(allowLoadV1: false);
            SlotDataContainer slot = Assert.Single(saves.Slots);
            return (slot.Name, slot.Version.Length > 0, Directory.GetFiles(saves.SaveDir).Length);
        }
    }

    [Fact]
    public void An_objective_lists_its_actions_and_leads_back_to_its_quest()
    {
        using Journey journey = Start();
        // Both the objective and its quest have the condition "false", so neither completes or
        // starts by itself while the panels are visited.
        var goal = new QuestObjectiveConfigT
        {
            Uid = "win",
            QuestId = "first",
            CompleteCondition = "false",
            Actions = [new ObjectiveActionT { Uid = "greet", Condition = "true" }],
        };
        ScriptingJourneys.SetRows<QuestConfig, QuestConfigT>(
            journey,
            new QuestConfigT { Uid = "first", EnableCondition = "false", ObjectivesFb = [goal] },
            journey.Resolve<QuestManager>().GetQuestConfig(PassportManager.RanksQuestUid).UnPack());

        journey.OpenDebugPanel("Quests");
        journey.Tap("Objectives");
        journey.Tap("Actions");
        journey.WaitFor("Action Uid: greet");
        // Returning from the actions has to show the objective that they belong to, recognised by
        // its uid "win".
        journey.Tap("Back");
        journey.WaitFor("Objective Uid: win");
    }

    [Fact]
    public void Several_environments_are_offered_before_the_game_starts()
    {
        // Uses a bare TestStage, since the choice is made before there is a game that a Journey
        // could run.
        using var stage = new TestStage();
        EnvSelection.Start(EnvSelection.NamedIn(new ServiceSettings { DevServer = "dev", ProdServer = "prod" }));
        stage.Step(2);
        Assert.Equal(["Dev", "Prod"], Sight.FindAll<UiButton>().Select(static button => button.Name));

        // Clicks the first button found, which is Dev in the order asserted above, so the Prod
        // switch must be off.
        Sight.Find<UiButton>()!.Click();
        Assert.False(AppDefinesConverter.Prod);
    }

    private static Journey Start() => new(new JourneyStart { LevelsWon = 3, HasDebugTools = true });

    /// <summary>Takes part in an event. Returns its side button and reads the player's score.</summary>
    private static (Component Button, Func<int> Score) Join(Journey journey, string uid)
    {
        // Each kind of event has its own way to join and its own button type. Any uid that isn't
        // named here is treated as a competition.
        switch (uid)
        {
            case JourneyRaces.Regatta:
                journey.JoinRace(uid);
                // The score is handed back as a function that looks the event up on each call, so
                // callers see the value after every change.
                return (Shown<RaceEventHud>(hud => hud._raceEventUid == uid), () => journey.Race(uid).CurrentScore);
            case JourneyTeamEvents.Coop:
                journey.JoinTeamEvent(uid);
                return (Shown<TeamEventHud>(hud => hud._teamEventUid == uid), () => journey.TeamEventOf(uid).CurrentOwnScore);
            default:
                journey.JoinCompetition(uid);
                journey.ClosePopups();
                return (Shown<CompetitionEventsHud>(hud => hud.EventUid == uid), () => journey.Competition(uid).CurrentScore);
        }

        T Shown<T>(Func<T, bool> isWanted)
            where T : Component
        {
            // Waits first, because the button may appear some time after joining; First would
            // throw if no button matched.
            journey.WaitUntil(() => Sight.FindAll<T>().Any(isWanted), $"the button of {uid} shows");
            return Sight.FindAll<T>().First(isWanted);
        }
    }

    /// <summary>
    /// The count is the total to reach, not an addition: 30 followed by 35 leaves the server at
    /// level 35. Must be called where the debug panel can be opened.
    /// </summary>
    private static void PassLevels(Journey journey, int count)
    {
        journey.OpenDebugPanel("Levels");
        journey.Type("Number of levels", $"{count}");
        journey.Tap("Pass levels");
        journey.Tap("Back");
    }

    private static void SetCoins(Journey journey, int coins)
    {
        journey.OpenDebugPanel("Wallet");
        journey.Type("Coins balance", $"{coins}");
        // Enter commits the typed balance before Back leaves the panel. The number replaces the
        // old balance and isn't added to it.
        journey.Press(Key.Enter);
        journey.Tap("Back");
    }
}
