using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Render.Layers.Damage;

/// <summary>What a hit on a tile shows, or what a tile is made with; every part may be missing.</summary>
public readonly record struct TileBehaviorContext(
    int EditorParam = 0,
    List<TileParam>? TileParams = null,
    PlayFxContext? FxContext = null,
    PlaySoundContext? SoundContext = null,
    PlayAnimationContext? AnimationContext = null,
    PlaySkeletalContext? SkeletalContext = null);
