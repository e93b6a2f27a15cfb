namespace Tilewind.App.Audio;

/// <summary>Music of every screen.</summary>
[DataAsset(nameof(GenericMusicContextSettings))]
internal static class GenericMusicContextSettings
{
    public static AudioContextSettings Build() => AudioContextSettings.OfFolder("Music", "music/");
}
