/*
 * Shows one bottle's skeleton in the skin of its colour and makes it jump, both when Setup assigns
 * the colour and when the crate is hit; without a skeleton only Kind changes.
 */
using Engine.Clips;
using Tilewind.Core.Components;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Render.Renderers.Large;

/// <summary>A bottle in a crate.</summary>
public sealed class SodaLayerSubItemRenderer : QzvComponent
{
    [Authored]
    internal SkeletonView? _skeletalGraphic;

    [Authored]
    internal string _jumpAnimation = "jump";

    public TileKinds Kind { get; private set; }

    public void Setup(TileKinds kind)
    {
        Kind = kind;
        _skeletalGraphic?.SetSkin(kind.GetSkinColor());
        PlayJumpAnimation();
    }

    public void PlayJumpAnimation() => _skeletalGraphic?.Play(_jumpAnimation);
}
