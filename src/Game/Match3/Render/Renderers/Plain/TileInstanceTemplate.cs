using Tilewind.Match3.Render.Art;
using Tilewind.Match3.Render.Layers;

namespace Tilewind.Match3.Render.Renderers.Plain;

/// <summary>Tiles of all colours; the picture comes with the colour.</summary>
[Template(TileLayerStateExtensions.PrefabFolder + "TileInstance")]
internal static class TileInstanceTemplate
{
    public static SceneObject Build(UiBuilder ui) => ui.TileLayer<NormalTileRenderer>((tile, root) =>
        tile._tileImage = ui.TilePicture(root, "Piece", ""));
}
