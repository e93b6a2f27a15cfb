/*
 * Counts frames until more than one second of unscaled time has passed, then stores the average
 * rate of that span in a ring of 120 samples and checks it against the hitch threshold. The static
 * methods reach the instance that OnCreated publishes; without one they do nothing or return null.
 * Sampling needs both StartRecording and a SetConfigValues call that enables it, in either order.
 * GetStats condenses the ring on request.
 */
using Tilewind.Core.Components;

namespace Tilewind.App.Performance;

/// <summary>Counts the frames of each second and remembers the last two minutes.</summary>
public sealed class FPSTracker : QzvComponent
{
    private const int MaxFpsRecords = 120;
    private const float SampleRate = 1;

    private static readonly ProcessValue<FPSTracker?> s_instance = new(null);

    private readonly float[] _fpsRecords = new float[MaxFpsRecords];
    private readonly FpsStats _lastStat = new();
    private int _hitchFpsThreshold = 15;
    private int _hitchCounter;
    private int _frames;
    private int _samples;
    private float _duration;
    private bool _startRecording;
    private bool _enabled;

    private static FPSTracker? Instance => s_instance.Value.OrNull();

    public static void Setup(bool fpsTrackingEnabled, int hitchThreshold) =>
        Instance?.SetConfigValues(fpsTrackingEnabled, hitchThreshold);

    /// <summary>Returns the statistics, or null without a tracker. The same instance is refilled at each call.</summary>
    public static FpsStats? GetStatistics() => Instance?.GetStats();

    public static void Restart() => Instance?.ResetStats();

    public void StartRecording() => _startRecording = true;

    public void SetConfigValues(bool fpsTrackingEnabled, int hitchThreshold)
    {
        _enabled = fpsTrackingEnabled;
        _hitchFpsThreshold = hitchThreshold;
    }

    public FpsStats GetStats()
    {
        float min = _fpsRecords[0];
        float max = _fpsRecords[0];
        float sum = 0;
        int count = 0;

        // The first second after a reset is part of the start, so it only counts for the limits.
        foreach (float fps in _fpsRecords.AsSpan(1))
        {
            // Zero marks a slot not filled since the last reset, so it must not pull down the
            // minimum or the average.
            if (fps <= 0)
                continue;

            count++;
            sum += fps;
            min = MathF.Min(min, fps);
            max = MathF.Max(max, fps);
        }

        if (count > 0)
            _lastStat.AverageFps = (int)(sum / count);

        // The casts drop the fraction, so 59.9 is reported as 59.
        _lastStat.MinFps = (int)min;
        _lastStat.MaxFps = (int)max;
        _lastStat.HitchOccurrences = _hitchCounter;
        return _lastStat;
    }

    public void ResetStats()
    {
        _hitchCounter = 0;
        _samples = 0;
        Array.Clear(_fpsRecords);
    }

    protected override void OnCreated() => s_instance.Value = this;

    protected override void OnFrame()
    {
        if (!_startRecording || !_enabled)
            return;

        _frames++;
        _duration += FrameTime.UnscaledDelta;
        if (_duration <= SampleRate)
            return;

        // With frames of 0.0625 s, 16 frames make exactly 1 s, which is not yet enough; the 17th
        // gives 17 / 1.0625 = 16, no hitch at the default threshold of 15.
        float fps = _frames / _duration;
        _fpsRecords[_samples] = fps;
        // After slot 119 the index returns to 0, so new samples overwrite the oldest.
        _samples = (_samples + 1) % MaxFpsRecords;
        _frames = 0;
        _duration = 0;
        if (fps < _hitchFpsThreshold)
            _hitchCounter++;
    }
}
