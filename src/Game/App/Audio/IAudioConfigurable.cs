namespace Tilewind.App.Audio;

/// <summary>Takes sounds and volumes.</summary>
public interface IAudioConfigurable
{
    void AddContext(AudioContextSettings? settings);

    void RemoveContext(AudioContextSettings? settings);

    void SetMixerValue(string mixerName, string valueName, float value);

    float GetMixerValue(string mixerName, string valueName);
}
