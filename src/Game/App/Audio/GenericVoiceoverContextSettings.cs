namespace Tilewind.App.Audio;

/// <summary>The voice-overs that are available on every screen.</summary>
[DataAsset(nameof(GenericVoiceoverContextSettings))]
internal static class GenericVoiceoverContextSettings
{
    public static AudioContextSettings Build() => AudioContextSettings.OfFolder("Voiceover", "voices/");
}
