/*
 * Drives a level mostly by pointer events on a staged board, and throws when the picture, the
 * sounds or the rules disagree. Play calls Start, then repeats Act, PlayOut and Inspect until the
 * game has ended and TryContinue offers nothing more. Act begins something, PlayOut steps frames
 * until the board rests, and Inspect compares what is shown with the model. Every choice comes
 * from the one seeded _random, so adding, removing or reordering a draw changes the rest of the
 * game for that seed. Play closes the board when it returns, so an instance plays once.
 */
using System.Numerics;
using Engine.Input;
using Engine.Scene;
using Engine.Templating;
using Engine.Testing;
using Engine.Ui;
using Tilewind.App.Audio;
using Tilewind.Benchmarks.Match3.Looks;
using Tilewind.Config;
using Tilewind.DevTools.Boards;
using Tilewind.Levels.Boosters;
using Tilewind.Levels.Goals;
using Tilewind.Levels.Screens;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Containers;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Match3.Simulation.Inputs;
using Tilewind.Match3.Simulation.Matching;
using Tilewind.Match3.Simulation.Placement;

namespace Tilewind.Benchmarks.Match3;

/// <summary>Plays one level on its whole board, as a player in a hurry does, and stops at the first fault.</summary>
internal sealed class HurriedGame
{
    // On some mixed boards a cascade goes on for more than a minute.
    private const double LongestMoveSeconds = 120;
    private const double LongestEffectSeconds = 15;
    private const double LongestLandingSeconds = 1;
    private const double TapSeconds = 0.05;
    private const int MoreMoves = 5;
    /// <summary>
    /// The upper bound of Random.Next is exclusive, so the limit of turns is multiplied by 1, 2 or
    /// 3.
    /// </summary>
    private const int MostTimesTheMoves = 4;
    /// <summary>
    /// An impatient player touches the board in one frame of 25 on average, not at a fixed
    /// interval.
    /// </summary>
    private const int FramesBetweenTouches = 25;
    private const float ChargeAtStart = 0.9f;

    private static readonly string[] s_placedBoosters = ["linecrush", "bomb", "propeller", "lightningstrike"];

    private readonly Random _random;
    private readonly TestStage _stage;
    private readonly ILevel _level;
    /// <summary>
    /// These copies are taken before any play, so that a retry can put back the board and the goals
    /// as they were.
    /// </summary>
    private readonly Grid _firstGrid;
    private readonly GoalState _firstGoals;
    private readonly BoardStage _board;
    private readonly GoalResourcesPanel _goals;
    private readonly SuperBoostPanelController _superBoost;
    private readonly FrameLooks _looks;
    private readonly LoopedSounds _sounds = new();
    private readonly PossibleMoveSet _moves = new();
    /// <summary>
    /// Goals of which the board held enough for the whole count once the start had played out.
    /// FindLeftovers holds just these to that rule later.
    /// </summary>
    private readonly HashSet<GoalType> _goalsOnBoard = [];
    private bool _isContinued;

    public HurriedGame(int seed, TestStage stage, ILevel level, IConfig config, SpawnerSettingsManager spawners)
    {
        _random = new Random(seed);
        _stage = stage;
        _level = level;

        // With the moves of the level alone, few random players see the end of a won one.
        level.TurnsLimit *= _random.Next(1, MostTimesTheMoves);
        _firstGrid = level.Grid!.Clone();
        _firstGoals = level.Goals.Clone();
        // The proxy is set for the whole type, so the sounds go to the game that was constructed
        // last.
        AudioProxy.SetInstances(null, null, _sounds);

        SceneObject header = new("Header", stage.Canvas.Transform, ui: true);
        Templates.Copy(Templates.Get("LevelHeader")!, header.Transform, active: true);
        SceneObject meter = Templates.Copy(Templates.Get("SuperBoostPanel")!, header.Transform, active: true);
        ((UiRect)meter.Transform).AnchoredPosition = new Vector2(-440, -880);
        // The panel is looked up among the children of the header, so the template must have been
        // copied under it before.
        _goals = header.GetInChildren<GoalResourcesPanel>()!;
        _superBoost = meter.Get<SuperBoostPanelController>()!;
        _board = new BoardStage(level, stage.Canvas.Transform, config, spawners, header: header);
        header.Add<StageMoves>().Follow(_board);
        _looks = header.Add<FrameLooks>();
        _looks.Follow(_board, _goals, header.GetInChildren<TurnsPanelController>()!);
        _superBoost.Show();
    }

    public int MoveCount { get; private set; }

    /// <summary>What the player did last.</summary>
    public string LastAct { get; private set; } = "";

