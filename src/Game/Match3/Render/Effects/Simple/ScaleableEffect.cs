using Tilewind.App.Crashes;
using Tilewind.Match3.Render.Components;

namespace Tilewind.Match3.Render.Effects.Simple;

/// <summary>An effect that is scaled to cover an area of cells.</summary>
public sealed class ScaleableEffect : ConfigurableEffectBase
{
    [Authored]
    internal ParticleSystemEmitterSizeScaler _scaler = null!;

    public override void ApplyParameters(FxOptionalParameters parameters)
    {
        CrashLoggerService.Log("ScaleableEffect ApplyParameters called");
        _scaler.SetParticlesEmitterSize(parameters.x, parameters.y);
    }
}
