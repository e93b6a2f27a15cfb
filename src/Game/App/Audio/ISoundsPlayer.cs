namespace Tilewind.App.Audio;

/// <summary>Plays short sounds by their ids.</summary>
public interface ISoundsPlayer
{
    void PlaySound(string soundId, bool loop, bool allowDuplicate);

    void PlayRandomSound(string startingWith, bool loop);

    void StopSound(string soundId);

    void StopAllSounds();
}
