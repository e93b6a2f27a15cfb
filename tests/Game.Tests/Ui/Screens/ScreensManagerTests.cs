/*
 * Drives the screens manager through whole transitions and checks events, modals, covers, failures
 * and fallbacks. The test class adds itself as a resource manager, so its two flags decide whether
 * the next screen's content is still loading or has failed. Tests request a screen through the
 * builder, step the stage until no transition is in progress, and compare the current controller,
 * its view and the screen types. Two screens are registered up front; single tests add others or
 * ask for one that is not set up.
 */
using Engine.Drawing;
using Tilewind.App.Commands;
using Tilewind.Content;
using Tilewind.Tests.Ui.Views;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Transitions;
using Tilewind.Ui.Views;

namespace Tilewind.Tests.Ui.Screens;

public sealed class ScreensManagerTests : ISpecializedResourceManager, IDisposable
{
    private readonly UiStage _ui = new();
    /// <summary>
    /// While true, it holds a transition open under its cover until a test lets go.
    /// </summary>
    private bool _isLoading;
    private bool _hasFailed;

    public ScreensManagerTests()
    {
        _ui.Screen<int>(ScreenType.EpisodeScreen);
        _ui.Screen<string>(ScreenType.LevelScreen);
        _ui.Screens.AddResourceManager(this);
    }

    bool ISpecializedResourceManager.IsRequired => true;

    /// <summary>
    /// Null as long as there is no current controller.
    /// </summary>
    private IViewPresenter? ShownView => (_ui.Screens.GetCurrentController() as IController)?.GetView;

    public void Dispose() => _ui.Dispose();

    [Fact]
    public void Screens_change_there_and_back_and_are_kept()
    {
        var heard = new List<string>();
        _ui.Screens.OnScreenChangingStarted += (screen, _) => heard.Add($"start {screen}");
        _ui.Screens.NextScreenPreShown += (screen, _) => heard.Add($"before {screen}");
        _ui.Screens.ScreenCreated += (screen, _) => heard.Add($"created {screen}");
        _ui.Screens.OnScreenChanged += (screen, _, view) => heard.Add($"changed {screen} {view!.IsVisible()}");

        Change(ScreenType.EpisodeScreen);
        IViewPresenter map = ShownView!;
        // The started event is heard twice, first with None, and the view is already visible when
        // the changed event comes.
        const string expected =
            "start None, start EpisodeScreen, before EpisodeScreen, created EpisodeScreen, changed EpisodeScreen True";
        Assert.Equal(expected, string.Join(", ", heard));

        Change(ScreenType.LevelScreen);
        Assert.False(map.IsVisible());
        Assert.True(ShownView!.IsVisible());

        Assert.True(_ui.ScreensBuilder.ShowPreviousScreen());
        WaitForEnd();
        // Going back must reuse the kept view, and it counts as a second visit.
        Assert.Same(map, ShownView);
        Assert.True(map.IsVisible());
        Assert.Equal(2, _ui.Screens.GetVisitsCountPerSession(ScreenType.EpisodeScreen));
        Assert.Empty(_ui.Stage.Errors);
    }

    [Fact]
    public void Modals_leave_with_the_screen_and_new_ones_wait_for_the_next()
    {
        Change(ScreenType.EpisodeScreen);
        TestModal<int> store = _ui.Modal<int>(ModalsType.Store);
        TestModal<string> settings = _ui.Modal<string>(ModalsType.SettingsModal);
        store.ShowModal();
        _ui.Stage.Run(0.5);

        Change(ScreenType.LevelScreen);
        _ui.Stage.Run(0.3);
        Assert.False(store.IsVisible());
        _ui.ScreensBuilder.ShowScreen(ScreenType.EpisodeScreen, null);
        // A modal asked for during a transition has to wait, and becomes the active one after the
        // transition has ended.
        settings.ShowModal();
        Assert.Null(_ui.Modals.CurrentActiveModal);
        WaitForEnd();
        _ui.Stage.Run(0.1);
        Assert.Same(settings, _ui.Modals.CurrentActiveModal);
    }

