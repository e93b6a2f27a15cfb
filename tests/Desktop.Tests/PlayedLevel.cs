/*
 * Drives one level from the map to its end for other tests, by drags and taps on the stage and not
 * by calls into the board. The constructor brings the game to the map, lowers the lives and opens
 * the level, so a new instance is ready for Swap, SwapLast or Win. Every wait goes through
 * WaitUntil or WaitForScreen and fails the test when its time runs out. The properties look up the
 * running game at each use, except Lives, which is resolved once.
 */
using System.Numerics;
using Engine.Input;
using Engine.Scene;
using Engine.Testing;
using Engine.Ui;
using Engine.Ui.Controls;
using Tilewind.DevTools.Journeys;
using Tilewind.Levels;
using Tilewind.Levels.Play.MainMap;
using Tilewind.Levels.Starting;
using Tilewind.Match3.Evaluation;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Simulation.Matching;
using Tilewind.Meta.Lives;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Ui.Screens;

namespace Tilewind.Desktop.Tests;

/// <summary>A level that an impatient player plays with one finger: every button is tapped twice.</summary>
internal sealed class PlayedLevel : IDisposable
{
    private const string Uid = "level1";

    private readonly GameRun _game = new();

    /// <summary>
    /// Lives are spent before the level opens, so it starts with the lower number. The loop only
    /// takes away: asking for more than the player has changes nothing.
    /// </summary>
    public PlayedLevel(int lives = 5)
    {
        Assert.True(_game.WaitForScreen(ScreenType.EpisodeScreen));
        Lives = _game.Resolve<ILivesManager>();
        while (Lives.NumberOfLives > lives)
            Lives.SpendLife(hidden: true);

        Open();
    }

    public TestStage Stage => _game.Stage;

    public ILivesManager Lives { get; }

    /// <summary>
    /// Looked up anew each time, because another Open may bring another controller. Don't keep the
    /// result across a restart of the level.
    /// </summary>
    public LevelController Controller => _game.Find<LevelController>();

    public GameController Board => Controller.GameController;

    public IInventory Inventory => _game.Resolve<IPlayerManager>().PlayerInventory!;

    public ScreenType Screen => _game.Screens.GetCurrentScreenType();

    /// <summary>Lives, coins, wins in a row, stage and attempts, and what the map is told.</summary>
    public string Record
    {
        // One string lets a test compare the whole state at once and shows every value when it
        // differs. The order is fixed, and NumTimesPlayed gives only its first entry.
        get
        {
            var state = _game.Resolve<ILocationManager>().MainProgressionLocation.GetLevelState(Uid)!;
            return string.Join(
                ' ',
                Lives.NumberOfLives,
                _game.Resolve<IWalletManager>().Balance.GetCurrencyDelta("regular"),
                _game.Resolve<IPlayerManager>().Player!.WinStreak,
                state.Stage,
                state.NumTimesPlayed![0],
                PlayerProfileLocal.GetLastLevelPlayedData().LevelOutcome);
        }
    }

    /// <summary>
    /// Also serves to play again after a return to the map. The screen appears before the board
    /// takes input, hence the second wait.
    /// </summary>
    public void Open()
    {
        _game.Resolve<LevelStarter>().StartLevel(Uid);
        Assert.True(_game.WaitForScreen(ScreenType.LevelScreen));
        WaitForPlay();
    }

    public void WaitForPlay() => WaitUntil(() => !Board.IsInputLocked, "play opens");

    public void WaitForMap() => Assert.True(_game.WaitForScreen(ScreenType.EpisodeScreen), "the map doesn't come");

    /// <summary>
    /// Arguments are evaluated from left to right, so the errors in the message are those present
    /// after the 3000 frames, and they often tell why the wait was in vain.
    /// </summary>
    public void WaitUntil(Func<bool> condition, string what) =>
        Assert.True(
            Stage.StepUntil(condition, maxFrames: 3000), $"waited in vain until {what}\n{string.Join('\n', Stage.Errors)}");

    /// <summary>Swaps two tiles that match.</summary>
    public void Swap()
    {
        // The move comes from the game's own picker and is carried out as a drag between two
        // screen positions, so it passes through the same input as a finger.
        PossibleMove move = UsefulMovesPicker.GetBestPossibleMove(Board.Grid!, Board.GoalsSystem, Board, selectRandomMove: true);
        Stage.Drag(PlaceOf(move.FirstCell.Coords), PlaceOf(move.SecondCell.Coords));
    }

    /// <summary>Swaps with the last move that is left.</summary>
    public void SwapLast()
    {
        // The change gets two frames to take effect before the swap uses up the one move.
        Controller.Forcing.SetOneMove();
        Stage.Step(2);
        Swap();
        WaitUntil(() => Board.GameEnded, "the last move is made");
    }

    public void Win()
    {
        // Collecting the goals is followed by a real swap, and only after it is the win awaited.
        Controller.Forcing.CollectGoals();
        Swap();
        WaitUntil(() => Board.HasWon, "the level is won");
    }

    /// <summary>Waits for a part of the screen that can be seen.</summary>
    public T Wait<T>()
        where T : Component
    {
        // The condition stores what it finds, so the component returned is the very one that ended
        // the wait, with no second search.
        T? found = null;
        WaitUntil(() => (found = Find<T>()) is not null, $"{typeof(T).Name} shows");
        return found!;
    }

    /// <summary>
    /// Searches the loop's roots in order and gives the first match, or null when no root holds
    /// one.
    /// </summary>
    public T? Find<T>()
        where T : Component =>
        Stage.Loop.Roots.Select(static root => root.SceneObject.GetInChildren<T>())
            .FirstOrDefault(static found => found is not null);

    public void Tap(UiButton button)
    {
        // A button that is covered or doesn't answer yet would swallow nothing and let the tap
        // reach something else, so the wait comes first.
        WaitUntil(() => IsOnTop(button), $"{button.Name} can be tapped");
        // The place is read once. After the first tap the button may have moved or gone, and the
        // second tap must still land where the finger was.
        Vector2 place = TestStage.MiddleOf(button.Transform);
        Stage.Tap(place);
        Stage.Step(3);
        Stage.Tap(place);
    }

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// The topmost hit may be a label or picture inside the button, so its parents are searched for
    /// the button. With no hit at all the left side is null and the answer is false.
    /// </summary>
    private static bool IsOnTop(UiButton button) =>
        button.AnswersTouches
        && UiPointer.HitsAt(TestStage.MiddleOf(button.Transform))
            .FirstOrDefault()?.SceneObject.GetInParents<UiButton>() == button;

    /// <summary>
    /// The cell's local position is counted from the grid's lowest corner, so Rect.Min is added
    /// before the result is turned into a screen position.
    /// </summary>
    private Vector2 PlaceOf(Coords cell)
    {
        var grid = (UiRect)Board.GridController.Transform;
        return grid.ToScreen(grid.Rect.Min + Board.GridController.ToLocalPosition(cell));
    }
}
