namespace Tilewind.Ui.Effects.Overlays;

/// <summary>The timing of one kind of overlay effect, in seconds.</summary>
/// <param name="AutoReleaseTime">How long an effect lives; a negative time keeps it until it is released.</param>
/// <param name="LockTime">The least time between two effects at exactly the same position.</param>
public sealed record SingleEffectSetting(OverlayEffect Effect, float AutoReleaseTime, float LockTime);
