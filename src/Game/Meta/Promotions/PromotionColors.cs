/*
 * Keeps ready-made gradients in static fields, so their hexadecimal colours are parsed once and
 * not at each use; Between takes the upper colour first, then the lower.
 */
namespace Tilewind.Meta.Promotions;

/// <summary>The gradients behind the pictures of promotions.</summary>
internal static class PromotionColors
{
    public static readonly ColorGradient Sunset = Between("8A5CD0", "FFA070");
    public static readonly ColorGradient Sea = Between("1A84CF", "7FE6DA");
    public static readonly ColorGradient Berry = Between("5C31B0", "F0708A");
    public static readonly ColorGradient Brass = Between("F0703C", "FFD66B");

    public static ColorGradient Between(string top, string foot) => new(Tint.Parse(top), Tint.Parse(foot));
}