    /// <summary>
    /// Input may stay locked once the game has ended, so an ended game counts as being at rest even
    /// then; otherwise PlayOut would wait until its time limit.
    /// </summary>
    private bool IsAtRest => !_board.Player.IsPlayingVisualSimulation
        && (!_board.GameController.IsInputLocked || _board.GameController.GameEnded);

    /// <summary>
    /// A boost on the board counts as a move by itself, so the search for matches runs only when
    /// there is none.
    /// </summary>
    private bool HasMove => SearchMatchesSystem.AreAnyBoost(_board.GameController.Grid!)
        || SearchMatchesSystem.SearchForAnyPossibleMove(_board.GameController.Grid!, leaveOutColorBomb: false);

    /// <summary>Plays the level to its end.</summary>
    /// <exception cref="InvalidOperationException">A fault was met.</exception>
    public void Play()
    {
        Start();

        // No level of the game leaves no room for a move, but a board that was mixed at random may.
        if (_level is RandomLevel && !HasMove)
        {
            _board.Close();
            return;
        }

        Inspect();
        // TryContinue is reached only once the game has ended. When it returns true, play goes on
        // in the same loop with the same MoveCount.
        while (!_board.GameController.GameEnded || TryContinue())
        {
            MoveCount++;
            Act();
            PlayOut();
            Inspect();
        }

        _board.Close();
    }

    /// <summary>
    /// Used for the first try and for a retry. It leaves the board at rest, and rebuilds
    /// _goalsOnBoard from what lies there.
    /// </summary>
    private void Start()
    {
        Run(_goals.FillGoalsAsync(_level));
        // Three starts in four reveal the board at once. The seed is at least 1, so the game never
        // gets 0.
        _board.GameController.Run(instantReveal: _random.Next(4) > 0, seed: (uint)_random.Next(1, int.MaxValue));
        _board.Get<SuperBoostSystem>().AddProgress(ChargeAtStart, Vector2.Zero);
        // Set before PlayOut, which puts this text back after any impatient touches.
        LastAct = "the start";
        PlayOut();
        _goalsOnBoard.Clear();
        foreach ((GoalType goal, int left) in _board.Get<GoalsSystem>().GoalProgressLeft)
        {
            // With 10 left and 8 on the board, the missing 2 have to come from somewhere else, so
            // such a goal is not remembered.
            if (left > 0 && CountOnBoard(goal) >= left)
                _goalsOnBoard.Add(goal);
        }
    }

    /// <summary>Buys more moves or tries the level once more. Returns false when the player leaves it.</summary>
    private bool TryContinue()
    {
        // The player goes on at most once in a game, whether by buying moves or by a retry, so
        // Play cannot loop on a level that keeps being lost.
        if (_board.GameController.HasWon || _isContinued)
            return false;

        _isContinued = true;
        if (_random.Next(2) == 0)
            return _board.GameController.AddExtraMoves(MoreMoves);

        _board.Get<IGridController>().Clear(cleanupPools: false);
        // The level gets copies of the kept goals and grid, so play does not change the kept ones.
        // They must be in place before the resets below, which read the level.
        _level.Goals = _firstGoals.Clone();
        _level.Grid = _firstGrid.Clone();
        _board.GameController.ResetOnRetry(_level);
        _board.Get<GoalsSystem>().ResetOnRetry(_level);
        _stage.Step();
        _board.Get<SuperBoostSystem>().ResetOnRetry(_level);
        _superBoost.ResetOnRetry(_level);
        _board.Get<RendererContainers>().SetupContainers(_level);
        Start();
        Inspect();
        // The start of the retry may already have ended the game, and then there is nothing left
        // to act on.
        return !_board.GameController.GameEnded;
    }

    /// <summary>
    /// Draws one of 100 numbers and tries the cases in order, where a case that is not possible
    /// falls through to the next. Without a super boost, 0 to 69 make a found move; with one, 0 to
    /// 49 use it and 50 to 69 make the move. If no move is found, the number ends in TouchAnywhere.
    /// 92 and 93 place a booster, and 94 to 99 use one.
    /// </summary>
    private void Act()
    {
        int act = _random.Next(100);
        Grid grid = _board.GameController.Grid!;
        if (_board.Get<SuperBoostSystem>().AllowedToUse && act < 50)
        {
            LastAct = "the super boost";
            _stage.Tap(_superBoost._useSuperBoostButton);
        }
        else if (act < 70 && DrawMove(grid) is { } move)
        {
            Touch(move);
        }
        else if (act < 92)
        {
            TouchAnywhere();
        }
        else if (act < 94)
        {
            LastAct = "a placed booster";
            AutoBoostInstance booster = new(s_placedBoosters[_random.Next(s_placedBoosters.Length)]);
            // If there is no room for the booster nothing happens in this turn, though Play has
            // already counted it.
            if (_board.Get<IExtraBoostersHelper>().CanPlaceAllBoosters([booster]))
                Settle(booster);
        }
        else
        {
            UseBooster(grid);
        }
    }

