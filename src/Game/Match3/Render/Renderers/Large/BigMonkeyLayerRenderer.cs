/*
 * Adds a box to the monkey behaviour of the base class: each override triggers the box's animator
 * or fits its contents, then calls the base method.
 */
using Engine.Clips;
using Tilewind.Core.Extensions;
using Tilewind.Match3.Render.Renderers.Creatures;

namespace Tilewind.Match3.Render.Renderers.Large;

/// <summary>A monkey in a box over two by two cells.</summary>
public sealed class BigMonkeyLayerRenderer : MonkeyBaseLayerRenderer
{
    private const string DestroyTile = "Destroy";
    private const string ShakeTile = "Shake";

    [Authored]
    internal Animator? _boxAnimator;

    /// <summary>
    /// The offsets must be in place before Setup or PlayPreview fits the box with them.
    /// </summary>
    public BigMonkeyLayerRenderer() => BoxGeometry.SetOffsets(this);

    public override void Setup()
    {
        // Rebinding returns the box from an earlier shake or break before it is used.
        _boxAnimator.SafeRebind();
        Content?.FitBox(TileBaseMinOffset, TileBaseMaxOffset);
        base.Setup();
    }

    public override void PlayHit()
    {
        _boxAnimator.SafeSetTrigger(ShakeTile);
        base.PlayHit();
    }

    public override void DestroyObject()
    {
        _boxAnimator.SafeSetTrigger(DestroyTile);
        base.DestroyObject();
    }

    public override void PlayPreview()
    {
        // With the help offsets 0.35 and 1.3 the contents are scaled to (0.35 + 1.3) / 2 = 0.825.
        Content?.FitBox(TileHelpMinOffset, TileHelpMaxOffset);
        base.PlayPreview();
    }
}
