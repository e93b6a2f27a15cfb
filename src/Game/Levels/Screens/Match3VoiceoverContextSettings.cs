using Tilewind.App.Audio;

namespace Tilewind.Levels.Screens;

/// <summary>Voices that only a level needs.</summary>
[DataAsset(Match3ResKeys.Match3VoiceoverContext)]
internal static class Match3VoiceoverContextSettings
{
    public static AudioContextSettings Build() => AudioContextSettings.OfFolder("Voiceover", "voices/board/");
}