    /// <summary>
    /// Starts the coroutine and returns at once; the frames that PlayOut and Inspect step carry it
    /// on.
    /// </summary>
    private void Settle(AutoBoostInstance booster) =>
        _board.GameController.StartCoroutine(_board.Get<ITileRevealer>().SettleExtraBoosters(
            _board.GameController.Grid!, [booster], isLevelStart: false, isSuperBoost: false, isButlerGift: false));

    private void UseBooster(Grid grid)
    {
        Coords coords = new(_random.Next(grid.Width), _random.Next(grid.Height));
        // A level without a config offers nothing, and the empty name then leads to the default
        // case, a touch.
        IReadOnlyList<string> offered = _level.Config.IsNull() ? [] : _level.Config.TrueEligibleBoosts();
        switch (offered.Count == 0 ? "" : offered[_random.Next(offered.Count)])
        {
            case "reshuffle":
                Play(new PlayerInputItemReshuffle());
                break;
            case "shovel":
                Play(new PlayerInputItemShovel(coords));
                break;
            case "vertical":
                Play(new PlayerInputItemVerticalBooster(coords));
                break;
            case "horizontal":
                Play(new PlayerInputItemHorizontalBooster(coords));
                break;
            default:
                TouchAnywhere();
                break;
        }
    }

    private IPlayerInput? DrawMove(Grid grid)
    {
        // The set is reused between calls, so it has to be emptied before the search fills it.
        _moves.Clear();
        SearchMatchesSystem.SearchForAllPossibleMovesNoAlloc(grid, _moves);
        return _moves.Count == 0 ? null : _moves[_random.Next(_moves.Count)].ToPlayerInput();
    }

    /// <summary>
    /// Hands the input straight to the board, without a pointer event. The name LastAct gets here
    /// is what a report can show.
    /// </summary>
    private void Play(IPlayerInput input)
    {
        LastAct = $"{input}";
        _board.Play(input);
    }

    /// <summary>
    /// Swaps and double taps go through the screen as a finger would make them, so the input
    /// handling is played too. Any other input has no gesture here and goes to the board directly.
    /// </summary>
    private void Touch(IPlayerInput input)
    {
        switch (input)
        {
            case PlayerInputSwap swap:
                Drag(swap.CoordsPair.FirstCoords.ToEngineVector2(), swap.CoordsPair.SecondCoords.ToEngineVector2());
                break;
            case PlayerInputDoubleTap tap:
                Tap(tap.TargetCoords.ToEngineVector2());
                break;
            default:
                Play(input);
                break;
        }
    }

    private void TouchAnywhere()
    {
        Grid grid = _board.GameController.Grid!;
        Vector2 cell = new(_random.Next(grid.Width), _random.Next(grid.Height));
        // One touch in three is a tap. A drag goes one cell along x or y and may leave the board:
        // from x = 8 on a board 9 wide it ends at 9.
        if (_random.Next(3) == 0)
            Tap(cell);
        else
            Drag(cell, cell + (_random.Next(2) == 0 ? Vector2.UnitX : Vector2.UnitY));
    }

    private void Tap(Vector2 cell)
    {
        LastAct = $"a tap on {cell}";
        _stage.Send(InputEvent.Press(_board.ToScreen(cell)));
        // Time passes between press and release, so that the frames in between see the finger
        // down.
        _stage.Run(TapSeconds);
        _stage.Send(InputEvent.Release(_board.ToScreen(cell)));
    }

    private void Drag(Vector2 from, Vector2 to)
    {
        LastAct = $"a swap of {from} and {to}";
        _stage.Send(InputEvent.Press(_board.ToScreen(from)));
        _stage.Send(InputEvent.Move(_board.ToScreen(to)));
        // One frame runs with the finger at its goal before it is released there.
        _stage.Step();
        _stage.Send(InputEvent.Release(_board.ToScreen(to)));
    }

