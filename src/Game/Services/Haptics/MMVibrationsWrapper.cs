using Engine.Devices;
using Tilewind.App.Logging;

namespace Tilewind.Services.Haptics;

public sealed class MMVibrationsWrapper : IVibrationsWrapper
{
    private readonly HashSet<ImpactPreset> _playedInFrame = [];
    private int _frame;

    public bool Enabled { get; private set; } = true;

    public void SetEnabled(bool value) => Enabled = value;

    public void PlayHaptic(ImpactPreset type, bool allowMultiple)
    {
        if (!Enabled || !QZVHapticManager.IsRunning)
            return;

        if (_frame != GameLoop.Current.Frame)
            _playedInFrame.Clear();

        _frame = GameLoop.Current.Frame;
        if (_playedInFrame.Add(type))
            Play(type);
        else if (allowMultiple)
            PlayNextFrame(type).Forget();
    }

    public void PlayHapticSequence(ImpactPreset type, int count, float duration) => PlaySequence(type, count, duration).Forget();

    private static void Play(ImpactPreset type)
    {
        (int milliseconds, int amplitude) = type switch
        {
            ImpactPreset.LightImpact => (20, 80),
            ImpactPreset.MediumImpact => (40, 150),
            ImpactPreset.HeavyImpact => (80, 255),
            _ => default,
        };

        if (milliseconds > 0)
            Vibrator.Vibrate(milliseconds, amplitude);
        else
            QzvDebug.LogError(LogCat.Vibration, $"There is no vibration for {type}");
    }

    private async Task PlayNextFrame(ImpactPreset type)
    {
        await Frames.Next();
        PlayHaptic(type, allowMultiple: true);
    }

    private async Task PlaySequence(ImpactPreset type, int count, float duration)
    {
        for (int i = 0; i < count; i++)
        {
            PlayHaptic(type, allowMultiple: false);
            await Frames.Delay(duration / count);
        }
    }
}
