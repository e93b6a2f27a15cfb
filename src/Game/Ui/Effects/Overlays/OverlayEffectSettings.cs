using Tilewind.App.Logging;
using Tilewind.Content;

namespace Tilewind.Ui.Effects.Overlays;

/// <summary>The timing of every kind of overlay effect.</summary>
[DataAsset(GenericResKeys.OverlayEffectSettings)]
public sealed class OverlayEffectSettings(IReadOnlyList<SingleEffectSetting> settings, SingleEffectSetting defaultSetting)
{
    public static OverlayEffectSettings Build() => new(
        [
            new(OverlayEffect.CurrencyHit, AutoReleaseTime: 0.45f, LockTime: 0.1f),
            new(OverlayEffect.IncrementNumberText, AutoReleaseTime: 1.1f, LockTime: 0.1f),
        ],
        defaultSetting: new(OverlayEffect.None, AutoReleaseTime: 1, LockTime: 0));

    /// <summary>Logs an error and returns the default setting for a kind that has none.</summary>
    public SingleEffectSetting GetSetting(OverlayEffect effect)
    {
        foreach (SingleEffectSetting setting in settings)
        {
            if (setting.Effect == effect)
                return setting;
        }

        QzvDebug.LogErrorFormat(LogCat.General, "Settings for {0} not found, use default instead", effect);
        return defaultSetting;
    }
}
