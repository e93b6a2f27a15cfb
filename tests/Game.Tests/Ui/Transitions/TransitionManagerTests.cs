/*
 * Drives a TransitionManager through begin, progress and end, and checks what covers the screen
 * and when. NewManager builds the manager with three config rows, provides the templates by name
 * and hands over a curtain, which the tests read through the _curtain field. A test then calls
 * BeginTransition, runs the stage for a set time and lets EndTransitionAsync go on unawaited while
 * more frames pass. The screen uid, the previous screen type and the noTransition flag decide
 * whether the curtain comes up and which fade-out time is returned.
 */
using Engine.Loop;
using Engine.Scene;
using Engine.Templating;
using Engine.Testing;
using Engine.Ui;
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.Content;
using Tilewind.Content.Bundles;
using Tilewind.Meta.GameEvents;
using Tilewind.Tests.Config;
using Tilewind.Tests.Content;
using Tilewind.Tests.Meta;
using Tilewind.Tests.Ui.Localization;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Themes;
using Tilewind.Ui.Transitions;
using Tilewind.Ui.Transitions.Covers;
using Tilewind.Ui.Views;
using Tilewind.Ui.Widgets;

namespace Tilewind.Tests.Ui.Transitions;

public class TransitionManagerTests
{
    /// <summary>
    /// xUnit makes a new instance of the class for each test, so these fakes are not shared between
    /// tests.
    /// </summary>
    private readonly FakeAssets _assets = [];
    private readonly FakeGameEvents _events = new();
    private AnimatorShowable _curtain = null!;

    [Fact]
    public void A_cover_comes_with_a_bar_and_tips_and_goes_again()
    {
        using TestStage stage = new();
        TransitionManager manager = NewManager(stage);

        manager.BeginTransition("LevelScreen", ScreenType.EpisodeScreen, out ScreenFadeOutParams fade, noTransition: false);
        // The cover needs time to come in, so IsShown is false right after the call and true by
        // 0.4 seconds.
        Assert.Equal((default, false), (fade, manager.IsShown()));
        stage.Run(0.4);
        Assert.True(manager.IsShown());
        Assert.False(manager.CanShowProgressBar());

        stage.Run(0.3);
        manager.SetProgressValue(0.5f);
        // The bar is read only after another 1.1 seconds, by when it must be within 0.01 of the
        // value that was set.
        stage.Run(1.1);
        ProgressBar bar = manager.SceneObject.GetInChildren<ProgressBar>()!;
        Assert.Equal(0.5f, bar.GetProgress(), 0.01);
        Assert.StartsWith("TIP_", manager._tipsTextHolder.SceneObject.GetInChildren<UiText>()!.Text);

        manager.EndTransitionAsync().Forget();
        // The bar goes at once, before the call first yields, while the cover itself leaves its
        // holder within the next half second.
        Assert.False(bar.SceneObject.ActiveSelf);
        stage.Run(0.5);
        Assert.Null(manager._transitionsHolder.SceneObject.GetInChildren<TransitionPrefab>());
        Assert.Empty(stage.Errors);
    }

    /// <summary>
    /// Coming from LoadingScreen gives a fade-out of 500 ms and no curtain; noTransition gives no
    /// curtain and no fade-out. Unknown has no config row and Strange has one with CityTransition:
    /// both fall back to the curtain, which does not count as shown right after the call.
    /// </summary>
    [Theory]
    [InlineData("LevelScreen", ScreenType.LoadingScreen, false, false, 500)]
    [InlineData("LevelScreen", ScreenType.EpisodeScreen, true, false, 0)]
    [InlineData("Unknown", ScreenType.EpisodeScreen, false, true, 0)]
    [InlineData("Strange", ScreenType.EpisodeScreen, false, true, 0)]
    public void The_curtain_stands_in_where_a_screen_has_no_cover(
        string uid, ScreenType previous, bool none, bool hasCurtain, int fadeOut)
    {
        using TestStage stage = new();
        TransitionManager manager = NewManager(stage);

        manager.BeginTransition(uid, previous, out ScreenFadeOutParams fade, none);
        Assert.Equal(!hasCurtain, manager.IsShown());
        stage.Run(1);
        Assert.True(manager.IsShown());
        Assert.Equal((hasCurtain, fadeOut), (_curtain.IsVisible(), fade.FadeOutTimeInMillis));

        manager.EndTransitionAsync().Forget();
        stage.Run(1);
        Assert.True(_curtain.IsHidden());
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void Another_screens_cover_can_be_taken_once()
    {
        using TestStage stage = new();
        TransitionManager manager = NewManager(stage);
        // The first transition uses the override up: LevelScreen then gets the curtain that
        // Unknown would get, and the second time its own cover, so the curtain stays hidden.
        manager.OverrideNextTransitionScreen("Unknown");
        manager.BeginTransition("LevelScreen", ScreenType.EpisodeScreen, out _, noTransition: false);
        Assert.Equal(VisibilityState.TurningVisible, _curtain.GetVisibility());

        manager.EndTransitionAsync().Forget();
        stage.Run(1);
        manager.BeginTransition("LevelScreen", ScreenType.EpisodeScreen, out _, noTransition: false);
        Assert.True(_curtain.IsHidden());
    }

    [Fact]
    public void Hints_stay_long_enough_to_be_read()
    {
        using TestStage stage = new();
        TransitionManager manager = NewManager(stage);
        manager.BeginTransition("SideMapScreen", ScreenType.EpisodeScreen, out _, noTransition: false);
        manager.EndTransitionAsync().Forget();
        // The end is requested straight after the beginning, yet the hints are still up at 1.7
        // seconds and gone by 2.2.
        stage.Run(1.7);
        Assert.True(manager.IsShown());
        stage.Run(0.5);
        Assert.False(manager.IsShown());
    }

    private TransitionManager NewManager(TestStage stage)
    {
        foreach (string name in new[] { "Transition_Generic", "ProgressBar_P", "TipsText" })
            _assets[name] = Templates.Get(name)!;

        EngineContext context = new();
        // The lower-case name must still select the default cover.
        context.AddServiceToRegister<IConfig>(ConfigTables.Of(ConfigTables.Table<ScreenConfig, ScreenConfigT>(
            Row("LevelScreen", "defaulttransition"),
            Row("SideMapScreen", "HintsTransition"),
            Row("Strange", "CityTransition"))));
        context.AddServiceToRegister<IEventDispatcher>(new MessageDispatcher());
        context.AddServiceToRegister<IAssetsManager>(_assets);
        context.AddServiceToRegister<IThemeManager>(new ThemeManager(new BundlesBackgroundDownloaderManager()));
        context.AddServiceToRegister<IGameEventResourceManager>(_events.Resources);
        context.RegisterContext(null);

        SceneObject scene = new UiBuilder().Root();
        TransitionManager template = TransitionLayer.Build(new UiBuilder(), scene);
        TransitionManager manager = Templates.Copy(template, stage.Canvas.Transform);
        _curtain = new SceneObject("Curtain", stage.Canvas.Transform).Add<AnimatorShowable>();
        manager.InitializeByContext(context);
        manager.SetDefaultCurtain(_curtain);
        manager.InitAsync(_events.Manager).Forget();
        manager.SetLocalizationManager(new PlainTexts());
        manager.Load(context);
        // InitAsync is not awaited, so two frames pass for pending work before a test uses the
        // manager.
        stage.Step(2);
        return manager;
    }

    private static ScreenConfigT Row(string uid, string transition) =>
        new() { Uid = uid, Transition = transition, TransitionPrefab = "Transition_Generic" };
}
