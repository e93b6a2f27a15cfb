/*
 * Builds one line for a vibration of free length and strength, and one line with a button per
 * impact preset; the buttons call QZVHapticManager directly.
 */
using Tilewind.DevTools.Debugging.Kit;
using Tilewind.DevTools.Debugging.Screen;
using Tilewind.Services.Haptics;

namespace Tilewind.DevTools.Debugging.Panels;

/// <summary>Plays the impact presets and a vibration of any length and strength.</summary>
internal sealed class DebugVibrationsPanelController : DebugPanelController
{
    protected override void OnInit(DebugRows rows)
    {
        DebugRows custom = rows.Line();
        UiInputField duration = custom.Input("Milliseconds");
        UiInputField amplitude = custom.Input("Amplitude");
        custom.Button("Vibrate", () =>
        {
            // Both fields are read at the click, not when the panel opens. If either holds no
            // number, nothing vibrates and the log shows both texts as typed.
            if (duration.Number is { } milliseconds && amplitude.Number is { } strength)
                QZVHapticManager.VibrateCustom(milliseconds, strength);
            else
                EngineLog.Error($"Duration and amplitude must be whole numbers, not '{duration.Text}' and '{amplitude.Text}'");
        });

        DebugRows presets = rows.Line();
        foreach (ImpactPreset preset in new[] { ImpactPreset.LightImpact, ImpactPreset.MediumImpact, ImpactPreset.HeavyImpact })
            presets.Button($"{preset}", () => QZVHapticManager.PlayPreset(preset, allowMultiple: false));
    }
}
