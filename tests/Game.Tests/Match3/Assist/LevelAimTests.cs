/*
 * Checks how the level aim picks assist settings from losses and purchases, decides to aim at a
 * win, rates the player's standing and triggers a voice-over. Start does the common work: it
 * builds config rows and a level with a goal of 10 reds, registers the services in a new context
 * and refreshes the assist for the level. The tests then read the level, the static flags of
 * AssistParams or the values the assist returns. The fake player and the dispatcher live as long
 * as the test, so changes to them carry over into a second Start.
 */
using Engine.Testing;
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.Formats.Messages.Save;
using Tilewind.Match3.Assist;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Awards;
using Tilewind.Match3.Simulation;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Player;
using Tilewind.Tests.Config;
using Tilewind.Tests.Player;
using AssistSystem = Tilewind.Match3.Assist.LevelAim.AssistSystem;

namespace Tilewind.Tests.Match3.Assist;

public sealed class LevelAimTests : IDisposable
{
    private readonly TestStage _stage = new();
    private readonly SomePlayer _player = new();
    private readonly MessageDispatcher _dispatcher = new();
    private readonly AssistSystem _assist = new();

    public void Dispose() => _stage.Dispose();

    /// <summary>
    /// The loss levels are 2 and 5 with the settings A and B. A streak takes the highest level it
    /// has reached: 1 keeps the level's own settings, 4 still gives A, and 5 or more gives B.
    /// </summary>
    [Theory]
    [InlineData(0, "own")]
    [InlineData(1, "own")]
    [InlineData(2, "A")]
    [InlineData(4, "A")]
    [InlineData(5, "B")]
    [InlineData(99, "B")]
    public void Losses_in_a_row_change_the_settings(int lossStreak, string uid)
    {
        Level level = Start(lossStreak, targetWinRate: 50);
        Assert.Equal(uid, level.AssistSystemUid);

        // The count is set on the player before the second Start, which reads it; "C" then wins
        // over the streak, whatever its length.
        _player.PlayerDO.AssistUidAfterIapLevels = 1;
        Assert.Equal("C", Start(lossStreak, targetWinRate: 50).AssistSystemUid);
        Assert.True(AssistParams.UsingAssistAfterIap);
    }

    [Theory]
    [InlineData(6, false)]
    [InlineData(7, true)]
    public void Too_many_losses_aim_at_a_win(int lossStreak, bool isAimedToWin)
    {
        // 100 hundredths are never reached, so only the losses can bring the win: ceil(1.5 * (100 - 60) / 10) = 6.
        RandomSystem.Reset(FindSeedThatDrawsAtLeast(60));
        // The reset must directly precede this call, so that the first number drawn in it is the
        // one the seed was searched for.
        Start(lossStreak, targetWinRate: 60);

        Assert.Equal((isAimedToWin, isAimedToWin), (AssistParams.AimAtWinningLevel, AssistParams.AssistOnLossStreak));
    }

    [Fact]
    public void The_standing_follows_moves_and_goals()
    {
        Start(lossStreak: 0, targetWinRate: 0);

        // Both results fit (used + 1) / total: (9 + 1) / 20 = 0.5, and (-1 + 1) / 20 = 0. Below,
        // 11 moves left of 20 are again 9 used, hence LV=0.50.
        Assert.Equal(0.5f, _assist.CalculateLossValue(9, 20));
        Assert.Equal(0, _assist.CalculateLossValue(-1, 20));
        // Two terms with the coefficients 0 and 2 in rising powers: 0 * 1 + 2 * 0.5 = 1.
        Assert.Equal(1, AssistSystem.CalculatePolynomial(0.5f, i => i * 2, 2));
        Assert.Equal(
            "AP WV=0.00 LV=0.50 SM=0.50 DIFF=-0.33",
            _assist.GetAssistParams(11, 20, StateOf(0), StateOf(10)).ToString());
    }

    [Fact]
    public void The_voice_over_plays_once_when_the_last_goal_is_nearly_done()
    {
        Start(lossStreak: 0, targetWinRate: 0);
        // The reds left fall from 9 to 1 out of 10. Several of these turns are close to the end,
        // so a voice-over without a memory of having played would be counted more than once.
        foreach (int left in new[] { 9, 3, 2, 1 })
        {
            _dispatcher.TriggerEvent((EndTurnEvent)new EndTurnEvent().Set(GoalsOf(left)));
            _stage.Run(seconds: 3);
        }

        Assert.Equal(1, _player.VoiceOvers);
    }

    /// <summary>
    /// Tries seeds from 1 up and returns the first whose first draw is at least the given number.
    /// The random system is left one draw further on, so the caller must reset it with the result.
    /// A number that Next(100) cannot reach would keep the loop from ending.
    /// </summary>
    private static uint FindSeedThatDrawsAtLeast(int least)
    {
        for (uint seed = 1; ; seed++)
        {
            RandomSystem.Reset(seed);
            if (RandomSystem.Next(100) >= least)
                return seed;
        }
    }

    private static GoalState GoalsOf(int reds)
    {
        GoalState goals = new();
        goals.AddNewGoal(GoalType.Red, reds);
        return goals;
    }

    private static AssistState StateOf(int reds) => new(GoalsOf(reds), Boards.Of("."));

    private Level Start(int lossStreak, int targetWinRate)
    {
        // Loss levels and settings pair up by index: 2 with A, 5 with B.
        IConfig rows = ConfigTables.Of(
            ConfigTables.Table<SystemConfig, SystemConfigT>(new SystemConfigT
            {
                Uid = "default",
                DefaultAssistLossLevel = [2, 5],
                DefaultAssistUidByLossLevel = ["A", "B"],
                AssistUidAfterIap = new() { AssistUid = "C" },
            }),
            ConfigTables.Table<AssistSystemConfig, AssistSystemConfigT>(new AssistSystemConfigT
            {
                Uid = "default",
                TasLoseRateModifier = 1.5f,
            }));
        Level level = new();
        level.Goals.AddNewGoal(GoalType.Red, 10);
        level.SetupRemoteData(
            new LevelRemoteData(
                LevelConfigExtension.CreateLevelConfig(
                    new() { Uid = "level1", AssistSystemUid = "own", TargetWinRate = targetWinRate, GoodReward = "" }),
                new LevelState { LossStreak = lossStreak },
                isSideMapLevel: false),
            globalSpawners: [],
            allowAutoFixGoals: false);

        EngineContext context = new();
        context.AddServiceToRegister<IConfig>(rows);
        context.AddServiceToRegister<IEventDispatcher>(_dispatcher);
        context.AddServiceToRegister<IPlayerManager>(_player);
        context.AddServiceToRegister<IMatch3SpecialVoiceoversPlayer>(_player);
        context.AddServiceToRegister(new LevelHolder());
        context.AddServiceToRegister(_assist);
        // The services must be in the context before it is registered, and the level must have its
        // remote data, with the loss streak, before the refresh below reads it.
        context.RegisterContext(null);
        _assist.RefreshForLevel(level, assistAim: -1, overrideAssistUid: null);
        return level;
    }

    /// <summary>
    /// One object serves as both player manager and voice-over player, so a test can set up the
    /// player and count what was played in one place.
    /// </summary>
    private sealed class SomePlayer : FakePlayer, IMatch3SpecialVoiceoversPlayer
    {
        public int VoiceOvers { get; private set; }

        public void Play(M3SpecialVoiceovers voiceover, bool skipText, out string textId)
        {
            VoiceOvers++;
            textId = "";
        }
    }
}
