using System.Numerics;
using Engine.Clips;
using Tilewind.Match3.Model;
using Tilewind.Match3.Render.Art;
using Tilewind.Match3.Render.Resources;
using Tilewind.Ui.Look;

namespace Tilewind.Match3.Render.Cells.Overlays;

[Template(CellLayerView.PrefabFolder + nameof(CellOverlayType.TntOverlay))]
internal static class TntOverlayTemplate
{
    private const float EdgeWidth = 0.19f;

    public static SceneObject Build(UiBuilder ui) => ui.Overlay<TntOverlayView>(
        CellOverlayType.TntOverlay,
        "",
        (view, root) =>
        {
            SceneObject panel = ui.Object(root, "Panel", new Vector2(100));
            view._scaledPanel = (UiRect)panel.Transform;
            view._tiledImageTemplate = AddTile(ui, ui.Object(panel, "Cells"));
            AddBadge(ui, panel, view);
            view._animator = root.Add<Animator>();
        });

    private static TntTiledImage AddTile(UiBuilder ui, SceneObject panel)
    {
        SceneObject tile = ui.Object(panel, "Cell");
        AddPicture(tile, "tnt_cell");
        SceneObject[] edges = [.. new[] { 0f, -90, 180, 90 }.Select(angle => AddEdge(ui, tile, angle))];
        tile.SetActive(false);
        return tile.Add<TntTiledImage>(image => image._edges = edges);
    }

    // A frame as large as the cell turns, and its edge with it.
    private static SceneObject AddEdge(UiBuilder ui, SceneObject tile, float angle)
    {
        SceneObject frame = ui.Object(tile, $"Edge{angle}");
        frame.Transform.LocalAngle = angle;
        SceneObject edge = ui.Object(frame, "Picture");
        UiRect rect = (UiRect)edge.Transform;
        rect.AnchorMin = new Vector2(0, 1 - EdgeWidth);
        AddPicture(edge, "tnt_edge");
        return frame;
    }

    private static void AddBadge(UiBuilder ui, SceneObject panel, TntOverlayView view)
    {
        SceneObject badge = ui.Object(panel, "Badge", new Vector2(112));
        AddPicture(badge, "tnt_badge");
        view._targetImage = AddPicture(ui.Object(badge, "Target", new Vector2(62), new Vector2(0, -4)), "");
        view._targetImage.KeepsRatio = true;
        view._countText = ui.Value(badge, "Count", "", TextStyle.Counter, new Vector2(90, 50), new Vector2(30, -38));
        view._countText.CatchesPointer = false;
        view._colors = TilesResourcesTemplate.Colors;
        view._targetsSprites = TntTargetPictures.Find();
    }

    private static UiImage AddPicture(SceneObject part, string picture) => part.Add<UiImage>(image =>
    {
        image.Sprite = picture.Length == 0 ? null : TileArt.Picture(picture);
        image.CatchesPointer = false;
    });
}
