/*
 * Runs a real game on a small board and turns cells into screen touches, so that tests act through
 * input as a player does. The constructor sets up the content folder, inventory, config and board,
 * starts the game and then listens for its messages. Tests call Drag, Touch or TakeUp, wait with
 * PlayOut, and read Rows, Outcome and the counters. The player and its inventory are shared
 * between the board and the test.
 */
using System.Numerics;
using Engine.Content;
using Engine.Input;
using Engine.Testing;
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.Content;
using Tilewind.DevTools.Boards;
using Tilewind.Formats.Tables;
using Tilewind.Levels;
using Tilewind.Levels.Boosters;
using Tilewind.Levels.Touches;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render;
using Tilewind.Player;
using Tilewind.Player.State;
using Tilewind.Tests.Match3;
using Tilewind.Tests.Player;

namespace Tilewind.Tests.Levels;

/// <summary>A small level in play, touched as a player touches it.</summary>
internal sealed class PlayStage : IDisposable
{
    public const int TurnsLimit = 20;

    // The greens of the middle row come together when the two tiles right of its middle are swapped.
    private static readonly string[] s_rows = ["23423", "34234", "11314", "42342", "23423"];

    private readonly ContentFolder _content = ContentFolder.Open();
    private readonly BoardStage _board;
    private readonly FakePlayer _player = new();

    public PlayStage(
        int extraMoves = 0,
        int turnsLimit = TurnsLimit,
        int greens = 99,
        string[]? rows = null,
        bool dropsTilesIn = false,
        params string[] chosenBoosters)
    {
        var goals = new GoalState();
        goals.AddNewGoal(GoalType.Green, greens);
        var level = new PlainLevel { Grid = Boards.Of(rows ?? s_rows), TurnsLimit = turnsLimit, Goals = goals };
        // The folder is held in a static property, so it is set before the code below loads config
        // and builds the board.
        BuiltInContent.Folder = _content;
        Inventory.AddBooster("extra_move", extraMoves);
        foreach (string booster in chosenBoosters)
        {
            // A chosen booster is added before it is equipped, so that the player owns what is to
            // be used at the start.
            Inventory.AddBooster(booster, 1);
            Inventory.EquipAutoBooster(booster);
        }

        IConfig config = StageLevels.LoadConfig();
        _board = new BoardStage(level, Stage.Canvas.Transform, config, boosterBar: Bar, player: _player);
        // The fixed seed makes the tiles that follow the same in each run. Unless a test wants to
        // see the tiles drop in, the board is revealed at once.
        Game.Run(instantReveal: !dropsTilesIn, seed: 7);
        Stage.Step();
        Input = (BoardTouchInputController)_board.Get<IInputController>();
        // The listeners are added after the game has started and made a step, so the counters
        // leave out messages sent before that.
        Messages.AddListener<LevelEndedEvent>(OnEnded);
        Messages.AddListener<FirstLevelMoveEvent>(OnFirstMove);
        Messages.AddListener<BoosterInputCancelled>(OnCancelled);
    }

    public TestStage Stage { get; } = new();

    public FakeBoosterBar Bar { get; } = new();

    public Inventory Inventory => (Inventory)_player.Inventory;

    public BoardTouchInputController Input { get; }

    public GameController Game => _board.GameController;

    public IEventDispatcher Messages => _board.Get<IEventDispatcher>();

    /// <summary>
    /// Stays null until the game reports its end, which is how PlayOut tells an ended level from a
    /// running one.
    /// </summary>
    public LevelOutcome? Outcome { get; private set; }

    public int FirstMoves { get; private set; }

    /// <summary>How often a booster was put down by a touch beside the board.</summary>
    public int Cancelled { get; private set; }

    public IContext Context => _board.Context;

    public T Get<T>() => _board.Get<T>();

    public string[] Rows() => Boards.Rows(Game.Grid!);

    /// <summary>
    /// Presses on the first cell, moves through the others with a step after each, so that the game
    /// sees every cell on the way, and releases on the last. It needs at least one cell; with just
    /// one it is a press and a release in place.
    /// </summary>
    public void Drag(params Vector2[] cells)
    {
        Stage.Send(InputEvent.Press(_board.ToScreen(cells[0])));
        foreach (Vector2 cell in cells[1..])
        {
            Stage.Send(InputEvent.Move(_board.ToScreen(cell)));
            Stage.Step();
        }

        Stage.Send(InputEvent.Release(_board.ToScreen(cells[^1])));
    }

    public void Place(Vector2 cell, TileAsset asset) => _board.Place(new Coords(cell), asset);

    /// <summary>
    /// Holds the press for the given time before the release, so a longer time makes a long press.
    /// </summary>
    public void Touch(Vector2 cell, double seconds = 0.1)
    {
        Stage.Send(InputEvent.Press(_board.ToScreen(cell)));
        Stage.Run(seconds);
        Stage.Send(InputEvent.Release(_board.ToScreen(cell)));
    }

    /// <summary>Presses the button of a booster that the player owns once.</summary>
    public void TakeUp(BoosterItem item, bool isTutorialLevel = false)
    {
        // The name of the enum value serves as the inventory key, the row's uid and its enum name,
        // so all three must agree. Each call adds one more booster, and one left unused by an
        // earlier call stays in the inventory.
        string name = item.ToString();
        Inventory.AddBooster(name, 1);
        var config = RowForm.Pack<BoosterConfig, BoosterConfigT>(new BoosterConfigT { Uid = name, EnumName = name });
        BoostHandlerBase handler = BoostHandlerBase.MakeHandler(config);
        handler.Init(Get<IGridController>(), Input, Game, Get<IPlayerManager>(), Messages, isTutorialLevel);
        Bar.Press(handler);
    }

    /// <summary>Returns the middle of a cell in screen pixels.</summary>
    public Vector2 PlaceOf(Vector2 cell) => _board.ToScreen(cell);

    /// <summary>
    /// Waits until the player may act again or the level has ended, since input can stay locked
    /// after the end. After 3000 steps without either, the test fails with a description of the
    /// board's player.
    /// </summary>
    public void PlayOut() =>
        Assert.True(Stage.StepUntil(() => !Game.IsInputLocked || Outcome is not null, 3000), _board.Player.Describe());

    public void Dispose()
    {
        // The board hangs on the canvas of the stage, so it is closed first, and the content
        // folder goes last.
        _board.Close();
        Stage.Dispose();
        _content.Dispose();
    }

    private void OnEnded(LevelEndedEvent message) => Outcome = message.LevelOutcome;

    private void OnFirstMove(FirstLevelMoveEvent message) => FirstMoves++;

    private void OnCancelled(BoosterInputCancelled message) => Cancelled++;
}
