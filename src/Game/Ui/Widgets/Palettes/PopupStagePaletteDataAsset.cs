using Tilewind.Match3.Model.Levels;

namespace Tilewind.Ui.Widgets.Palettes;

/// <summary>The colours of windows by the stage of a level.</summary>
public sealed class PopupStagePaletteDataAsset
{
    public List<StageColorPair> StageColorPairs { get; init; } = [];

    public StageColorPair GetStageColorPair(Stage stage) => StageColorPairs.Find(pair => pair.Stage == stage);
}
