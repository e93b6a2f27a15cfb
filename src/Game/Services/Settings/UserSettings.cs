/*
 * Keeps each switch as a preference and applies it to the audio mixer or the vibration wrapper.
 * Setters store the choice first and then apply it or raise an event. Vibrations also depend on
 * the configuration and a lock, which Setup supplies, so they are worked out again whenever a
 * level is passed. Setup may be called again, and ReleaseByContext ends the subscription to passed
 * levels.
 */
using Engine.Storage;
using FBConfig;
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.Config;
using Tilewind.Formats.Messages.Save;
using Tilewind.Meta.Locks;
using Tilewind.Player;
using Tilewind.Services.Haptics;

namespace Tilewind.Services.Settings;

/// <summary>The player's settings. Everything is on by default.</summary>
public sealed class UserSettings(IVibrationsWrapper? vibrations) : IContextReleasable
{
    private const string VibrationLockUid = "vibration";
    private const string VibrationsKey = "VibrationsON";

    private IConfig? _config;
    /// <summary>
    /// Null counts as unlocked, because the check is IsLocked(...) != true.
    /// </summary>
    private ILockManager? _lockManager;
    private ILocationManager? _locationManager;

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

    /// <summary>Reads as off while <see cref="VibrationsGlobalyON"/> is false, whatever the player chose.</summary>
    public bool VibrationsON
    {
        get => IsOn(VibrationsKey) && VibrationsGlobalyON;
        set
        {
            // Stores the player's choice even while vibrations are globally off, so it takes
            // effect once they are allowed. The refresh reads the preference back and must come
            // second.
            Preferences.Set(VibrationsKey, value);
            VibrationSettingsRefresh();
        }
    }

    /// <summary>Whether the configuration and the locks allow vibrations. False before <see cref="Setup"/>.</summary>
    public bool VibrationsGlobalyON =>
        _config?.TryGetDefaultFromDictionary<SystemConfig>() is { } system
        && !system.IsNull()
        && system.VibrationsEnabled
        && _lockManager?.IsLocked(VibrationLockUid, LockItemType.Other) != true;

    public bool NotificationsON
    {
        get => IsOn("NotificationsOn");
        set
        {
            // Listeners hear of real changes only. With nothing stored the setting reads as on, so
            // setting it to true then neither writes nor raises the event.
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

    /// <summary>From now on vibrations follow the configuration, and a lock that a passed level opens.</summary>
    public void Setup(IConfig config, ILockManager? lockManager, ILocationManager? locationManager)
    {
        // Must run before the field is replaced, or the old manager would keep its handler. It
        // also stops a second Setup with the same manager from subscribing twice.
        _locationManager?.LevelPassed -= LevelPassedHandler;
        (_config, _lockManager, _locationManager) = (config, lockManager, locationManager);
        _locationManager?.LevelPassed += LevelPassedHandler;
        RefreshSettingApplication();
    }

    public void ReleaseByContext(IContext context) => _locationManager?.LevelPassed -= LevelPassedHandler;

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
        VibrationSettingsRefresh();
    }

    /// <summary>
    /// A missing key reads as 1, which makes every setting on by default; a stored value other than
    /// 1 is off.
    /// </summary>
    private static bool IsOn(string preference) => Preferences.GetInt(preference, missing: 1) == 1;

    private static void SetVolume(string preference, string volume, bool isOn)
    {
        Preferences.Set(preference, isOn);
        ApplyVolume(volume, isOn);
    }

    private static void ApplyVolume(string volume, bool isOn)
    {
        // Before audio is initialised only the preference is kept. The mixer gets the volume when
        // RefreshSettingApplication or a setter runs later.
        if (AudioProxy.IsInitialized)
            AudioProxy.SetMixerVolume(AudioConstants.MasterMixerName, volume, isOn ? 1 : 0);
    }

    private void LevelPassedHandler(LevelState? level, bool nextStageReached, bool isStartedLevelPlay) =>
        VibrationSettingsRefresh();

    private void VibrationSettingsRefresh()
    {
        // Combines choice and permission: chosen on but locked gives false. The wrapper is called
        // only if its state differs, so passing levels that change nothing costs no call.
        bool isOn = VibrationsON;
        if (vibrations is not null && vibrations.Enabled != isOn)
            vibrations.SetEnabled(isOn);
    }
}
