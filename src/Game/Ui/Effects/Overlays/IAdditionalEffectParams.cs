namespace Tilewind.Ui.Effects.Overlays;

/// <summary>Data for an overlay effect that has an <see cref="IParamsAppliable"/> component.</summary>
public interface IAdditionalEffectParams;
