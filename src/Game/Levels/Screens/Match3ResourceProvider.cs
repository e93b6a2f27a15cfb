using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.Config;
using Tilewind.Content;
using Tilewind.Content.Resources;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Cells;
using Tilewind.Match3.Render.Containers;
using Tilewind.Match3.Render.Layers;
using Tilewind.Match3.Render.Resources;

namespace Tilewind.Levels.Screens;

/// <summary>Preloads the resources of the current level before its screen appears.</summary>
public sealed class Match3ResourceProvider : ResourceProviderBase, IMatch3SharedResourceProvider
{
    private IMatch3ResourceHelper _resourceHelper = null!;
    private IConfig? _config;
    private SpawnerSettingsManager _spawnerSettingsManager = null!;
    private LevelHolder _levelHolder = null!;

    public AudioContextSettings? GetAudioContext(string name) => GetPreloaded<AudioContextSettings>(name);

    public Sprite? GetSprite(string name) => GetPreloaded<Sprite>(name);

    public SceneObject? GetPrefab(string name) => GetPreloaded<SceneObject>(name);

    public override void CacheResources(IResourceCache resourceCache)
    {
        if (_levelHolder.level is { } level)
            CacheLevelResources(level, resourceCache);

        foreach (CellOverlayType overlay in Enum.GetValues<CellOverlayType>())
        {
            if (overlay != CellOverlayType.None)
                Preload<SceneObject>(CellLayerView.PrefabFolder + overlay, resourceCache);
        }

        Preload<SceneObject>(
            Match3ResKeys.BonusTimeOverlayName, Match3ResKeys.BonusTimeOverlayPrefabName, resourceCache);
        Preload<AudioContextSettings>(Match3ResKeys.Match3SoundsContext, resourceCache);
        Preload<AudioContextSettings>(Match3ResKeys.Match3VoiceoverContext, resourceCache);
    }

    protected override void OnInitializeByContext(IContext context)
    {
        _resourceHelper = context.Resolve<IMatch3ResourceHelper>();
        _config = context.Resolve<IConfig>();
        _spawnerSettingsManager = context.Resolve<SpawnerSettingsManager>();
        _levelHolder = context.Resolve<LevelHolder>();
    }

    protected override void OnReleaseByContext(IContext context) => _config = null;

    protected override void OnDisposeResources()
    {
        foreach (AudioContextSettings settings in GetAllPreloaded<AudioContextSettings>())
            AudioProxy.RemoveContext(settings);
    }

    private void CacheLevelResources(ILevel level, IResourceCache resourceCache)
    {
        List<TileResourceInfo> tiles = _resourceHelper.GetTileResourceInfos(level, _spawnerSettingsManager.SpawnerSettings);
        foreach (string name in tiles.Select(static tile => tile.PrefabName).Distinct())
            Preload<SceneObject>(name, TileLayerStateExtensions.PrefabFolder + name, resourceCache);

        bool hasAnimals = tiles.Exists(static tile => tile.State.DoesInclude(TileLayerState.Animal));
        if (hasAnimals && level.AnimalSkin.ToPrefabName() is { } animal)
            Preload<SceneObject>(animal, GenericResKeys.AnimalFolder + animal, resourceCache);

        IEnumerable<string> effects = _resourceHelper
            .GetUsedFxTypes(level, _config!, _spawnerSettingsManager.SpawnerSettings)
            .Select(static effect => effect.ToPrefabName())
            .Where(static name => name.Length > 0)
            .Distinct();
        foreach (string name in effects)
            Preload<SceneObject>(name, FxTypeExtensions.PrefabFolder + name, resourceCache);

        if (level.Goals.GetGoalValue(GoalType.Animal) > 0 && level.AnimalSkin.ToSpriteName() is { } sprite)
            Preload<Sprite>(sprite, resourceCache);
    }

    private void Preload<T>(string name, IResourceCache resourceCache)
        where T : class =>
        Preload<T>(name, name, resourceCache);

    private void Preload<T>(string key, string name, IResourceCache resourceCache)
        where T : class =>
        PreloadedResourcePack.AddResourceToPreloadWithKey<T>(this, key, name, resourceCache);
}
