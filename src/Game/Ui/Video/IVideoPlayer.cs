namespace Tilewind.Ui.Video;

/// <summary>Plays the video at an address inside a frame of the interface.</summary>
public interface IVideoPlayer
{
    event Action? Prepared;

    /// <summary>Raised with the reason when the video cannot be played in the frame.</summary>
    event Action<string>? Failed;

    /// <summary>Setting another address makes the player unprepared.</summary>
    string Url { get; set; }

    bool IsPrepared { get; }

    /// <summary>From 0 to 1.</summary>
    float Volume { get; set; }

    /// <summary>Loads the video and shows its first frame.</summary>
    void Prepare();

    /// <summary>Starts or resumes the video, preparing it first if need be.</summary>
    void Play();

    void Pause();

    void Stop();
}
