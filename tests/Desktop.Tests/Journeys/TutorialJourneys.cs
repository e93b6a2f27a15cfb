/*
 * Plays the tutorials, lessons and story dialogs as a player would and checks that each ends,
 * leaves the board and map usable and does not return when it should not. A test usually starts
 * from a save with a given number of won levels, reaches the lesson by waiting for its speech, and
 * then lets a helper carry out the touches that the static tutorial guide asks for. Waits poll a
 * condition while the game runs, and several of them tap the screen on each failed poll to move
 * speech along. Lessons are recognised by text ids and step names, so renaming either breaks the
 * waits here.
 */
using Engine.Drawing;
using Engine.Input;
using Engine.Testing;
using FBConfig;
using Tilewind.Config;
using Tilewind.DevTools.Bots;
using Tilewind.DevTools.Journeys;
using Tilewind.Levels;
using Tilewind.Levels.Help;
using Tilewind.Levels.Starting;
using Tilewind.Match3.Model.Boards;
using Tilewind.Meta.Episodes;
using Tilewind.Meta.Episodes.Screens;
using Tilewind.Meta.Narrative;
using Tilewind.Meta.Social.Chatting;
using Tilewind.Meta.Tutorials;
using Tilewind.Meta.Tutorials.Lessons;
using Tilewind.Meta.Tutorials.LevelSteps;
using Tilewind.Meta.Tutorials.MapSteps;
using Tilewind.Ui.Modals;

namespace Tilewind.Desktop.Tests.Journeys;

public class TutorialJourneys
{
    [Fact]
    public void A_new_player_is_led_through_the_first_level_and_the_first_task()
    {
        using Journey journey = Begin(levelsWon: 0);
        journey.WaitFor("TUTORIAL_FIRST_MOVE");
        journey.KeepPicture("first-move");
        Swap(journey, new Coords(1, 3), new Coords(2, 3));
        // The guide drops its step once the move is accepted; winning the level earlier would hide
        // a step that never ends.
        journey.WaitUntil(static () => TutorialGuide.Step is null, "the hinted move ends the step");
        journey.WinLevels();

        journey.WaitFor("TUTORIAL_FIRST_STAR");
        // Runs two seconds past the interval after which speech bubbles show themselves, so a
        // guide that was going to speak has had its chance.
        journey.Run(new EpisodeScreenSettings().SpeechBubblesAutoShowInterval + 2);
        Assert.False(journey.Sees("SCENE_AIRPORT_INTRO_MATE"), "a guide speaks below the tutorial");
        journey.KeepPicture("first-star");
        journey.Tap("BuildButton");
        journey.WaitFor("TUTORIAL_FIRST_TASK");
        journey.KeepPicture("first-task");
        Follow(journey, "MetagameIntro");

        // Following the introduction must have made progress on exactly one task of the first
        // scene.
        Assert.Single(journey.Resolve<IEpisodeTaskManager>().GetProgressOf(MetagameIntro.FirstScene));
        journey.WaitForModal(ModalsType.LevelStart);
    }

    [Fact]
    public void A_guided_move_takes_no_other_swap_and_plays_again_after_a_restart()
    {
        using Journey journey = Begin(levelsWon: 2, completed: "MetagameIntro");
        // The first pass leaves the lesson unfinished and the second restarts the game, so
        // reaching the propeller speech again proves that a lesson broken off midway is not stored
        // as completed.
        for (int start = 0; start < 2; start++)
        {
            if (start > 0)
                journey.Restart();

            journey.ClosePopups();
            journey.Resolve<LevelStarter>().StartLevel("level3");
            journey.WaitFor("TUTORIAL_TILE_HELP");
            journey.Run(1);
            // Looks for the speech before tapping, so the taps stop as soon as it shows.
            journey.WaitUntil(() => journey.Sees("TUTORIAL_PROPELLER") || TapAndWait(journey), "the lesson goes on");
        }

        GameController board = journey.WaitForBoard();
        int moves = board.RemainingMoves;

        // This swap is not the one the lesson asks for, so the move counter must stay as it was.
        Swap(journey, new Coords(2, 4), new Coords(2, 5));
        journey.Run(1);
        Assert.Equal(moves, board.RemainingMoves);

        Follow(journey, "PropellerLesson");
        journey.WaitForBoard();
        Assert.Equal(moves - 1, board.RemainingMoves);
        // An empty set of allowed tiles means that the lesson's restriction to certain tiles is
        // gone.
        Assert.Empty(board.AllowedToMoveTiles);
        Assert.True(journey.CanTap("Menu"));
    }

