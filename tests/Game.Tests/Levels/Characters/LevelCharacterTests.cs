using Engine.Clips;
using Engine.Content;
using Engine.Scene;
using Engine.Templating;
using Engine.Testing;
using Tilewind.App.Contexts;
using Tilewind.Content;
using Tilewind.DevTools.Boards;
using Tilewind.Levels.Characters;
using Tilewind.Match3.Render;
using Tilewind.Meta.Episodes;
using Tilewind.Ui.Themes;

namespace Tilewind.Tests.Levels.Characters;

public sealed class LevelCharacterTests
{
    [Fact]
    public void The_figure_knows_every_animation_and_goes_on_idling()
    {
        using ContentFolder content = ContentFolder.Open();
        using var stage = new TestStage();
        BuiltInContent.Folder = content;
        Match3CharacterController character = Prepare(stage, StandIn.For<IThemeManager>());
        Assert.All(Enum.GetValues<Match3CharacterAnim>(), animation => Assert.True(character.HasAnimation(animation)));

        SkeletonView figure = character._holder.SceneObject.GetInChildren<SkeletonView>()!;
        character.SetCurrentIdleAnim(Match3CharacterAnim.RainIdle);
        // The intro is not looped, so after one second the figure has fallen back to the idle
        // animation set just before it.
        character.PlayAnimation(Match3CharacterAnim.RainIntro, loop: false);
        Assert.Equal("RainIntro", figure.Playing!.Name);
        stage.Run(1);
        Assert.Equal("RainIdle", figure.Playing!.Name);

        character.Lock(true);
        // A request made under the lock leaves the idle animation playing; the same request made
        // again after unlocking is played.
        character.PlayAnimation(Match3CharacterAnim.Celebration, loop: false);
        Assert.Equal("RainIdle", figure.Playing!.Name);
        character.Lock(false);
        character.PlayAnimation(Match3CharacterAnim.Celebration, loop: false);
        Assert.Equal("Celebration", figure.Playing!.Name);
    }

    [Fact]
    public void Another_theme_brings_another_character()
    {
        using var stage = new TestStage();
        Match3CharacterController character = Prepare(stage, StandIn.For<IThemeManager>());
        SceneObject usual = Assert.Single(character._holder.Children).SceneObject;
        character.PrepareDeduri();
        stage.Step();
        // Preparing twice with the same theme must keep the very same object, so a rebuilt figure
        // that merely looks alike would fail here.
        Assert.Same(usual, Assert.Single(character._holder.Children).SceneObject);

        character.InitializeByContext(MakeContext(StandIn.For<IThemeManager>(new SceneObject("WinterPilot"))));
        character.PrepareDeduri();
        stage.Step();
        Assert.Equal("WinterPilot", Assert.Single(character._holder.Children).Name);
        // The former figure has to be destroyed, as leaving the holder alone would not be enough.
        Assert.True(usual.Destroyed);
    }

    private static Match3CharacterController Prepare(TestStage stage, IThemeManager themes)
    {
        Match3CharacterController character = stage.Canvas.Add<Match3CharacterController>(static _ => { });
        character._holder = new SceneObject("Holder", stage.Canvas.Transform).Transform;
        character.InitializeByContext(MakeContext(themes));
        character.PrepareDeduri();
        return character;
    }

    private static EngineContext MakeContext(IThemeManager themes)
    {
        var context = new EngineContext();
        context.AddServiceToRegister(themes);
        context.AddServiceToRegister(StandIn.For<ICityAssetsProvider>(Templates.Get(LevelCharacterTemplate.Name)!));
        context.RegisterContext(previousContext: null);
        return context;
    }
}
