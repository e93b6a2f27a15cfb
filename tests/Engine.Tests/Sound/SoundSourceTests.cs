/*
 * Checks the volume and the lifetime of sounds against a recording device that keeps a list of its
 * voices. The sources are updated as the stage's time runs, so changes to mixer, fade or device
 * are asserted after a step.
 */
using Engine.Sound;

namespace Engine.Tests.Sound;

public class SoundSourceTests
{
    [Fact]
    public void A_sound_follows_its_group_and_ends_with_its_time()
    {
        using var stage = new TestStage();
        var device = new RecordingSoundDevice();
        SoundOutput.Device = device;
        var mixer = new SoundMixer("MasterMixer");
        SoundSource source = new SceneObject("bell").Add<SoundSource>();
        // The stream is empty; the length of 0.5 s given here decides when the sound ends.
        source.Clip = new SoundClip("bell", 0.5f, static () => Stream.Null);
        source.Group = mixer.AddGroup("Sounds", "MasterSound");
        source.Volume = 0.8f;

        source.Play();
        // Set after Play, the value must still reach the running voice. -20 dB is a factor of 0.1,
        // which with the source's 0.8 gives 0.08.
        Assert.True(mixer.SetValue("MasterSound", -20));
        stage.Step();

        RecordingSoundDevice.Voice voice = Assert.Single(device.Voices);
        Assert.Equal(0.08f, voice.Volume, 3);
        Assert.True(source.IsPlaying);

        stage.Run(0.5);
        Assert.False(source.IsPlaying);
        Assert.True(voice.IsStopped);
    }

    [Fact]
    public void A_looping_sound_plays_from_when_there_is_a_device_until_its_object_goes()
    {
        using var stage = new TestStage();
        SoundSource source = new SceneObject("music").Add<SoundSource>();
        source.Clip = new SoundClip("music", 0.5f, static () => Stream.Null);
        source.IsLooping = true;

        source.Play();
        stage.Run(1);
        var device = new RecordingSoundDevice();
        SoundOutput.Device = device;
        source.FadeTo(0, 1);
        stage.Run(2);
        Assert.True(source.IsPlaying);
        Assert.Equal(0, device.Voices[0].Volume);

        // A volume of 0 does not end a looping sound, but switching its object off stops the voice
        // at once, without another step.
        source.SceneObject.SetActive(false);
        Assert.True(device.Voices[0].IsStopped);
    }
}
