using Tilewind.App.Audio;

namespace Tilewind.Match3.Render;

/// <summary>What was loaded for the level before it began, by name.</summary>
public interface IMatch3SharedResourceProvider
{
    AudioContextSettings? GetAudioContext(string name);

    Sprite? GetSprite(string name);

    SceneObject? GetPrefab(string name);
}
