using System.Numerics;
using Tilewind.Levels;
using Tilewind.Levels.Play.MainMap;
using Tilewind.Levels.SideMap;
using Tilewind.Levels.Starting;
using Tilewind.Match3.Evaluation;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Simulation.Matching;
using Tilewind.Meta.Lives;
using Tilewind.Player;
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.DevTools.Journeys;

/// <summary>The steps of a <see cref="Journey"/> that play levels quickly and lead back to the map.</summary>
internal static class JourneyLevels
{
    /// <summary>How long to wait for what follows a win. The cascades of an ending are as long as luck has them.</summary>
    public const double EndingSeconds = 240;

    /// <summary>The map counts as free when no modal has shown or waited for this long.</summary>
    private const double CalmSeconds = 1.5;

    extension(Journey journey)
    {
        /// <summary>Wins the next levels of the main map, and closes whatever pops up on the map before each.</summary>
        /// <remarks>Ends on the map as it comes after the last win, so the caller sees its flights and popups.</remarks>
        public void WinLevels(int count = 1)
        {
            for (int i = 0; i < count; i++)
            {
                journey.OpenLevel();
                journey.Win();
                journey.LeaveLevel();
            }
        }

        /// <summary>Loses the next level and declines more moves. Ends on the map.</summary>
        public void LoseLevel()
        {
            journey.OpenLevel();
            journey.Lose();
            journey.LeaveLevel();
        }

        public void SpendAllLives()
        {
            journey.ClosePopups();
            var lives = journey.Resolve<ILivesManager>();
            while (lives.NumberOfLives > 0)
                lives.SpendLife(hidden: false);
        }

        /// <summary>Goes into the next level without its start modal, unless a level is open, and waits for its board.</summary>
        public void OpenLevel()
        {
            if (!journey.IsOn(ScreenType.Levels))
            {
                journey.ClosePopups();
                string uid = journey.Resolve<ILocationManager>().MainProgressionLocation.GetLastUnlockedLevel();
                journey.Resolve<LevelStarter>().StartLevel(uid);
            }

            journey.WaitForBoard();
        }

        /// <summary>Waits until the board of a level takes a move.</summary>
        public GameController WaitForBoard()
        {
            journey.WaitForScreen(ScreenType.Levels);
            journey.WaitUntil(
                static () =>
                    Sight.Find<GameController>() is { IsInputLocked: false, GameEnded: false }, "the board takes a move");
            return Sight.Find<GameController>()!;
        }

        /// <summary>Makes a good move by dragging a tile.</summary>
        public void Swap()
        {
            GameController board = journey.WaitForBoard();
            PossibleMove move =
                UsefulMovesPicker.GetBestPossibleMove(board.Grid!, board.GoalsSystem, board, selectRandomMove: true);
            journey.Stage.Drag(PlaceOf(board, move.FirstCell.Coords), PlaceOf(board, move.SecondCell.Coords));
        }

        /// <summary>Completes the goals of the open level and wins it with one real move.</summary>
        public void Win()
        {
            GameController board = journey.WaitForBoard();
            journey.MakeWinningMove();
            journey.WaitUntil(() => board.HasWon, "the level is won");
        }

        /// <summary>Completes the goals of the open level and makes one real move, whose result is booked soon after.</summary>
        public void MakeWinningMove()
        {
            journey.WaitForBoard();
            FindController(journey).Forcing.CollectGoals();
            MakeLastMove(journey);
        }

        /// <summary>Runs out of moves in the open level with one real move. The offer of more moves follows.</summary>
        public void Lose()
        {
            GameController board = journey.WaitForBoard();
            MakeLastMove(journey);
            journey.WaitUntil(() => board.GameEnded, "the last move is made");
        }

        /// <summary>Goes through the screens after a win or a loss, buying nothing, until the map shows.</summary>
        public void LeaveLevel()
        {
            bool isWon = Sight.Find<GameController>()?.HasWon == true;
            journey.WaitUntil(
                () =>
                {
                    if (!journey.IsOn(ScreenType.Map))
                        Dismiss(journey, prefersPrimary: isWon);

                    return journey.IsOn(ScreenType.Map);
                },
                "the map shows",
                EndingSeconds);
        }

        /// <summary>Closes the modals that show, buying nothing, until the given one is on top.</summary>
        public void DismissUntil(ModalsType modal) => journey.WaitUntil(
            () =>
            {
                Dismiss(journey, prefersPrimary: false, unless: modal);
                return journey.Modals.IsShowingModal(modal, includingHidingModals: false);
            },
            $"{modal} shows");

        /// <summary>Closes every modal that shows or comes up on the map, until the map is free.</summary>
        public void ClosePopups()
        {
            double calmSince = FrameTime.UnscaledNow;
            journey.WaitUntil(
                () =>
                {
                    if (journey.IsOn(ScreenType.Map) && UiPointer.Enabled
                        && !journey.Modals.IsShowingAModal(includingQueue: true))
                        return journey.Game.IsFlowOver && FrameTime.UnscaledNow - calmSince >= CalmSeconds;

                    Dismiss(journey, prefersPrimary: false);
                    calmSince = FrameTime.UnscaledNow;
                    return false;
                },
                "the map is free of modals");
        }
    }

    /// <summary>The level screen keeps a controller for the main map and one for side maps.</summary>
    public static LevelController FindController(Journey journey) => Sight.FindAll<LevelController>()
        .First(controller => controller is SideMapEventLevelController == journey.IsOn(ScreenType.SideMapLevelScreen));

    private static void MakeLastMove(Journey journey)
    {
        FindController(journey).Forcing.SetOneMove();
        journey.Stage.Step(2);
        journey.Swap();
    }

    /// <summary>Presses the top modal's close button or its green one, or else taps it anywhere.</summary>
    public static void Dismiss(Journey journey, bool prefersPrimary, ModalsType? unless = null)
    {
        const double readingSeconds = 0.25;
        journey.Run(readingSeconds);
        if (journey.Game.Screens.IsTransitionInProgress || journey.Modals.CurrentActiveModal is null)
            return;

        if (unless is { } wanted && journey.Modals.IsShowingModal(wanted, includingHidingModals: false))
            return;

        List<UiControl> controls = [.. Sight.Controls()];
        UiControl? close = controls.Find(static control => control.Name == "RejectButton")
            ?? controls.Find(static control => control.Name.Contains("Close", StringComparison.Ordinal));
        UiControl? primary = controls.Find(static control => control is LookButton { Kind: ButtonKind.Primary });

        // On the map, such a button signs out or erases the progress.
        UiControl? leave = journey.IsOn(ScreenType.Levels)
            ? controls.Find(static control => control is LookButton { Kind: ButtonKind.Danger })
            : null;
        if (((prefersPrimary ? primary : leave) ?? close ?? primary) is { } button)
            journey.Stage.Tap(button);
        else
            journey.Stage.Tap(new Vector2(GameScreen.Size.X / 2, GameScreen.Size.Y / 8));
    }

    private static Vector2 PlaceOf(GameController board, Coords cell)
    {
        var grid = (UiRect)board.GridController.Transform;
        return grid.ToScreen(grid.Rect.Min + board.GridController.ToLocalPosition(cell));
    }
}