    /// <summary>Waits for the end of a move. A player in a hurry touches the board meanwhile.</summary>
    private void PlayOut()
    {
        // Drawn once for each wait: in one wait of three the player keeps touching the board, in
        // the others not at all.
        bool isImpatient = _random.Next(3) == 0;
        // TouchAnywhere overwrites LastAct, so the act that began the move is kept here and put
        // back once the board rests.
        string act = LastAct;
        // Counts the time of the stage, a frame at a time, so the limit does not depend on how
        // fast the machine is.
        for (double seconds = 0; !IsAtRest; seconds += _stage.FrameSeconds)
        {
            if (seconds > LongestMoveSeconds)
                throw new InvalidOperationException($"The move does not end: {_board.Player.Describe()}");

            if (isImpatient && _random.Next(FramesBetweenTouches) == 0)
                TouchAnywhere();

            _stage.Step();
        }

        LastAct = act;
    }

    private void Inspect()
    {
        // A booster that the game has placed still grows when the player may go on.
        List<string> found = BoardInspector.FindDifferences(_board);
        // Differences are looked for anew after every frame, and only those that still exist after
        // a second count. Nothing is stepped when the first look finds none.
        for (double seconds = 0; found.Count > 0 && seconds < LongestLandingSeconds; seconds += _stage.FrameSeconds)
        {
            _stage.Step();
            found = BoardInspector.FindDifferences(_board);
        }

        // What flies to the goals and the last sparks may take longer than the move.
        if (found.Count == 0 && _random.Next(4) == 0 && !_board.GameController.GameEnded)
        {
            // The limit is given in frames: at 60 frames a second, 15 seconds make 900. Running
            // into it is not reported here, because FindLeftovers names whatever is still there.
            _stage.StepUntil(IsQuiet, (int)(LongestEffectSeconds / _stage.FrameSeconds));
            FindLeftovers(found);
        }

        // An ended game may lack a move, but one that goes on must offer a boost or a match, or
        // the player would be stuck.
        if (!_board.GameController.GameEnded && !HasMove)
            found.Add("play goes on without a possible move");

        // The looks have gathered these during all frames so far, including those stepped just
        // above, so they are added last.
        found.AddRange(_looks.Found);
        found.AddRange(_stage.Errors);
        if (found.Count > 0)
            throw new InvalidOperationException(string.Join("; ", found.Take(5)));
    }

    private bool IsQuiet() => !_board.Get<RendererContainers>().PlayingEffects.Any() && _sounds.Playing.Count == 0;

    /// <summary>
    /// Expects that IsQuiet has been waited for, since pieces in flight would make the shown goals
    /// differ from the counted ones.
    /// </summary>
    private void FindLeftovers(List<string> found)
    {
        found.AddRange(_board.Get<RendererContainers>().PlayingEffects.Select(static effect => $"the effect {effect} stays"));
        found.AddRange(_sounds.Playing.Select(static sound => $"the sound {sound} goes on"));
        var goals = _board.Get<GoalsSystem>();
        foreach (GoalResourceItem item in _goals.AllItems)
        {
            int left = goals.GetLeftGoalCount(item.GoalType);
            int onBoard = CountOnBoard(item.GoalType);
            // The shown count must equal what is left. Only if it does, and the board once held
            // enough, must the board still hold enough: 5 left with 4 on the board is then a
            // fault.
            if (item.Count != left)
                found.Add($"goal {item.GoalType} shows {item.Count}, not {left}, and the board holds {onBoard}");
            else if (_goalsOnBoard.Contains(item.GoalType) && onBoard < left)
                found.Add($"goal {item.GoalType} needs {left}, and the board holds {onBoard}");
        }
    }

    private int CountOnBoard(GoalType goal) =>
        _board.Get<GoalsSystem>().GetExistingGoalCount(_board.GameController.Grid!, goal);

    private void Run(Task task)
    {
        // A task that fails or is cancelled never meets this condition either, so it ends in the
        // same exception as one that takes too long.
        if (!_stage.StepUntil(() => task.IsCompletedSuccessfully))
            throw new InvalidOperationException("The goals do not show");
    }

    /// <summary>
    /// Stands in for the player of sounds and remembers the looped ones that have not been stopped,
    /// so that FindLeftovers can name those that go on.
    /// </summary>
    private sealed class LoopedSounds : ISoundsPlayer
    {
        /// <summary>
        /// An id that is started twice is listed twice, and StopSound takes out one of them, so
        /// each start needs its own stop.
        /// </summary>
        public List<string> Playing { get; } = [];

        public void PlaySound(string soundId, bool loop, bool allowDuplicate)
        {
            if (loop)
                Playing.Add(soundId);
        }

        /// <summary>
        /// Records the beginning of the name as the id, so only a stop with that same text removes
        /// it.
        /// </summary>
        public void PlayRandomSound(string startingWith, bool loop) => PlaySound(startingWith, loop, allowDuplicate: true);

        public void StopSound(string soundId) => Playing.Remove(soundId);

        public void StopAllSounds() => Playing.Clear();
    }
}
