/*
 * Plays levels by pushing input events into the queue, as a pointer would. Each pass of the loop
 * in PlayAsync waits for the end of a frame and then takes one action: a tutorial step comes
 * before a button, and a button before a swap on the board. When nothing can be done, it lets a
 * frame pass. Pressing a button also updates the count of won levels, which ends the loop, and the
 * memory of a visit to the store, which changes the next choice of button.
 */
using System.Numerics;
using Tilewind.Levels;
using Tilewind.Match3.Evaluation;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Simulation.Matching;
using Tilewind.Ui.Look;
using Tilewind.Ui.Views;

namespace Tilewind.DevTools.Bots;

/// <summary>Plays as a person does: presses the green button of what lies on top, and swaps tiles of a board.</summary>
public sealed class PlayerBot : Component
{
    /// <summary>A person looks first; by then everything has found its place.</summary>
    private const double ThinkingSeconds = 1.5;

    private const int SwapFrames = 5;

    private int _wonLevels;

    /// <summary>Whether an offer has led to the store: it is declined from then on, until the level is over.</summary>
    private bool _isPoor;

    /// <summary>Plays until that many more levels are won.</summary>
    public async Task PlayAsync(int levelCount)
    {
        // The goal counts from the wins so far, so a second call plays further levels, and a count
        // of zero returns at once.
        for (int goal = _wonLevels + levelCount; _wonLevels < goal;)
        {
            await AfterDrawingAsync();
            if (TutorialGuide.FindTouch() is not null)
                await FollowTutorialAsync();
            else if (TutorialGuide.HoldsInput)
                await Frames.Next(LifeToken);
            else if (FindButton() is { } button)
                await PressAsync(button);
            else if (FindBoard() is { IsInputLocked: false, GameEnded: false } board)
                await SwapAsync(board);
            else
                await Frames.Next(LifeToken);
        }
    }

    /// <summary>Resumes when the frame is drawn, where a bot's thinking is not measured as the game's time.</summary>
    internal static Task AfterDrawingAsync()
    {
        // The source does not force asynchronous continuations, so an awaiting method can go on
        // inside SetResult, still at the end of the frame.
        var drawn = new TaskCompletionSource();
        GameLoop.Current.PostToEndOfFrame(drawn.SetResult);
        return drawn.Task;
    }

    internal async Task TapAsync(Vector2 place)
    {
        InputQueue.Push(InputEvent.Press(place));
        await Frames.Skip(2, LifeToken);
        InputQueue.Push(InputEvent.Release(place));
        await Frames.Next(LifeToken);
    }

    private static LookButton? FindOnTop(Predicate<LookButton> isWanted)
    {
        foreach (Transform root in GameLoop.Current.Roots)
        {
            foreach (LookButton button in root.SceneObject.GetAllInChildren<LookButton>())
            {
                if (isWanted(button) && button.Interactable && IsOnTop(button))
                    return button;
            }
        }

        return null;
    }

    /// <summary>
    /// The hit may be a child of the button, such as its label, so the search goes up through the
    /// parents. With no hit the result is null, and the button counts as covered.
    /// </summary>
    private static bool IsOnTop(LookButton button) =>
        UiPointer.HitsAt(MiddleOf(button)).FirstOrDefault()?.SceneObject.GetInParents<LookButton>() == button;

    private static Vector2 MiddleOf(LookButton button) => button.Rect.ToScreen(button.Rect.Rect.Center);

    private static GameController? FindBoard() => GameLoop.Current.Roots
        .Select(static root => root.SceneObject.GetInChildren<GameController>())
        .FirstOrDefault(static board => board is not null);

    /// <summary>
    /// After a visit to the store a close button is preferred, but a primary button still serves
    /// when none can be pressed.
    /// </summary>
    private LookButton? FindButton() =>
        (_isPoor ? FindOnTop(static button => button.Name == "CloseButton") : null)
        ?? FindOnTop(static button => button.Kind == ButtonKind.Primary);

    private async Task ThinkAsync()
    {
        await Frames.Delay(ThinkingSeconds, LifeToken);
        await AfterDrawingAsync();
    }

    private async Task PressAsync(LookButton button)
    {
        await ThinkAsync();
        // The screen can change during the thinking time. Returning without a tap lets the loop
        // choose afresh.
        if (button.Destroyed || !IsOnTop(button))
            return;

        string screen = NameScreenOf(button);
        if (screen.StartsWith("LevelSuccess", StringComparison.Ordinal))
            _wonLevels++;

        // Pressing a button in the store sets the flag. Later presses keep it only while a board
        // exists, so the first press without one clears it.
        _isPoor = screen == "StoreModal" || (_isPoor && FindBoard() is not null);
        await TapAsync(MiddleOf(button));
    }

    /// <summary>The name of the template that a button stands on.</summary>
    private static string NameScreenOf(LookButton button) =>
        button.SceneObject.GetInParents<ViewPresenter>()?.Name ?? button.Name;

    private async Task SwapAsync(GameController board)
    {
        PossibleMove move = UsefulMovesPicker.GetBestPossibleMove(board.Grid!, board.GoalsSystem, board, selectRandomMove: true);
        await DragAsync(OnScreen(board, move.FirstCell.Coords), OnScreen(board, move.SecondCell.Coords));
    }

    private async Task FollowTutorialAsync()
    {
        await ThinkAsync();
        // The touch is looked up again because the step may have moved on while thinking; null
        // does not match the pattern, and nothing is dragged.
        if (TutorialGuide.FindTouch() is var (from, to))
            await DragAsync(from, to);
    }

    private async Task DragAsync(Vector2 from, Vector2 to)
    {
        InputQueue.Push(InputEvent.Press(from));
        for (int i = 1; i <= SwapFrames; i++)
        {
            // The cast keeps the fraction: the five moves reach 0.2, 0.4, 0.6, 0.8 and 1 of the
            // way, where integer division would stay at 0 until the last.
            InputQueue.Push(InputEvent.Move(Vector2.Lerp(from, to, i / (float)SwapFrames)));
            await Frames.Next(LifeToken);
        }

        InputQueue.Push(InputEvent.Release(to));
        await Frames.Next(LifeToken);
    }

    internal static Vector2 OnScreen(GameController board, Coords coords)
    {
        // Cell coordinates become a world position through the grid, then a screen position
        // through the camera that draws it, as input events need.
        Vector2 place = board.GridController.ToWorldPosition(coords.ToEngineVector2());
        return ScreenPoints.FromWorld(new Vector3(place, 0), DrawList.CameraOf(board.GridController.Transform));
    }
}
