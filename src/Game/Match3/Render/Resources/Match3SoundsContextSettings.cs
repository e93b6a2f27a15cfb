using Tilewind.App.Audio;

namespace Tilewind.Match3.Render.Resources;

/// <summary>Sounds that only a level needs.</summary>
[DataAsset(Name)]
internal static class Match3SoundsContextSettings
{
    public const string Name = "Audio/Match3SoundsContextSettings";

    public static AudioContextSettings Build() => AudioContextSettings.OfFolder("Match3", "board/");
}
