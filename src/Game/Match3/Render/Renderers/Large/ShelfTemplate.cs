/*
 * Builds one shelf cell: a board, four frame quarters and an item with its own renderer. The
 * pictures set here are only a start, since UpdateShelf selects the sprites by the cell's
 * neighbours.
 */
using System.Numerics;
using Tilewind.Match3.Render.Art;
using Tilewind.Match3.Render.Layers;

namespace Tilewind.Match3.Render.Renderers.Large;

[Template(TileLayerStateExtensions.PrefabFolder + "ShelfTile")]
internal static class ShelfTemplate
{
    public static SceneObject Build(UiBuilder ui) => ui.TileLayer<ShelfLayerRenderer>((shelf, root) =>
    {
        SceneObject content = ui.Object(root, "Content", new Vector2(TileArt.Cell));
        shelf.Content = (UiRect)content.Transform;
        shelf._board = ui.TilePicture(content, "Board", "shelf_piece0");
        // GetValues returns the positions in ascending order from 0 without gaps, so each picture
        // lands at the index that DrawBoard uses.
        shelf._shelfTileData =
            [.. Enum.GetValues<ShelfPosition>().Select(static position => TileArt.Picture($"shelf_piece{(int)position}"))];
        // DrawFrame ties image i to fixed neighbours, so the places must run clockwise from the
        // lower left.
        shelf._quarterImages =
            [.. CellQuarters.Places.Select((place, i) => ui.TilePicture(content, $"Quarter{i}", "shelf_face", at: place))];
        shelf._edgeCornerSprite = TileArt.Picture("shelf_corner");
        shelf._edgeRecessSprite = TileArt.Picture("shelf_recess");
        shelf._edgeFaceSprite = TileArt.Picture("shelf_face");
        SceneObject item = ui.Object(content, "Item", new Vector2(TileArt.Cell));
        shelf._shelfItem = item.Add<ShelfItemRenderer>(thing =>
        {
            thing._shelfItem = ui.TileFigure(item, "Thing", "ShelfItem");
            // Choose takes x + 2y modulo 3 here: cell (1, 1) gives 0, a jar, and (2, 1) gives 1, a
            // cup.
            thing._skins = ["jar", "cup", "book"];
        });
    });
}
