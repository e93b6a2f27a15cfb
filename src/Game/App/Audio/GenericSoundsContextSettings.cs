namespace Tilewind.App.Audio;

/// <summary>The sounds that are available on every screen.</summary>
[DataAsset(nameof(GenericSoundsContextSettings))]
internal static class GenericSoundsContextSettings
{
    public static AudioContextSettings Build() => AudioContextSettings.OfFolder("Sounds", "");
}
