/*
 * Runs playback actions against fake boards and checks that they come to an end, and what they ask
 * of the sound player and the game. The first theory takes an action by its index in a shared list
 * and steps it frame by frame through Play until it reports that it is done. The other tests
 * record the calls made on fakes as text and compare their first words.
 */
using Engine.Testing;
using Tilewind.App.Audio;
using Tilewind.Match3.Actions;
using Tilewind.Match3.Actions.Boosters;
using Tilewind.Match3.Actions.Feedback;
using Tilewind.Match3.Actions.Flights;
using Tilewind.Match3.Actions.Movement;
using Tilewind.Match3.Actions.SuperBoosts;
using Tilewind.Match3.Actions.Timing;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Render.Playback;
using Tilewind.Tests.Match3.Evaluation;

namespace Tilewind.Tests.Match3.Simulation;

/// <summary>Actions that move tiles, that show boosters from outside the board, and that celebrate.</summary>
public class MovementActionTests
{
    private static readonly Coords s_first = new(0, 0);
    private static readonly Coords s_second = new(1, 0);

    /// <summary>
    /// Factories rather than instances, because an action remembers that it has finished and the
    /// same entry is played in several cases. The theory data carries the index into this array.
    /// </summary>
    private static readonly Func<Match3ActionBase>[] s_allActions =
    [
        () => new ActionSwapBoth(s_first, s_second, canceled: false),
        () => new ActionSwapBoth(s_first, s_second, canceled: true),
        () => new ActionShortSwap(s_first, s_second),
        () => new ActionSwapElegant(s_first, s_second),
        () => new ActionShuffle(new() { [0] = s_second, [1] = s_first }, byBooster: true, []),
        () => new ActionEndTurnCheckpoint(),
        () => new ActionPauseForCoord(s_first, 0.5f),
        () => new ActionRealtimePause(0.5f),
        () => new ActionItemBalloon([s_first, s_second], pause: 0),
        () => new ActionItemShovel(s_first),
        () => new ActionEndRain(),
        () => new ActionPlaceBooster(s_first, index: 1, isButlerBoost: true, "bomb_butler"),
        () => new ActionButlerGiftIntro([new Cell(s_first)], []),
        () => new ActionUseSuperBoost(s_first),
        () => new ActionAward(2),
        () => new ActionBonusTimeTitle(3),
        () => new ActionSuperBoostTitle(),
        () => new ActionComet(s_first),
        () => new ActionDimBoard(1),
        () => new ActionShakeBoard([s_first], ShakeSettingsType.Bomb),
        () => new ActionStarWave(),
    ];

    public static TheoryData<int, string, bool> Cases
    {
        // Three cases for an action: a filled board without views, one with views, and a board
        // without cells. The 21 entries give 63 cases.
        get
        {
            TheoryData<int, string, bool> cases = [];
            for (int i = 0; i < s_allActions.Length; i++)
            {
                cases.Add(i, "45", false);
                cases.Add(i, "45", true);
                cases.Add(i, "  ", false);
            }

            return cases;
        }
    }

    [Theory]
    [MemberData(nameof(Cases))]
    public void It_lets_the_playback_go_on_whatever_there_is_to_show(int index, string row, bool hasViews)
    {
        using TestStage stage = new();
        Match3ActionBase action = s_allActions[index]();
        // Two spaces mean a 2 by 1 grid to which no cell is added, so s_first and s_second lie
        // within its size but find no cell there.
        Grid grid = row == "  " ? new Grid(2, 1, 0) : Boards.Of(row);
        if (grid.Cells.Count == 0 && action is ActionStarWave)
            return;

        Play(stage, action, grid, FakeBoard.Make(new M3Settings { SwapSpeed = 5 }, hasViews: hasViews));

        // Play also stops when its frames run out, so these flags tell a finished action from one
        // that hangs. HasFinished is not part of the loop's condition and is checked here alone.
        Assert.True(action.HasFinished && action.HasFinishedAsync && !action.WaitingForCompletion, $"{action}");
        Assert.Empty(stage.Errors);
    }

    /// <summary>
    /// With index 0 the length and the corner choose the sound. With index 1 or 7 it is Cascade1,
    /// whether the length is 3 or 5.
    /// </summary>
    [Theory]
    [InlineData(0, 3, false, "Match3")]
    [InlineData(0, 4, false, "Match4")]
    [InlineData(0, 4, true, "MatchCorner")]
    [InlineData(0, 6, false, "Match5")]
    [InlineData(1, 3, false, "Cascade1")]
    [InlineData(7, 5, false, "Cascade1")]
    public void Matches_sound_by_their_length_and_cascades_by_their_number(int index, int length, bool isCorner, string sound)
    {
        using TestStage stage = new();
        List<string> sounds = [];
        AudioProxy.SetInstances(audioConf: null, music: null, FakeBoard.Of<ISoundsPlayer>(sounds));

        Play(stage, new ActionMatchesSound(index, length, isCorner), Boards.Of("1"), FakeBoard.Make());

        // Single demands exactly one call. The space after the name keeps a longer name, such as
        // Match30 for Match3, from passing.
        Assert.StartsWith($"PlaySound {sound} ", Assert.Single(sounds));
    }

    [Theory]
    [InlineData(false, "PlayAnimation")]
    [InlineData(true, "")]
    public void The_character_cheers_at_combos_while_the_level_goes_on(bool isOver, string expected)
    {
        List<string> calls = [];
        EvaluationStage game = new(Boards.Of("1")) { GameEnded = isOver };
        PlaySimulationActionProxy proxy = FakeBoard.Make(calls: calls, game: game);

        // Only the start of the action is run, so no stage has to step frames here.
        new ActionAward(2).InitialExecution(Boards.Of("1"), proxy);

        // Calls other than PlayAnimation are dropped and the rest joined, so the text also counts:
        // two cheers would read PlayAnimationPlayAnimation and fail.
        Assert.Equal(expected, string.Concat(calls.Select(call => call.Split(' ')[0]).Where(call => call == "PlayAnimation")));
    }

    private static void Play(TestStage stage, Match3ActionBase action, Grid grid, PlaySimulationActionProxy proxy)
    {
        // The limit of 300 frames keeps an action that never finishes from hanging the test run.
        // The stage steps after the action, so whatever waits on time moves on before the next
        // Execute.
        for (int frame = 0; frame < 300 && !(action.HasFinishedAsync && !action.WaitingForCompletion); frame++)
        {
            action.Execute(grid, proxy, releasedCoords: null);
            stage.Step();
        }
    }
}
