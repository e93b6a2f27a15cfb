namespace Tilewind.Services.Haptics;

/// <summary>Plays haptic feedback, if the player has it enabled.</summary>
public interface IVibrationsWrapper
{
    bool Enabled { get; }

    void SetEnabled(bool value);

    void PlayHaptic(ImpactPreset type, bool allowMultiple);

    /// <summary>Plays several haptic pulses over a duration in seconds.</summary>
    void PlayHapticSequence(ImpactPreset type, int count, float duration);
}
