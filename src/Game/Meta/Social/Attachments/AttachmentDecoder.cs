using System.IO.Compression;
using Engine.Content;
using StbImageSharp;

namespace Tilewind.Meta.Social.Attachments;

/// <summary>Decodes the pictures and GIFs that players post, within limits. It may run on any thread.</summary>
public static class AttachmentDecoder
{
    private const int LargestSide = 4096;
    private const long LargestGifBytes = 64 << 20;
    private const int MostFrames = 1000;
    private const int ShortestDelayMilliseconds = 20;
    private const float DefaultDelaySeconds = 0.1f;

    /// <summary>Null for a file that is damaged, cut off, too large, or neither PNG, JPEG nor GIF.</summary>
    /// <param name="keptSide">Larger pictures are halved until they fit.</param>
    public static List<DecodedFrame>? Decode(byte[] file, int keptSide, bool isAnimated = true)
    {
        if (file is not ([0x89, (byte)'P', ..] or [0xff, 0xd8, ..] or [(byte)'G', (byte)'I', (byte)'F', ..]))
            return null;

        try
        {
            if (ImageInfo.FromStream(new PictureFileStream(file))
                is not { Width: > 0 and <= LargestSide, Height: > 0 and <= LargestSide } size)
                return null;

            int frames = file[0] == 'G' ? CountGifFrames(file) : 1;
            if (frames is 0 or > MostFrames || 4L * size.Width * size.Height * frames > LargestGifBytes)
                return null;

            if (frames == 1 || !isAnimated)
                return [ToFrame(ImageResult.FromStream(new PictureFileStream(file), ColorComponents.RedGreenBlueAlpha), 0, keptSide)];

            List<DecodedFrame> decoded = [];
            foreach (var frame in ImageResult.AnimatedGifFramesFromStream(
                new PictureFileStream(file), ColorComponents.RedGreenBlueAlpha).Take(frames))
                decoded.Add(ToFrame(frame, frame.DelayInMs, keptSide));

            return decoded.Count > 0 ? decoded : null;
        }
        catch (Exception failure) when (failure is not OutOfMemoryException)
        {
            // The decoder throws plain exceptions for damaged files.
            return null;
        }
    }

    /// <summary>Walks the blocks without decoding them; 0 for a file that ends before its trailer.</summary>
    private static int CountGifFrames(byte[] file)
    {
        const int headerSize = 13;
        const int descriptorSize = 10;
        int frames = 0;
        for (int at = headerSize + PaletteSize(file[10]); at < file.Length; at++)
        {
            if (file[at] == ';')
                return frames;

            if (file[at] == '!')
                at += 2;
            else if (file[at] == ',' && at + descriptorSize < file.Length)
                (frames, at) = (frames + 1, at + descriptorSize + PaletteSize(file[at + descriptorSize - 1]) + 1);
            else
                return 0;

            while (at < file.Length && file[at] > 0)
                at += file[at] + 1;
        }

        return 0;

        static int PaletteSize(byte flags) => flags < 0x80 ? 0 : 3 * (2 << (flags & 7));
    }

    /// <remarks>The pixels are kept packed: those of a GIF would fill several megabytes.</remarks>
    private static DecodedFrame ToFrame(ImageResult image, int delayMilliseconds, int keptSide)
    {
        PagePixels pixels = PagePixels.From(image.Width, image.Height, image.Data);
        while (Math.Max(pixels.Width, pixels.Height) > keptSide)
        {
            using PagePixels large = pixels;
            pixels = large.Halve();
        }

        using PagePixels kept = pixels;
        byte[] packed = kept.Pack(CompressionLevel.Fastest);
        var page = new PicturePage("attachment", kept.Width, kept.Height, atHalfSize => PagePixels.Unpack(packed, atHalfSize));
        float seconds = delayMilliseconds < ShortestDelayMilliseconds ? DefaultDelaySeconds : delayMilliseconds / 1000f;
        return new DecodedFrame(new Sprite(page.Name, page, new Rect(0, 0, page.Width, page.Height)), seconds);
    }
}
