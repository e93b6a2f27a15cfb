using Tilewind.Levels.Play;
using Tilewind.Match3.Model.Levels;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets.Palettes;

namespace Tilewind.Levels.Screens;

/// <summary>Gives the panel above the board the frame of a hard level.</summary>
internal static class LevelStageLook
{
    public static void AddTo(UiBuilder ui, SceneObject screen, UiImage panel, LevelControllerReferenceProxy proxy)
    {
        proxy.PaletteApplier = screen.Add<PaletteApplier>(applier => applier._topBgSpriteApplicants = [panel]);
        SceneObject palettes = ui.Object(screen, "Palettes");
        proxy.StagePaletteApplier = screen.Add<StagePaletteApplier>(applier =>
        {
            applier._paletteAppliers = [proxy.PaletteApplier];
            applier._goodPalette = applier._defaultPalette = AddPalette(ui, palettes, Stage.Good, "panel");
            applier._bestPalette = AddPalette(ui, palettes, Stage.Best, "panel-hard");
            applier._betterPalette = AddPalette(ui, palettes, Stage.Better, "panel-super");
            applier._completePalette = AddPalette(ui, palettes, Stage.Complete, "panel-super");
        });
    }

    private static StagePalette AddPalette(UiBuilder ui, SceneObject palettes, Stage stage, string panel) =>
        ui.Object(palettes, stage.ToString()).Add<StagePalette>(palette =>
            palette._topElementBgSprite = LookPictures.Find(panel));
}
