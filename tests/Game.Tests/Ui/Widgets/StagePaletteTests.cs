/*
 * Checks how a stage's palette reaches the images of a screen. The StagePaletteApplier picks a
 * palette by stage and hands it to its PaletteApplier, which sets colours, effects and sprites on
 * the images in its lists. The steps share the same two images, so each check also depends on the
 * stages applied before it.
 */
using Engine.Drawing;
using Engine.Scene;
using Engine.Testing;
using Engine.Ui;
using Engine.Values;
using Tilewind.Match3.Model.Levels;
using Tilewind.Ui.Widgets.Palettes;

namespace Tilewind.Tests.Ui.Widgets;

public sealed class StagePaletteTests
{
    [Fact]
    public void A_stage_dresses_the_screen()
    {
        using var stage = new TestStage();
        var screen = new SceneObject("Screen", stage.Canvas.Transform);
        UiImage ground = AddImage(screen);
        UiImage stamp = AddImage(screen);
        // The good palette has no effect, so applying it must clear this one.
        ground.Effect = new DrawEffect("wave");
        StagePalette good = screen.Add<StagePalette>(static palette => palette._baseColor = Tint.Parse("112233"));
        var picture = new Sprite("stamp", new PicturePage("stamp", 1, 1, static () => Stream.Null), new Rect(0, 0, 1, 1));
        StagePalette best = screen.Add<StagePalette>(palette => palette._stampSprite = picture);
        PaletteApplier applier = screen.Add<PaletteApplier>(applier =>
        {
            // The empty entries here and in the list of appliers must be skipped without an error.
            applier._colorApplicants = [ground, null];
            applier._materialApplicants = [ground];
            applier._sprite4Applicants = [stamp];
        });
        StagePaletteApplier stages = screen.Add<StagePaletteApplier>(stages =>
        {
            (stages._goodPalette, stages._bestPalette) = (good, best);
            stages._paletteAppliers = [null, applier];
        });

        stages.Apply(Stage.Good);
        Assert.Equal((Tint.Parse("112233"), null, false), (ground.Color, ground.Effect, stamp.Enabled));

        stages.Apply(Stage.Better);
        // Neither Better nor 7 has a palette here, and the stamp must stay hidden.
        stages.Apply((Stage)7);
        Assert.False(stamp.Enabled);

        stages.Apply(Stage.Best);
        // The best palette sets no base colour, so white replaces 112233.
        Assert.Equal((Tint.White, true), (ground.Color, stamp.Enabled));
    }

    private static UiImage AddImage(SceneObject parent) => new SceneObject("Image", parent.Transform).Add<UiImage>();
}
