namespace Tilewind.App.Audio;

/// <summary>The music that is available on every screen.</summary>
[DataAsset(nameof(GenericMusicContextSettings))]
internal static class GenericMusicContextSettings
{
    public static AudioContextSettings Build() => AudioContextSettings.OfFolder("Music", "music/");
}
