/*
 * Plays, swaps, stops and mutes music on a single sound source and fades its volume with tweens.
 * The public methods that fade stop the tween in _musicSourceTweener first, because FadeMusic
 * itself only overwrites that field. When a piece is playing, TryPlayMusic hands StartMusic to the
 * fade-out as its done action, so the new clip and CurrentMusicId are set only when that fade
 * ends.
 */
using Engine.Motion;

namespace Tilewind.App.Audio;

// One piece fades out before the next one fades in.
public sealed partial class StandardAudioPlayer
{
    private SoundSource _musicSource = null!;
    private Tween? _musicSourceTweener;

    public string? CurrentMusicId { get; private set; }

    public MusicPlayed TryPlayMusic(string musicId, bool loop)
    {
        if (_audioSettings.GetClipInfo(musicId) is not { } info)
            return MusicPlayed.Fail;

        // Set before the same-clip check, so asking again for the current piece can still change
        // whether it loops.
        _musicSource.IsLooping = loop;
        // Two nulls are equal references, so without the null check an entry that has no clip
        // would count as already playing on an idle source.
        if (_musicSource.Clip is not null && ReferenceEquals(_musicSource.Clip, info.Clip))
            return MusicPlayed.AlreadyPlaying;

        _musicSourceTweener?.Stop();
        if (_musicSource.IsPlaying)
            FadeMusic(0, () => StartMusic(musicId, info));
        else
            StartMusic(musicId, info);

        return MusicPlayed.Success;
    }

    public void StopMusic()
    {
        _musicSourceTweener?.Stop();
        FadeMusic(0, () =>
        {
            StopMusicImmediately();
            CurrentMusicId = null;
        });
    }

    public void StopMusicImmediately()
    {
        if (!_musicSource.IsAlive())
            return;

        _musicSource.Stop();
        _musicSource.IsLooping = false;
        _musicSource.Clip = null;
        _musicSource.Group = null;
    }

    public void MuteMusic(bool value)
    {
        _musicSourceTweener?.Stop();
        if (value)
        {
            FadeMusic(0, () => _musicSource.IsMuted = true);
            return;
        }

        _musicSource.IsMuted = false;
        FadeMusic(1, null);
    }

    private void StartMusic(string musicId, AudioClipInfo info)
    {
        CurrentMusicId = musicId;
        _musicSource.Clip = info.Clip;
        _musicSource.Group = info.MixerGroup;
        // Starts silent, so that the fade to 1 brings the piece in gradually.
        _musicSource.Volume = 0;
        _musicSource.Play();
        FadeMusic(1, null);
    }

    private void FadeMusic(float volume, Action? done)
    {
        SoundSource source = _musicSource;
        _musicSourceTweener = Tweens
            .Change(() => source.Volume, value => source.Volume = value, volume, AudioConstants.MusicFadeTime, source)
            .WhenDone(done);
    }
}
