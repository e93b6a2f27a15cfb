namespace Tilewind.App.Audio;

/// <summary>The result of a request to play music.</summary>
public enum MusicPlayed
{
    Success = 0,
    Fail = 1,
    AlreadyPlaying = 2,
}
