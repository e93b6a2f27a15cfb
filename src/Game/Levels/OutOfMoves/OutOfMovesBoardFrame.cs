/*
 * Builds the part of the modal in which the player looks at the board, and hands its pieces to the
 * presenter's fields. Two tinted covers share a parent with an inverted mask, so they are drawn
 * everywhere except where the hole's picture lies. The viewer component gets the rects of both
 * covers and of the hole. The frame starts inactive and stays hidden until it is activated
 * elsewhere.
 */
using System.Numerics;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets;

namespace Tilewind.Levels.OutOfMoves;

/// <summary>Covers everything but the board and its goals, with the offer below.</summary>
internal static class OutOfMovesBoardFrame
{
    // Larger than any window.
    private static readonly Vector2 s_cover = new(6000, 3000);
    private static readonly Tint s_color = Tint.Parse("06303F").WithAlpha(0.94f);

    public static void Add(UiBuilder ui, OutOfMovesViewPresenter view, SceneObject root)
    {
        SceneObject frame = ui.Object(root, "Board");
        frame.SetActive(false);
        SceneObject covers = ui.Object(frame, "Covers");
        // The pivots make each cover grow away from its own position: the upper one rises from its
        // bottom edge, the lower one hangs from its top edge.
        UiImage upper = AddCover(ui, covers, "Upper", new(0.5f, 0));
        UiImage lower = AddCover(ui, covers, "Lower", new(0.5f, 1));
        UiImage hole = ui.Piece(frame, "Hole", "slot", new(100));
        // The hole only lends its shape to the mask, so it is transparent itself and lets the
        // pointer through.
        hole.Alpha = 0;
        hole.CatchesPointer = false;
        covers.Add<UiShapeMask>(mask => (mask.Inverse, mask.Picture) = (true, hole));
        view._match3Viewer = frame.Add<OutOfMovesMatch3BoardViewer>(viewer =>
        {
            viewer._scrim1 = upper.Rect;
            viewer._scrim2 = lower.Rect;
            viewer.InverseMaskTransform = hole.Rect;
        });
        AddButtons(ui, view, frame);
    }

    private static UiImage AddCover(UiBuilder ui, SceneObject covers, string name, Vector2 pivot)
    {
        UiImage cover = ui.Image(covers, name, null, s_cover);
        cover.Color = s_color;
        cover.Rect.Pivot = pivot;
        return cover;
    }

    private static void AddButtons(UiBuilder ui, OutOfMovesViewPresenter view, SceneObject frame)
    {
        SceneObject foot = ui.Object(frame, "Foot", new(1080, 200));
        var place = (UiRect)foot.Transform;
        // With anchors and pivot all at the bottom centre, the 100 below is the gap between the
        // parent's lower edge and the foot, whatever the window's height.
        place.AnchorMin = place.AnchorMax = place.Pivot = new Vector2(0.5f, 0);
        place.AnchoredPosition = new Vector2(0, 100);
        view._m3ActionButton = OutOfMovesPages.AddMovesButton(ui, foot, "ActionButton", new(520, 142), new(180, 0));
        view._closeMatch3Button = ui.Button(
            foot, "CloseBoard", "GENERIC_BACK", new(320, 112), new(-270, 0), ButtonKind.Secondary);
        view._closeMatch3Button.SceneObject.Add<InvokeButtonClickOnBackButtonPress>();
    }
}
