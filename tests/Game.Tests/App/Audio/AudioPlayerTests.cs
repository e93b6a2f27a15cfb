/*
 * Tests StandardAudioPlayer, mostly through the static AudioProxy: repeated sounds, reuse of
 * sources, music fades and mixer volumes. The constructor runs before each test and puts a fresh
 * player and recording device into the static fields. The stage moves time on and collects the
 * engine's errors, the device keeps the voices started, and _messages holds what the player
 * reports to its logger.
 */
using Engine.Sound;
using Engine.Templating;
using Engine.Testing;
using Tilewind.App.Audio;

namespace Tilewind.Tests.App.Audio;

public sealed class AudioPlayerTests : IDisposable, IAudioLogger
{
    private readonly TestStage _stage = new();
    private readonly RecordingSoundDevice _device = new();
    private readonly List<string> _messages = [];
    private readonly StandardAudioPlayer _player;

    public AudioPlayerTests()
    {
        SoundOutput.Device = _device;
        _player = StandardAudioPlayer.Create([Mixer("MasterMixer"), Mixer("Music")], this);
        AudioProxy.SetInstances(_player, _player, _player);
        // The lengths matter: a tap is over after 1 second, a btn still sounds at 0.3, and the
        // music outlasts a whole test.
        _player.AddContext(new AudioContextSettings
        {
            MixerName = "MasterMixer",
            Clips = [Clip("tap_1", 1), Clip("tap_2", 1), Clip("btn", 3), Clip("A", 60), Clip("B", 60)],
        });
    }

    /// <summary>
    /// In the order they were started, with stopped voices included, so indexes into Voices stay
    /// valid.
    /// </summary>
    private IEnumerable<string> Heard => _device.Voices.Select(voice => voice.Name);

    [Fact]
    public void A_sound_plays_again_only_after_a_moment()
    {
        // The second call comes too soon and is dropped. After 0.3 a repeat would be allowed, but
        // the first btn still sounds and allowDuplicate is false.
        AudioProxy.PlaySound("btn");
        AudioProxy.PlaySound("btn");
        _stage.Run(0.3);
        AudioProxy.PlaySound("btn", loop: false, allowDuplicate: false);
        Assert.Equal(["btn"], Heard);

        AudioProxy.PlaySound("btn");
        // Suppressing silences the tap_1 that follows, so neither it nor the unknown 'nobody' adds
        // a voice.
        AudioProxy.SuppressSound("tap_1");
        AudioProxy.PlaySound("tap_1");
        AudioProxy.PlaySound("nobody");
        Assert.Equal(["btn", "btn"], Heard);
        Assert.Contains("nobody", Assert.Single(_stage.Errors), StringComparison.Ordinal);

        AudioProxy.StopSound("btn");
        Assert.All(_device.Voices, voice => Assert.True(voice.IsStopped));
        // The name is a prefix here, matching tap_1 and tap_2. Two btn voices came before, so this
        // one has index 2.
        AudioProxy.PlayRandomSound("tap", loop: true);
        Assert.StartsWith("tap", _device.Voices[2].Name, StringComparison.Ordinal);
    }

    [Fact]
    public void Sources_are_used_again_when_their_sounds_are_over()
    {
        for (int i = 0; i < 21; i++)
        {
            AudioProxy.PlaySound("tap_1");
            // 0.11 is enough for a repeat to be accepted. A tap lasts 1 second, so about ten sound
            // at once.
            _stage.Run(0.11);
        }

        // The first sounds are over by now, so twenty sources are enough.
        Assert.Empty(_messages);
        for (int i = 0; i < 21; i++)
        {
            // Looped sounds never end, so the twenty sources fill up and the last round finds none
            // free.
            _player.PlaySound("btn", loop: true, allowDuplicate: true);
            _stage.Run(0.11);
        }

        Assert.Equal("Too many audiosources busy while playing btn, created new one", _messages[0]);
    }

