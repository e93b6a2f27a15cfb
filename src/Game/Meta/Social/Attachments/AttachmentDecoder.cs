using System.IO.Compression;
using Engine.Content;
using SkiaSharp;

namespace Tilewind.Meta.Social.Attachments;

/// <summary>Decodes the pictures and GIFs that players post, within bounded memory. It may run on any thread.</summary>
public static class AttachmentDecoder
{
    private const int MostFrames = 300;

    /// <summary>The memory of all frames of an animation before they are packed.</summary>
    private const int MostAnimationBytes = 128 << 20;

    private const int ShortestDelayMilliseconds = 20;
    private const float DefaultDelaySeconds = 0.1f;

    /// <summary>Null for a file that is damaged, cut off, or neither PNG, JPEG nor GIF.</summary>
    /// <param name="keptSide">Larger pictures are scaled down to it. A long animation is made smaller still.</param>
    public static List<DecodedFrame>? Decode(byte[] file, int keptSide, bool isAnimated = true)
    {
        try
        {
            using var reader = PictureReader.TryOpen(file);
            if (reader is null)
                return null;

            if (reader.FrameCount == 1 || !isAnimated)
                return reader.Read(keptSide) is { } still ? [ToFrame(still, 0)] : null;

            int frameCount = Math.Min(reader.FrameCount, MostFrames);
            int side = Math.Min(keptSide, (int)Math.Sqrt(MostAnimationBytes / 4 / frameCount));
            return [.. reader.ReadFrames(side, MostFrames).Select(static frame => ToFrame(frame.Frame, frame.Milliseconds))];
        }
        catch (Exception failure) when (failure is not OutOfMemoryException)
        {
            // The file comes from a stranger, so it may be anything.
            return null;
        }
    }

    /// <remarks>The pixels are kept packed: those of a GIF would fill many megabytes.</remarks>
    private static DecodedFrame ToFrame(SKBitmap picture, int delayMilliseconds)
    {
        using SKBitmap read = picture;
        using PagePixels pixels = PagePixels.From(read.Width, read.Height, ToStraightRgba(read));
        byte[] packed = pixels.Pack(CompressionLevel.Fastest);
        var page = new PicturePage("attachment", read.Width, read.Height, atHalfSize => PagePixels.Unpack(packed, atHalfSize));
        float seconds = delayMilliseconds < ShortestDelayMilliseconds ? DefaultDelaySeconds : delayMilliseconds / 1000f;
        return new DecodedFrame(new Sprite(page.Name, page, new Rect(0, 0, page.Width, page.Height)), seconds);
    }

    private static byte[] ToStraightRgba(SKBitmap picture)
    {
        using var straight = new SKBitmap(picture.Info.WithAlphaType(SKAlphaType.Unpremul));
        using SKPixmap pixels = picture.PeekPixels();
        pixels.ReadPixels(straight.Info, straight.GetPixels(), straight.RowBytes);
        return straight.Bytes;
    }
}
