/*
 * Answers a board's requests by name from built-in sprites and templates, ignoring the level,
 * configuration and spawners it is passed, and supplies no audio context.
 */
using Tilewind.App.Audio;
using Tilewind.Config;
using Tilewind.Content;
using Tilewind.Match3.Model;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Containers;
using Tilewind.Match3.Render.Layers;
using Tilewind.Match3.Simulation.Spawning;

namespace Tilewind.Debug.Boards;

/// <summary>Hands a board everything that was ever drawn, whatever its level needs.</summary>
internal sealed class StageResources : IMatch3SharedResourceProvider, IMatch3ResourceHelper
{
    public AudioContextSettings? GetAudioContext(string name) => null;

    public Sprite? GetSprite(string name) => BuiltInContent.Find<Sprite>(name);

    /// <summary>
    /// Tries the bare name, then the tile layers' folder, then "Animals/"; the first match wins,
    /// and null means none exists.
    /// </summary>
    public SceneObject? GetPrefab(string name) =>
        Templates.Get(name) ?? Templates.Get(TileLayerStateExtensions.PrefabFolder + name) ?? Templates.Get("Animals/" + name);

    /// <summary>
    /// Leaves out effect types whose template GetPrefab can't find.
    /// </summary>
    public List<FxType> GetUsedFxTypes(ILevel level, IConfig config, SpawnerSettings[]? globalSpawners) =>
        [.. Enum.GetValues<FxType>().Where(type => GetPrefab(type.ToPrefabName()) is not null)];

    public List<TileResourceInfo> GetTileResourceInfos(ILevel level, SpawnerSettings[]? globalSpawners) =>
        [.. TileLayerStateExtensions.All.Select(static state => new TileResourceInfo(state))];
}
