using Tilewind.Match3.Render.Art;
using Tilewind.Match3.Render.Layers;

namespace Tilewind.Match3.Render.Renderers.Plain;

/// <summary>Builds the drop item. The level chooses its sprite; the arrow is always the same.</summary>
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
