using Tilewind.Match3.Render.Art;
using Tilewind.Match3.Render.Layers;

namespace Tilewind.Match3.Render.Renderers.Plain;

/// <summary>The level says what has to be brought down; the arrow is the same for everything.</summary>
[Template(TileLayerStateExtensions.PrefabFolder + "DropItem")]
internal static class DropItemTemplate
{
    public static SceneObject Build(UiBuilder ui) => ui.TileLayer<DropItemLayerRenderer>((_, root) =>
    {
        ui.TilePicture(root, "Item", "drop_item").SceneObject.Tag = TileLayerViewBase.TargetLayerTag;
        ui.TilePicture(root, "Arrow", "drop_arrow", order: 1);
        root.TileClips("DropItem");
    });
}
