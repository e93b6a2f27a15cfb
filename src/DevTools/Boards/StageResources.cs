/*
 * Answers a board's requests for sprites and prefabs by name from the built-in content and the
 * templates; audio contexts are null.
 */
using Tilewind.App.Audio;
using Tilewind.Content;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Containers;
using Tilewind.Match3.Render.Layers;

namespace Tilewind.DevTools.Boards;

/// <summary>Hands a board everything that was ever drawn, whatever its level needs.</summary>
internal sealed class StageResources : IMatch3SharedResourceProvider
{
    public AudioContextSettings? GetAudioContext(string name) => null;

    public Sprite? GetSprite(string name) => BuiltInContent.Find<Sprite>(name);

    /// <summary>
    /// Tries the name as given, then under each folder in this order; the first template found
    /// wins.
    /// </summary>
    public SceneObject? GetPrefab(string name) =>
        Templates.Get(name)
        ?? Templates.Get("Prefabs/" + name)
        ?? Templates.Get(TileLayerStateExtensions.PrefabFolder + name)
        ?? Templates.Get(FxTypeExtensions.PrefabFolder + name)
        ?? Templates.Get("Animals/" + name);
}