    [Fact]
    public void An_explanation_that_a_lesson_asks_for_can_be_read_before_the_lesson_goes_on()
    {
        using Journey journey = Begin(levelsWon: 2, completed: "MetagameIntro");
        journey.ClosePopups();
        journey.Resolve<LevelStarter>().StartLevel("level3");
        journey.WaitFor("TUTORIAL_TILE_HELP");
        journey.Run(1);
        // Taps the tile at the corner cell to open its explanation. The lesson then has to hold
        // back its next speech, and the menu stays out of reach.
        journey.TapAt(PlayerBot.OnScreen(journey.Game.Find<GameController>(), new Coords(0, 0)));
        journey.Run(2);
        TileMechanicHelpPanel explanation = journey.Game.Find<TileMechanicHelpPanel>();
        Assert.Equal((true, false), (explanation.IsShowing, journey.Sees("TUTORIAL_PROPELLER")));
        Assert.False(journey.CanTap("Menu"));
        journey.KeepPicture("lesson-explanation");

        // One tap closes the explanation, and only then may the propeller speech appear.
        TapAndWait(journey);
        journey.WaitFor("TUTORIAL_PROPELLER");
        Assert.False(explanation.IsShowing);
        Follow(journey, "PropellerLesson");
    }

    [Fact]
    public void The_lesson_on_line_breakers_finds_one_that_a_cascade_has_moved()
    {
        using Journey journey = Begin(levelsWon: 1, completed: "MetagameIntro");
        journey.ClosePopups();
        journey.Resolve<LevelStarter>().StartLevel("level2");
        journey.WaitFor("TUTORIAL_LINE_BREAKER");
        GameController board = journey.WaitForBoard();
        Swap(journey, new Coords(3, 4), new Coords(3, 3));
        journey.Run(0.5);
        Cell from = board.Grid!.GetCell(new Coords(3, 3))!;
        Cell to = board.Grid.GetCell(new Coords(3, 2))!;
        (from.Tile, to.Tile) = (to.Tile, from.Tile);

        Follow(journey, "LineBreakerLesson");

        Assert.Empty(journey.WaitForBoard().AllowedToMoveTiles);
    }

    [Fact]
    public void A_reset_in_a_lesson_leaves_the_level_playable()
    {
        using Journey journey = Begin(levelsWon: 2, completed: "MetagameIntro");
        journey.ClosePopups();
        journey.Resolve<LevelStarter>().StartLevel("level3");
        journey.WaitFor("TUTORIAL_TILE_HELP");

        // Resets while the lesson's speech is up, the moment when input and popups are still held;
        // both must be released afterwards.
        journey.Game.Find<TutorialPlaybackController>().ResetTutorial();

        journey.WaitForBoard();
        Assert.True(journey.CanTap("Menu"));
        Assert.False(journey.Resolve<ITutorialPlaybackController>().IsTutorialShouldBlockNonImmediatePopupsDisplay);
    }

    [Fact]
    public void A_config_update_in_a_lesson_starts_it_again_and_leaves_the_level_playable()
    {
        using Journey journey = Begin(levelsWon: 3);
        journey.OpenLevel();
        journey.WaitFor("TUTORIAL_BOMB");

        // Reports only the tutorial config as changed, and does so while the bomb lesson is
        // running. The lesson must then be playable to its end, with no tile restriction left over
        // from the interrupted run.
        Config.Config.RaiseConfigUpdated(journey.Resolve<IConfig>(), new HashSet<Type> { typeof(TutorialConfig) });

        Follow(journey, "BombLesson");
        Assert.Empty(journey.WaitForBoard().AllowedToMoveTiles);
        Assert.True(journey.CanTap("Menu"));
    }

