namespace Tilewind.Ui.Effects.Overlays;

/// <summary>A component of an overlay effect that takes data when the effect is spawned.</summary>
public interface IParamsAppliable
{
    void Apply(IAdditionalEffectParams parameters);
}
