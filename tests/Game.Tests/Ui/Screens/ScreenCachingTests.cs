/*
 * Checks which screens survive once they are left: those named in the config, none after a
 * low-memory signal, and none at the end of the scene. The constructor registers two screens on a
 * UiStage, and Show requests one, steps until the transition ends and returns its view. The tests
 * compare these views by identity and liveness and expect the stage to have collected no errors.
 */
using Engine.Scene;
using FBConfig;
using Tilewind.Core.Culling;
using Tilewind.Tests.Config;
using Tilewind.Tests.Ui.Views;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Views;

namespace Tilewind.Tests.Ui.Screens;

public sealed class ScreenCachingTests : IDisposable
{
    private readonly UiStage _ui = new();

    public ScreenCachingTests()
    {
        _ui.Screen<int>(ScreenType.EpisodeScreen);
        _ui.Screen<string>(ScreenType.LevelScreen);
    }

    public void Dispose() => _ui.Dispose();

    [Fact]
    public void Only_the_named_screens_stay_when_they_are_left()
    {
        var row = new SystemConfigT { Uid = "default", EnableCachingForScreens = [nameof(ScreenType.EpisodeScreen)] };
        _ui.Screens.SetConfig(ConfigTables.Of(ConfigTables.Table<SystemConfig, SystemConfigT>(row)), null);
        IViewPresenter map = Show(ScreenType.EpisodeScreen);
        IViewPresenter level = Show(ScreenType.LevelScreen);
        // Getting the same view object proves that the map was kept, while the unnamed level is
        // destroyed and has to be made anew when it is shown again.
        Assert.Same(map, Show(ScreenType.EpisodeScreen));
        Assert.False(level.IsAlive());
        Assert.True(Show(ScreenType.LevelScreen).IsVisible());
        Assert.Empty(_ui.Stage.Errors);
    }

    [Fact]
    public void When_memory_runs_out_only_the_screen_that_shows_stays()
    {
        IViewPresenter map = Show(ScreenType.EpisodeScreen);
        IViewPresenter level = Show(ScreenType.LevelScreen);
        MemoryAdviceApi.OnLowMemory();
        _ui.Stage.Step(3);
        Assert.Equal((false, true), (map.IsAlive(), level.IsVisible()));
        Assert.True(Show(ScreenType.EpisodeScreen).IsVisible());
        Assert.Empty(_ui.Stage.Errors);
    }

    [Fact]
    public void Nothing_stays_when_the_scene_ends()
    {
        IViewPresenter map = Show(ScreenType.EpisodeScreen);
        TestModal<int> store = _ui.Modal<int>(ModalsType.Store);
        store.ShowModal();
        _ui.Stage.Run(0.5);
        // A single step follows this request, so the teardown below starts right after a change of
        // screen has been asked for, with a modal opened before it.
        _ui.ScreensBuilder.ShowScreen(ScreenType.LevelScreen, null);
        _ui.Stage.Step();

        _ui.Context.Releaser.ReleaseContext();
        _ui.Modals.Restart();
        _ui.ScreensBuilder.Restart();
        _ui.Stage.Loop.LoadScene(static () => { });
        _ui.Stage.Step(3);
        Assert.Equal((false, false), (map.IsAlive(), store.IsVisible()));
        Assert.Empty(_ui.Stage.Loop.Roots);
        Assert.Empty(_ui.Stage.Errors);
    }

    /// <summary>
    /// Waits for the transition to end, because until then the current controller may still be that
    /// of the screen being left.
    /// </summary>
    private IViewPresenter Show(ScreenType screen)
    {
        _ui.ScreensBuilder.ShowScreen(screen, null);
        Assert.True(_ui.Stage.StepUntil(() => !_ui.Screens.IsTransitionInProgress));
        return ((IController)_ui.Screens.GetCurrentController()!).GetView!;
    }
}
