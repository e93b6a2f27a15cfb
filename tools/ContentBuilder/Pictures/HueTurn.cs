/*
 * Shifts a colour's hue in HSV space, keeping saturation and brightness, and writes it as six hex
 * digits.
 */
using SkiaSharp;

namespace Tilewind.ContentBuilder.Pictures;

/// <summary>Rotates the hue of an SVG colour. Greys are unchanged.</summary>
public static class HueTurn
{
    private const float LeastSaturation = 2;

    public static string Apply(string colour, float degrees)
    {
        var old = SKColor.Parse(colour);
        old.ToHsv(out float hue, out float saturation, out float brightness);
        if (saturation < LeastSaturation)
            return colour;

        // Adding 360 keeps the remainder positive for turns down to -360: 30 - 90 gives 300.
        var turned = SKColor.FromHsv((hue + degrees + 360) % 360, saturation, brightness);
        return $"#{turned.Red:x2}{turned.Green:x2}{turned.Blue:x2}";
    }
}
