/*
 * Carries a chosen file through a chain of callbacks until it is a chat message.
 * GalleryRequestHandler starts with the chooser or the media picker, the latter after a possible
 * wait and a permission check, and both lead to Upload, which checks the size and branches by
 * kind. The chat manager hands the uploaded addresses to PostPicture, PostGif or PostVideo, and
 * these go through Post to OnPosted. Success and failure alike end in Finish. The one piece of
 * state is the waiting routine, kept so that StopWaiting can end it.
 */
using System.Collections;
using Engine.Devices;
using Tilewind.Backend.Chat;
using Tilewind.Meta.Social.Teams;
using Tilewind.Meta.Social.TeamScreen;

namespace Tilewind.Meta.Social.Attachments;

/// <summary>
/// Takes a picture, GIF or video from the gallery to the chat: pick, check, upload, post. Every way out hides the busy mark.
/// </summary>
/// <remarks>A host without a <see cref="MediaPicker"/> gets the <see cref="PictureChooser"/>, which offers no videos.</remarks>
internal sealed class GalleryFlow(SocialViewPresenter screen, IChatManager chatManager, ActivityRewardsManager activityRewards)
{
    /// <summary>
    /// 52,428,800 bytes. AttachmentDownload uses the same limit for its answers, so a change here
    /// affects both directions.
    /// </summary>
    public const long UploadFileSizeLimit = 50 << 20;

    private const int CheckedSide = 4096;
    private const double LoaderDelaySeconds = 0.5;
    private const double LongestPickerWaitSeconds = 20;

    /// <summary>
    /// Null unless a wait is under way, which is how StopWaiting knows whether there is anything to
    /// end.
    /// </summary>
    private Routine? _pickerWait;

