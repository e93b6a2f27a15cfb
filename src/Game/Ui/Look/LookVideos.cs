/*
 * Builds two kinds of video frame: an item with thumbnail, controls and title, and a full-size
 * frame driven by a `WebViewController`. Both start from `AddFrame`, which rounds the corners, and
 * share `AddPlayer` and `AddWheel` for the screen and the loading sign. The component on the frame
 * receives the parts through its fields. The order in which children are added matters, since
 * later ones lie above earlier ones.
 */
using System.Numerics;
using Engine.Clips;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Video;

namespace Tilewind.Ui.Look;

/// <summary>Builds the frames that videos play in.</summary>
public static class LookVideos
{
    private const float Radius = 32;

    private static readonly Tint s_screen = Tint.Parse("17697F");

    /// <summary>A video with its controls and its title.</summary>
    /// <param name="isThumbnail">Shows a still picture and only announces a tap.</param>
    public static VideoItemWidget VideoItem(
        this UiBuilder ui, SceneObject parent, string name, Vector2 size, Vector2? at = null, bool isThumbnail = false)
    {
        SceneObject frame = AddFrame(ui, parent, name, size, at);
        return frame.Add<VideoItemWidget>(item =>
        {
            item._isThumbnail = isThumbnail;
            item._videoPlayer = AddPlayer(ui, frame, size);
            item._thumbnailImage = ui.Image(frame, "Thumbnail", null);
            // Has the same colour as the empty screen, and lies above both the video and the
            // thumbnail.
            item._overlay = ui.Image(frame, "Overlay", null);
            item._overlay.Color = s_screen;
            item._thumbnailImage.Enabled = false;
            item._loadingIndicator = AddWheel(ui, frame);
            // Added before the controls and the sound button, so that those lie above it and get
            // their own taps.
            item._controlsButton = ui.TouchArea(frame).SceneObject.Add<UiButton>();

            SceneObject controls = ui.Object(frame, "Controls");
            item._controls = controls.Add<UiGroup>();
            item._playButton = ui.RoundButton(controls, "Play", "step-right", 112);
            // The play picture is the button's own, found by the child name "Icon"; the pause
            // picture is a second child of the same button, so one button serves both.
            item._playImage = item._playButton.Transform.Find("Icon")!.SceneObject.Get<UiImage>()!;
            item._pauseImage = ui.Icon(item._playButton.SceneObject, "Pause", "video-pause", 72, new Vector2(0, 4));
            var titleRoom = new Vector2(size.X - 48, 60);
            // In a frame of 800 by 450 the title is 752 wide and centred at a height of 185, which
            // leaves 24 at each side and 10 above.
            var titlePlace = new Vector2(0, (size.Y / 2) - 40);
            UiText title = ui.Value(controls, "Title", "", TextStyle.Tip, titleRoom, titlePlace, TextAlignment.MiddleLeft);
            item._title = title.SceneObject.Add<LocalizedTextPro>();

            // A child of the frame and not of the controls, with a group of its own, so its
            // opacity does not depend on theirs.
            item._soundButton = ui.IconButton(frame, "Sound", "switch-sound", 72, new((size.X / 2) - 56, 52 - (size.Y / 2)));
            // Thumbnails hide the button but still build it, so the fields below are filled in
            // either case.
            item._soundButton.SceneObject.SetActive(!isThumbnail);
            item._soundGroup = item._soundButton.SceneObject.Add<UiGroup>();
            item._muteImage = ui.Icon(item._soundButton.SceneObject, "Muted", "video-muted", 72);
            UiImage scrim = ui.Image(frame, "Scrim", null);
            (scrim.Color, scrim.CatchesPointer) = (LookColors.Shade, false);
            // Starts fully transparent; as the scrim does not catch the pointer, taps reach what
            // is below it.
            item.Scrim = scrim.SceneObject.Add<UiGroup>(static group => group.Alpha = 0);
        });
    }

    /// <summary>A frame for one video at full size, invisible until <see cref="WebViewController.Show"/>.</summary>
    public static WebViewController WebVideo(this UiBuilder ui, SceneObject parent, string name, Vector2 size, Vector2? at = null)
    {
        SceneObject frame = AddFrame(ui, parent, name, size, at);
        return frame.Add<WebViewController>(controller =>
        {
            controller._background = ui.Image(frame, "Background", null);
            controller._background.Color = Tint.Black;
            controller._loadingIcon = AddWheel(ui, frame);
            ClipVideoPlayer player = AddPlayer(ui, frame, size);
            // The web view plays through the same kind of player as the items, so it must be given
            // the player made just before.
            controller._webViewObject = frame.Add<DesktopWebView>(view => view._player = player);
        });
    }

    private static SceneObject AddFrame(UiBuilder ui, SceneObject parent, string name, Vector2 size, Vector2? at)
    {
        SceneObject frame = ui.Object(parent, name, size, at);
        frame.Add<UiClip>(static clip => clip.Radius = Radius);
        return frame;
    }

    /// <summary>
    /// The figure is a square of 80% of the shorter side, so it fits in wide and tall frames alike:
    /// 360 for 800 by 450.
    /// </summary>
    internal static ClipVideoPlayer AddPlayer(UiBuilder ui, SceneObject frame, Vector2 size)
    {
        UiImage screen = ui.Image(frame, "Video", null);
        screen.Color = s_screen;
        SceneObject figure = ui.Object(screen.SceneObject, "Figure", new Vector2(Math.Min(size.X, size.Y) * 0.8f));
        return screen.SceneObject.Add<ClipVideoPlayer>(player => player._figure = figure.Add<SkeletonView>());
    }

    private static SceneObject AddWheel(UiBuilder ui, SceneObject frame) =>
        ui.Icon(frame, "Loading", "pinwheel", 120).SceneObject.Add<TurningWheel>().SceneObject;
}
