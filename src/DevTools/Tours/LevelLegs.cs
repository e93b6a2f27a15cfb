/*
 * Plays the early levels with their tutorials, and the situations around a level: leaving, losing,
 * streaks, extra moves and running out of lives. The list of legs gives each walk a save with a
 * fitting number of won levels, and one leg is generated for each lesson level. Guided levels go
 * through GuidedWalk, while the other walks tap controls on the Journey by name. Some walks also
 * control chance or adverts, and have to do so before the step that depends on them.
 */
using Engine.Devices;
using Tilewind.DevTools.Bots;
using Tilewind.DevTools.Journeys;
using Tilewind.Levels;
using Tilewind.Levels.Help;
using Tilewind.Match3.Model.Boards;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.DevTools.Tours;

/// <summary>The first levels with their tutorials, and everything before, in and after a level.</summary>
internal static class LevelLegs
{
    private const int MovesOnWheel = 1;
    private const int BlankOnWheel = 100;

    /// <summary>The levels around which a tutorial or a story dialog plays, after the first five.</summary>
    private static readonly int[] s_lessonLevels = [6, 7, 8, 10, 11, 13, 14, 15, 17, 20, 21, 23, 25, 31, 37, 38];

    /// <summary>
    /// A lesson starts with one win fewer than its level, so lesson-6 has 5 levels won and plays
    /// level 6 next. Each lesson has its own start, so levels without a lesson needn't be played in
    /// between.
    /// </summary>
    public static IEnumerable<Leg> All =>
    [
        new("first-levels", new JourneyStart { PlaysTutorials = true }, static journey => PlayGuided(journey, 1, 5)),
        .. s_lessonLevels.Select(static level => new Leg(
            $"lesson-{level}",
            new JourneyStart { LevelsWon = level - 1, PlaysTutorials = true },
            journey => PlayGuided(journey, level, level))),
        new("level", new JourneyStart { LevelsWon = 11, Save = static save => save.Inventory!.Boosters!.Clear() }, LeaveAndLose),
        new("tile-help", new JourneyStart { LevelsWon = 12 }, TouchObstacles),
        new("streak", new JourneyStart { LevelsWon = 31, HasSeenStreakIntro = false }, WinInARow),
        new("wheel", new JourneyStart { LevelsWon = JourneyPromotions.LevelsForOffers }, SpinForMoves),
        new("no-lives", new JourneyStart { LevelsWon = 37 }, RunOutOfLives),
    ];

    /// <summary>
    /// Both bounds are included, so equal ones play a single level. One GuidedWalk serves the whole
    /// range.
    /// </summary>
    private static void PlayGuided(Journey journey, int firstLevel, int lastLevel)
    {
        var walk = new GuidedWalk(journey);
        for (int level = firstLevel; level <= lastLevel; level++)
            walk.Win(level);
    }

    private static void LeaveAndLose(Journey journey)
    {
        journey.EnterLevel();
        // The leg's save has its boosters cleared, so the shovel is tapped with none in stock.
        journey.Follow("BoosterItem-shovel");
        journey.GoBack();
        journey.Swap();
        journey.WaitForBoard();
        journey.Follow("Menu", "Leave");
        journey.GoBack();
        // Going back may already have closed the menu, so the button is tapped only if it is
        // there.
        if (journey.CanTap("LEVEL_MENU_CONTINUE"))
            journey.Tap("LEVEL_MENU_CONTINUE");

        journey.Lose();
        journey.LeaveLevel();
    }

    private static void TouchObstacles(Journey journey)
    {
        journey.OpenLevel();
        GameController board = journey.WaitForBoard();
        // TakeWhile is lazy and looks at the panel before each cell, so cells are tapped one by
        // one until a tap has opened the help. The panel has to exist even while it is hidden, or
        // the lookup gives null and throws.
        foreach (Cell cell in board.Grid!.Cells.TakeWhile(static _ => !Sight.Find<TileMechanicHelpPanel>()!.Enabled))
            journey.TapAt(PlayerBot.OnScreen(board, cell.Coords));
    }

    private static void WinInARow(Journey journey)
    {
        journey.WinLevels(2);
        journey.FromMap("LevelButton", "GiftInfoButton");
        journey.GoBack();
        journey.Follow("StartLevelModal/Streak", "GenericInfoModal/InfoButton");
        journey.FromMap("LevelButton", "PlayOrWatch/Video");
        journey.WatchVideo();
        journey.DismissUntil(ModalsType.StartLevelAdReward);
        // The condition does work of its own: each time it is asked, it dismisses what is in the
        // way, and then tells whether the level screen has come up.
        journey.WaitUntil(
            () =>
            {
                JourneyLevels.Dismiss(journey, prefersPrimary: true);
                return journey.IsOn(ScreenType.Levels);
            },
            "the level opens");
        journey.WinLevels();
        journey.LoseLevel();
    }

    private static void SpinForMoves(Journey journey)
    {
        // Loads the draw before the level opens, so that the first spin lands on the blank and the
        // offer of a video follows. The point is changed before the second stop, which then gives
        // moves that can be claimed.
        LoadedDraw draw = LoadedDraw.Install(journey, BlankOnWheel);
        journey.OpenLevel();
        journey.Lose();
        journey.TapBanner("banner_out_of_moves_gacha");
        journey.StopWheel();
        journey.Tap("VideoButton");
        journey.WatchVideo();
        draw.Point = MovesOnWheel;
        journey.StopWheel();
        journey.ClaimPrize();
    }

    private static void RunOutOfLives(Journey journey)
    {
        journey.SpendAllLives();
        journey.FromMap("LevelButton");
        journey.WaitUntil(() => journey.CanTap("promo_heart_well_banner/BannerButton"), "the last banner shows");
        journey.Quit();
        // Pauses the videos during the start, so that the tap on the free refill comes while none
        // can play. The flag is lowered afterwards, and the last seconds show the game going on
        // from there.
        journey.Start(static () => RewardedVideos.Current.IsPaused = true);
        journey.FromMap("LevelButton", "NO_MORE_LIVES_FREE");
        RewardedVideos.Current.IsPaused = false;
        journey.Run(3);
    }
}
