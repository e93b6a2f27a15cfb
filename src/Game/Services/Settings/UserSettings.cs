using Engine.Storage;
using Tilewind.App.Audio;
using Tilewind.Services.Haptics;

namespace Tilewind.Services.Settings;

/// <summary>What the player has switched on and off. Everything is on until the player says otherwise.</summary>
public sealed class UserSettings(IVibrationsWrapper vibrations)
{
    private readonly IVibrationsWrapper _vibrations = vibrations;

    public event Action? NotificationsSettingsChanged;

    public event Action? HintsSettingsChanged;

    /// <summary>Sound effects.</summary>
    public bool SFXOn
    {
        get => IsOn("SFXOn");
        set => SetVolume("SFXOn", AudioConstants.SoundsVolumeParam, value);
    }

    public bool MusicOn
    {
        get => IsOn("MusicOn");
        set => SetVolume("MusicOn", AudioConstants.MusicVolumeParam, value);
    }

    /// <summary>Voices.</summary>
    public bool VOOn
    {
        get => IsOn("VOOn");
        set => SetVolume("VOOn", AudioConstants.VOVolumeParam, value);
    }

    public bool VibrationsON
    {
        get => IsOn("VibrationsON");
        set
        {
            Preferences.Set("VibrationsON", value);
            _vibrations.SetEnabled(value);
        }
    }

    public bool NotificationsON
    {
        get => IsOn("NotificationsOn");
        set
        {
            if (value == NotificationsON)
                return;

            Preferences.Set("NotificationsOn", value);
            NotificationsSettingsChanged?.Invoke();
        }
    }

    public bool HintsOn
    {
        get => IsOn("HintsOn");
        set
        {
            if (value == HintsOn)
                return;

            Preferences.Set("HintsOn", value);
            HintsSettingsChanged?.Invoke();
        }
    }

    public void ToggleSFX() => SFXOn = !SFXOn;

    public void ToggleMusic() => MusicOn = !MusicOn;

    public void ToggleVO() => VOOn = !VOOn;

    public void ToggleVibrations() => VibrationsON = !VibrationsON;

    public void ToggleNotifications() => NotificationsON = !NotificationsON;

    public void ToggleHints() => HintsOn = !HintsOn;

    /// <summary>Starts writing the settings to disk.</summary>
    public void Save() => Preferences.Save();

    /// <summary>Brings sound and vibrations in line with the settings.</summary>
    public void RefreshSettingApplication()
    {
        ApplyVolume(AudioConstants.MusicVolumeParam, MusicOn);
        ApplyVolume(AudioConstants.SoundsVolumeParam, SFXOn);
        ApplyVolume(AudioConstants.VOVolumeParam, VOOn);
        _vibrations.SetEnabled(VibrationsON);
    }

    private static bool IsOn(string preference) => Preferences.GetInt(preference, missing: 1) == 1;

    private static void SetVolume(string preference, string volume, bool isOn)
    {
        Preferences.Set(preference, isOn);
        ApplyVolume(volume, isOn);
    }

    private static void ApplyVolume(string volume, bool isOn)
    {
        if (AudioProxy.IsInitialized)
            AudioProxy.SetMixerVolume(AudioConstants.MasterMixerName, volume, isOn ? 1 : 0);
    }
}
