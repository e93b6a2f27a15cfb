using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Render.Layers.Damage;

/// <summary>The inputs for showing a hit on a tile or for creating a tile. Every member is optional.</summary>
public readonly record struct TileBehaviorContext(
    int EditorParam = 0,
    List<TileParam>? TileParams = null,
    PlayFxContext? FxContext = null,
    PlaySoundContext? SoundContext = null,
    PlayAnimationContext? AnimationContext = null,
    PlaySkeletalContext? SkeletalContext = null);
