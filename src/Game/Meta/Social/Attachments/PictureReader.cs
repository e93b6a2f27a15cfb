using SkiaSharp;

namespace Tilewind.Meta.Social.Attachments;

/// <summary>Decodes a PNG, JPEG or GIF file of a player, upright and scaled down. It may be used on any thread.</summary>
/// <remarks>
/// Photos are scaled while they are decoded, so that their memory follows from the size that is kept. Other pictures have to be
/// decoded as a whole, which <see cref="MostPixelsAtOnce"/> limits.
/// </remarks>
internal sealed class PictureReader : IDisposable
{
    /// <summary>Enough for a screenshot of an 8K display, which takes 130 MB for that moment.</summary>
    private const long MostPixelsAtOnce = 36_000_000;

    /// <summary>About 20 seconds of work.</summary>
    private const long MostPixelsInAll = 4L << 30;

    private const int MostFramesInAll = 10_000;

    private const int NoFrame = -1;

    private readonly SKCodec _codec;
    private readonly SKImageInfo _size;

    private PictureReader(SKCodec codec)
    {
        _codec = codec;
        _size = new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        FrameCount = Math.Max(1, codec.FrameCount);
    }

    public int FrameCount { get; }

    /// <summary>Whether its pixels lie as they are to be seen. A camera that was held upright often stores them turned.</summary>
    public bool IsUpright => _codec.EncodedOrigin == SKEncodedOrigin.TopLeft;

    public int LargerSide => Math.Max(_size.Width, _size.Height);

    /// <summary>Null for any other kind of file, and for a GIF that was cut off.</summary>
    public static PictureReader? TryOpen(byte[] file)
    {
        if (SKCodec.Create(new SKMemoryStream(file)) is not { } codec)
            return null;

        // Of a GIF without its end, the first frames could still be read.
        if (codec.EncodedFormat is SKEncodedImageFormat.Png or SKEncodedImageFormat.Jpeg
            || (codec.EncodedFormat == SKEncodedImageFormat.Gif && file.AsSpan().TrimEnd((byte)0).EndsWith(";"u8)))
        {
            return new PictureReader(codec);
        }

        codec.Dispose();
        return null;
    }

    public void Dispose() => _codec.Dispose();

    /// <summary>Reads the picture, or the first frame of a GIF. Null for one that is damaged or too large.</summary>
    public SKBitmap? Read(int largestSide)
    {
        // JPEG files can be decoded at any number of eighths of their size.
        float scale = MathF.Ceiling(Math.Min(1, largestSide / (float)LargerSide) * 8) / 8;
        SKSizeI scaled = _codec.GetScaledDimensions(scale);
        using SKBitmap? read = ReadWhole(_size.WithSize(scaled));
        return read is null ? null : Turn(Fit(read, largestSide), _codec.EncodedOrigin);
    }

    /// <summary>Reads the frames of a GIF with their delays in milliseconds.</summary>
    /// <param name="largestSide">The side to which larger frames are scaled down.</param>
    /// <param name="mostFrames">Of a longer animation, frames are left out evenly.</param>
    /// <exception cref="InvalidDataException">The file is damaged or too large.</exception>
    public IEnumerable<(SKBitmap Frame, int Milliseconds)> ReadFrames(int largestSide, int mostFrames)
    {
        if (PixelsOf(_size) > MostPixelsAtOnce || PixelsOf(_size) * FrameCount > MostPixelsInAll || FrameCount > MostFramesInAll)
            throw new InvalidDataException("The animation is too large");

        SKCodecFrameInfo[] frames = _codec.FrameInfo;
        int step = ((FrameCount - 1) / mostFrames) + 1;
        using var canvas = new SKBitmap(_size);
        using var kept = new SKBitmap(_size);
        int priorFrame = NoFrame;
        for (int i = 0; i < frames.Length; i++)
        {
            bool isTakenBack = frames[i].DisposalMethod == SKCodecAnimationDisposalMethod.RestorePrevious;
            if (isTakenBack)
                canvas.GetPixelSpan().CopyTo(kept.GetPixelSpan());

            // If it is not told which frame lies on the canvas, the codec decodes all that this one builds on once more.
            var options = new SKCodecOptions(i) { PriorFrame = frames[i].RequiredFrame == NoFrame ? NoFrame : priorFrame };
            if (_codec.GetPixels(_size, canvas.GetPixels(), canvas.RowBytes, options) != SKCodecResult.Success)
                throw new InvalidDataException("The animation is damaged");

            if (i % step == 0)
                yield return (Fit(canvas, largestSide), frames.Skip(i).Take(step).Sum(static frame => frame.Duration));

            if (isTakenBack)
                kept.GetPixelSpan().CopyTo(canvas.GetPixelSpan());
            else
                priorFrame = i;
        }
    }

    private static long PixelsOf(SKImageInfo size) => (long)size.Width * size.Height;

    /// <summary>Makes a copy that is no larger than the side.</summary>
    private static SKBitmap Fit(SKBitmap picture, int largestSide)
    {
        float scale = Math.Min(1, largestSide / (float)Math.Max(picture.Width, picture.Height));
        if (scale == 1)
            return picture.Copy();

        SKImageInfo size = picture.Info.WithSize(
            Math.Max(1, (int)Math.Round(picture.Width * scale)), Math.Max(1, (int)Math.Round(picture.Height * scale)));
        return picture.Resize(size, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
    }

    private static SKBitmap Turn(SKBitmap picture, SKEncodedOrigin origin)
    {
        if (origin == SKEncodedOrigin.TopLeft)
            return picture;

        using SKBitmap turned = picture;
        (int width, int height) = (picture.Width, picture.Height);
        SKMatrix matrix = origin switch
        {
            SKEncodedOrigin.TopRight => new SKMatrix(-1, 0, width, 0, 1, 0, 0, 0, 1),
            SKEncodedOrigin.BottomRight => new SKMatrix(-1, 0, width, 0, -1, height, 0, 0, 1),
            SKEncodedOrigin.BottomLeft => new SKMatrix(1, 0, 0, 0, -1, height, 0, 0, 1),
            SKEncodedOrigin.LeftTop => new SKMatrix(0, 1, 0, 1, 0, 0, 0, 0, 1),
            SKEncodedOrigin.RightTop => new SKMatrix(0, -1, height, 1, 0, 0, 0, 0, 1),
            SKEncodedOrigin.RightBottom => new SKMatrix(0, -1, height, -1, 0, width, 0, 0, 1),
            _ => new SKMatrix(0, 1, 0, -1, 0, width, 0, 0, 1),
        };
        bool isOnItsSide = origin >= SKEncodedOrigin.LeftTop;
        var upright = new SKBitmap(isOnItsSide ? picture.Info.WithSize(height, width) : picture.Info);
        using var canvas = new SKCanvas(upright);
        canvas.SetMatrix(matrix);
        canvas.DrawBitmap(picture, 0, 0, SKSamplingOptions.Default);
        return upright;
    }

    private SKBitmap? ReadWhole(SKImageInfo size)
    {
        if (PixelsOf(size) > MostPixelsAtOnce)
            return null;

        var whole = new SKBitmap(size);
        if (_codec.GetPixels(size, whole.GetPixels()) == SKCodecResult.Success)
            return whole;

        whole.Dispose();
        return null;
    }
}
