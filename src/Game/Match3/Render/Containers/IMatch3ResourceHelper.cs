/*
 * Contract for asking, before play, which effects and tile layers a level needs, so that
 * RendererContainers can build a pool for each.
 */
using Tilewind.Config;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Simulation.Spawning;

namespace Tilewind.Match3.Render.Containers;

/// <summary>Determines which resources a level needs.</summary>
public interface IMatch3ResourceHelper
{
    List<FxType> GetUsedFxTypes(ILevel level, IConfig config, SpawnerSettings[]? globalSpawners);

    List<TileResourceInfo> GetTileResourceInfos(ILevel level, SpawnerSettings[]? globalSpawners);
}
