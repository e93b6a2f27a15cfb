using Tilewind.Match3.Render.Art;
using Tilewind.Match3.Render.Layers;

namespace Tilewind.Match3.Render.Renderers.Labels;

[Template(TileLayerStateExtensions.PrefabFolder + "GameEventLabel")]
internal static class GameEventLabelTemplate
{
    public static SceneObject Build(UiBuilder ui) => ui.TileLayer<GameEventLabelLayerRenderer>((_, root) =>
        ui.TilePicture(root, "Badge", "event_badge", scale: 0.42f, at: new(0.27f, -0.27f)));
}
