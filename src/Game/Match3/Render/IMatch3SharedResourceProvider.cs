using Tilewind.App.Audio;

namespace Tilewind.Match3.Render;

/// <summary>Provides the resources that were loaded before the level began, by name.</summary>
public interface IMatch3SharedResourceProvider
{
    AudioContextSettings? GetAudioContext(string name);

    Sprite? GetSprite(string name);

    SceneObject? GetPrefab(string name);
}
