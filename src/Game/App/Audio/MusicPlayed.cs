namespace Tilewind.App.Audio;

/// <summary>What became of a wish for music.</summary>
public enum MusicPlayed
{
    Success = 0,
    Fail = 1,
    AlreadyPlaying = 2,
}
