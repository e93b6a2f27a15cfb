namespace Tilewind.App.Audio;

/// <summary>Voices of every screen.</summary>
[DataAsset(nameof(GenericVoiceoverContextSettings))]
internal static class GenericVoiceoverContextSettings
{
    public static AudioContextSettings Build() => AudioContextSettings.OfFolder("Voiceover", "voices/");
}
