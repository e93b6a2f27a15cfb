namespace Tilewind.App.Audio;

/// <summary>A playing sound. Its timestamp is in seconds of game time.</summary>
public readonly record struct ActiveAudioSource(string SoundId, SoundSource AudioSource, double CreationTimestamp)
{
    private const double BeingNearTolerance = 0.1;
    private const double ExpirationTolerance = 0.5;

    /// <summary>Whether the sound started so recently that a second copy would only make it louder.</summary>
    public bool IsNear(double now) => Math.Abs(now - CreationTimestamp) < BeingNearTolerance;

    public bool IsExpired(double now) =>
        !AudioSource.IsAlive()
        || AudioSource.Clip is not { } clip
        || now >= CreationTimestamp + clip.Seconds + ExpirationTolerance;
}
