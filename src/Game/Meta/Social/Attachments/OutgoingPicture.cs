using SkiaSharp;

namespace Tilewind.Meta.Social.Attachments;

/// <summary>A file for the chat. A large photo is scaled down in it, and one that lies on its side is turned upright.</summary>
/// <param name="IsConverted">Whether it has become a JPEG file.</param>
internal sealed record OutgoingPicture(byte[] Content, bool IsConverted)
{
    private const int LargestSide = 2048;
    private const int Quality = 85;

    /// <summary>Reads a file. Videos, GIFs and small pictures stay as they are.</summary>
    public static OutgoingPicture Read(string path)
    {
        byte[] file = File.ReadAllBytes(path);
        using var reader = PictureReader.TryOpen(file);
        if (reader is null || reader.FrameCount > 1 || (reader.IsUpright && reader.LargerSide <= LargestSide))
            return new OutgoingPicture(file, IsConverted: false);

        using SKBitmap? picture = reader.Read(LargestSide);
        using SKData? jpeg = picture?.Encode(SKEncodedImageFormat.Jpeg, Quality);
        return new OutgoingPicture(jpeg?.ToArray() ?? file, jpeg is not null);
    }
}
