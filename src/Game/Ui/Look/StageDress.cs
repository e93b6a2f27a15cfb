using Tilewind.Match3.Model.Levels;
using Tilewind.Ui.Widgets.Palettes;

namespace Tilewind.Ui.Look;

/// <summary>Gives a window the frame and ribbon of a hard level.</summary>
public static class StageDress
{
    private static readonly Tint s_shown = Tint.White;
    private static readonly Tint s_hidden = Tint.White.WithAlpha(0);

    /// <summary>The pictures lie over each other; the colours of a stage show one of them.</summary>
    private static readonly PopupStagePaletteDataAsset s_palette = new()
    {
        StageColorPairs = [.. Enum.GetValues<Stage>().Select(static stage => Make(stage, KindOf(stage)))],
    };

    /// <summary>Call it before anything else is put on the panel. The ribbon may be missing.</summary>
    public static PopupStagePaletteApplier DressByStage(this UiBuilder ui, SceneObject panel, SceneObject? ribbon)
    {
        return panel.Add<PopupStagePaletteApplier>(applier =>
        {
            applier._paletteDataAsset = s_palette;
            applier._secondBg = AddCover(ui, panel, "panel-hard");
            applier._thirdBg = AddCover(ui, panel, "panel-super");
            if (ribbon is null)
                return;

            applier._topBanner = AddCover(ui, ribbon, "ribbon-hard");
            applier._outline = AddCover(ui, ribbon, "ribbon-super");
        });
    }

    /// <summary>The outline of a title follows its ribbon.</summary>
    public static void ShowTitle(UiText title, Stage stage) => LookSurfaces.RibbonStyleOf(KindOf(stage)).ApplyTo(title);

    private static PanelKind KindOf(Stage stage) => stage switch
    {
        Stage.Good => PanelKind.Normal,
        Stage.Best => PanelKind.Hard,
        _ => PanelKind.SuperHard,
    };

    private static UiImage AddCover(UiBuilder ui, SceneObject ground, string picture)
    {
        UiImage cover = ui.Piece(ground, picture, picture, scale: ground.Get<UiImage>()!.BorderScale);
        cover.Rect.Fill();
        cover.CatchesPointer = false;
        cover.Color = s_hidden;
        cover.Transform.MoveToBack();
        return cover;
    }

    private static StageColorPair Make(Stage stage, PanelKind kind) => new()
    {
        Stage = stage,
        MainBgColor = s_shown,
        SecondBgColor = kind == PanelKind.Hard ? s_shown : s_hidden,
        BannerColor = kind == PanelKind.Hard ? s_shown : s_hidden,
        ThirdBgColor = kind == PanelKind.SuperHard ? s_shown : s_hidden,
        OutlineColor = kind == PanelKind.SuperHard ? s_shown : s_hidden,
    };
}
