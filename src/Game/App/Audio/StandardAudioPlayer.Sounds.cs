/*
 * Plays sounds on pooled sources and gives each source back when its sound ends or is stopped.
 * PlaySound records every sound in _activeSourcesMap, and one that does not loop in
 * _activeSourcesQueue as well, where OnFrame looks for finished ones. Stopping must therefore take
 * a sound out of both, or OnFrame would release its source a second time.
 */
using Tilewind.Core.Containers;

namespace Tilewind.App.Audio;

public sealed partial class StandardAudioPlayer
{
    /// <summary>Everything that plays, also sounds that repeat.</summary>
    private readonly Multimap<string, ActiveAudioSource> _activeSourcesMap = new();

    /// <summary>Sounds that end by themselves, the oldest first.</summary>
    private readonly Queue<ActiveAudioSource> _activeSourcesQueue = new();

    public void PlaySound(string soundId, bool loop, bool allowDuplicate)
    {
        if (string.IsNullOrEmpty(soundId) || !MayPlay(soundId, allowDuplicate))
            return;

        // Checked before Spawn, so that a sound without a clip takes no source from the pool.
        if (_audioSettings.GetClipInfo(soundId) is not { Clip: not null } info)
            return;

        (SoundSource source, bool createdNewSource) = _soundSourcePool.Spawn();
        if (createdNewSource)
            _logger.LogWarning($"Too many audiosources busy while playing {soundId}, created new one");

        var active = new ActiveAudioSource(soundId, source, FrameTime.Now);
        _activeSourcesMap.Add(soundId, active);
        if (!loop)
            _activeSourcesQueue.Enqueue(active);

        source.IsLooping = loop;
        source.Clip = info.Clip;
        source.Group = info.MixerGroup;
        source.Play();
        _logger.LogSound(soundId, info, loop);
    }

    public void PlayRandomSound(string startingWith, bool loop)
    {
        string? soundId = _audioSettings.GetRandomKeyStartingWith(startingWith);
        if (!string.IsNullOrWhiteSpace(soundId))
            PlaySound(soundId, loop, allowDuplicate: true);
    }

    public void StopSound(string soundId)
    {
        if (string.IsNullOrEmpty(soundId) || _activeSourcesMap.GetValues(soundId) is not { } playing)
            return;

        foreach (ActiveAudioSource active in playing)
            StopSource(active);

        _activeSourcesMap.Remove(soundId);
        // Each entry is taken out once and put back unless it has the stopped id, which keeps the
        // order: A, B, A, C without A becomes B, C. The count is read once, before the loop,
        // because entries are put back during it.
        for (int left = _activeSourcesQueue.Count; left > 0; left--)
        {
            ActiveAudioSource active = _activeSourcesQueue.Dequeue();
            if (active.SoundId != soundId)
                _activeSourcesQueue.Enqueue(active);
        }
    }

    public void StopAllSounds()
    {
        _activeSourcesQueue.Clear();
        foreach (ActiveAudioSource active in _activeSourcesMap.AllValues)
            StopSource(active);

        _activeSourcesMap.Clear();
    }

    /// <summary>Takes back the source of the oldest sound when that is over.</summary>
    protected override void OnFrame()
    {
        // Only the head is examined, and at most one source goes back per frame.
        if (!_activeSourcesQueue.TryPeek(out ActiveAudioSource oldest) || !oldest.IsExpired(FrameTime.Now))
            return;

        _activeSourcesQueue.Dequeue();
        _activeSourcesMap.Remove(oldest.SoundId, oldest);
        _soundSourcePool.Release(oldest.AudioSource);
    }

    private bool MayPlay(string soundId, bool allowDuplicate)
    {
        if (_activeSourcesMap.GetValues(soundId) is not { } playing)
            return true;

        foreach (ActiveAudioSource active in playing)
        {
            // A copy for which IsNear is true blocks the new one even when duplicates are allowed.
            if (active.IsNear(FrameTime.Now))
                return false;
        }

        return allowDuplicate;
    }

    private void StopSource(ActiveAudioSource active)
    {
        active.AudioSource.OrNull()?.Stop();
        _soundSourcePool.Release(active.AudioSource);
    }
}
