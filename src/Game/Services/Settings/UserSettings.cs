using Tilewind.App.Audio;
using Tilewind.App.Audio.Mixers;
using Tilewind.Services.Haptics;

namespace Tilewind.Services.Settings;

/// <summary>What the player has switched on and off.</summary>
public sealed partial class UserSettings(IVibrationsWrapper vibrations)
{
    private const string MasterMixer = "MasterMixer";

    private static readonly string[] s_volumes = ["MasterMusic", "MasterSound", "MasterVoiceover"];

    private readonly IVibrationsWrapper _vibrations = vibrations;

    /// <summary>Brings sound and vibrations in line with the settings.</summary>
    public void RefreshSettingApplication()
    {
        _vibrations.SetEnabled(true);
        if (!AudioProxy.IsInitialized)
            return;

        foreach (string volume in s_volumes)
            AudioProxy.SetMixerVolume(MasterMixer, volume, 1);
    }
}
