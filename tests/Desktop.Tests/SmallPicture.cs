/*
 * Shrinks a picture file to a grid of average colours and measures how far two such grids lie
 * apart. Read decodes the file to four bytes a pixel, and the constructor adds each pixel's share
 * to its cell, leaving alpha out. Compare walks both grids together, which works for pictures of
 * different sizes because the grids have one fixed length.
 */
using StbImageSharp;

namespace Tilewind.Desktop.Tests;

/// <summary>A picture as a grid of average colours, which small shifts and other graphics cards hardly change.</summary>
internal sealed class SmallPicture
{
    public const int Columns = 54;
    public const int Rows = 96;

    private readonly float[] _cells = new float[Columns * Rows * 3];

    private SmallPicture(ImageResult image)
    {
        int pixels = image.Width / Columns * (image.Height / Rows);
        for (int y = 0; y < image.Height; y++)
        {
            for (int x = 0; x < image.Width; x++)
            {
                // The products come before the divisions, so whole numbers keep the place: in 540
                // by 960, pixel (25, 30) falls in row 3, column 2, at (3 * 54 + 2) * 3 = 492.
                int cell = ((y * Rows / image.Height * Columns) + (x * Columns / image.Width)) * 3;
                for (int channel = 0; channel < 3; channel++)
                    _cells[cell + channel] += image.Data[(((y * image.Width) + x) * 4) + channel] / 255f / pixels;
            }
        }
    }

    public static SmallPicture Read(string file)
    {
        using FileStream stream = File.OpenRead(file);
        return new SmallPicture(ImageResult.FromStream(stream, ColorComponents.RedGreenBlueAlpha));
    }

    /// <summary>The mean difference of a cell's colour, and the share of cells that look different.</summary>
    public (float Mean, float DifferentShare) Compare(SmallPicture other)
    {
        // Channels run from 0 to 1 and away is their mean, so a change of 0.3 in red alone gives
        // 0.1 and counts.
        const float visible = 0.08f;
        float sum = 0;
        int different = 0;
        for (int cell = 0; cell < _cells.Length; cell += 3)
        {
            float away = 0;
            for (int channel = cell; channel < cell + 3; channel++)
                away += Math.Abs(_cells[channel] - other._cells[channel]) / 3;

            sum += away;
            different += away > visible ? 1 : 0;
        }

        return (sum / (Columns * Rows), (float)different / (Columns * Rows));
    }
}
