namespace Tilewind.App.Audio;

/// <summary>Sounds of every screen.</summary>
[DataAsset(nameof(GenericSoundsContextSettings))]
internal static class GenericSoundsContextSettings
{
    public static AudioContextSettings Build() => AudioContextSettings.OfFolder("Sounds", "");
}
