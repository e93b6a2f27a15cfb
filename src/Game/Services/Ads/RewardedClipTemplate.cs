/*
 * Builds the scene objects that RewardedClip animates: a canvas with the harbour and the balloon
 * ride, a countdown, a close button and a note with the progress bar. Build creates the parts
 * first and adds the component last, because its fields are filled from them. Pin ties a part to
 * one point of its parent, so its offset holds at different screen sizes.
 */
using System.Numerics;
using Tilewind.Ui.Look;
using Tilewind.Ui.Transitions.Covers;
using Tilewind.Ui.Views;
using Tilewind.Ui.Widgets;

namespace Tilewind.Services.Ads;

[Template(RewardedClip.TemplateName)]
internal static class RewardedClipTemplate
{
    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject root = ui.Root();
        SceneObject screen = ui.Canvas(root, "Screen", CanvasOrder.Video);
        ui.Image(screen, "Ground", null).Color = LookColors.FrameEdge;
        ui.Image(screen, "Harbour", LookPictures.Find("loading-harbour"), new Vector2(1160, 2062));
        SceneObject ride = LoadingLook.AddRide(ui, screen);
        ride.Transform.LocalScale = new Vector3(0.8f);

        UiText countdown = ui.Capsule(screen, "Countdown", "video", width: 210);
        // The text sits inside the capsule, so its parent is what has to move: 145 right of and 90
        // below the top left corner.
        Pin((UiRect)countdown.Transform.Parent!, new Vector2(0, 1), new Vector2(145, -90));
        LookButton close = ui.IconButton(screen, "CloseButton", "close", 112);
        Pin(close.Rect, Vector2.One, new Vector2(-90, -90));
        // The back button counts as a click on close, which ends the clip early and unrewarded.
        close.SceneObject.Add<InvokeButtonClickOnBackButtonPress>();

        UiImage plate = ui.Piece(screen, "Note", "tooltip", new Vector2(960, 300), scale: 1);
        Pin(plate.Rect, new Vector2(0.5f, 0), new Vector2(0, 230));
        TextStyle title = TextStyle.Counter with { Size = 46 };
        ui.Label(plate.SceneObject, "Title", "AD_CLIP_TITLE", title, new Vector2(880, 70), new Vector2(0, 90));
        TextStyle hint = TextStyle.Plate with { Size = 36 };
        ui.Label(plate.SceneObject, "Hint", "AD_CLIP_HINT", hint, new Vector2(880, 60), new Vector2(0, 18));
        ProgressBar bar = ui.Bar(plate.SceneObject, "Bar", 760, new Vector2(-24, -74));
        ui.Icon(bar.SceneObject, "Gift", "gift", 120, new Vector2(390, 8));

        // These references must be in place before OnCreated runs on a copy, as it subscribes to
        // the button and draws the first progress.
        root.Add<RewardedClip>(clip =>
            (clip._ride, clip._countdown, clip._bar, clip._closeButton) = ((UiRect)ride.Transform, countdown, bar, close));
        return root;
    }

    private static void Pin(UiRect rect, Vector2 anchor, Vector2 offset)
    {
        // Equal anchors keep the part from stretching with its parent.
        rect.AnchorMin = rect.AnchorMax = anchor;
        rect.AnchoredPosition = offset;
    }
}
