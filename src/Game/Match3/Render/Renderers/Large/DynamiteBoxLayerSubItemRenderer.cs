/*
 * Plays the states of one stick. Setup puts it at rest in its colour, PlayDestroyAnimation lights
 * it and leaves it burning, and PlayEndParticleEffect loops the final effect.
 */
using Engine.Clips;
using Tilewind.App.Audio;
using Tilewind.Core.Components;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Render.Renderers.Large;

/// <summary>A stick of dynamite.</summary>
public sealed class DynamiteBoxLayerSubItemRenderer : QzvComponent
{
    private const string LightUp = "LightUp";
    private const string Burning = "Burning";
    private const string FinalDestroy = "FinalDestroy";

    [Authored]
    internal SkeletonView? _skeletalGraphic;

    /// <summary>
    /// Stays true from the lighting until the next Setup, so a second hit restarts neither clip nor
    /// sounds.
    /// </summary>
    private bool _isDestroyed;

    public void Setup(TileKinds kind)
    {
        _isDestroyed = false;
        _skeletalGraphic?.SetSkin(kind.GetSkinColor());
        // A stick used before may still loop Burning or FinalDestroy, so its clips go before the
        // rest pose is shown.
        _skeletalGraphic?.ClearClips();
        _skeletalGraphic?.ShowAtRest();
    }

    /// <summary>Lights the fuse, once.</summary>
    public void PlayDestroyAnimation()
    {
        if (_isDestroyed)
            return;

        _isDestroyed = true;
        _skeletalGraphic.PlayThenIdle(LightUp, Burning);
        AudioProxy.PlaySound("DynamiteHitPart1");
        AudioProxy.PlaySound("DynamiteHitPart2");
    }

    public void PlayEndParticleEffect() => _skeletalGraphic?.Play(FinalDestroy, loops: true);
}
