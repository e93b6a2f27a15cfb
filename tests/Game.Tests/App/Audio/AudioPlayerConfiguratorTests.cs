/*
 * Checks that AudioPlayerConfigurator passes the volumes of the mixer table on to an audio player.
 * The test class plays that part, noting each value set as text and throwing on the other calls.
 */
using Engine.Testing;
using FBConfig;
using Tilewind.App.Audio;
using Tilewind.Tests.Config;

namespace Tilewind.Tests.App.Audio;

public class AudioPlayerConfiguratorTests : IAudioConfigurable
{
    private readonly List<string> _values = [];

    [Fact]
    public void Only_mixers_with_a_volume_are_set()
    {
        using TestStage stage = new();
        // Volume 0.1 becomes 20 * log10(0.1) = -20 decibels. 'Sounds' has no values and must cause
        // no call.
        AudioPlayerConfigurator.Configure(this, ConfigTables.Of(ConfigTables.Table<AudioMixerConfig, AudioMixerConfigT>(
            new AudioMixerConfigT { Uid = "Music", ValuesDict = new ValuesDictT { Volume = 0.1f } },
            new AudioMixerConfigT { Uid = "Sounds" })));

        Assert.Equal(["Music Volume -20"], _values);
    }

    /// <summary>
    /// Rounding hides the small float error of the logarithm.
    /// </summary>
    void IAudioConfigurable.SetMixerValue(string mixerName, string valueName, float value) =>
        _values.Add($"{mixerName} {valueName} {MathF.Round(value, 3)}");

    float IAudioConfigurable.GetMixerValue(string mixerName, string valueName) => throw new NotSupportedException();

    void IAudioConfigurable.AddContext(AudioContextSettings? settings) => throw new NotSupportedException();

    void IAudioConfigurable.RemoveContext(AudioContextSettings? settings) => throw new NotSupportedException();
}
