namespace Tilewind.App.Audio;

/// <summary>The names and limits of the mixer volumes. Volumes are in decibels.</summary>
public static class AudioConstants
{
    public const string MasterMixerName = "MasterMixer";
    public const string MusicVolumeParam = "MasterMusic";
    public const string SoundsVolumeParam = "MasterSound";
    public const string VOVolumeParam = "MasterVoiceover";
    public const string Volume = "Volume";
    public const float VolumeMinValue = -80;
    public const float VolumeMaxValue = 0;

    /// <summary>The duration of a music fade, in seconds.</summary>
    public const float MusicFadeTime = 0.5f;
}