    /// <summary>
    /// The faults arise in different places: the view breaks through s_breaksWith, the content
    /// reports failure through _hasFailed, and the template case asks for a screen that has a
    /// registered view but not the setup that UiStage.Screen gives the others.
    /// </summary>
    [Theory]
    [InlineData("view", false)]
    [InlineData("view", true)]
    [InlineData("content", false)]
    [InlineData("content", true)]
    [InlineData("template", false)]
    public void After_a_failure_the_old_screen_goes_on(string broken, bool hasTransition)
    {
        TransitionManager? transitions = hasTransition ? _ui.UseTransitions() : null;
        Change(ScreenType.EpisodeScreen);
        IViewPresenter map = ShownView!;
        var failed = new List<ScreenType>();
        _ui.Screens.OnFailedScreenTransition += failed.Add;
        // Loading is held first so that the cover can be observed; the content failure is let
        // through only after that.
        _isLoading = true;
        if (broken == "view")
            TestScreenView.s_breaksWith.Value = "broken view";

        ScreenType target = broken == "template" ? ScreenType.DebugScreen : ScreenType.LevelScreen;
        _ui.ScreensBuilder.RegisterView<TestScreen<bool>, IScreensViewPresenter>(ScreenType.DebugScreen);
        _ui.ScreensBuilder.ShowScreen(target, null);
        _ui.Stage.Run(1);
        // The transition covers the change when one is in use, otherwise the curtain does.
        Assert.True(transitions?.IsShown() ?? _ui.Screens.Curtain!.IsVisible());
        _isLoading = false;
        _hasFailed = broken == "content";
        WaitForEnd();
        _ui.Stage.Run(1);

        Assert.Equal([target], failed);
        Assert.Equal((true, false), (_ui.Screens.Curtain!.IsHidden(), transitions?.IsShown() == true));
        Assert.Same(map, ShownView);
        Assert.True(map.IsVisible());
        // The old controller must not stay marked as leaving, since it goes on as the current one.
        Assert.False(((TestScreen<int>)_ui.Screens.GetCurrentController()!).IsLeaving);
        Assert.Equal(ScreenType.EpisodeScreen, _ui.Screens.GetCurrentScreenType());

        TestScreenView.s_breaksWith.Value = null;
        // The test does not clear _hasFailed itself, so after a content failure this change relies
        // on the manager having called ResetFailure.
        Change(ScreenType.LevelScreen);
        Assert.True(ShownView!.IsVisible());
        Assert.False(map.IsVisible());
    }

    [Theory]
    [InlineData(true, 2)]
    [InlineData(false, 8)]
    public void The_cover_waits_for_the_textures_of_the_next_screen_but_not_for_ever(bool doLoad, double seconds)
    {
        TransitionManager transitions = _ui.UseTransitions();
        Change(ScreenType.EpisodeScreen);
        GameScreen.CompletePictures = 0;
        _ui.ScreensBuilder.ShowScreen(ScreenType.LevelScreen, null);
        // After 3 seconds the screen is current and visible, but the cover stays while no picture
        // is complete. One completed picture lifts it within 2 seconds; without one, a time limit
        // lifts it within 8 more.
        _ui.Stage.Run(3);
        Assert.True(ShownView!.IsVisible());
        Assert.Equal(ScreenType.LevelScreen, _ui.Screens.GetCurrentScreenType());
        Assert.True(transitions.IsShown());

        if (doLoad)
            GameScreen.CompletePictures++;

        _ui.Stage.Run(seconds);
        Assert.False(transitions.IsShown());
        Assert.False(_ui.Screens.IsTransitionInProgress);
    }

