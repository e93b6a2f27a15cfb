using Tilewind.Match3.Render.Art;
using Tilewind.Match3.Render.Layers;

namespace Tilewind.Match3.Render.Renderers.Plain;

/// <summary>Builds a plain tile, whose sprite is set by its colour.</summary>
[Template(TileLayerStateExtensions.PrefabFolder + "TileInstance")]
internal static class TileInstanceTemplate
{
    public static SceneObject Build(UiBuilder ui) => ui.TileLayer<NormalTileRenderer>((tile, root) =>
        tile._tileImage = ui.TilePicture(root, "Piece", ""));
}
