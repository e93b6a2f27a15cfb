using System.Buffers.Binary;
using System.Numerics;
using Engine.Values;

namespace Engine.Drawing;

/// <summary>Makes sprites of picture files that come from elsewhere, such as downloaded portraits.</summary>
public static class PictureFile
{
    private const int LargestSide = 8192;

    /// <summary>
    /// A sprite of its own page; null when the file is no PNG or JPEG picture. The pixels are read when it is drawn.
    /// </summary>
    public static Sprite? ToSprite(string name, byte[] file)
    {
        Vector2 size = ReadSize(file);
        if (size.X is < 1 or > LargestSide || size.Y is < 1 or > LargestSide)
            return null;

        var page = new PicturePage(name, (int)size.X, (int)size.Y, () => (Stream)new PictureFileStream(file));
        return new Sprite(name, page, new Rect(0, 0, size.X, size.Y));
    }

    private static Vector2 ReadSize(ReadOnlySpan<byte> file)
    {
        if (file.Length >= 24 && PictureFileStream.IsPng(file))
            return new Vector2(BinaryPrimitives.ReadInt32BigEndian(file[16..]), BinaryPrimitives.ReadInt32BigEndian(file[20..]));

        return file.StartsWith((ReadOnlySpan<byte>)[0xff, 0xd8]) ? ReadJpegSize(file) : Vector2.Zero;
    }

    /// <summary>The size stands in the segment that begins the picture, behind any number of others.</summary>
    private static Vector2 ReadJpegSize(ReadOnlySpan<byte> file)
    {
        for (int at = 2; at + 9 <= file.Length && file[at] == 0xff;)
        {
            byte segment = file[at + 1];
            bool isStart = segment is >= 0xc0 and <= 0xcf and not (0xc4 or 0xc8 or 0xcc);
            if (isStart)
                return new Vector2(UInt16(file, at + 7), UInt16(file, at + 5));

            at += 2 + UInt16(file, at + 2);
        }

        return Vector2.Zero;
    }

    private static int UInt16(ReadOnlySpan<byte> file, int at) => BinaryPrimitives.ReadUInt16BigEndian(file[at..]);
}
