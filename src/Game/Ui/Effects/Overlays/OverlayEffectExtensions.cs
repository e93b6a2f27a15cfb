namespace Tilewind.Ui.Effects.Overlays;

public static class OverlayEffectExtensions
{
    public const string EffectsFolder = "OverlayEffects/";
    internal const string CurrencyHitName = "CurrencyHitEffect";
    internal const string IncrementNumberTextName = "IncrementNumberTextEffect";

    /// <summary>The name of the effect's template within <see cref="EffectsFolder"/>; null if it has none.</summary>
    public static string? ToPrefabName(this OverlayEffect effect) => effect switch
    {
        OverlayEffect.CurrencyHit => CurrencyHitName,
        OverlayEffect.IncrementNumberText => IncrementNumberTextName,
        _ => null,
    };

    public static int ToPoolSize(this OverlayEffect effect) => effect == OverlayEffect.CurrencyHit ? 5 : 1;
}
