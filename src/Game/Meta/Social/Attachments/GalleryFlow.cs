using System.Numerics;
using Tilewind.Backend.Chat;
using Tilewind.Meta.Social.Teams;
using Tilewind.Meta.Social.TeamScreen;

namespace Tilewind.Meta.Social.Attachments;

/// <summary>
/// Takes a picture or GIF from the chooser to the chat: check, upload, post. Every way out hides the busy mark.
/// </summary>
internal sealed class GalleryFlow(SocialViewPresenter screen, IChatManager chatManager, ActivityRewardsManager activityRewards)
{
    public const long UploadFileSizeLimit = 50 << 20;

    private const int CheckedSide = 4096;

    /// <summary>Null for a file that can't be read or is too large to upload.</summary>
    public static byte[]? TryRead(string path)
    {
        try
        {
            return new FileInfo(path).Length <= UploadFileSizeLimit ? File.ReadAllBytes(path) : null;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    public void Start() => screen._pictureChooser.Open(path => Upload(path).Forget());

    private async Task Upload(string path)
    {
        if (new FileInfo(path) is { Exists: true, Length: > UploadFileSizeLimit })
        {
            Finish("ATTACHMENT_FILE_SIZE_LIMIT");
            return;
        }

        screen._teamChatView.ShowAttachmentLoading(true);
        Vector2? size = await Background.Run(() =>
            TryRead(path) is { } file ? AttachmentDecoder.Decode(file, CheckedSide, isAnimated: false)?[0].Sprite.Size : null);
        if (size is null)
            Finish("ATTACHMENT_FILE_ERROR", RichText.Escape(Path.GetFileName(path)));
        else if (path.EndsWith(".gif", StringComparison.OrdinalIgnoreCase))
            chatManager.UploadGifToChat(path, files => Post("gif", files[^1], files[0], size.Value), Fail);
        else
            chatManager.UploadFileToChat(path, file => Post("image", file, file, size.Value), Fail);
    }

    private void Post(string type, ChatMessageAttachementUploaded file, ChatMessageAttachementUploaded cover, Vector2 size)
    {
        var attachment = new ChatMessageAttachementRequest
        {
            Type = type,
            AssetUrl = file.AssetUrl,
            ThumbUrl = cover.AssetUrl,
            OriginalWidth = (int)size.X,
            OriginalHeight = (int)size.Y,
        };
        var request =
            new ChatMessageRequest { MessageType = nameof(MessageType.Attachment), Text = "", Attachments = [attachment] };
        chatManager.SendMessage(request, OnPosted, Fail);
    }

    private void OnPosted()
    {
        activityRewards.TryRewardAttachmentMessage();
        Finish(null);
    }

    private void Fail() => Finish("TEAMS_IMAGE_UPLOAD_ERROR");

    private void Finish(string? errorId, params object[] args)
    {
        if (!screen.IsAlive())
            return;

        screen._teamChatView.ShowAttachmentLoading(false);
        if (errorId is not null)
            screen.ShowError(errorId, args);
    }
}