    [Fact]
    public void One_music_fades_out_before_the_next_fades_in()
    {
        Assert.True(AudioProxy.TryPlayMusic("A", loop: true));
        _stage.Run(0.6);
        Assert.Equal(1, _device.Voices[0].Volume);

        Assert.Equal(MusicPlayed.AlreadyPlaying, _player.TryPlayMusic("A", loop: true));
        Assert.Equal(MusicPlayed.Success, _player.TryPlayMusic("B", loop: true));
        // A is still fading out at 0.4 and remains the current music; by 1.1 it has stopped and B
        // has reached full volume.
        _stage.Run(0.4);
        Assert.Equal("A", AudioProxy.CurrentMusicId);
        _stage.Run(0.7);
        Assert.Equal(("B", true, 1f), (AudioProxy.CurrentMusicId, _device.Voices[0].IsStopped, _device.Voices[1].Volume));

        // Muting and unmuting keeps the same voice, which climbs back to full volume.
        AudioProxy.MuteMusic(true);
        _stage.Run(0.2);
        AudioProxy.MuteMusic(false);
        _stage.Run(0.6);
        Assert.Equal(1, _device.Voices[1].Volume);

        AudioProxy.TryPlayMusic("A", loop: true);
        _stage.Run(0.2);
        // This time the mute falls into the change from B to A. A must still take over, on a new
        // voice, and reach full volume.
        AudioProxy.MuteMusic(true);
        _stage.Run(0.2);
        AudioProxy.MuteMusic(false);
        _stage.Run(0.6);
        Assert.Equal(("A", 1f), (AudioProxy.CurrentMusicId, _device.Voices[2].Volume));

        AudioProxy.StopMusic();
        // Muting right after the stop must not keep the music from ending.
        AudioProxy.MuteMusic(true);
        _stage.Run(0.6);
        Assert.Equal((null, true), (AudioProxy.CurrentMusicId, _device.Voices[2].IsStopped));
        Assert.False(AudioProxy.TryPlayMusic("nobody", loop: true));
    }

    [Fact]
    public void The_players_settings_reach_music_through_its_mixer()
    {
        // A is already known from the constructor's context, so it is reported as a duplicate,
        // while Main from the same list can still be played.
        _player.AddContext(new AudioContextSettings { MixerName = "Music", Clips = [Clip("Main", 60), Clip("A", 60)] });
        Assert.Contains("duplicate key error for A", Assert.Single(_stage.Errors), StringComparison.Ordinal);
        AudioProxy.TryPlayMusic("Main", loop: true);
        _stage.Run(0.6);

        // The volume is set as a fraction but read back from the mixer in decibels, 0.1 being -20.
        // Main plays through the Music mixer, yet follows this parameter of the master mixer.
        AudioProxy.SetMixerVolume(AudioConstants.MasterMixerName, AudioConstants.MusicVolumeParam, 0.1f);
        // The voice takes over the new volume with the next step, not within the call.
        _stage.Step();
        Assert.Equal(0.1f, _device.Voices[0].Volume, 3);
        Assert.Equal(-20, AudioProxy.GetMixerValue(AudioConstants.MasterMixerName, AudioConstants.MusicVolumeParam), 3);

        StandardAudioPlayer.Restart();
        _stage.Step();
        Assert.True(_device.Voices[0].IsStopped);
    }

    public void Dispose() => _stage.Dispose();

    void IAudioLogger.LogSound(string soundId, AudioClipInfo clipInfo, bool loop)
    {
    }

    /// <summary>
    /// Warnings and errors share one list, so an empty _messages rules out both.
    /// </summary>
    void IAudioLogger.LogWarning(string message) => _messages.Add(message);

    void IAudioLogger.LogError(string message) => _messages.Add(message);

    void IAudioLogger.Log(string message)
    {
    }

    private static SoundMixer? Mixer(string name) => DataAssets.Get<SoundMixer>("Mixers/" + name);

    /// <summary>
    /// The stream is empty: the given seconds, not sound data, set the length.
    /// </summary>
    private static AudioClipData Clip(string name, float seconds) =>
        new(name, new SoundClip(name, seconds, static () => Stream.Null));
}