    /// <summary>Null for a file that can't be read or is too large to upload.</summary>
    public static byte[]? TryRead(string path)
    {
        try
        {
            // The length is checked before any byte is read, so a huge file never fills memory.
            // For a missing file it throws an IOException, which ends as null.
            return new FileInfo(path).Length <= UploadFileSizeLimit ? File.ReadAllBytes(path) : null;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    public void GalleryRequestHandler()
    {
        if (MediaPicker.Current is not { } picker)
        {
            // The busy mark stays off while the chooser is open, and Upload turns it on once a
            // file is chosen.
            screen._pictureChooser.Open(path => Upload(path, MediaKind.Picture));
            return;
        }

        // Ends the wait of an earlier request, or two routines could both open the picker. It
        // comes before the mark is shown because it hides the mark itself.
        StopWaiting();
        screen._teamChatView.ShowAttachmentLoading(true);
        if (picker.IsBusy)
            _pickerWait = screen.StartRoutine(WaitForMediaPicker(picker));
        else
            GetImageFromGallery(picker);
    }

    /// <summary>Gives up waiting for a busy picker. An upload that has begun goes on.</summary>
    public void StopWaiting()
    {
        if (_pickerWait is null)
            return;

        screen.StopRoutine(_pickerWait);
        _pickerWait = null;
        Finish();
    }

    /// <summary>The width and height are those in which the video is shown, so a quarter turn swaps them.</summary>
    private static ChatMessageAttachementRequest DescribeVideo(VideoProperties video, string? assetUrl, string? coverUrl)
    {
        // 90 and 270 degrees give the odd numbers 1 and 3, so 1920 by 1080 is described as 1080 by
        // 1920; 180 gives 2 and keeps the sides.
        int degrees = (int)Math.Round(video.Rotation, MidpointRounding.ToEven);
        (int width, int height) = degrees / 90 % 2 == 1 ? (video.Height, video.Width) : (video.Width, video.Height);
        return new ChatMessageAttachementRequest
        {
            Type = "video",
            AssetUrl = assetUrl,
            ThumbUrl = coverUrl,
            OriginalWidth = width >= 1 ? width : null,
            OriginalHeight = height >= 1 ? height : null,
            AdditionalProperties = new() { [AttachmentFrame.OrientationProperty] = degrees },
        };
    }

    private IEnumerator WaitForMediaPicker(IMediaPicker picker)
    {
        // Unscaled time keeps the 20 seconds the same whatever the game's time scale is.
        double start = FrameTime.UnscaledNow;
        while (picker.IsBusy && FrameTime.UnscaledNow - start < LongestPickerWaitSeconds)
        {
            screen.IsLoading = FrameTime.UnscaledNow - start > LoaderDelaySeconds;
            yield return null;
        }

        (screen.IsLoading, _pickerWait) = (false, null);
        // Still busy here means that the time ran out. The field is already cleared, so
        // StopWaiting no longer affects the pick that may follow.
        if (picker.IsBusy)
            Finish();
        else
            GetImageFromGallery(picker);
    }

    private void GetImageFromGallery(IMediaPicker picker)
    {
        MediaPermission permission = picker.CheckPermission();
        // The request still ends after this: the refusal goes on to GetMixedMediaFromGallery,
        // which calls Finish. The player has to ask again after changing the setting.
        if (permission == MediaPermission.Denied)
            picker.OpenSettings();

        if (permission == MediaPermission.ShouldAsk)
            picker.RequestPermission(answer => GetMixedMediaFromGallery(picker, answer));
        else
            GetMixedMediaFromGallery(picker, permission);
    }

    private void GetMixedMediaFromGallery(IMediaPicker picker, MediaPermission permission)
    {
        if (permission == MediaPermission.Granted)
            picker.Pick(path => GetMediaFromGalleryHandler(picker, path));
        else
            Finish();
    }

    /// <param name="path">Empty if the player has cancelled.</param>
    private void GetMediaFromGalleryHandler(IMediaPicker picker, string path)
    {
        // The answer may come after the screen is gone, in which case nothing is uploaded.
        if (path.Length > 0 && screen.IsAlive())
            Upload(path, picker.KindOf(path));
        else
            Finish();
    }

    private void Upload(string path, MediaKind kind)
    {
        screen._teamChatView.ShowAttachmentLoading(true);
        // Exists is tested first because Length throws for a missing file. A missing picture
        // passes this check and is rejected in UploadPicture, where TryRead gives null.
        if (new FileInfo(path) is { Exists: true, Length: > UploadFileSizeLimit })
            Finish("ATTACHMENT_FILE_SIZE_LIMIT");
        else if (kind == MediaKind.Video)
            chatManager.UploadVideoToChat(path, files => PostVideo(path, files), FailUpload);
        else if (kind == MediaKind.Picture)
            UploadPicture(path).Forget();
        else
            Finish();
    }

    private async Task UploadPicture(string path)
    {
        // Reading and decoding run in the background, and the result only proves that the file is
        // a picture. One frame is enough for that, even for a GIF; the upload itself works from
        // the path.
        bool isReadable = await Background.Run(() =>
            TryRead(path) is { } file && AttachmentDecoder.Decode(file, CheckedSide, isAnimated: false) is not null);
        if (!isReadable)
            RejectFile(path);
        else if (path.EndsWith(".gif", StringComparison.OrdinalIgnoreCase))
            chatManager.UploadGifToChat(path, files => PostGif(path, files), FailUpload);
        else
            chatManager.UploadFileToChat(path, PostPicture, FailUpload);
    }

    /// <summary>
    /// One file serves as both picture and thumbnail. Without an orientation, ReadQuarterTurns
    /// gives 0 and the picture is shown unturned.
    /// </summary>
    private void PostPicture(ChatMessageAttachementUploaded file) =>
        Post(new() { Type = "image", AssetUrl = file.AssetUrl, ThumbUrl = file.AssetUrl, AdditionalProperties = [] });

    /// <param name="files">The cover and the GIF, or the GIF alone.</param>
    private void PostGif(string path, ChatMessageAttachementUploaded[] files)
    {
        // The last file is the GIF and the first its cover; with a single file both indexes reach
        // the same one.
        if (files.Length is 1 or 2)
            Post(new() { Type = "gif", AssetUrl = files[^1].AssetUrl, ThumbUrl = files[0].AssetUrl });
        else
            RejectFile(path);
    }

    /// <param name="files">The cover and the video, or the video alone.</param>
    private void PostVideo(string path, ChatMessageAttachementUploaded[] files)
    {
        // A lone video gets no cover instead of its own address, since AttachmentFrame would try
        // to decode that as a picture.
        if (files.Length is 1 or 2 && MediaPicker.Current is { } picker)
            Post(DescribeVideo(picker.ReadVideo(path), files[^1].AssetUrl, files.Length == 2 ? files[0].AssetUrl : null));
        else
            RejectFile(path);
    }

    private void Post(ChatMessageAttachementRequest attachment)
    {
        var request =
            new ChatMessageRequest { MessageType = nameof(MessageType.Attachment), Text = "", Attachments = [attachment] };
        chatManager.SendMessage(request, OnPosted, FailUpload);
    }

    private void OnPosted()
    {
        // Runs only once the message is sent, and before Finish, so the reward doesn't depend on
        // the screen still being there.
        activityRewards.TryRewardAttachmentMessage();
        Finish();
    }

    private void FailUpload() => Finish("TEAMS_IMAGE_UPLOAD_ERROR");

    private void RejectFile(string path)
    {
        // Finish gets no error here because the message needs the file name, which Finish can't
        // pass on.
        Finish();
        screen.ShowError("ATTACHMENT_FILE_ERROR", Path.GetFileName(path));
    }

    private void Finish(string? errorId = null)
    {
        // Uploads outlive the screen, so their callbacks may arrive when there is no view left to
        // update.
        if (!screen.IsAlive())
            return;

        screen._teamChatView.ShowAttachmentLoading(false);
        if (errorId is not null)
            screen.ShowError(errorId);
    }
}
