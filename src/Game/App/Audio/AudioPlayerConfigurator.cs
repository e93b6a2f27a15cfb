using FBConfig;
using Tilewind.Config;
using Tilewind.Core.Numbers;

namespace Tilewind.App.Audio;

public static class AudioPlayerConfigurator
{
    /// <summary>Sets the volumes of the mixers that the configuration names.</summary>
    public static void Configure(IAudioConfigurable audioPlayer, IConfig config)
    {
        if (config.Get<AudioMixerConfig>() is not { } mixers)
            return;

        foreach ((string mixerName, AudioMixerConfig row) in mixers)
        {
            if (row.ValuesDict is { } values)
                audioPlayer.SetMixerValue(mixerName, AudioConstants.Volume, ToDecibels(values.Volume));
        }
    }

    /// <summary>Converts a linear volume from 0 to 1 to decibels.</summary>
    internal static float ToDecibels(float volume) =>
        SliderUtility.LinearToDecibel(volume, AudioConstants.VolumeMinValue, AudioConstants.VolumeMaxValue);
}
