/*
 * Loads a level, puts it on a stage and steps the frames itself until loading or a move is done.
 * The constructor sets the content folder and the config before Open, which needs both. Restart
 * reuses the stage, config and spawners, and only the board is replaced. Callers make a move on
 * Board and then call PlayOut before the next one.
 */
using Engine.Content;
using Engine.Testing;
using Tilewind.Config;
using Tilewind.Content;
using Tilewind.DevTools.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Settings;

namespace Tilewind.Benchmarks.Match3;

/// <summary>A whole board with all its views, played without a window.</summary>
internal sealed class PlayedBoard : IDisposable
{
    private const int MostFrames = 9000;
    private const int Endless = 1_000_000;

    private readonly ContentFolder _content = ContentFolder.Open();
    private readonly IConfig _config;
    private readonly SpawnerSettingsManager _spawners = new();
    private readonly string _level;
    private readonly bool _isEndless;
    private uint _seed;

    /// <param name="level">The level to play.</param>
    /// <param name="seed">Decides what falls in.</param>
    /// <param name="isEndless">Whether the level has more moves and goals than anyone can play.</param>
    public PlayedBoard(string level, int seed, bool isEndless = false)
    {
        _level = level;
        _isEndless = isEndless;
        BuiltInContent.Folder = _content;
        _config = StageLevels.LoadConfig();
        _seed = (uint)seed;
        Board = Open();
    }

    public TestStage Stage { get; } = new();

    public BoardStage Board { get; private set; }

    /// <summary>
    /// Input stays locked after the end of a game, so an ended game counts as at rest too; PlayOut
    /// would otherwise run out of frames.
    /// </summary>
    public bool IsAtRest => !Board.Player.IsPlayingVisualSimulation
        && (!Board.GameController.IsInputLocked || Board.GameController.GameEnded);

    /// <summary>Leaves the level and starts it again.</summary>
    public void Restart()
    {
        Board.Close();
        // The children are copied first, because destroying them changes the list that is walked.
        foreach (var shown in Stage.Canvas.Transform.Children.ToArray())
            shown.SceneObject.Destroy();

        Stage.Step();
        Board = Open();
    }

    public void PlayOut()
    {
        if (!Stage.StepUntil(() => IsAtRest, MostFrames))
            throw new InvalidOperationException($"The move does not end: {Board.Player.Describe()}");
    }

    public void Dispose()
    {
        Stage.Dispose();
        _content.Dispose();
    }

    private static void MakeEndless(ILevel level)
    {
        level.TurnsLimit = Endless;
        // The keys are copied, since the loop writes to the goals that it reads.
        foreach (GoalType goal in level.Goals.Select(goal => goal.Key).ToArray())
            level.Goals.SetGoalValue(goal, Endless);
    }

    private BoardStage Open()
    {
        Task<ILevel> loading = StageLevels.LoadAsync(_level, _config, _spawners);
        // The frames are stepped while the task runs, so loading that needs the stage can go on;
        // waiting on the task here would block it.
        if (!Stage.StepUntil(() => loading.IsCompleted))
            throw new InvalidOperationException($"Level {_level} does not load");

        ILevel level = loading.GetAwaiter().GetResult();
        if (_isEndless)
            MakeEndless(level);

        var board = new BoardStage(level, Stage.Canvas.Transform, _config, _spawners);
        // Each opening takes the next seed: 3 at first, 4 after a restart. Other tiles fall in,
        // yet the whole series can be repeated.
        board.GameController.Run(instantReveal: true, seed: _seed++);
        Stage.Step();
        return board;
    }
}
