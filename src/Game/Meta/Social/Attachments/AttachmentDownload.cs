using Engine.Web;
using Tilewind.App.Logging;
using Tilewind.Meta.Social.Chatting;

namespace Tilewind.Meta.Social.Attachments;

/// <summary>Downloads attachments of up to the size that may be uploaded.</summary>
internal static class AttachmentDownload
{
    private const double TimeoutSeconds = 60;

    /// <summary>Tries a download twice. Null for a file that does not come or can't be decoded.</summary>
    public static async Task<List<DecodedFrame>?> FetchFrames(string? address, int keptSide, CancellationToken cancel)
    {
        byte[]? file = await Fetch(address, cancel) ?? await Fetch(address, cancel);
        return file is null ? null : await Background.Run(() => AttachmentDecoder.Decode(file, keptSide));
    }

    /// <summary>Null when the download fails, and for anything but a web address.</summary>
    public static async Task<byte[]?> Fetch(string? address, CancellationToken cancel)
    {
        if (ChatTexts.ToWebAddress(address) is not { } uri)
            return null;

        using var request = new WebRequest(uri.AbsoluteUri)
        {
            TimeoutSeconds = TimeoutSeconds,
            LongestAnswerBytes = GalleryFlow.UploadFileSizeLimit,
        };
        if (await request.Send(cancel) == WebResult.Success)
            return request.Data;

        QzvDebug.LogWarning(LogCat.Social, "File load error.\n" + request.Error);
        return null;
    }
}
