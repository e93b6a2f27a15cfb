using SkiaSharp;
using Tilewind.Meta.Social.Attachments;

namespace Tilewind.Backend.Chat;

/// <summary>Reads GIF files.</summary>
public static class GifUtils
{
    private const int LargestSide = 1024;

    /// <summary>The first frame, or null when the file holds no picture. A large one is scaled down.</summary>
    /// <exception cref="IOException">The file can't be read.</exception>
    public static RawPicture? GetFirstFrame(string path)
    {
        using var reader = PictureReader.TryOpen(File.ReadAllBytes(path));
        using SKBitmap? frame = reader?.Read(LargestSide);
        return frame is null ? null : new RawPicture(frame.Width, frame.Height, frame.Bytes);
    }
}
