/*
 * Shows single layer renderers from their templates, without a board, and checks them where state
 * outlives an animation or ends early: on release, on being switched off, or on a count that has
 * no picture. Show puts a template on the stage and returns its renderer, while ShownParts turns
 * the active children into a string to compare. Time moves only when a test steps or runs the
 * stage.
 */
using Engine.Clips;
using Engine.Scene;
using Engine.Templating;
using Engine.Testing;
using Tilewind.App.Audio;
using Tilewind.Formats.Messages.Level;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Layers;
using Tilewind.Match3.Render.Renderers.Animals;
using Tilewind.Match3.Render.Renderers.Blockers;
using Tilewind.Match3.Render.Renderers.Creatures;
using Tilewind.Match3.Render.Renderers.Large;
using Tilewind.Match3.Render.Renderers.Specials;
using Tilewind.Match3.Render.Resources;

namespace Tilewind.Tests.Match3.Render;

public class LayerRendererTests
{
    /// <summary>
    /// Skins differ in how they count: two hits of Crate show pictures 1 and 2 together, while
    /// three hits of Slate show the third alone. Zero hits show nothing.
    /// </summary>
    [Theory]
    [InlineData(StickerSkin.Crate, 2, "crate_1 crate_2")]
    [InlineData(StickerSkin.Slate, 3, "slate_3")]
    [InlineData(StickerSkin.Slate, 0, "")]
    public void A_sticker_shows_the_hits_that_are_left(StickerSkin skin, int hits, string pictures)
    {
        using var stage = new TestStage();
        StickerLayerRenderer sticker = Show<StickerLayerRenderer>(stage, "StickerBlocker");

        sticker.Setup(new StickerRenderVariant(skin, [], [], [], []));
        sticker.UpdateView(hits);

        Assert.Equal(pictures, ShownParts(sticker.Transform));
    }

    [Fact]
    public void Chains_that_nobody_knows_leave_the_others_alone()
    {
        using var stage = new TestStage();
        ChainLayerRenderer chains = Show<ChainLayerRenderer>(stage, "Chain");

        chains.Refresh(2);
        // Four chains reach index 3, for which there is no picture. That is logged once, and the
        // two links from the first call stay visible.
        chains.Refresh(4);

        Assert.Equal("chain_link_1 chain_link_2", ShownParts(chains.Transform.Children[0]));
        Assert.Contains("unexpected index 3", Assert.Single(stage.Errors));
    }

    [Fact]
    public void A_colour_bomb_follows_its_event_as_long_as_it_is_on_the_board()
    {
        using var stage = new TestStage();
        ColorBombRenderer bomb = Show<ColorBombRenderer>(stage, "ColorBombBoost");
        SkeletonView ball = bomb.SceneObject.GetInChildren<SkeletonView>()!;
        var settings = new M3Settings();

        bomb.Setup(settings, TileSpeciality.ColorBomb);
        settings.SuperDiscoBall = 2;
        // Noted before the release, as the final assertion compares the skin at both moments. The
        // change to 2 has to reach the ball after Setup; the change to 1 comes after OnRelease and
        // must leave it alone, or a released bomb would go on listening to the settings.
        string boosted = ball.Skin;
        bomb.OnRelease();
        settings.SuperDiscoBall = 1;

        Assert.Equal([M3Settings.SuperDiscoBallSkin, M3Settings.SuperDiscoBallSkin], [boosted, ball.Skin]);
    }

    [Fact]
    public void An_animal_that_ducked_is_back_when_its_tile_is()
    {
        using var stage = new TestStage();
        AnimalLayerRenderer renderer = Show<AnimalLayerRenderer>(stage, "Animal");
        Transform animal = renderer.Init(Templates.Get("Animals/Cat"))!.Transform;

        renderer.AnimateHide();
        stage.Step(10);
        // Read between the two animations: a ducked animal hangs outside its renderer, and
        // AnimateAppear has to bring it back under it.
        bool isUnderTile = animal.IsWithin(renderer.Transform);
        renderer.AnimateAppear();

        Assert.False(isUnderTile);
        Assert.True(animal.IsWithin(renderer.Transform));
    }

    [Fact]
    public void A_money_bag_that_is_switched_off_keeps_nobody_waiting()
    {
        using var stage = new TestStage();
        MoneyBagLayerRenderer bag = Show<MoneyBagLayerRenderer>(stage, "MoneyBag");
        int calls = 0;

        bag.PlayDestroy(() => calls++);
        // Switching the object off cuts the animation short, but the callback is still owed.
        // Exactly one call is expected, so it may be neither lost nor repeated when time runs on.
        bag.SceneObject.SetActive(false);
        stage.Run(2);

        Assert.Equal(1, calls);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_monkey_is_heard_leaving_unless_its_level_is_left_first(bool isLevelLeft)
    {
        using var stage = new TestStage();
        MonkeyLayerRenderer monkey = Show<MonkeyLayerRenderer>(stage, "Monkey");
        List<string> sounds = [];
        AudioProxy.SetInstances(null, null, FakeBoard.Of<ISoundsPlayer>(sounds));

        monkey.PlayDestroy(onDone: null);
        // Comes after PlayDestroy, so the leaving has already begun when the level goes. Unlike
        // the callback of the money bag, the sound is then dropped.
        monkey.SceneObject.SetActive(!isLevelLeft);
        stage.Run(3);

        Assert.Equal(!isLevelLeft, sounds.Exists(sound => sound.Contains(monkey._destroySoundUid)));
    }

    [Fact]
    public void A_bar_of_one_cell_shakes_before_it_breaks()
    {
        using var stage = new TestStage();
        IceBarLayerRenderer bar = Show<IceBarLayerRenderer>(stage, "IceBarTile");
        // Sets the smallest size, a single cell, before the destruction, whose timing is then
        // measured in parts of ShrinkTime.
        bar.UpdateSize(1, 1, orientation: 0, animate: false);
        bool isBroken = false;

        bar.PlayDestroy(() => isBroken = true);
        stage.Run(bar.ShrinkTime / 4);
        // After a quarter of ShrinkTime the bar is still shaking and has not reported its end;
        // after one and a quarter in all it must have.
        Assert.Equal(("Shake", false), (bar.Animator!.State, isBroken));

        stage.Run(bar.ShrinkTime);
        Assert.True(isBroken);
    }

    private static T Show<T>(TestStage stage, string template)
        where T : class =>
        stage.Show<T>(TileLayerStateExtensions.PrefabFolder + template);

    /// <summary>
    /// Takes direct children in their order under the parent, so the expected strings depend on the
    /// order of parts in the template, and deeper parts don't appear.
    /// </summary>
    private static string ShownParts(Transform place) =>
        string.Join(' ', place.Children.Where(static part => part.SceneObject.ActiveSelf).Select(static part => part.Name));
}
