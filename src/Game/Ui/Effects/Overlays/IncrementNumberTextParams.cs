/*
 * Carries an amount to IncrementNumberTextEffectController, which reads only Number.
 */
namespace Tilewind.Ui.Effects.Overlays;

public sealed record IncrementNumberTextParams(string CurrencyUid, int Number) : IAdditionalEffectParams;
