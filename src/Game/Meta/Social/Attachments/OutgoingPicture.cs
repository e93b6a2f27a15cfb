using SkiaSharp;

namespace Tilewind.Meta.Social.Attachments;

/// <summary>A file for the chat. A large photo is scaled down in it, and one that lies on its side is turned upright.</summary>
/// <param name="Extension">Of a file that has become a PNG or JPEG file; null for one that stays as it is.</param>
internal sealed record OutgoingPicture(byte[] Content, string? Extension = null)
{
    private const int LargestSide = 2048;
    private const int Quality = 85;

    /// <summary>Reads a file. Videos, GIFs and small pictures stay as they are.</summary>
    public static OutgoingPicture Read(string path)
    {
        byte[] file = File.ReadAllBytes(path);
        using var reader = PictureReader.TryOpen(file);
        if (reader is null || reader.FrameCount > 1 || (reader.IsUpright && reader.LargerSide <= LargestSide))
            return new OutgoingPicture(file);

        using SKBitmap? picture = reader.Read(LargestSide);
        if (picture is null)
            return new OutgoingPicture(file);

        bool isTransparent = picture.Pixels.Any(static pixel => pixel.Alpha < byte.MaxValue);
        using SKData smaller = picture.Encode(isTransparent ? SKEncodedImageFormat.Png : SKEncodedImageFormat.Jpeg, Quality);
        return new OutgoingPicture(smaller.ToArray(), isTransparent ? ".png" : ".jpg");
    }
}
