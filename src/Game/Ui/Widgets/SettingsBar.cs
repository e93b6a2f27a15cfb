/*
 * Connects a row of optional buttons to the user settings. Init resolves the settings, binds the
 * buttons and draws the first state. Each tap then reports itself, runs its action and calls
 * Refresh, which copies the settings into the material swappers. Enabling the object also
 * refreshes, so changes made while it was hidden show up. A layout may leave out buttons or
 * swappers, since each is checked before use.
 */
using Engine.Devices;
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.App.Platform;
using Tilewind.Core.Components;
using Tilewind.Services.Analytics;
using Tilewind.Services.Analytics.Events;
using Tilewind.Services.HelpDesk;
using Tilewind.Services.Settings;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets.Switchers;

namespace Tilewind.Ui.Widgets;

/// <summary>A row of toggles for sound, music and similar settings. Those that are off are grey.</summary>
public sealed class SettingsBar : QzvComponent
{
    [Authored]
    internal UiButton? _soundToggle;

    [Authored]
    internal MaterialSwapper? _soundButtonMaterialSwapper;

    [Authored]
    internal UiButton? _musicToggle;

    [Authored]
    internal MaterialSwapper? _musicButtonMaterialSwapper;

    [Authored]
    internal UiButton? _voToggle;

    [Authored]
    internal MaterialSwapper? _voButtonMaterialSwapper;

    [Authored]
    internal UiButton? _vibrationToggle;

    [Authored]
    internal MaterialSwapper? _vibrationButtonMaterialSwapper;

    [Authored]
    internal UiButton? _notificationsToggle;

    [Authored]
    internal MaterialSwapper? _notificationButtonMaterialSwapper;

    [Authored]
    internal UiButton? _hintsToggle;

    [Authored]
    internal MaterialSwapper? _hintsButtonMaterialSwapper;

    [Authored]
    internal UiButton? _faqButton;

    private UserSettings? _settings;

    public UiButton? VibrationToggle => _vibrationToggle;

    /// <summary>
    /// Asked anew on each read, so a changed permission shows at the next Refresh or tap.
    /// </summary>
    private static bool CanNotify => PlatformUtil.IsPushNotificationEnabled();

    public void Init(IContext context)
    {
        UserSettings settings = context.Resolve<UserSettings>();
        _settings = settings;
        Bind(_soundToggle, DauInteractions.TapOnSettings.Sfx, settings.ToggleSFX);
        Bind(_musicToggle, DauInteractions.TapOnSettings.Bgm, settings.ToggleMusic);
        Bind(_voToggle, DauInteractions.TapOnSettings.Vo, settings.ToggleVO);
        Bind(_vibrationToggle, DauInteractions.TapOnSettings.Vibration, settings.ToggleVibrations);
        Bind(_notificationsToggle, DauInteractions.TapOnSettings.Notifications, ToggleNotifications);
        Bind(_hintsToggle, DauInteractions.TapOnSettings.Hints, settings.ToggleHints);
        // The help desk is resolved at the tap, not during Init, and the tap does not wait for the
        // help center to open.
        Bind(_faqButton, DauInteractions.TapOnSettings.Faq, () => context.Resolve<IHelpDeskManager>().ShowHelpCenter().Forget());
        Refresh();
    }

    /// <summary>Shows the present settings; does nothing before <see cref="Init"/>.</summary>
    public void Refresh()
    {
        if (_settings is not { } settings)
            return;

        // True restores the look the graphics had at first; false applies the swapper's
        // replacement style.
        _soundButtonMaterialSwapper?.SetOriginalValue(settings.SFXOn);
        _musicButtonMaterialSwapper?.SetOriginalValue(settings.MusicOn);
        _voButtonMaterialSwapper?.SetOriginalValue(settings.VOOn);
        _vibrationButtonMaterialSwapper?.SetOriginalValue(settings.VibrationsON);
        // Needs both the player's setting and the platform's permission: a setting that is on
        // without permission still shows as off.
        _notificationButtonMaterialSwapper?.SetOriginalValue(settings.NotificationsON && CanNotify);
        _hintsButtonMaterialSwapper?.SetOriginalValue(settings.HintsOn);
        // Unlike the other toggles, this one disappears entirely when the device has no vibrator
        // or vibration is switched off globally.
        _vibrationToggle.OrNull()?.SceneObject.SetActive(Vibrator.IsThere && settings.VibrationsGlobalyON);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Refresh();
    }

    private void ToggleNotifications()
    {
        // Without permission the stored setting stays as it is and a tip at the button gives the
        // reason. The settings exist by now, because Init assigns them before binding this
        // handler.
        if (CanNotify)
            _settings!.ToggleNotifications();
        else
            ReasonTip.Show(_notificationsToggle!.Rect, "SETTINGS_NOTIFICATIONS_UNAVAILABLE");
    }

    private void Bind(UiButton? button, string reportedName, Action toggle)
    {
        if (!button.IsAlive())
            return;

        // Drops earlier handlers, so a second Init does not make one tap toggle twice. Handlers
        // added elsewhere before Init are lost too.
        button.Clicked.Clear();
        button.Clicked.Add(() =>
        {
            // Logged before the action, so a notification tap that is refused is reported as well.
            Analytics.LogEvent(new DauInteractionsEvent(DauInteractions.TapOnSettings.Name, reportedName, "", notifierStatus: 0));
            toggle();
            // Has to follow the toggle, so that the swappers read the new value.
            Refresh();
            AudioProxy.PlaySound("GenericButtonTap");
        });
    }
}
