/*
 * Computes the picture from formulas and writes both file formats by hand. Paint asks ColorAt for
 * the palette index of each pixel, row by row, and Png and Gif frame these indexes together with
 * the same Palette. The phase is an angle in radians that moves the boat and the glitter: Png uses
 * 0, and Gif spreads its frames evenly over one full turn.
 */
using System.IO.Compression;

namespace Tilewind.LocalServer.Features.Social;

/// <summary>Paints the picture that computer players post, a boat at sunset, as a PNG or an animated GIF.</summary>
public static class Seascape
{
    public const int Width = 360;
    public const int Height = 240;

    private const int Horizon = 150;
    private const int FrameCount = 6;
    private const int FrameHundredths = 15;

    // The palette: shades of the sky, shades of the sea, then single colours.
    private const int Shades = 60;
    /// <summary>
    /// The two fades take the indexes 0 to 119, so the single colours start at 120, in the order in
    /// which Palette appends them.
    /// </summary>
    private const byte Sun = 2 * Shades;
    private const byte Sail = Sun + 1;
    private const byte Hull = Sun + 2;
    private const int PaletteSize = 128;

    public static byte[] Png()
    {
        using var rows = new MemoryStream();
        // Closing the packer writes its last data and checksum, so that must happen before the
        // rows are read below.
        using (var packer = new ZLibStream(rows, CompressionLevel.Fastest, leaveOpen: true))
        {
            // PNG expects a filter type before each row; 0 leaves the row as it is.
            foreach (byte[] row in Paint(0).Chunk(Width))
                packer.Write([0, .. row]);
        }

        return
        [
            0x89, .. "PNG\r\n\u001a\n"u8,
            .. Chunk([.. "IHDR"u8, .. BigEndian(Width), .. BigEndian(Height), 8, 3, 0, 0, 0]),
            .. Chunk([.. "PLTE"u8, .. Palette()]),
            .. Chunk([.. "IDAT"u8, .. rows.ToArray()]),
            .. Chunk([.. "IEND"u8]),
        ];
    }

    /// <summary>The pixels are not compressed: a clear code before each short run keeps every code at eight bits.</summary>
    public static byte[] Gif()
    {
        // After a clear code, new table entries start at 130. A run of 120 pixels takes them to
        // 248, short of 256, where codes would grow to nine bits.
        const int run = 120;
        const byte clear = PaletteSize;
        byte[] size = [Width & 0xff, Width >> 8, Height & 0xff, Height >> 8];
        List<byte> file = [.. "GIF89a"u8, .. size, 0xf6, 0, 0, .. Palette()];
        for (int frame = 0; frame < FrameCount; frame++)
        {
            file.AddRange([0x21, 0xf9, 4, 0, FrameHundredths, 0, 0, 0, 0x2c, 0, 0, 0, 0, .. size, 0, 7]);
            foreach (byte[] pixels in Paint(frame * Math.Tau / FrameCount).Chunk(run))
                file.AddRange([(byte)(pixels.Length + 1), clear, .. pixels]);

            // The end code, 129, in a block of one byte, then the empty block that closes the
            // frame's data.
            file.AddRange([1, clear + 1, 0]);
        }

        return [.. file, 0x3b];
    }

    private static byte[] Paint(double phase) =>
        [.. Enumerable.Range(0, Width * Height).Select(pixel => ColorAt(pixel % Width, pixel / Width, phase))];

    private static byte ColorAt(int x, int y, double phase)
    {
        // The first match wins, so hull and sail cover the sky and sea behind them. The deck moves
        // up and down by 3 pixels around row 172.
        double fromMast = x - 120;
        double aboveDeck = 172 + (3 * Math.Sin(phase)) - y;
        if (aboveDeck is <= 0 and > -18 && Math.Abs(fromMast) < 52 + aboveDeck)
            return Hull;

        if (aboveDeck > 5 && Math.Abs(fromMast) > 2 && Math.Abs(fromMast) < (100 - aboveDeck) * (fromMast < 0 ? 0.48 : 0.34))
            return Sail;

        if (y < Horizon)
            return double.Hypot(x - 256, y - 126) < 40 ? Sun : (byte)(y * Shades / Horizon);

        // The glitter lies in the first three of every ten rows. The whole-number y / 10 makes
        // each such band sway as one, and its half-width shrinks from 37.8 pixels at row 150 to
        // almost nothing at the bottom.
        bool glitters = y % 10 < 3 && Math.Abs(x - 256 + (8 * Math.Sin(phase + (y / 10)))) < (Height - y) * 0.42;
        return glitters ? Sun : (byte)(Shades + ((y - Horizon) * Shades / (Height - Horizon)));
    }

    private static byte[] Palette()
    {
        byte[] colors = [.. Fade([112, 96, 200], [255, 176, 120]), .. Fade([38, 176, 182], [10, 74, 104])];
        colors = [.. colors, 255, 236, 160, 255, 250, 240, 226, 63, 76];
        // The 123 colours are filled up with black to 128, because a GIF colour table holds a
        // power of two.
        Array.Resize(ref colors, PaletteSize * 3);
        return colors;

        static IEnumerable<byte> Fade(int[] from, int[] to) => Enumerable.Range(0, Shades)
            .SelectMany(shade => from.Zip(to, (first, last) => (byte)(first + ((last - first) * shade / Shades))));
    }

    private static byte[] BigEndian(uint number) =>
        [(byte)(number >> 24), (byte)(number >> 16), (byte)(number >> 8), (byte)number];

    /// <summary>Frames a chunk's name and content with their length and CRC-32.</summary>
    private static byte[] Chunk(byte[] named)
    {
        uint crc = uint.MaxValue;
        foreach (byte value in named)
        {
            crc ^= value;
            for (int bit = 0; bit < 8; bit++)
                crc = (crc >> 1) ^ ((crc & 1) * 0xedb88320);
        }

        // The length leaves out the four bytes of the name, though the CRC covers them: IEND has
        // length 0.
        return [.. BigEndian((uint)named.Length - 4), .. named, .. BigEndian(~crc)];
    }
}
