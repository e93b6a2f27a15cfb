using Tilewind.App.Audio;

namespace Tilewind.Meta.Episodes.Scenes;

/// <summary>The voices that a scene brings: none, as the guides sound the same everywhere.</summary>
[DataAsset("airport/CityVoiceoverContextSettings")]
[DataAsset("paris/CityVoiceoverContextSettings")]
[DataAsset("oasis/CityVoiceoverContextSettings")]
[DataAsset("aurora/CityVoiceoverContextSettings")]
internal static class SceneVoiceoverContextSettings
{
    public static AudioContextSettings Build() => new() { MixerName = "Voiceover" };
}
