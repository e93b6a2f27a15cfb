namespace Engine.Sound;

/// <summary>The audio output.</summary>
public interface ISoundDevice
{
    /// <summary>Starts a sound; null when there is no device or too much plays already.</summary>
    ISoundVoice? Start(SoundClip clip, bool isLooping, float volume, float pitch);
}
