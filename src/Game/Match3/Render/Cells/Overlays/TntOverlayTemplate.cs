/*
 * Builds the block's overlay: a panel that holds a hidden cell template and the badge with target
 * and count, plus an animator on the root with four clips. Build hands the parts to
 * TntOverlayView, which works with them at run time. The clips find their parts by name, so the
 * Panel and Badge constants link the object tree to the motions.
 */
using System.Numerics;
using Engine.Clips;
using Tilewind.Match3.Render.Art;
using Tilewind.Match3.Render.Effects.Art;
using Tilewind.Match3.Render.Resources;
using Tilewind.Ui.Look;

namespace Tilewind.Match3.Render.Cells.Overlays;

[Template(CellLayerView.PrefabFolder + nameof(CellOverlayType.TntOverlay))]
internal static class TntOverlayTemplate
{
    /// <summary>The scale of the explanation's sample, which covers four cells.</summary>
    public const float PreviewScale = 0.5f;

    /// <summary>The width of a cell for which the badge is measured.</summary>
    public const float BadgeCell = 112;

    /// <summary>
    /// The edge's share of the cell's height: its anchor starts at 1 - 0.19 = 0.81, so it takes the
    /// top 19 percent.
    /// </summary>
    private const float EdgeWidth = 0.19f;

    // As long as M3Settings.TntShakeMechanicsDelay, after which the tiles on the block's cells fall.
    private const float FuseSeconds = 0.45f;
    /// <summary>
    /// Used both to name the objects and to address them in the clips; a name that differs between
    /// the two would leave a motion without its part.
    /// </summary>
    private const string Panel = "Panel";
    private const string Badge = "Badge";

    public static SceneObject Build(UiBuilder ui) => ui.Overlay<TntOverlayView>(
        CellOverlayType.TntOverlay,
        "",
        (view, root) =>
        {
            SceneObject panel = ui.Object(root, Panel, new Vector2(100));
            view._scaledPanel = (UiRect)panel.Transform;
            view._localScaleOnPreview = PreviewScale;
            view._tiledImageTemplate = AddTile(ui, ui.Object(panel, "Cells"));
            AddBadge(ui, panel, view);
            view._animator = root.Add<Animator>(static animator => animator.Clips = MakeClips());
        });

    // The panel lies in the middle of the whole block, however many cells it covers.
    private static ClipSet MakeClips()
    {
        // Grows from nothing, overshoots to 1.12, dips to 0.97 and settles at 1 after 0.4 seconds.
        FxMotion appear = new FxMotion(seconds: 0.4f, loops: false)
            .Scale(Panel, (0, 0), (0.22f, 1.12f), (0.32f, 0.97f), (0.4f, 1));
        // The badge lies inside the panel, so its jump to 1.25 comes on top of the panel's small
        // squeeze. Both end at 1, ready for the next piece.
        FxMotion collect = new FxMotion(seconds: 0.35f, loops: false)
            .Scale(Panel, (0, 1), (0.08f, 0.95f), (0.35f, 1))
            .Scale(Badge, (0, 1), (0.12f, 1.25f), (0.24f, 0.95f), (0.35f, 1));
        // Scale and angle return to 1 and 0, so the clip can be played again without a jump.
        FxMotion preview = new FxMotion(seconds: 0.5f, loops: false)
            .Scale(Panel, (0, 1), (0.15f, 1.08f), (0.5f, 1))
            .Move(Panel, PartValue.Angle, (0, 0), (0.1f, 4), (0.25f, -4), (0.4f, 2), (0.5f, 0));
        // Ends swollen at 1.2 instead of returning to 1. The last keys sit at FuseSeconds, so they
        // move along if the fuse is changed; the earlier ones, up to 0.36, are fixed and must stay
        // below it.
        FxMotion destroy = new FxMotion(FuseSeconds, loops: false)
            .Scale(Panel, (0, 1), (0.1f, 0.92f), (FuseSeconds, 1.2f))
            .Move(Panel, PartValue.Angle, (0, 0), (0.09f, 3), (0.18f, -4), (0.27f, 5), (0.36f, -6), (FuseSeconds, 0));
        return new ClipSet(
            [Panel, Badge],
            [appear.ToClip("appear"), collect.ToClip("collect"), preview.ToClip("preview"), destroy.ToClip("destroy")]);
    }

    private static TntTiledImage AddTile(UiBuilder ui, SceneObject panel)
    {
        SceneObject tile = ui.Object(panel, "Cell");
        AddPicture(tile, "tnt_cell");
        // The order of the angles is the order of _edges, with the top edge first.
        SceneObject[] edges = [.. new[] { 0f, -90, 180, 90 }.Select(angle => AddEdge(ui, tile, angle))];
        // The cell is only a pattern to copy, so it must not show itself.
        tile.SetActive(false);
        return tile.Add<TntTiledImage>(image => image._edges = edges);
    }

    // The edge is drawn at the top of a frame that fills the cell. Rotating the frame puts it on another side.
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
        // The clips scale the badge and not the sign around it, so a size or place given to the
        // sign is left alone by them.
        SceneObject sign = ui.Object(panel, "Sign", new Vector2(BadgeCell));
        view._sign = (UiRect)sign.Transform;
        SceneObject badge = ui.Object(sign, Badge, new Vector2(BadgeCell));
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
        // Pictures must not take the taps meant for the board.
        image.CatchesPointer = false;
    });
}
