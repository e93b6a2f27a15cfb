/*
 * Thickens a glyph by measuring how far each pixel is from the shape and turning that distance
 * back into coverage. Grow estimates squared distances from the coverage, then one DistanceLine
 * transforms the columns and after them the rows of the same array. The row pass adds its own
 * squared offsets to the column results, which gives the distance in both directions. The coverage
 * is overwritten in place.
 */
namespace Engine.Desktop.Drawing;

/// <summary>Makes letters thicker by a number of pixels, with round corners and a smooth edge.</summary>
internal static class GlyphOutline
{
    /// <summary>
    /// Stands for no ink nearby. It is finite, so that subtracting two such values in Crossing
    /// gives 0 and not NaN.
    /// </summary>
    private const float Far = 1e10f;

    /// <summary>Replaces the coverage of every pixel by that of the grown shape.</summary>
    public static void Grow(Span<byte> coverage, int width, int height, float pixels)
    {
        var distances = new float[width * height];
        for (int i = 0; i < distances.Length; i++)
            distances[i] = SquaredDistance(coverage[i]);

        var line = new DistanceLine(Math.Max(width, height));
        for (int x = 0; x < width; x++)
            line.Transform(distances, x, width, height);

        for (int y = 0; y < height; y++)
            line.Transform(distances, y * width, 1, width);

        for (int i = 0; i < distances.Length; i++)
        {
            float away = MathF.Sqrt(distances[i]);
            // Coverage fades over one pixel around the new edge: growing by 2, a pixel 2 away gets
            // 0.5, stored as 128, and one 2.5 away gets 0.
            coverage[i] = (byte)((Math.Clamp(pixels - away + 0.5f, 0, 1) * 255) + 0.5f);
        }
    }

    /// <summary>Estimates the squared distance to the glyph's edge from a pixel's coverage.</summary>
    private static float SquaredDistance(byte coverage)
    {
        if (coverage == 0)
            return Far;

        float away = Math.Max(0, 0.5f - (coverage / 255f));
        return away * away;
    }

    /// <summary>The exact distances along one row or column, as the lower envelope of parabolas.</summary>
    private sealed class DistanceLine(int longest)
    {
        private readonly float[] _values = new float[longest];
        private readonly float[] _borders = new float[longest + 1];
        private readonly int[] _parabolas = new int[longest];

        public void Transform(float[] grid, int offset, int stride, int length)
        {
            int last = 0;
            _parabolas[0] = 0;
            _borders[0] = -Far;
            _borders[1] = Far;
            // The copy is needed because the last loop overwrites the grid while these values are
            // still read.
            for (int i = 0; i < length; i++)
                _values[i] = grid[offset + (i * stride)];

            for (int i = 1; i < length; i++)
            {
                float border = Crossing(i, _parabolas[last]);
                // If the new parabola takes over before the last one's stretch even begins, the
                // last one is nowhere the lowest and is dropped.
                while (border <= _borders[last] && last > 0)
                    border = Crossing(i, _parabolas[--last]);

                if (border > _borders[last])
                    last++;

                _parabolas[last] = i;
                _borders[last] = last == 0 ? -Far : border;
                _borders[last + 1] = Far;
            }

            for (int i = 0, nearest = 0; i < length; i++)
            {
                while (_borders[nearest + 1] < i)
                    nearest++;

                int away = i - _parabolas[nearest];
                grid[offset + (i * stride)] = _values[_parabolas[nearest]] + (away * away);
            }
        }

        /// <summary>
        /// The place where both parabolas are equally high: with values of 0 at a = 3 and b = 0 it
        /// is 9 / 6 = 1.5.
        /// </summary>
        private float Crossing(int a, int b) =>
            (_values[a] - _values[b] + ((float)a * a) - ((float)b * b)) / (2f * (a - b));
    }
}
