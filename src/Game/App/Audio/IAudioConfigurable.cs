namespace Tilewind.App.Audio;

/// <summary>An audio player to which sounds can be added and whose volumes can be set.</summary>
public interface IAudioConfigurable
{
    void AddContext(AudioContextSettings? settings);

    void RemoveContext(AudioContextSettings? settings);

    void SetMixerValue(string mixerName, string valueName, float value);

    float GetMixerValue(string mixerName, string valueName);
}
