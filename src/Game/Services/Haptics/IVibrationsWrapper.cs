namespace Tilewind.Services.Haptics;

/// <summary>Haptic knocks, if the player wants them.</summary>
public interface IVibrationsWrapper
{
    bool Enabled { get; }

    void SetEnabled(bool value);

    void PlayHaptic(ImpactPreset type, bool allowMultiple);

    /// <summary>Several knocks over a time in seconds.</summary>
    void PlayHapticSequence(ImpactPreset type, int count, float duration);
}
