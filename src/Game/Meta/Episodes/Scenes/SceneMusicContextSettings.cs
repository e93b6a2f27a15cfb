using Tilewind.App.Audio;

namespace Tilewind.Meta.Episodes.Scenes;

/// <summary>
/// The music that a scene brings for the map and for its levels: none, as all tracks are in the generic context.
/// </summary>
[DataAsset("airport/CityMusicContextSettings")]
[DataAsset("airport/Match3MusicContextSettings")]
[DataAsset("paris/CityMusicContextSettings")]
[DataAsset("paris/Match3MusicContextSettings")]
[DataAsset("oasis/CityMusicContextSettings")]
[DataAsset("oasis/Match3MusicContextSettings")]
[DataAsset("aurora/CityMusicContextSettings")]
[DataAsset("aurora/Match3MusicContextSettings")]
internal static class SceneMusicContextSettings
{
    public static AudioContextSettings Build() => new() { MixerName = "Music" };
}
