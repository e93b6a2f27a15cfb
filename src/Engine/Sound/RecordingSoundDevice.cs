namespace Engine.Sound;

/// <summary>A sound device for tests, which records what would be played.</summary>
public sealed class RecordingSoundDevice : ISoundDevice
{
    private readonly List<Voice> _voices = [];

    /// <summary>Every sound that was started, in order.</summary>
    public IReadOnlyList<Voice> Voices => _voices;

    public ISoundVoice Start(SoundClip clip, bool isLooping, float volume, float pitch)
    {
        var voice = new Voice(clip, isLooping) { Volume = volume };
        _voices.Add(voice);
        return voice;
    }

    /// <summary>One sound as it was asked for.</summary>
    public sealed class Voice(SoundClip clip, bool isLooping) : ISoundVoice
    {
        public string Name => clip.Name;

        public bool IsLooping => isLooping;

        public float Volume { get; set; }

        public bool IsStopped { get; private set; }

        public void Stop() => IsStopped = true;
    }
}