    [Fact]
    public void The_fallback_comes_after_a_failure()
    {
        Change(ScreenType.EpisodeScreen);
        _ui.Screen<bool>(ScreenType.SideMapScreen);
        // ResetFailure clears both flags together. Without that call the fallback would stay in
        // loading and the wait below would fail.
        _isLoading = _hasFailed = true;
        _ui.ScreensBuilder.ShowScreen(ScreenType.LevelScreen, null, ScreenType.SideMapScreen);
        Assert.True(_ui.Stage.StepUntil(() => _ui.Screens.GetTransitionTargetScreenType() == ScreenType.SideMapScreen));
        WaitForEnd();
        Assert.Equal(ScreenType.SideMapScreen, _ui.Screens.GetCurrentScreenType());
        // The failed level leaves no trace in the history: the previous screen is the one that
        // really showed.
        Assert.Equal(ScreenType.EpisodeScreen, _ui.ScreensBuilder.PreviousScreenType);
    }

    [Fact]
    public void A_request_during_a_change_touches_nothing()
    {
        Change(ScreenType.EpisodeScreen);
        var heard = new List<string>();
        _ui.ScreensBuilder.ShowScreen(ScreenType.LevelScreen, screen => heard.Add($"first {screen}"));
        _ui.Stage.Step();
        // This request comes during the first change, so it is dropped together with its callback,
        // and the current and previous types stay as the first one made them.
        _ui.ScreensBuilder.ShowScreen(ScreenType.DebugScreen, screen => heard.Add($"second {screen}"));
        WaitForEnd();
        Assert.Equal(["first LevelScreen"], heard);
        Assert.Equal(
            (ScreenType.LevelScreen, ScreenType.EpisodeScreen),
            (_ui.ScreensBuilder.CurrentScreenType, _ui.ScreensBuilder.PreviousScreenType));
    }

    [Fact]
    public void Without_a_controller_the_game_begins_anew()
    {
        // The constructor sets up no controller for SideMapScreen, and the request has to end in
        // one restart, which the stage counts.
        _ui.ScreensBuilder.ShowScreen(ScreenType.SideMapScreen, null);
        Assert.True(_ui.Stage.StepUntil(() => _ui.Restarts == 1));
    }

    [Fact]
    public void Commands_run_before_the_screen_is_made()
    {
        var commands = new DummyDebugCommand(0.5f);
        _ui.ScreensBuilder.ShowScreen(ScreenType.EpisodeScreen, commands, ScreenType.None);
        // At 0.4 of the command's 0.5 seconds no controller may exist yet.
        _ui.Stage.Run(0.4);
        Assert.Null(_ui.Screens.GetCurrentController());
        WaitForEnd();
        Assert.NotNull(_ui.Screens.GetCurrentController());
    }

    Task ISpecializedResourceManager.TryReloadAsync(string screenBeingLoaded, ScreenType screenType) => Task.CompletedTask;

    bool ISpecializedResourceManager.IsLoading(string screenName, string prevScreenName) => _isLoading;

    bool ISpecializedResourceManager.HasFailed() => _hasFailed;

    void ISpecializedResourceManager.ResetFailure() => _hasFailed = _isLoading = false;

    float ISpecializedResourceManager.Progress() => 1;

    void ISpecializedResourceManager.DisposeForScreen(ScreenType screenType, ScreenType currentScreenType)
    {
    }

    void ISpecializedResourceManager.Reset()
    {
    }

    /// <summary>
    /// Checks the resulting type as well, so a transition that ends back on the old screen fails
    /// here and not in a later assertion.
    /// </summary>
    private void Change(ScreenType screen)
    {
        _ui.ScreensBuilder.ShowScreen(screen, null);
        WaitForEnd();
        Assert.Equal(screen, _ui.Screens.GetCurrentScreenType());
    }

    private void WaitForEnd() => Assert.True(_ui.Stage.StepUntil(() => !_ui.Screens.IsTransitionInProgress));
}
