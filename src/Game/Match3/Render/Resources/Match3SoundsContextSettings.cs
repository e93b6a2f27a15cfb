/*
 * Builds the level's audio settings from a sound folder in one call and registers them as a data
 * asset.
 */
using Tilewind.App.Audio;
using Tilewind.Levels.Screens;

namespace Tilewind.Match3.Render.Resources;

/// <summary>Sounds that only a level needs.</summary>
[DataAsset(Match3ResKeys.Match3SoundsContext)]
internal static class Match3SoundsContextSettings
{
    public static AudioContextSettings Build() => AudioContextSettings.OfFolder("Match3", "board/");
}
