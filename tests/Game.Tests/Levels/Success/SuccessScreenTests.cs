/*
 * Checks the screen that follows a won level: which rewards it lists, and that a tap on its button
 * opens the episode screen. Each test makes a Run, calls Win on it, lets stage time pass and then
 * reads the view. Run owns the content folder, the config, the canvas stage and the fake screens
 * builder that the success screen works with, and Dispose releases the stage and the folder.
 */
using Engine.Content;
using Engine.Testing;
using Engine.Ui;
using Tilewind.Config;
using Tilewind.Content;
using Tilewind.DevTools.Boards;
using Tilewind.Formats.Messages.Save;
using Tilewind.Levels.Success;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Settings;
using Tilewind.Tests.Ui;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Screens;

namespace Tilewind.Tests.Levels.Success;

public class SuccessScreenTests
{
    /// <summary>
    /// Both numbers reach the screen through LevelState. At stage 1 without a replay the list is
    /// "1" then "20", as at stage 0; one replay takes the "1" away. The amounts are compared in
    /// list order.
    /// </summary>
    [Theory]
    [InlineData(0, 0, "1", "20")]
    [InlineData(1, 0, "1", "20")]
    [InlineData(1, 1, "20")]
    public void The_rewards_of_a_stage_land_and_count_up(int stage, int replays, params string[] amounts)
    {
        using var run = new Run();
        run.Win(stage, replays);
        run.Stage.Run(4);

        Assert.Equal("Level 8 complete!", run.View._titleText.Text!.Text);
        Assert.Equal(amounts, run.View._rewards._rewardsList.CreatedItems.Select(
            static item => item.GetAllInChildren<UiText>(includeInactive: false).Single().Text));
        Assert.Empty(run.Stage.Errors);
    }

    [Theory]
    [InlineData(0.6)]
    [InlineData(3)]
    public void A_tap_leads_on_once_during_the_show_and_after_it(double seconds)
    {
        using var run = new Run();
        run.Win(stage: 0, replays: 0);
        run.Stage.Run(seconds);
        run.Stage.Tap(run.View._goButtonRoot.SceneObject);
        run.Stage.Step();
        Assert.Equal(ScreenType.EpisodeScreen, run.Screens.CurrentScreenType);

        // Clearing the recorded screen type makes a second lead-on visible: if the next tap worked
        // again, EpisodeScreen would be back in place of None.
        run.Screens.CurrentScreenType = ScreenType.None;
        run.Stage.Tap(run.View._goButtonRoot.SceneObject);
        run.Stage.Run(1);
        Assert.Equal(ScreenType.None, run.Screens.CurrentScreenType);
        Assert.False(run.View.IsVisible());
        Assert.Empty(run.Stage.Errors);
    }

    private sealed class Run : IDisposable
    {
        private readonly ContentFolder _content = ContentFolder.Open();
        private readonly IConfig _config;
        private readonly StageSuccess _success;

        public Run()
        {
            // The folder is held statically, so the latest Run decides it for the whole process.
            BuiltInContent.Folder = _content;
            _config = StageLevels.LoadConfig();
            var texts = new LocalizationManager(coroutineExecutor: null);
            texts.SetConfig(_config, updatedConfigs: null);
            _success = new StageSuccess(Stage.Canvas.Transform, _config, texts, Screens);
        }

        public TestStage Stage { get; } = new();

        public FakeScreensBuilder Screens { get; } = new();

        public LevelSuccessBaseViewPresenter View => _success.View;

        public void Win(int stage, int replays)
        {
            var spawners = new SpawnerSettingsManager();
            Task<ILevel> loading = StageLevels.LoadAsync("level8", _config, spawners);
            // The stage is stepped while the level loads. GetResult below therefore meets a
            // finished task: it does not block, and it rethrows a load error as it was.
            Assert.True(Stage.StepUntil(() => loading.IsCompleted));
            var level = (Level)loading.GetAwaiter().GetResult();
            var state = new LevelState { Stage = stage, GrindReplays = replays };
            var progress = new LevelRemoteData(level.Config, state, isSideMapLevel: false);
            level.SetupRemoteData(progress, spawners.SpawnerSettings, allowAutoFixGoals: true);
            _success.Show(level);
        }

        public void Dispose()
        {
            Stage.Dispose();
            _content.Dispose();
        }
    }
}
