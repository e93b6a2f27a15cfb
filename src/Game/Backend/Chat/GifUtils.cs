using StbImageSharp;

namespace Tilewind.Backend.Chat;

/// <summary>Reads GIF files.</summary>
public static class GifUtils
{
    private const int LargestSide = 4096;

    /// <summary>The first frame, or null when the file holds no picture, or one that is too large to decode.</summary>
    /// <exception cref="IOException">The file can't be read.</exception>
    /// <exception cref="InvalidOperationException">The picture is damaged.</exception>
    public static RawPicture? GetFirstFrame(string path)
    {
        byte[] file = File.ReadAllBytes(path);
        if (ImageInfo.FromStream(new PictureFileStream(file)) is not { Width: > 0 and <= LargestSide, Height: > 0 and <= LargestSide })
            return null;

        ImageResult frame = ImageResult.FromStream(new PictureFileStream(file), ColorComponents.RedGreenBlueAlpha);
        return new RawPicture(frame.Width, frame.Height, frame.Data);
    }
}
