using System.Numerics;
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
    private ChatMessage? _message;
    private int _currentFrame;
    private int _quarterTurns;
    private double _frameEnd;

    public bool HasContent => _message is not null;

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

        return Math.Clamp(_frames.Count > 0
            && _quarterTurns % 2 == 1 ? size.Y / size.X : size.X / size.Y, NarrowestRatio, WidestRatio);
    }

    /// <summary>A video shows its cover, if it has one.</summary>
    public void Show(ChatMessage message, Action onRatioChanged, bool isPreview = true)
    {
        Clear();
        _message = message;
        Load(message, isPreview ? PreviewSide : FullSide, onRatioChanged).Forget();
    }

    public void ShowFailure() => _failureHolder.SetActive(true);

    public void Clear()
    {
        (_message, _frames, _frameImage.Sprite, _currentFrame) = (null, [], null, 0);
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

    protected override void OnFrame()
    {
        if (_frames.Count == 0)
            return;

        Vector2 size = ((UiRect)Transform).Size;
        _frameImage.Rect.SizeDelta = _quarterTurns % 2 == 1 ? new Vector2(size.Y, size.X) : size;
        if (FrameTime.Now <= _frameEnd)
            return;

        DecodedFrame frame = _frames[_currentFrame];
        (_frameImage.Sprite, _frameEnd) = (frame.Sprite, FrameTime.Now + frame.Seconds);
        _frameImage.SceneObject.SetActive(true);
        _currentFrame = (_currentFrame + 1) % _frames.Count;
    }

    private async Task Load(ChatMessage message, int keptSide, Action onRatioChanged)
    {
        ChatMessageAttachement attachment = message.Attachments![0];
        ChatMessageAttachmentType type = message.GetAttachmentType();
        bool isVideo = type == ChatMessageAttachmentType.Video;
        string? address = isVideo ? attachment.ThumbUrl : attachment.AssetUrl;
        _loadingHolder.SetActive(true);
        byte[]? file = await AttachmentDownload.Fetch(address, LifeToken) ?? await AttachmentDownload.Fetch(address, LifeToken);
        List<DecodedFrame>? frames = file is null ? null : await Background.Run(() => AttachmentDecoder.Decode(file, keptSide));
        if (!this.IsAlive() || _message != message)
            return;

        _loadingHolder.SetActive(false);
        _videoMark.SetActive(isVideo);
        _failureHolder.SetActive(frames is null && !isVideo);
        (_frames, _frameEnd) = (frames ?? [], 0);
        bool isTurned = int.TryParse($"{attachment.AdditionalProperties?.GetValueOrDefault("orientation")}", out int orientation);
        _quarterTurns = type == ChatMessageAttachmentType.Image && isTurned && orientation is > 0 and < 4 ? orientation : 0;
        _frameImage.Transform.LocalAngle = -90 * _quarterTurns;
        onRatioChanged();
    }
}
