using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Goals;

namespace Tilewind.Match3.Render;

/// <summary>The pictures and flights that the level's skins choose.</summary>
public interface ITileResourceSelector
{
    ShuffleAnimationsSettings? GetShuffleAnimationSettings();

    /// <summary>Returns the effect and flight settings with which a tile of this asset appears.</summary>
    (FxType FxType, GoalIconFlySettingsAsset? Settings) GetAppearFlySettings(TileAsset target);

    Task<Sprite?> GetTntTargetGoalSpriteAsync(TntTargetType targetType, TileKinds kind, ITilesResources tilesResources);
}
