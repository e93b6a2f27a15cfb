namespace Tilewind.Ui.Effects.Overlays;

/// <summary>The short effects that are shown above the interface where rewards start and land.</summary>
public enum OverlayEffect
{
    None = 0,
    CurrencyHit = 1,
    IncrementNumberText = 2,
}
