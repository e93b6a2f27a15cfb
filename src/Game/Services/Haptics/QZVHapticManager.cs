using System.Globalization;
using Engine.Devices;
using Tilewind.App.Logging;
using Tilewind.Core.Extensions;

namespace Tilewind.Services.Haptics;

/// <summary>Drives the device's vibrator. Without one, as on a desktop, it plays nothing and logs nothing.</summary>
/// <remarks>
/// A device that can set the amplitude plays one-shot effects at once. Any other gets plain timed vibrations from a worker
/// thread. The engine is stopped while a video plays, and the next impact starts it again.
/// </remarks>
public static class QZVHapticManager
{
    /// <summary>The lowest API level that has one-shot effects with an amplitude.</summary>
    private const int AndroidVersionThreshold = 26;
    private const string ApiLevelMark = "API-";
    private const int MillisecondsPerSecond = 1000;

    private static readonly Impact s_light = new(new Vibration(Milliseconds: 12, Amplitude: 180), FallbackMilliseconds: 10);
    private static readonly Impact s_medium = new(new Vibration(Milliseconds: 16, Amplitude: 210), FallbackMilliseconds: 25);
    private static readonly Impact s_heavy = new(new Vibration(Milliseconds: 20, Amplitude: 240), FallbackMilliseconds: 40);

    /// <summary>Null while the engine is stopped.</summary>
    private static readonly ProcessValue<HapticWorker?> s_worker = new(null);

    private static readonly ProcessValue<Dictionary<ImpactPreset, int>> s_lastImpactFrames =
        ProcessValue<Dictionary<ImpactPreset, int>>.MadeBy(static () => []);

    public static bool IsEngineRunning => s_worker.Value is not null;

    public static bool HasVibrator => Vibrator.IsThere;

    public static bool HasAmplitudeControl => Vibrator.HasAmplitudeControl && AndroidVersion is 0 or >= AndroidVersionThreshold;

    /// <summary>The API level in the system's description, or 0 on another system.</summary>
    public static int AndroidVersion =>
        Device.Info.OperatingSystem.Split(ApiLevelMark) is [_, [var tens, var ones, ..], ..]
        && int.TryParse([tens, ones], CultureInfo.InvariantCulture, out int level) ? level : 0;

    public static void TryStartHapticEngine() => s_worker.Value ??= new HapticWorker();

    /// <summary>Vibrations that are still queued are played first.</summary>
    public static void StopHapticEngine()
    {
        s_worker.Value?.Dispose();
        s_worker.Value = null;
    }

    /// <summary>Plays one impact. Each preset plays at most once a frame.</summary>
    /// <param name="preset">The strength of the impact.</param>
    /// <param name="allowMultiple">Moves a repeat to the next frame instead of dropping it.</param>
    public static void PlayPreset(ImpactPreset preset, bool allowMultiple)
    {
        if (!HasVibrator)
            return;

        int frame = GameLoop.Current.Frame;
        if (s_lastImpactFrames.Value.GetValueOrDefault(preset, -1) == frame)
        {
            if (allowMultiple)
                ReschedulePlay(preset).Forget();

            return;
        }

        s_lastImpactFrames.Value[preset] = frame;
        if (FindImpact(preset) is { } impact)
            Play(impact);
        else
            QzvDebug.LogErrorFormat(LogCat.Vibration, "Preset Type {0} not handled", preset);
    }

    /// <summary>Plays the first impact at once and the last after <paramref name="duration"/> seconds of game time.</summary>
    public static async Task PlayHapticSequence(ImpactPreset type, int count, float duration)
    {
        int delayMilliseconds = count > 1 ? (int)(duration / (count - 1) * MillisecondsPerSecond) : 0;
        for (int i = 0; i < count; i++)
        {
            if (i > 0 && delayMilliseconds > 0)
                await Frames.Delay(TimeSpan.FromMilliseconds(delayMilliseconds));

            PlayPreset(type, allowMultiple: false);
        }
    }

    /// <summary>
    /// Plays one vibration of any length. The amplitude is from 1 to 255, and is ignored where it can't be set.
    /// </summary>
    public static void VibrateCustom(int durationMs, int amplitude)
    {
        if (HasVibrator)
            Play(new Impact(new Vibration(durationMs, amplitude), durationMs));
    }

    private static Impact? FindImpact(ImpactPreset preset) => preset switch
    {
        ImpactPreset.LightImpact => s_light,
        ImpactPreset.MediumImpact => s_medium,
        ImpactPreset.HeavyImpact => s_heavy,
        _ => null,
    };

    private static void Play(Impact impact)
    {
        TryStartHapticEngine();
        if (HasAmplitudeControl)
            Vibrator.Vibrate(impact.Effect.Milliseconds, impact.Effect.Amplitude);
        else
            s_worker.Value!.Enqueue(impact.FallbackMilliseconds);
    }

    private static async Task ReschedulePlay(ImpactPreset preset)
    {
        await Frames.Next();
        PlayPreset(preset, allowMultiple: true);
    }

    private readonly record struct Impact(Vibration Effect, int FallbackMilliseconds);
}
