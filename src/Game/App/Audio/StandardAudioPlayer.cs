using Tilewind.Core.Components;

namespace Tilewind.App.Audio;

/// <summary>The one player of the game. It stays when the scene changes.</summary>
public sealed partial class StandardAudioPlayer : QzvComponent, IAudioConfigurable, IMusicPlayer, ISoundsPlayer
{
    private const int SourcesAtStart = 20;

    private static readonly ProcessValue<StandardAudioPlayer?> s_instance = new(null);

    private readonly Dictionary<string, SoundMixer> _mixersDict = [];
    private AudioSettings _audioSettings = null!;
    private AudioSourcePool _soundSourcePool = null!;
    private IAudioLogger _logger = null!;

    /// <summary>The player, emptied if there is one already; then mixers and logger stay as they are.</summary>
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

    /// <summary>0, and a line in the log, when there is no such mixer or value.</summary>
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
}
