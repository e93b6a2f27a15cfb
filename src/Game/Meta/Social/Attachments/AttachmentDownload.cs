using Engine.Web;
using Tilewind.App.Logging;
using Tilewind.Meta.Social.Chatting;

namespace Tilewind.Meta.Social.Attachments;

/// <summary>Downloads an attachment, and aborts if it exceeds the upload limit.</summary>
internal sealed class AttachmentDownload : IWebReceiver
{
    private const double TimeoutSeconds = 60;

    private readonly List<byte> _received = [];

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

        var download = new AttachmentDownload();
        using var request = new WebRequest(uri.AbsoluteUri) { TimeoutSeconds = TimeoutSeconds, Receiver = download };
        if (await request.Send(cancel) == WebResult.Success)
            return [.. download._received];

        QzvDebug.LogWarning(LogCat.Social, "File load error.\n" + request.Error);
        return null;
    }

    public void OnLength(long length)
    {
    }

    public bool OnData(byte[] data, int length)
    {
        _received.AddRange(data.AsSpan(0, length));
        return _received.Count <= GalleryFlow.UploadFileSizeLimit;
    }

    public void OnCompleted()
    {
    }
}
