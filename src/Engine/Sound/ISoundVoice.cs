namespace Engine.Sound;

/// <summary>One sound that is being played.</summary>
public interface ISoundVoice
{
    /// <summary>The volume: 0 is silent, 1 is as recorded.</summary>
    float Volume { set; }

    /// <summary>Stops the sound and frees what it took. The voice is not used again.</summary>
    void Stop();
}
