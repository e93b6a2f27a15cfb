using FBConfig;
using Tilewind.Config;
using Tilewind.Core.Numbers;

namespace Tilewind.App.Audio;

public static class AudioPlayerConfigurator
{
    /// <summary>Sets the volumes of the mixers that the configuration names.</summary>
    public static void Configure(IAudioConfigurable audioPlayer, IConfig config)
    {
        foreach ((string mixerName, AudioMixerConfig row) in config.Get<AudioMixerConfig>() ?? new Dictionary<string, AudioMixerConfig>())
        {
            if (row.ValuesDict is not { } values)
                continue;

            float volume = SliderUtility.LinearToDecibel(values.Volume, AudioConstants.VolumeMinValue, AudioConstants.VolumeMaxValue);
            audioPlayer.SetMixerValue(mixerName, AudioConstants.Volume, volume);
        }
    }
}
