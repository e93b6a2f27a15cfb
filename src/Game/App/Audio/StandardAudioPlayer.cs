/*
 * Plays music on one dedicated source and sounds on pooled sources, and reads and sets mixer
 * values. Create builds the player, runs Init and only then stores it in s_instance; the other
 * instance members rely on what Init sets up. A music change waits in _musicChange until the
 * fade-out ends and ChangeMusic carries it out. Sounds are recorded in _activeSourcesMap, and
 * those that do not loop also in _activeSourcesQueue, from which OnFrame gives finished sources
 * back to the pool.
 */
using Engine.Motion;
using Tilewind.Core.Components;
using Tilewind.Core.Containers;

namespace Tilewind.App.Audio;

/// <summary>The game's only audio player. It survives scene changes.</summary>
public sealed class StandardAudioPlayer : QzvComponent, IAudioConfigurable, IMusicPlayer, ISoundsPlayer
{
    private const int SourcesAtStart = 20;

    private static readonly ProcessValue<StandardAudioPlayer?> s_instance = new(null);

    private readonly Dictionary<string, SoundMixer> _mixersDict = [];
    private AudioSettings _audioSettings = null!;
    private AudioSourcePool _soundSourcePool = null!;
    private IAudioLogger _logger = null!;

    private SoundSource _musicSource = null!;
    private Tween? _musicSourceTweener;

    /// <summary>Starts the next music or ends the present one. Set while the present one fades out for it.</summary>
    private Action? _musicChange;

    /// <summary>All playing sounds, including looping ones.</summary>
    private readonly Multimap<string, ActiveAudioSource> _activeSourcesMap = new();

    /// <summary>Sounds that end by themselves, the oldest first.</summary>
    private readonly Queue<ActiveAudioSource> _activeSourcesQueue = new();

    /// <summary>
    /// Still names the old piece while that fades out, since it changes only when the pending
    /// change runs.
    /// </summary>
    public string? CurrentMusicId { get; private set; }

    /// <summary>Returns the audio player. An existing one is cleared and keeps its mixers and logger.</summary>
    public static StandardAudioPlayer Create(IEnumerable<SoundMixer?> mixers, IAudioLogger logger)
    {
        if (s_instance.Value.OrNull() is { } known)
        {
            known.Clear();
            return known;
        }

        var holder = new SceneObject("AudioPlayer") { KeepAcrossScenes = true };
        var player = holder.Add<StandardAudioPlayer>();
        player.Init(mixers, logger);
        s_instance.Value = player;
        return player;
    }

    /// <summary>Ends the player; the next <see cref="Create"/> makes a new one.</summary>
    public static void Restart()
    {
        if (s_instance.Value.OrNull() is { } player)
        {
            player.Clear();
            player.SceneObject.Destroy();
        }

        s_instance.Value = null;
    }

    /// <summary>
    /// Needs one call per player, before the other instance members are used. Null mixers are
    /// skipped, and two mixers of the same name make Add throw, as would a second call with the
    /// same mixers.
    /// </summary>
    public void Init(IEnumerable<SoundMixer?> mixers, IAudioLogger logger)
    {
        foreach (SoundMixer? mixer in mixers)
        {
            if (mixer is not null)
                _mixersDict.Add(mixer.Name, mixer);
        }

        _logger = logger;
        _audioSettings = new AudioSettings(_mixersDict);
        _musicSource = SceneObject.Add<SoundSource>();
        _soundSourcePool = SceneObject.Add<AudioSourcePool>();
        _soundSourcePool.Prewarm(SourcesAtStart);
    }

    /// <summary>
    /// Active sounds are stopped first, so that their sources have been released when the pool is
    /// cleared. The music source is left alone.
    /// </summary>
    public void Clear()
    {
        StopAllSounds();
        _soundSourcePool.Clear();
        _audioSettings.Clear();
    }

    public void AddContext(AudioContextSettings? settings) => _audioSettings.AddContext(settings);

    public void RemoveContext(AudioContextSettings? settings) => _audioSettings.RemoveExternalContext(settings);

    public void SetMixerValue(string mixerName, string valueName, float value)
    {
        if (!_mixersDict.TryGetValue(mixerName, out SoundMixer? mixer))
        {
            _logger.LogError($"SetMixerValue Mixer {mixerName} is not found");
            return;
        }

        bool isSet = mixer.SetValue(valueName, value);
        _logger.Log($"SetMixerValue Mixer {mixerName} value {valueName} change to {value} ... Result: {isSet}");
    }

    /// <summary>Returns a mixer's value. If the mixer or the value does not exist, it logs that and returns 0.</summary>
    public float GetMixerValue(string mixerName, string valueName)
    {
        if (!_mixersDict.TryGetValue(mixerName, out SoundMixer? mixer))
        {
            _logger.LogError($"GetMixerValue Mixer {mixerName} is not found");
            return 0;
        }

        if (!mixer.TryGetValue(valueName, out float value))
        {
            _logger.LogError($"[SoundMixer] Can't get {valueName} or {mixerName}");
            return 0;
        }

        _logger.Log($"[SoundMixer] Value of the {mixerName}, {valueName} is : {value}");
        return value;
    }

