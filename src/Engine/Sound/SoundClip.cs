namespace Engine.Sound;

/// <summary>A recorded sound: 16-bit PCM in a WAV file, read when it is first played.</summary>
public sealed class SoundClip(string name, float seconds, Func<Stream> open)
{
    public string Name { get; } = name;

    public float Seconds { get; } = seconds;

    public Stream Open() => open();
}
