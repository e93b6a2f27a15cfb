namespace Tilewind.App.Audio;

/// <summary>A sound that plays. Its time is game time in seconds.</summary>
public readonly record struct ActiveAudioSource(string SoundId, SoundSource AudioSource, double CreationTimestamp)
{
    private const double BeingNearTolerance = 0.1;
    private const double ExpirationTolerance = 0.5;

    /// <summary>Two equal sounds so close together would only be heard as one that is too loud.</summary>
    public bool IsNear(double now) => Math.Abs(now - CreationTimestamp) < BeingNearTolerance;

    public bool IsExpired(double now) =>
        !AudioSource.IsAlive()
        || AudioSource.Clip is not { } clip
        || now >= CreationTimestamp + clip.Seconds + ExpirationTolerance;
}
