/*
 * Renders one SVG file at six sizes and stores the PNG data in a single ICNS file. Write finishes
 * all drawings before it opens the target, because the file header needs their total length, then
 * writes a header and the data for each.
 */
using System.Buffers.Binary;
using System.Text;
using SkiaSharp;

namespace Tilewind.ContentBuilder.Pictures;

/// <summary>Draws an SVG picture into the icon file of a macOS application.</summary>
/// <remarks>An ICNS file holds PNG pictures. Each follows a type, which names its size, and a length that includes both.</remarks>
public static class MacIcon
{
    private const int HeaderBytes = 8;

    private static readonly (string Type, int Pixels)[] s_sizes =
        [("icp5", 32), ("icp6", 64), ("ic07", 128), ("ic08", 256), ("ic09", 512), ("ic10", 1024)];

    public static void Write(string picture, string target)
    {
        PictureSource source = PictureSource.Read(picture).First();
        List<(string Type, byte[] Png)> pictures = [.. s_sizes.Select(size => (size.Type, Draw(source, size.Pixels)))];

        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(target))!);
        using FileStream file = File.Create(target);
        // Counts the header of each entry; WriteHeader adds that of the file itself.
        WriteHeader(file, "icns", pictures.Sum(static entry => HeaderBytes + entry.Png.Length));
        foreach ((string type, byte[] png) in pictures)
        {
            WriteHeader(file, type, png.Length);
            file.Write(png);
        }
    }

    /// <summary>
    /// The scale follows from the width alone, so only a square view box gives a square icon.
    /// </summary>
    private static byte[] Draw(PictureSource source, int pixels)
    {
        using SKBitmap drawn = DrawnPicture.Draw(source, pixels / source.ViewBox.Width).First().Pixels;
        using SKData png = drawn.Encode(SKEncodedImageFormat.Png, quality: 100);
        return png.ToArray();
    }

    private static void WriteHeader(Stream file, string type, int contentBytes)
    {
        Span<byte> header = stackalloc byte[HeaderBytes];
        Encoding.ASCII.GetBytes(type, header);
        // The length is big-endian and includes the header: 1000 bytes of PNG are written as 1008.
        BinaryPrimitives.WriteInt32BigEndian(header[4..], HeaderBytes + contentBytes);
        file.Write(header);
    }
}
