using Tilewind.App.Contexts;

namespace Tilewind.Services.Haptics;

/// <summary>Passes impacts on to <see cref="QZVHapticManager"/> while the player's settings allow them.</summary>
public sealed class MMVibrationsWrapper : IVibrationsWrapper, IContextInitializable, IContextReleasable
{
    public bool Enabled { get; private set; }

    public void InitializeByContext(IContext context) => QZVHapticManager.TryStartHapticEngine();

    public void ReleaseByContext(IContext context) => QZVHapticManager.StopHapticEngine();

    public void SetEnabled(bool value) => Enabled = value;

    public void PlayHaptic(ImpactPreset type, bool allowMultiple)
    {
        if (Enabled)
            QZVHapticManager.PlayPreset(type, allowMultiple);
    }

    /// <summary>A sequence that has begun plays to its end, also if vibrations are switched off meanwhile.</summary>
    public void PlayHapticSequence(ImpactPreset type, int count, float duration)
    {
        if (Enabled)
            QZVHapticManager.PlayHapticSequence(type, count, duration).Forget();
    }
}
