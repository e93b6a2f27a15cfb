/*
 * Computes each smaller level from the one before it within the same pixel buffer, so level 0 must
 * be filled beforehand and the levels must go in ascending order.
 */
namespace Engine.Content;

/// <summary>Fills the smaller levels of a page, each pixel with the average of four.</summary>
public static class MipLevels
{
    public static void Fill(PagePixels page)
    {
        for (int level = 1; level < page.Levels.Count; level++)
            Halve(page.Pixels, page.Levels[level - 1], page.Levels[level]);
    }

    private static void Halve(Span<byte> pixels, PageLevel from, PageLevel to)
    {
        // Byte steps to the neighbouring pixels. A side of one pixel gets 0, so that its pixel
        // counts twice instead of reading beyond the level.
        int right = from.Width > 1 ? 4 : 0;
        int below = from.Height > 1 ? from.Width * 4 : 0;
        for (int y = 0; y < to.Height; y++)
        {
            int source = from.Start + y * 2 * below;
            int target = to.Start + y * to.Width * 4;
            for (int x = 0; x < to.Width; x++, source += 2 * right)
            {
                for (int channel = 0; channel < 4; channel++, target++)
                {
                    int at = source + channel;
                    int sum = pixels[at] + pixels[at + right] + pixels[at + below] + pixels[at + right + below];
                    // Adding 2 rounds to the nearest: a sum of 43 gives 11, not 10.
                    pixels[target] = (byte)((sum + 2) / 4);
                }
            }
        }
    }
}
