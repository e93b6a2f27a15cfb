/*
 * Checks how a level row turns into a file path, a shown name, turns and goals, and how a win
 * moves the saved state on. Rows come from CreateLevelConfig, which gets only the fields a test
 * cares about, so the rest stays at its default. The first three tests ask for one answer each.
 * The last one joins a grid, a saved state, a player and a location manager, and its steps build
 * on each other because both wins change the same LevelState.
 */
using FBConfig;
using Tilewind.Formats.Messages.Save;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Player;
using Tilewind.Tests.Config;
using Tilewind.Tests.Player;
using Tilewind.Tests.Ui.Localization;

namespace Tilewind.Tests.Match3.Model;

public class LevelTests
{
    /// <summary>
    /// Stages count from 0 and file numbers from 1, so stage 2 reads _03, and stage 3 still gets
    /// _03. A list of files is capped in the same way: stage 3 of two files takes b.M3L.
    /// </summary>
    [Theory]
    [InlineData(7, null, null, 0, "main_1/level_07_01.M3L")]
    [InlineData(7, null, null, 2, "main_1/level_07_03.M3L")]
    [InlineData(51, null, null, 0, "main_51/level_51_01.M3L")]
    [InlineData(123, null, null, 3, "main_101/level_123_03.M3L")]
    [InlineData(102005, "paris", null, 1, "paris/level_12_02.M3L")]
    [InlineData(102005, "paris", "a.M3L,b.M3L", 0, "paris/a.M3L")]
    [InlineData(102005, "paris", "a.M3L,b.M3L", 3, "paris/b.M3L")]
    public void Files_are_named_after_the_level(float sortOrder, string? location, string? files, int stage, string fullName)
    {
        // For paris the uid becomes "paris12", and the 12 in level_12_02 comes from there, not
        // from the sort order 102005.
        ProgressionLevelConfig config = LevelConfigExtension.CreateLevelConfig(new()
        {
            Uid = location is null ? $"level{sortOrder}" : location + "12",
            SortOrder = sortOrder,
            LocationUid = location,
            FileNames = files?.Split(',').ToList(),
        });

        Assert.Equal(fullName, Level.GetLevelFullName(config, stage));
    }

    /// <summary>
    /// The number in the uid goes first: "paris12" shows 12 whatever its name is. "parisX" has
    /// none, so the 7 is drawn from the name "1507".
    /// </summary>
    [Theory]
    [InlineData("paris12", "x", 102005, "12")]
    [InlineData("parisX", "1507", 102005, "7")]
    [InlineData("level7", "Level 7", 7, "Level 7")]
    public void Side_maps_number_their_levels_anew(string uid, string name, float sortOrder, string shown) => Assert.Equal(
        shown,
        LevelConfigExtensions.GetLevelName(LevelConfigExtension.CreateLevelConfig(
            new() { Uid = uid, Name = name, SortOrder = sortOrder, LocationUid = "paris" })));

    /// <summary>
    /// Stage 1 has its own turns (25) but no goals, so it keeps those of stage 0. Stage 2 has goals
    /// but no turns and keeps the 25. Stage -1 reads as 0, and 7 as 2.
    /// </summary>
    [Theory]
    [InlineData(0, 20, 5, GoalType.Backgrounds)]
    [InlineData(1, 25, 5, GoalType.Backgrounds)]
    [InlineData(2, 25, 9, GoalType.Ivy)]
    [InlineData(7, 25, 9, GoalType.Ivy)]
    [InlineData(-1, 20, 5, GoalType.Backgrounds)]
    public void A_stage_takes_what_it_lacks_from_the_one_before(int stage, int turns, int reds, GoalType optionalGoals)
    {
        LevelRemoteData data = new(
            LevelConfigExtension.CreateLevelConfig(new()
            {
                Uid = "level1",
                GoodTurns = 20,
                BetterTurns = 25,
                GoodExtraGoals = ["backgrounds"],
                BestExtraGoals = ["Ivy"],
                GoodTileKindGoalsFb = [new() { Key = "red", Value = 5 }],
                BestTileKindGoalsFb = [new() { Key = "Red", Value = 9 }],
            }),
            stage);

        Assert.Equal((turns, optionalGoals), (data.Turns, data.OptionalGoals));
        Assert.Equal(reds, data.GetGoalData().TileKindGoals![GoalType.Red]);
    }

    [Fact]
    public void The_board_adds_goals_and_wins_bring_the_stages_forward()
    {
        Grid grid = Boards.Of("121");
        grid.Put(Coords.Zero, TileAsset.DropItem);
        Level level = new() { Grid = grid, UsedKinds = [TileKinds.Green] };
        // The row sets only GoodTurns, so stage 2 has to fall back to it for its 9 turns.
        LevelState state = new() { Stage = 2, LossStreak = 4 };
        FakePlayer player = new();
        player.PlayerDO.LevelStates = [state];
        LocationManager locations = new();
        locations.Init(new PlainTexts(), ConfigTables.Of(), new LevelsOrderingManager(), player);
        level.SetupRemoteData(
            new LevelRemoteData(
                LevelConfigExtension.CreateLevelConfig(new() { Uid = "level1", GoodTurns = 9, GoodReward = "coins=5" }),
                state,
                isSideMapLevel: false),
            globalSpawners: [],
            allowAutoFixGoals: false);

        Assert.Equal((9, 5), (level.TurnsLimit, level.RewardsDictionary["coins"]));
        // The row names no goals; this one is counted from the drop item put on the grid.
        Assert.Equal(1, level.Goals.GetGoalValue(GoalType.DropItems));

        // The first win lifts the stage from 2 to 3 and clears the loss streak. The second finds
        // the stages finished, so the stage stays at 3 and the replay count rises instead.
        level.WinLevel(locations);
        Assert.Equal((3, 0, true, 0), (state.Stage, state.LossStreak, state.FinishAllStages, state.GrindReplays));
        level.WinLevel(locations);
        Assert.Equal((3, 1, ""), (state.Stage, state.GrindReplays, level.GetStageCurrency()));
    }
}
