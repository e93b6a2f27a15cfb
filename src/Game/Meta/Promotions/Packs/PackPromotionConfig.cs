/*
 * Carries what varies between packs that share a template: the product, the colours and an
 * optional picture. The colours have defaults, so a view that needs only the product can set
 * StoreItemUid alone.
 */
namespace Tilewind.Meta.Promotions.Packs;

/// <summary>The product and the colours of a pack's template.</summary>
public sealed record PackPromotionConfig
{
    /// <summary>
    /// Scales a byte to the range 0 to 1: 52 becomes about 0.204, and 255 becomes 1.
    /// </summary>
    private const float ColorMultiplier = 1f / 255;

    public static Tint DefaultHeaderColor => FromBytes(52, 125, 228);

    public static Tint DefaultMainColor => FromBytes(36, 85, 156);

    public static Tint DefaultRewardBackgroundColor => FromBytes(13, 45, 84);

    /// <summary>
    /// Matches the default strip behind the items, so they blend into it unless a configuration
    /// sets another colour.
    /// </summary>
    public static Tint DefaultRewardItemBackgroundColor => DefaultRewardBackgroundColor;

    public string StoreItemUid { get; init; } = "";

    public ColorGradient HeaderGradient { get; init; } = new(DefaultHeaderColor);

    public ColorGradient RewardBackgroundGradient { get; init; } = new(DefaultRewardBackgroundColor);

    public Tint MainColor { get; init; } = DefaultMainColor;

    public Tint RewardItemBackgroundColor { get; init; } = DefaultRewardItemBackgroundColor;

    /// <summary>Stands beside the product's icon. Without it neither is shown.</summary>
    public Sprite? CustomRewardSprite { get; init; }

    private static Tint FromBytes(byte red, byte green, byte blue) =>
        new(red * ColorMultiplier, green * ColorMultiplier, blue * ColorMultiplier);
}