    public MusicPlayed TryPlayMusic(string musicId, bool loop)
    {
        if (_audioSettings.GetClipInfo(musicId) is not { } info)
            return MusicPlayed.Fail;

        _musicSource.IsLooping = loop;
        // Two nulls are equal references, so the null check keeps an entry without a clip from
        // counting as already playing on an idle source.
        if (_musicSource.Clip is not null && ReferenceEquals(_musicSource.Clip, info.Clip))
            return MusicPlayed.AlreadyPlaying;

        // The latest request wins: if B and then C are asked for while A fades out, C replaces B
        // here, and only C starts.
        _musicChange = () => StartMusic(musicId, info);
        if (_musicSource.IsPlaying)
            FadeMusic(0, ChangeMusic);
        else
            ChangeMusic();

        return MusicPlayed.Success;
    }

    /// <summary>
    /// Uses the same slot as TryPlayMusic, so a stop cancels a piece that is waiting to start, and
    /// a later request for another piece cancels the stop.
    /// </summary>
    public void StopMusic()
    {
        _musicChange = () =>
        {
            StopMusicImmediately();
            CurrentMusicId = null;
        };
        FadeMusic(0, ChangeMusic);
    }

    /// <summary>
    /// Leaves CurrentMusicId alone; StopMusic resets it after this call.
    /// </summary>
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
        if (value)
        {
            // The fade that would have ended with the change is replaced.
            ChangeMusic();
            // Comes after ChangeMusic, so this fade replaces the fade-in of a piece that was
            // started there.
            FadeMusic(0, () => _musicSource.IsMuted = true);
            return;
        }

        _musicSource.IsMuted = false;
        // While a change is pending, the fade-out has to finish, because its end is what calls
        // ChangeMusic. A fade-in here would replace it, and the change would not run.
        if (_musicChange is null)
            FadeMusic(1, null);
    }

    private void ChangeMusic()
    {
        Action? change = _musicChange;
        // Emptied before the call, so that a change runs once and MuteMusic sees that nothing is
        // pending any more.
        _musicChange = null;
        change?.Invoke();
    }

    private void StartMusic(string musicId, AudioClipInfo info)
    {
        CurrentMusicId = musicId;
        _musicSource.Clip = info.Clip;
        _musicSource.Group = info.MixerGroup;
        // Starts silent, and the fade below raises it to 1. IsMuted is not touched, so a piece
        // started while muted remains muted.
        _musicSource.Volume = 0;
        _musicSource.Play();
        FadeMusic(1, null);
    }

    private void FadeMusic(float volume, Action? done)
    {
        SoundSource source = _musicSource;
        _musicSourceTweener?.Stop();
        _musicSourceTweener = Tweens
            .Change(() => source.Volume, value => source.Volume = value, volume, AudioConstants.MusicFadeTime, source)
            .WhenDone(done);
    }

    public void PlaySound(string soundId, bool loop, bool allowDuplicate)
    {
        if (string.IsNullOrEmpty(soundId) || !MayPlay(soundId, allowDuplicate))
            return;

        if (_audioSettings.GetClipInfo(soundId) is not { Clip: not null } info)
            return;

        (SoundSource source, bool createdNewSource) = _soundSourcePool.Spawn();
        if (createdNewSource)
            _logger.LogWarning($"Too many audiosources busy while playing {soundId}, created new one");

        var active = new ActiveAudioSource(soundId, source, FrameTime.Now);
        _activeSourcesMap.Add(soundId, active);
        // A looping sound has no end of its own, so it stays out of the queue and plays until
        // StopSound or StopAllSounds.
        if (!loop)
            _activeSourcesQueue.Enqueue(active);

        source.IsLooping = loop;
        source.Clip = info.Clip;
        source.Group = info.MixerGroup;
        source.Play();
        _logger.LogSound(soundId, info, loop);
    }

    /// <summary>
    /// Copies may overlap here, but MayPlay can still refuse one that starts too close to another.
    /// </summary>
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

        // StopSource does not change the map, so its values can be walked through here; the
        // entries are removed afterwards.
        foreach (ActiveAudioSource active in playing)
            StopSource(active);

        _activeSourcesMap.Remove(soundId);
        // Without this, OnFrame would later release the stopped source again, perhaps while
        // another sound uses it. Going round exactly as often as there are entries checks each one
        // once and keeps the order of the rest.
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

    /// <summary>Returns the oldest sound's source to the pool once it has finished.</summary>
    protected override void OnFrame()
    {
        // Looks only at the oldest entry, so a 1 second sound started after a 10 second one waits
        // its turn, and at most one source is freed per frame.
        if (!_activeSourcesQueue.TryPeek(out ActiveAudioSource oldest) || !oldest.IsExpired(FrameTime.Now))
            return;

        _activeSourcesQueue.Dequeue();
        _activeSourcesMap.Remove(oldest.SoundId, oldest);
        _soundSourcePool.Release(oldest.AudioSource);
    }

    /// <summary>
    /// Without an active copy the answer is yes. A copy near the current time means no, whatever
    /// allowDuplicate says; otherwise allowDuplicate decides.
    /// </summary>
    private bool MayPlay(string soundId, bool allowDuplicate)
    {
        if (_activeSourcesMap.GetValues(soundId) is not { } playing)
            return true;

        foreach (ActiveAudioSource active in playing)
        {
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