    [Fact]
    public void A_substep_that_throws_ends_its_step_and_leaves_nothing_locked()
    {
        using Journey journey = Begin(levelsWon: 8);
        journey.OpenLevel();
        // The ninth level is taught by the step class named Level4, so the number in the name is
        // not the level's number.
        var step = (Level4)TutorialGuide.Step!;
        step._intro1Screen = null!;
        // Announced before the game runs on, because the missing screen raises this error inside
        // the step and the journey has to accept it.
        journey.AllowError(nameof(NullReferenceException));

        journey.WaitUntil(static () => TutorialGuide.Step is null, "the step ends");

        // Winning needs a board that takes input, which shows that the failed step has released
        // its locks.
        journey.Win();
    }

    [Fact]
    public void The_hint_of_level_9_fits_the_board_and_its_speech_ends_with_the_move()
    {
        using Journey journey = Begin(levelsWon: 8);
        journey.OpenLevel();
        journey.WaitFor("TUTORIAL_THICK_GRASS");
        journey.Run(3.5);
        journey.KeepPicture("thick-grass");
        // Opens and closes the menu while the speech is up, so the hinted move below is made after
        // an interruption.
        journey.Tap("Menu");
        journey.KeepPicture("menu-over-speech");
        journey.Tap("ExitMenu/Continue");
        journey.Run(1);

        Swap(journey, new Coords(3, 4), new Coords(4, 4));

        journey.WaitUntil(() => journey.Player.HasCompletedTutorialStep(nameof(Level4)), "the step ends");
        Assert.False(journey.Sees("TUTORIAL_THICK_GRASS"));
    }

    [Fact]
    public void A_player_on_the_map_before_the_first_win_is_shown_the_level_button()
    {
        // Built without the shared helper, because the player has to begin on the map and not in
        // the first level.
        using var journey = new Journey(new JourneyStart { BeginsOnMap = true, PlaysTutorials = true });
        journey.WaitFor("TUTORIAL_PLAY");
        journey.KeepPicture("play-first-level");
        var walk = new GuidedWalk(journey);

        walk.Win(level: 1);

        // Takes only the first two steps of the walk, since order matters here: the level button
        // is explained before the level itself.
        Assert.Equal([nameof(PlayFirstLevel), nameof(FirstLevel)], walk.PlayedSteps.Take(2));
    }

    [Fact]
    public void A_new_member_is_shown_how_to_ask_for_lives_and_the_tap_asks()
    {
        using Journey journey = Begin(JourneyTeams.LevelsForTeams, completed: nameof(SocialHudButtonIntro));
        journey.OpenTeamScreen();
        journey.JoinTeam();

        Follow(journey, nameof(AskForLivesIntro));

        // The touch made while following the lesson must have sent a real request, seen as the
        // player's own message in the chat.
        journey.WaitForMessage<AskForLivesView>(static view => view.IsOwn);
    }

    [Fact]
    public void A_retry_does_not_repeat_the_dialog()
    {
        using Journey journey = Begin(levelsWon: 19);
        journey.ClosePopups();
        journey.Resolve<LevelStarter>().StartLevel("level20");
        journey.WaitForModal(ModalsType.DialogModal);
        journey.WaitUntil(() => !journey.Modals.IsShowingAModal(includingQueue: true) || TapAndWait(journey), "the dialog ends");

        // Losing keeps the player on the same level, so opening it again is a retry. The queue is
        // checked too, since a dialog waiting there would still show later.
        journey.LoseLevel();
        journey.OpenLevel();

        Assert.False(journey.Modals.IsShowingAModal(includingQueue: true));
    }

