using System.Numerics;
using Tilewind.App.Logging;
using Tilewind.Backend.Chat;
using Tilewind.Core.Components;
using Tilewind.Meta.Social.TeamScreen;
using Tilewind.Ui.Look;

namespace Tilewind.Meta.Social.Attachments;

/// <summary>Shows a message's picture, GIF or video, a spinner while it loads, or a note that it can't be shown.</summary>
/// <remarks>
/// A GIF loops while the frame is active. The frame owns what it has decoded, until it is cleared or destroyed.
/// </remarks>
public sealed class AttachmentFrame : QzvComponent
{
    /// <summary>Quarter turns clockwise for a picture, and degrees for a video.</summary>
    public const string OrientationProperty = "orientation";

    private const int LastPlainTurn = 3;
    private const float NarrowestRatio = 0.1f;
    private const float WidestRatio = 10;
    private const int PreviewSide = 1024;
    private const int FullSide = 2048;

    [Authored]
    private UiImage _frameImage = null!;

    [Authored]
    private SceneObject _loadingHolder = null!;

    [Authored]
    private SceneObject _failureHolder = null!;

    [Authored]
    private SceneObject _videoMark = null!;

    private List<DecodedFrame> _frames = [];
    private CancellationTokenSource? _loading;
    private int _currentFrame;
    private int _quarterTurns;
    private double _frameEnd;

    public bool HasContent => _loading is not null;

    private bool IsSideways => _quarterTurns is 1 or LastPlainTurn;

    /// <summary>The largest size of that ratio that fits the room.</summary>
    public static Vector2 Fit(float ratio, Vector2 room) => new Vector2(ratio, 1) * Math.Min(room.X / ratio, room.Y);

    /// <summary>
    /// Width by height, within 0.1 to 10: that of the picture once it is there, and before that what the sender claims.
    /// </summary>
    public float RatioOf(ChatMessage message)
    {
        ChatMessageAttachement? attachment = message.Attachments?.FirstOrDefault();
        Vector2 size =
            _frames.Count > 0 ? _frames[0].Sprite.Size : new(attachment?.OriginalWidth ?? 0, attachment?.OriginalHeight ?? 0);
        if (size.X <= 0 || size.Y <= 0)
            return 1;

        return Math.Clamp(_frames.Count > 0 && IsSideways ? size.Y / size.X : size.X / size.Y, NarrowestRatio, WidestRatio);
    }

    /// <summary>A video shows its cover, if it has one, and so does the preview of a GIF while that loads.</summary>
    public void Show(ChatMessage message, Action onRatioChanged, bool isPreview = true)
    {
        Clear();
        _loading = CancellationTokenSource.CreateLinkedTokenSource(LifeToken);
        Load(message, isPreview, onRatioChanged, _loading.Token).Forget();
    }

    public void ShowFailure() => _failureHolder.SetActive(true);

    /// <summary>Also stops a download.</summary>
    public void Clear()
    {
        Release();
        foreach (SceneObject part in (SceneObject[])[_frameImage.SceneObject, _loadingHolder, _failureHolder, _videoMark])
            part.SetActive(false);
    }

    internal static AttachmentFrame Build(UiBuilder ui, SceneObject parent, Vector2? at = null)
    {
        UiImage ground = ui.Image(parent, "Attachment", null, new(400), at);
        ground.Color = LookColors.Ink;
        SceneObject root = ground.SceneObject;
        root.Add<UiClip>(static clip => clip.Radius = 20);
        return root.Add<AttachmentFrame>(frame =>
        {
            frame._frameImage = ui.Image(root, "Picture", null, new(400));
            frame._frameImage.KeepsRatio = true;
            frame._videoMark = ui.Icon(root, "Video", "video", 140).SceneObject;
            frame._loadingHolder = ui.Spinner(root);
            frame._failureHolder = ui.Object(root, "CannotShow");
            ui.Icon(frame._failureHolder, "Icon", "photo", 120, new(0, 50)).Alpha = 0.6f;
            ui.Paragraph(frame._failureHolder, "Text", "ATTACHMENT_CANNOT_SHOW", TextStyle.Plate, new(340, 90), new(0, -60));
        });
    }

    protected override void OnDestroyed()
    {
        Release();
        base.OnDestroyed();
    }

    protected override void OnFrame()
    {
        if (_frames.Count == 0)
            return;

        Vector2 size = ((UiRect)Transform).Size;
        _frameImage.Rect.SizeDelta = IsSideways ? new Vector2(size.Y, size.X) : size;
        if (FrameTime.Now <= _frameEnd)
            return;

        DecodedFrame frame = _frames[_currentFrame];
        (_frameImage.Sprite, _frameEnd) = (frame.Sprite, FrameTime.Now + frame.Seconds);
        _frameImage.SceneObject.SetActive(true);
        _currentFrame = (_currentFrame + 1) % _frames.Count;
    }

    /// <summary>Tries a download twice. Null for a file that does not come or can't be decoded.</summary>
    private static async Task<List<DecodedFrame>?> Fetch(string? address, int keptSide, CancellationToken cancel)
    {
        byte[]? file = await AttachmentDownload.Fetch(address, cancel) ?? await AttachmentDownload.Fetch(address, cancel);
        return file is null ? null : await Background.Run(() => AttachmentDecoder.Decode(file, keptSide));
    }

    private static int ReadQuarterTurns(ChatMessageAttachement picture)
    {
        if (!int.TryParse($"{picture.AdditionalProperties?.GetValueOrDefault(OrientationProperty)}", out int orientation))
            return 0;

        if (orientation > LastPlainTurn)
            QzvDebug.LogWarning(LogCat.Social, $"Unknown orientation format: {orientation}");

        return Math.Max(0, orientation);
    }

    private void Release()
    {
        _loading?.Cancel();
        _loading?.Dispose();
        (_loading, _frames, _frameImage.Sprite, _currentFrame) = (null, [], null, 0);
    }

    private async Task Load(ChatMessage message, bool isPreview, Action onRatioChanged, CancellationToken cancel)
    {
        ChatMessageAttachement attachment = message.Attachments![0];
        ChatMessageAttachmentType type = message.GetAttachmentType();
        bool isVideo = type == ChatMessageAttachmentType.Video;
        int keptSide = isPreview ? PreviewSide : FullSide;
        _quarterTurns = type == ChatMessageAttachmentType.Image ? ReadQuarterTurns(attachment) : 0;
        _frameImage.Transform.LocalAngle = -90 * (_quarterTurns % 4);
        _loadingHolder.SetActive(true);
        if (isPreview && type == ChatMessageAttachmentType.Gif && attachment.ThumbUrl != attachment.AssetUrl)
            LoadCover().Forget();

        List<DecodedFrame>? frames = await Fetch(isVideo ? attachment.ThumbUrl : attachment.AssetUrl, keptSide, cancel);
        if (cancel.IsCancellationRequested)
            return;

        _loadingHolder.SetActive(false);
        _videoMark.SetActive(isVideo);
        _failureHolder.SetActive(frames is null && !isVideo);
        Present(frames ?? []);

        async Task LoadCover()
        {
            List<DecodedFrame>? cover = await Fetch(attachment.ThumbUrl, keptSide, cancel);
            if (cover is not null && !cancel.IsCancellationRequested && _loadingHolder.ActiveSelf)
                Present(cover);
        }

        void Present(List<DecodedFrame> shown)
        {
            (_frames, _currentFrame, _frameEnd) = (shown, 0, 0);
            _frameImage.SceneObject.SetActive(false);
            onRatioChanged();
        }
    }
}
