/*
 * Checks two covers that hide the change from one screen to another. The episode cover is built by
 * hand on a UiStage, gets its services through a context of its own, and is shown until it reports
 * that it can be ended. The generic cover comes from its template on a bare TestStage and is
 * hidden twice in a row. Both tests wait with a frame limit, so a cover that hangs fails its test.
 */
using Engine.Templating;
using Engine.Testing;
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.Player;
using Tilewind.Services.Haptics;
using Tilewind.Tests.Config;
using Tilewind.Tests.Player;
using Tilewind.Tests.Ui.Localization;
using Tilewind.Tests.Ui.Views;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Transitions;

namespace Tilewind.Tests.Ui.Transitions;

public class EpisodeTransitionTests
{
    /// <summary>
    /// The source text depends on what was opened: with rome alone it is AIRPORT, while with paris
    /// before it the TransitionName of paris is used.
    /// </summary>
    [Theory]
    [InlineData("rome", "[AIRPORT]")]
    [InlineData("paris,rome", "[PARIS_BOARD]")]
    public void The_board_shows_the_journey_and_the_cover_goes_without_any_drawn_clip(string opened, string source)
    {
        using UiStage ui = new();
        FakePlayer player = new() { CurrentEpisodeScene = "rome" };
        player.PlayerDO.OpenedEpisodeScenes = [.. opened.Split(',')];
        TransitionPrefabEpisode cover = ui.Stage.Wired<TransitionPrefabEpisode>(made =>
        {
            (made._prefix, made._postfix) = ("[", "]");
            // Three labels make up the target, so rome is cut to ROM.
            made._targetCharacters = [.. "123".Select(name => new UiBuilder().Text(made.SceneObject, $"{name}", "", 30))];
        });
        cover.Hide(immediately: true);
        cover.Init(Services(ui, player));

        cover.Show();
        Assert.True(cover.IsShown);
        Assert.False(cover.CanBeEnded);
        string target = string.Concat(cover._targetCharacters.Select(label => label.Text));
        Assert.Equal((source, "ROM"), (cover._sourceText.Text, target));
        Assert.True(ui.Stage.StepUntil(() => cover.CanBeEnded, maxFrames: 300));
        Assert.Empty(ui.Stage.Errors);
    }

    [Fact]
    public void A_cover_that_is_hidden_again_plays_its_clip_to_the_end()
    {
        using TestStage stage = new();
        TransitionPrefab cover = stage.Show<TransitionPrefab>("Transition_Generic");
        cover.Show();
        stage.Run(1);

        // The second call must neither cut the clip short nor keep the cover alive: the object is
        // still active after 3 frames and inactive within 60 more.
        cover.Hide(immediately: false);
        cover.Hide(immediately: false);
        stage.Step(3);
        Assert.True(cover.SceneObject.ActiveSelf);
        Assert.True(stage.StepUntil(() => !cover.SceneObject.ActiveSelf, maxFrames: 60));
    }

    private static EngineContext Services(UiStage ui, FakePlayer player)
    {
        EngineContext context = new();
        context.AddServiceToRegister<IPlayerManager>(player);
        context.AddServiceToRegister<IConfig>(ConfigTables.Of(ConfigTables.Table<ScenesConfig, ScenesConfigT>(
            new ScenesConfigT { Uid = "paris", TransitionName = "PARIS_BOARD" }, new ScenesConfigT { Uid = "rome" })));
        context.AddServiceToRegister<ILocalizationManager>(new PlainTexts());
        context.AddServiceToRegister<IVibrationsWrapper>(ui);
        context.AddServiceToRegister(ui.Context.Resolve<IEventDispatcher>());
        // Comes last, once all the services have been added.
        context.RegisterContext(null);
        return context;
    }
}