    [Fact]
    public void A_dialog_of_a_competition_names_it_and_closes_if_a_phrase_fails()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 33 });
        journey.ClosePopups();
        bool hasEnded = false;
        var request = new DialogModalSetupParams(
            "story_level10",
            () => hasEnded = true,
            DialogType.GameEvent,
            new Dictionary<string, object> { ["EventUid"] = "starcup" });
        journey.Resolve<IModalsBuilder>().CreateModalView<DialogModalController>(ModalsType.DialogModal)!
            .ShowModal(ShowMode.Immediate, request);
        journey.WaitFor("DERUVUZ_AWARDS_LOC");
        journey.KeepPicture("dialog-competition");

        // Removing this object makes a later phrase throw. The dialog must still close and call
        // back, or the wait below would run out.
        journey.Game.Find<DialogModalViewPresenter>()._specialFXSerialized = null!;
        journey.AllowError(nameof(NullReferenceException));

        journey.WaitUntil(() => hasEnded || TapAndWait(journey), "the dialog ends");
    }

    [Theory]
    [InlineData(2, "LineBreakerLesson", null)]
    [InlineData(4, "BombLesson", null)]
    [InlineData(5, "ColorBombLesson", null)]
    [InlineData(7, "SettingsIntroTutorial", null)]
    [InlineData(11, "ShovelLesson", "shovel")]
    [InlineData(14, "HorizontalLesson", "horizontal")]
    [InlineData(17, "VerticalLesson", "vertical")]
    [InlineData(21, "SuperBoostLesson", null)]
    [InlineData(23, "ReshuffleLesson", "reshuffle")]
    public void A_lesson_ends_when_it_is_followed_and_its_booster_is_free(int level, string step, string? booster)
    {
        using Journey journey = Begin(level - 1, completed: "MetagameIntro");
        // Popups are closed before the level is started directly, so that nothing on the map
        // covers the lesson.
        journey.ClosePopups();
        journey.Resolve<LevelStarter>().StartLevel($"level{level}");

        Follow(journey, step);

        journey.WaitForBoard();
        if (booster is null)
            return;

        // The player still has three after the lesson. Spending one leaves two, and the repeated
        // lesson must bring the count back to three, not add three more and make five.
        Assert.Equal(3, journey.Player.Inventory.GetBoosterAmount(booster));

        // The lesson repeats until its level is won, and replaces only what is missing.
        journey.Player.Inventory.SpendBooster(booster);
        journey.LoseLevel();
        Assert.Equal(3, journey.Player.Inventory.GetBoosterAmount(booster));
    }

    [Theory]
    [InlineData(6, "LineBreakerIntro")]
    [InlineData(31, "ButlersGiftIntro")]
    public void The_start_modal_introduces_its_new_part(int level, string step)
    {
        using Journey journey = Begin(level - 1);
        journey.ClosePopups();
        journey.Tap("LevelButton");
        Follow(journey, step);
    }

    [Theory]
    [InlineData(1, "TUTORIAL_FIRST_STAR", "StarsButton")]
    [InlineData(5, "TUTORIAL_START_LINE_BREAKER", "Boosters/Row/bomb")]
    [InlineData(30, "TUTORIAL_STREAK_GIFTS", "StartLevelModal/Gifts/Row")]
    public void A_tap_on_what_is_lit_but_not_asked_for_goes_on_as_anywhere(int levelsWon, string speech, string lit)
    {
        using Journey journey = Begin(levelsWon);
        // With one level won the speech comes up on the map by itself; the other cases speak in
        // the start modal, which has to be opened first.
        if (levelsWon > 1)
        {
            journey.ClosePopups();
            journey.Tap("LevelButton");
        }

        journey.WaitFor(speech);
        journey.Run(1);
        // Taps the middle of the lit object itself. The tap should only move the speech along, and
        // must not reach the object as a press.
        journey.TapAt(TestStage.MiddleOf(Sight.Named(lit).First()));
        journey.Run(0.5);

        Assert.False(journey.Sees(speech));
        Assert.False(journey.Sees("Opens at level 9"), "the tap has pressed the locked booster too");
    }

    [Fact]
    public void The_lesson_on_the_menu_ends_when_the_back_key_closes_it()
    {
        using Journey journey = Begin(levelsWon: 6, completed: "MetagameIntro");
        journey.ClosePopups();
        journey.Resolve<LevelStarter>().StartLevel("level7");
        journey.WaitFor("TUTORIAL_MENU");
        journey.Run(1);
        TapAndWait(journey);
        journey.WaitFor("TUTORIAL_SWITCHES");

        // Closes the menu by key instead of by the touch the lesson asks for, so the lesson has to
        // notice that its menu is gone.
        journey.Press(Key.Escape);
        journey.Run(1);

        Assert.False(journey.Sees("TUTORIAL_SWITCHES"));
        GameController board = journey.WaitForBoard();
        int moves = board.RemainingMoves;
        // A swap that costs one move proves that the board is free again, which the missing speech
        // alone would not show.
        journey.Swap();
        journey.Run(0.5);
        Assert.Equal(moves - 1, board.RemainingMoves);
    }

    /// <summary>
    /// Closing at once leaves the name unchosen, while confirming counts as a choice. Pressing edit
    /// before closing counts as well, so the close button alone does not decide the outcome.
    /// </summary>
    [Theory]
    [InlineData(false, "CloseButton")]
    [InlineData(true, "DoneButton")]
    [InlineData(true, "EditButton", "CloseButton")]
    public void Only_closing_the_question_for_a_name_leaves_it_unchosen(bool isChosen, params string[] buttons)
    {
        using Journey journey = Begin(levelsWon: 14);
        // Stops as soon as the name question opens, because the test wants to answer it with its
        // own buttons.
        Follow(journey, "GetUsername", until: () => journey.Modals.IsShowingModal(ModalsType.ChangeName));
        journey.Run(1);

        foreach (string button in buttons)
            journey.Tap($"ChangeNameModal/{button}");
        journey.WaitForModal(ModalsType.Passport);

        Assert.Equal(isChosen, journey.Profile.IsDisplayNameOverriden);
    }

    [Fact]
    public void A_sign_in_answers_the_lesson_s_question_for_a_name()
    {
        using Journey journey = Begin(levelsWon: 14);
        Follow(journey, "GetUsername", until: () => journey.Modals.IsShowingModal(ModalsType.ChangeName));
        // Signs in from inside the name question. The sign-in has its own dialogs on top, and
        // these must be closed in this order before the question can be closed and the passport
        // follows.
        journey.Tap("ChangeNameModal/Avatar");
        journey.Tap("Google/LoginButton");
        journey.Type("LocalSignInDialog/NameField", "Robin");
        journey.Tap("CreateButton");
        journey.Tap("SaveProgressModal/CloseButton");

        journey.Tap("ChangeNameModal/CloseButton");
        journey.WaitForModal(ModalsType.Passport);

        Assert.Equal("Robin", journey.Profile.Name);
    }

    [Theory]
    [InlineData(12, "QuestsIntro")]
    [InlineData(15, "GetUsername")]
    [InlineData(25, "SocialHudButtonIntro")]
    public void The_map_introduces_a_feature_and_is_free_afterwards(int level, string step)
    {
        using Journey journey = Begin(level - 1);
        // The extra condition matters for the username case, which opens the name question; the
        // other steps end by being completed.
        Follow(journey, step, until: () => journey.Modals.IsShowingModal(ModalsType.ChangeName));
        journey.ClosePopups();

        Assert.True(journey.Player.HasCompletedTutorialStep(step));
        Assert.True(journey.CanTap("LevelButton"));
        journey.Restart();
        journey.ClosePopups();
        // After a restart the map may show another step or none, and a missing step gives null
        // here, which passes too.
        Assert.NotEqual(step, TutorialGuide.Step?.GetType().Name);
    }

    [Theory]
    [InlineData(10)]
    [InlineData(20)]
    public void Quick_taps_lose_no_phrase_of_a_dialog_and_the_board_answers_afterwards(int level)
    {
        using Journey journey = Begin(level - 1);
        journey.ClosePopups();
        journey.Resolve<LevelStarter>().StartLevel($"level{level}");
        journey.WaitForModal(ModalsType.DialogModal);
        Assert.True(journey.Game.Find<GameController>().IsInputLocked);
        journey.KeepPicture($"dialog-{level}");

        // Waits for each phrase in turn, such as STORY_10_1 and then STORY_10_2, tapping on every
        // poll until it is seen. If a tap skipped a phrase, its text would never show and the wait
        // would fail.
        for (int phrase = 1; phrase <= 3; phrase++)
        {
            string textId = $"STORY_{level}_{phrase}";
            journey.WaitUntil(() => journey.Sees(textId) || TapAndWait(journey), $"{textId} shows");
        }

        journey.WaitUntil(() => !journey.Modals.IsShowingAModal(includingQueue: true) || TapAndWait(journey), "the dialog ends");
        journey.WaitForBoard();
    }

    [Fact]
    public void A_lesson_makes_way_for_the_open_menu_and_goes_on_after_it()
    {
        using Journey journey = Begin(levelsWon: 2, completed: "MetagameIntro");
        journey.ClosePopups();
        journey.Resolve<LevelStarter>().StartLevel("level3");
        // Waits for a substep that is pending, so the menu opens in the middle of the lesson and
        // not before or after it.
        journey.WaitUntil(static () => TutorialGuide.Step is Match3Tutorial { WaitingSubStep: not null }, "the lesson waits");

        // Calls the menu's handler directly, so the test does not depend on whether the lesson
        // lets a tap reach the button.
        JourneyLevels.FindController(journey).OnControlMenuClicked();
        journey.Tap("Continue");

        Follow(journey, "PropellerLesson");
    }

    /// <summary>
    /// Starts a journey with tutorials switched on. If a step is named, the save's tutorial data is
    /// replaced by a record holding just that step as completed once, which keeps it from playing;
    /// otherwise the save is left alone.
    /// </summary>
    private static Journey Begin(int levelsWon, string? completed = null) => new(new JourneyStart
    {
        LevelsWon = levelsWon,
        PlaysTutorials = true,
        Save = completed is null
            ? null
            : save => save.TutorialPersistentData = new() { StepsCompletedDict = new() { [completed] = 1 } },
    });

    /// <summary>
    /// Taps the centre of the screen and returns false, so that it can stand behind an "or" in a
    /// wait. The goal is tested first, and a tap happens only when it is not met yet.
    /// </summary>
    private static bool TapAndWait(Journey journey)
    {
        journey.TapAt(GameScreen.Size / 2);
        return false;
    }

    private static void Swap(Journey journey, Coords from, Coords to)
    {
        // Waits for the board to be ready before turning cells into screen points.
        GameController board = journey.WaitForBoard();
        journey.Stage.Drag(PlayerBot.OnScreen(board, from), PlayerBot.OnScreen(board, to));
    }

    /// <summary>Does what the tutorial asks for until the step is completed.</summary>
    private static void Follow(Journey journey, string step, Func<bool>? until = null)
    {
        // Keeps a step that asks forever from looping. Completion is checked at the start of a
        // pass and not after the last touch.
        const int mostTouches = 5;
        for (int touches = 0; touches < mostTouches; touches++)
        {
            // Ends either when the step is over or when a touch is wanted, so the next line has to
            // tell the two apart.
            journey.WaitUntil(() => IsOver() || TutorialGuide.FindTouch() is not null, $"{step} asks for a touch", seconds: 30);
            if (IsOver())
                return;

            journey.KeepPicture($"{step}-{touches}");
            // Asks again after the picture, as the touch may have moved or gone meanwhile. A
            // vanished touch uses up one pass and goes back to waiting.
            if (TutorialGuide.FindTouch() is not var (from, to))
                continue;

            // Equal points mean a tap; different points mean a drag, as for swapping two tiles.
            if (from == to)
                journey.TapAt(from);
            else
                journey.Stage.Drag(from, to);
            // Gives the game a second to react, so that the next pass does not answer the same
            // request twice.
            journey.Run(1);
        }

        throw journey.Fail($"{step} does not end");

        // A step already completed in the save counts as over at once. The optional condition
        // serves callers that want to stop at some screen before the step is recorded.
        bool IsOver() => journey.Player.HasCompletedTutorialStep(step) || until?.Invoke() == true;
    }
}
