/*
 * Chooses the pictures of a level from its skins. InitializeByContext must come first: it stores
 * the providers and indexes the authored variants by skin. RefreshForLevel then selects the
 * litter, sticker and animal for the level, and the sprite getters read that selection, so their
 * results change with each level. Goals without a skin take their icon from the goal settings.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Core.Components;
using Tilewind.Formats.Messages.Level;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Goals;
using Tilewind.Meta.Episodes;

namespace Tilewind.Match3.Render.Resources;

/// <summary>The skins that a level shows its litter, stickers and animals in, and the icons of goals.</summary>
public sealed class TileResourceSelector : QzvComponent, ITileResourceSelector, IContextInitializable
{
    private const string DropItemSprite = "CityGenericDropItemSprite";

    [Authored]
    internal List<LitterRenderVariant> _litterSpriteVariants = [];

    [Authored]
    internal List<StickerRenderVariant> _stickerSpriteVariants = [];

    [Authored]
    internal ShuffleAnimationsSettings? _shuffleAnimationsSettings;

    [Authored]
    internal GoalsAnimationsSettingsList? _goalsSettings;

    [Authored]
    internal TntTargetSpriteMap[] _tntTargetsGoalSprites = [];

    /// <summary>
    /// Indexes over the authored lists, filled in InitializeByContext; while they are empty, each
    /// selection logs an error and takes the first in its list.
    /// </summary>
    private readonly Dictionary<LitterSkin, LitterRenderVariant> _litterSkinDict = [];
    private readonly Dictionary<StickerSkin, StickerRenderVariant> _stickerSkinDict = [];
    private IMatch3SharedResourceProvider? _match3ResourceProvider;
    private ICityAssetsProvider? _cityAssetsProvider;
    private AnimalSkin _selectedAnimalSkin = AnimalSkin.Cat;

    public LitterRenderVariant? SelectedLitterVariant { get; private set; }

    public StickerRenderVariant? SelectedStickerVariant { get; private set; }

    /// <summary>The template of the animal that this level's frames hold.</summary>
    public SceneObject? SelectedAnimalPrefab =>
        _selectedAnimalSkin.ToPrefabName() is { } name ? _match3ResourceProvider?.GetPrefab(name) : null;

    /// <summary>
    /// Creates default settings on first use if none were authored, so callers needn't check for
    /// null.
    /// </summary>
    private GoalsAnimationsSettingsList GoalsSettings => _goalsSettings ??= new GoalsAnimationsSettingsList();

    public void InitializeByContext(IContext context)
    {
        var provider = context.Resolve<IMatch3SharedResourceProvider>();
        // The same provider means that the indexes are already built, so repeated calls cost
        // nothing.
        if (ReferenceEquals(provider, _match3ResourceProvider))
            return;

        _match3ResourceProvider = provider;
        _cityAssetsProvider = context.Resolve<ICityAssetsProvider>();
        _litterSkinDict.Clear();
        _stickerSkinDict.Clear();
        // Each litter skin may be listed only once, since Add throws on a second. For stickers
        // below, the last entry with a skin wins.
        foreach (LitterRenderVariant variant in _litterSpriteVariants)
            _litterSkinDict.Add(variant.LitterSkin, variant);

        foreach (StickerRenderVariant variant in _stickerSpriteVariants)
            _stickerSkinDict[variant.Skin] = variant;
    }

    /// <summary>
    /// Resets the animal only; the selected litter and sticker stay until the next RefreshForLevel.
    /// </summary>
    public void ResetDefaults() => _selectedAnimalSkin = AnimalSkin.Cat;

    public void RefreshForLevel(ILevel level)
    {
        SelectedLitterVariant = Select(_litterSkinDict, _litterSpriteVariants, level.LitterSkin);
        SelectedStickerVariant = Select(_stickerSkinDict, _stickerSpriteVariants, level.StickerSkin);
        _selectedAnimalSkin = level.AnimalSkin;
        // Needs the sticker selected above, as its longest list sets the range. Shorter lists
        // clamp the index: if 3 is drawn and a list has two pictures, it shows the one at index 1.
        // The number is shared by all sticker variants, so goal and tile pictures match.
        StickerRenderVariant.SetCurrentSubVariant(ShowRandom.Between(0, SelectedStickerVariant?.TotalSubVariants ?? 0));
    }

    public Sprite? GetGoalSprite(GoalType goalType) => goalType switch
    {
        GoalType.DropItems => GetDropItemSprite(),
        GoalType.Stickers => SelectedStickerVariant?.CurrentGoalSprite,
        GoalType.Litters => SelectedLitterVariant?.FullSprite,
        GoalType.Animal => GetFurryPalSprite(),
        _ => GetGoalIcon(goalType),
    };

    /// <summary>
    /// A city may bring its own drop item, so a missing sprite is normal and isn't logged; the
    /// general goal icon then takes its place.
    /// </summary>
    public Sprite? GetDropItemSprite() =>
        _cityAssetsProvider?.GetSprite(DropItemSprite, logError: false) ?? GoalsSettings.GetGoalIcon(GoalType.DropItems);

    public Sprite? GetFurryPalSprite() =>
        _selectedAnimalSkin.ToSpriteName() is { } name ? _match3ResourceProvider?.GetSprite(name) : null;

    public ShuffleAnimationsSettings? GetShuffleAnimationSettings() => _shuffleAnimationsSettings;

    public (FxType FxType, GoalIconFlySettingsAsset? Settings) GetAppearFlySettings(TileAsset target) =>
        GoalsSettings.GetAppearFlySetting(target);

    public (FxType FxType, GoalIconFlySettingsAsset? Settings) GetGoalFlySettinsForGoal(GoalType goalType) =>
        GoalsSettings.GetSettinsForGoal(goalType);

    /// <summary>
    /// Simple targets show the tile of the given kind, the only case that uses the kind and the
    /// resources and the only one that waits. Drop items, litter and stickers share their goal's
    /// picture, so a target matches the level's skin.
    /// </summary>
    public async Task<Sprite?> GetTntTargetGoalSpriteAsync(
        TntTargetType targetType,
        TileKinds kind,
        ITilesResources tilesResources)
    {
        switch (targetType)
        {
            case TntTargetType.Simple:
                // The cast requires the concrete TilesResources; another implementation of the
                // interface throws here.
                return (await ((TilesResources)tilesResources).GetAsync(kind))?.Sprite;
            case TntTargetType.DropItem:
                return GetGoalSprite(GoalType.DropItems);
            case TntTargetType.Litter:
                return GetGoalSprite(GoalType.Litters);
            case TntTargetType.Sticker:
                return GetGoalSprite(GoalType.Stickers);
        }

        // Other targets are looked up in the authored map, where the first match wins. A match may
        // still hold no sprite; only a missing entry is logged.
        if (Array.Find(_tntTargetsGoalSprites, map => map.Target == targetType) is { } found)
            return found.Sprite;

        QzvDebug.LogError(LogCat.Match3, $"Couldn't find tnt target sprite for {targetType}");
        return null;
    }

    private Sprite? GetGoalIcon(GoalType goalType)
    {
        Sprite? icon = GoalsSettings.GetGoalIcon(goalType);
        if (icon is null)
            QzvDebug.LogError(LogCat.Match3, $"Goal icon not found for goal {goalType}");

        return icon;
    }

    /// <summary>
    /// An unknown skin logs an error but still yields the first authored variant, so the level has
    /// something to show. The result is null only if the list is empty.
    /// </summary>
    private TVariant? Select<TSkin, TVariant>(Dictionary<TSkin, TVariant> bySkin, List<TVariant> all, TSkin skin)
        where TSkin : struct, Enum
        where TVariant : class
    {
        if (bySkin.TryGetValue(skin, out TVariant? variant))
            return variant;

        EngineLog.Error($"{typeof(TSkin).Name} {skin} not found in the dict", this);
        return all.FirstOrDefault();
    }
}
