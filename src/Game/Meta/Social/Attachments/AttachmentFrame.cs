/*
 * Shows a chat attachment through one image that still pictures and the GIF player both write to.
 * Show clears the frame, makes a cancellation source and starts Load, which switches the spinner,
 * video mark and failure note once the download ends. Cancelling that source is how a later Show,
 * Clear or destruction keeps a running Load away from the parts. A callback tells the owner to ask
 * RatioOf again and resize the frame, and OnFrame then fits the image to that size.
 */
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

    public const float NarrowestRatio = 0.1f;
    public const float WidestRatio = 10;

    private const int LastPlainTurn = 3;
    private const int PreviewSide = 1024;
    private const int FullSide = 2048;

    [Authored]
    private UiImage _attachmentImage = null!;

    [Authored]
    private AsyncGif _asyncGif = null!;

    [Authored]
    private SceneObject _loadingHolder = null!;

    [Authored]
    private SceneObject _failureHolder = null!;

    [Authored]
    private SceneObject _videoMark = null!;

    private CancellationTokenSource? _loading;
    private int _quarterTurns;

    /// <summary>
    /// Stays true after a failed load, since only Release resets the source. ShowFailure on its own
    /// does not make it true.
    /// </summary>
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
        Vector2? shown = _attachmentImage.Sprite?.Size;
        Vector2 size = shown ?? new(attachment?.OriginalWidth ?? 0, attachment?.OriginalHeight ?? 0);
        // A side that is missing or zero would spoil the division below, so such an attachment
        // counts as square.
        if (size.X <= 0 || size.Y <= 0)
            return 1;

        // A sprite's size is that of the unturned pixels, so only a shown picture has its sides
        // swapped: 800 by 600 after one quarter turn gives 600 / 800 = 0.75. The claimed size is
        // used as it comes.
        return Math.Clamp(shown is not null && IsSideways ? size.Y / size.X : size.X / size.Y, NarrowestRatio, WidestRatio);
    }

    /// <summary>A video shows its cover, if it has one, and so does the preview of a GIF while that loads.</summary>
    public void Show(ChatMessage message, Action onRatioChanged, bool isPreview = true)
    {
        // Must come before the new source is made, because Release cancels whatever source the
        // field holds.
        Clear();
        _loading = CancellationTokenSource.CreateLinkedTokenSource(LifeToken);
        // Load gets its own token and does not read the field, which may belong to a later Show by
        // the time a download returns.
        Load(message, isPreview, onRatioChanged, _loading.Token).Forget();
    }

    public void ShowFailure() => _failureHolder.SetActive(true);

    /// <summary>Also stops a download.</summary>
    public void Clear()
    {
        Release();
        foreach (SceneObject part in (SceneObject[])[_attachmentImage.SceneObject, _loadingHolder, _failureHolder, _videoMark])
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
            frame._attachmentImage = ui.Image(root, "Picture", null, new(400));
            frame._attachmentImage.KeepsRatio = true;
            // The player writes its frames to the same image, so RatioOf and OnFrame treat a GIF
            // like a still picture.
            frame._asyncGif = AsyncGif.Build(root, frame._attachmentImage);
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
        Vector2 size = ((UiRect)Transform).Size;
        // The box turns together with the image, so a sideways picture needs the frame's sides
        // swapped: in a frame of 300 by 400 it gets 400 by 300, which covers 300 by 400 once
        // turned.
        _attachmentImage.Rect.SizeDelta = IsSideways ? new Vector2(size.Y, size.X) : size;
    }

    private static int ReadQuarterTurns(ChatMessageAttachement picture)
    {
        // Formatting the value as text first lets a number and a numeric string both parse. A
        // missing property doesn't parse and means no turn.
        if (!int.TryParse($"{picture.AdditionalProperties?.GetValueOrDefault(OrientationProperty)}", out int orientation))
            return 0;

        if (orientation > LastPlainTurn)
            QzvDebug.LogWarning(LogCat.Social, $"Unknown orientation format: {orientation}");

        return Math.Max(0, orientation);
    }

    private void Release()
    {
        // Cancelling has to precede disposal, as a disposed source throws on Cancel.
        _loading?.Cancel();
        _loading?.Dispose();
        _asyncGif.Release();
        (_loading, _attachmentImage.Sprite) = (null, null);
    }

    private async Task Load(ChatMessage message, bool isPreview, Action onRatioChanged, CancellationToken cancel)
    {
        // Needs a message with at least one attachment, whereas RatioOf copes without.
        ChatMessageAttachement attachment = message.Attachments![0];
        ChatMessageAttachmentType type = message.GetAttachmentType();
        bool isVideo = type == ChatMessageAttachmentType.Video;
        int keptSide = isPreview ? PreviewSide : FullSide;
        // Read for pictures only: a video keeps degrees in the same property, and 90 would pass
        // for 90 quarter turns.
        _quarterTurns = type == ChatMessageAttachmentType.Image ? ReadQuarterTurns(attachment) : 0;
        _attachmentImage.Transform.LocalAngle = -90 * (_quarterTurns % 4);
        _loadingHolder.SetActive(true);
        // The thumbnail loads alongside the GIF and isn't awaited. Equal addresses, as PostGif
        // writes for a lone file, would only fetch the same file twice.
        if (isPreview && type == ChatMessageAttachmentType.Gif && attachment.ThumbUrl != attachment.AssetUrl)
            LoadPicture(attachment.ThumbUrl).Forget();

        bool isLoaded = type == ChatMessageAttachmentType.Gif
            ? await _asyncGif.Load(attachment.AssetUrl, autoPlay: true, keptSide, cancel)
            : await LoadPicture(isVideo ? attachment.ThumbUrl : attachment.AssetUrl);
        // After a cancel the parts may already serve another message, so nothing below may touch
        // them.
        if (cancel.IsCancellationRequested)
            return;

        // Hiding the spinner also makes LoadPicture drop a thumbnail that arrives after the GIF,
        // which would otherwise replace the running frame.
        _loadingHolder.SetActive(false);
        _videoMark.SetActive(isVideo);
        // A video without a cover is no failure, as its mark still shows.
        _failureHolder.SetActive(!isLoaded && !isVideo);
        // Also hides a thumbnail that is already showing when the GIF itself fails.
        _attachmentImage.SceneObject.SetActive(isLoaded);
        onRatioChanged();

        async Task<bool> LoadPicture(string? address)
        {
            List<DecodedFrame>? frames = await AttachmentDownload.FetchFrames(address, keptSide, cancel);
            if (frames is null || cancel.IsCancellationRequested || !_loadingHolder.ActiveSelf)
                return false;

            _attachmentImage.Sprite = frames[0].Sprite;
            _attachmentImage.SceneObject.SetActive(true);
            onRatioChanged();
            return true;
        }
    }
}
