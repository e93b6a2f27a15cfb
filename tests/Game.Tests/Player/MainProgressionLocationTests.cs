/*
 * Checks how progress through the main levels is read from and written to the player's record.
 * Open turns a string of digits into stored level states, one digit for each level's stage, and
 * builds a real LocationManager over five configured levels. The tests then compare the stages as
 * a string again, along with the next level, the highest passed one and the progress.
 */
using Engine.Testing;
using FBConfig;
using Tilewind.Formats.Messages.Save;
using Tilewind.Match3.Model.Levels;
using Tilewind.Player;
using Tilewind.Tests.Config;
using Tilewind.Tests.Ui.Localization;

namespace Tilewind.Tests.Player;

public sealed class MainProgressionLocationTests : IDisposable
{
    private const int LevelCount = 5;

    private readonly TestStage _stage = new();
    private readonly FakePlayer _player = new();

    /// <summary>
    /// Read from the record on each use, so it shows states that the location has added or changed.
    /// </summary>
    private List<LevelState> Levels => _player.PlayerDO.LevelStates!;

    public void Dispose() => _stage.Dispose();

    /// <summary>
    /// An empty record gets level1 at stage 0. In 2010 level2 is not passed, so the 1 after it is
    /// reset to 0. With 1122 the next level is level5 though it has no state yet, and with five
    /// passed levels there is no next one. The highest level is level1 even when nothing is passed.
    /// </summary>
    [Theory]
    [InlineData("", "0", "level1", "level1")]
    [InlineData("2010", "2000", "level2", "level1")]
    [InlineData("1122", "1122", "level5", "level4")]
    [InlineData("11221", "11221", "", "level5")]
    public void Levels_open_one_after_another(string stored, string stages, string next, string highest)
    {
        ILocation location = Open(stored);
        Assert.Equal(stages, string.Concat(Levels.Select(level => level.Stage)));
        Assert.Equal((next, highest), (location.GetLastUnlockedLevel(), location.GetHighestPassedLevelUid()));
        Assert.Equal(next.Length == 0, location.IsCompleted);
        Assert.Empty(_stage.Errors);
    }

    [Fact]
    public void A_win_opens_the_next_level_and_never_lowers_a_stage()
    {
        ILocation location = Open("20");
        location.SetLevelStateStage(Levels[1], 1, force: false);
        location.SetLevelStateStage(Levels[0], 1, force: false);
        // Winning level2 sets its stage to 1 and adds level3 at 0. Level1 keeps its 2, since a
        // lower stage is ignored without force.
        Assert.Equal("210", string.Concat(Levels.Select(level => level.Stage)));
        Assert.Equal("level3", location.GetLastUnlockedLevel());
        // Two of the five levels are past stage 0: 2 / 5 = 0.4.
        Assert.Equal(0.4f, location.GetStageProgress(0));
        // Null both for a level not yet opened and for a uid outside the progression.
        Assert.Null(location.GetLevelState("level4"));
        Assert.Null(location.GetLevelState("paris1"));
    }

    private ILocation Open(string stages)
    {
        // The states have to be in the record before Init below, which is handed the player.
        _player.PlayerDO.LevelStates = [.. stages.Select(stage => new LevelState { Stage = stage - '0', Type = 3 })];
        var config = ConfigTables.Of(
            ConfigTables.Table<ProgressionLevelConfig, ProgressionLevelConfigT>(
                [.. Enumerable.Range(1, LevelCount).Select(number => new ProgressionLevelConfigT { Uid = $"level{number}" })]),
            ConfigTables.Table<SystemConfig, SystemConfigT>(
                new SystemConfigT { Uid = "default", MaxProgressionLevel = LevelCount }));
        LevelsOrderingManager ordering = new();
        ordering.SetupConfigs(config, changedConfigs: null);
        LocationManager locations = new();
        locations.Init(new PlainTexts(), config, ordering, _player);
        return locations.MainProgressionLocation;
    }
}
