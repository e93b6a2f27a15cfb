/*
 * Finds the sprite or the view override for a kind of gift in the pairs given to the constructor.
 * Each map is built by MapBy at its first look-up and read through Find, which falls back to
 * Generic. The sprite map is shared between instances, while the view overrides belong to one.
 */
namespace Tilewind.Meta.Episodes;

/// <summary>The sprite and the view of each kind of gift.</summary>
public sealed class GiftVisualConfig(IReadOnlyList<GiftVisualConfig.GiftVisualType_SpritePair> spriteByVisualTypeList)
{
    /// <summary>Filled from the first asset that is asked, and then used by all.</summary>
    private static readonly ProcessValue<Dictionary<GiftVisualType, Sprite?>?> s_spriteByVisualType = new(null);

    /// <summary>
    /// Null until the first call of GetViewOverride.
    /// </summary>
    private Dictionary<GiftVisualType, string?>? _viewOverrideByVisualType;

    public enum GiftVisualType
    {
        Generic = 0,
    }

    public Sprite? GetSprite(GiftVisualType visualType) =>
        Find(s_spriteByVisualType.Value ??= MapBy(static pair => pair.Sprite), visualType, "Missing sprite configuration for ");

    public string? GetViewOverride(GiftVisualType visualType) => Find(
        _viewOverrideByVisualType ??= MapBy(
            static pair => pair.ViewOverride), visualType, "Missing view override configuration for ");

    private static T? Find<T>(Dictionary<GiftVisualType, T?> values, GiftVisualType visualType, string errorPrefix)
    {
        if (values.TryGetValue(visualType, out T? value))
            return value;

        EngineLog.Error(errorPrefix + visualType);
        // Gives null when Generic has no entry either.
        return values.GetValueOrDefault(GiftVisualType.Generic);
    }

    /// <summary>
    /// Grouping first lets a type be listed twice, with the last pair winning. ToDictionary alone
    /// would throw on the repeated key.
    /// </summary>
    private Dictionary<GiftVisualType, T> MapBy<T>(Func<GiftVisualType_SpritePair, T> value) => spriteByVisualTypeList
        .GroupBy(static pair => pair.VisualType)
        .ToDictionary(static pairs => pairs.Key, pairs => value(pairs.Last()));

    public sealed record GiftVisualType_SpritePair(GiftVisualType VisualType, Sprite? Sprite, string? ViewOverride);
}
