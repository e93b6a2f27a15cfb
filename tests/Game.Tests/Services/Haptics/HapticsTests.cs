/*
 * Checks which vibrations the haptic manager plays, and when. The vibrator is shared static state,
 * so the constructor switches it on and adds a listener that records what is played. Repeats and
 * sequences are spread over frames, which the tests step through.
 */
using Engine.Devices;
using Engine.Loop;
using Engine.Testing;
using Tilewind.Services.Haptics;

namespace Tilewind.Tests.Services.Haptics;

public sealed class HapticsTests : IDisposable
{
    private readonly TestStage _stage = new();
    private readonly List<Vibration> _played = [];

    public HapticsTests()
    {
        Vibrator.IsThere = true;
        Vibrator.Played.Add(_played.Add);
    }

    public void Dispose() => _stage.Dispose();

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 3)]
    public void A_preset_plays_once_a_frame_and_repeats_follow_only_if_allowed(bool allowMultiple, int impacts)
    {
        for (int i = 0; i < 3; i++)
            QZVHapticManager.PlayPreset(ImpactPreset.LightImpact, allowMultiple);

        QZVHapticManager.PlayPreset(ImpactPreset.HeavyImpact, allowMultiple);
        // Three light impacts and a heavy one were asked for, but just one of each plays in this
        // frame. Allowed repeats follow in later frames, giving 3 + 1 in the end; otherwise it
        // stays at 1 + 1.
        Assert.Equal([new(12, 180), new Vibration(20, 240)], _played);
        _stage.Step(5);

        Assert.Equal(impacts + 1, _played.Count);
    }

    [Fact]
    public void A_sequence_ends_with_its_duration()
    {
        QZVHapticManager.PlayHapticSequence(ImpactPreset.MediumImpact, count: 3, duration: 1).Forget();

        // The third impact belongs at the end of the second, so it is still missing after 55
        // frames and there after 65.
        _stage.Step(55);
        Assert.Equal(2, _played.Count);
        _stage.Step(10);
        Assert.Equal(3, _played.Count);
    }

    [Fact]
    public void Without_amplitude_control_timed_vibrations_are_played_before_the_engine_stops()
    {
        Vibrator.HasAmplitudeControl = false;

        foreach (ImpactPreset preset in Enum.GetValues<ImpactPreset>().Except([ImpactPreset.None]))
            QZVHapticManager.PlayPreset(preset, allowMultiple: false);

        // No frame passes between the requests and the stop, so whatever is still waiting has to
        // be played here.
        QZVHapticManager.StopHapticEngine();

        // Every preset but None was requested, yet without amplitude control three timed
        // vibrations remain.
        Assert.Equal([10, 25, 40], _played.Select(static vibration => vibration.Milliseconds));
    }
}
