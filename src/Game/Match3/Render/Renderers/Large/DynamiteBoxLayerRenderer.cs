using Tilewind.App.Audio;
using Tilewind.Core.Extensions;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Render.Renderers.Large;

/// <summary>A box of dynamite that goes off when all its sticks burn.</summary>
public sealed class DynamiteBoxLayerRenderer : BoxLayerRenderer
{
    private const string BlinkTile = "Blink";

    private static readonly TileKinds[] s_helpPanelColors =
    [
        TileKinds.Red, TileKinds.Green, TileKinds.Blue, TileKinds.Yellow,
        TileKinds.Purple, TileKinds.Red, TileKinds.Green, TileKinds.Blue,
    ];

    /// <summary>One stick for each slot.</summary>
    [Authored]
    internal DynamiteBoxLayerSubItemRenderer[] _sticks = [];

    /// <summary>Seconds from lighting the last stick until the box blinks.</summary>
    [Authored]
    internal float _preDestroyDelay = 0.3f;

    public DynamiteBoxLayerRenderer() => DestroyTileFXDuration = 3;

    /// <summary>Slots without a colour stay empty.</summary>
    public void Setup(TileKinds[] kinds)
    {
        for (int i = 0; i < _sticks.Length; i++)
        {
            bool isThere = i < kinds.Length && kinds[i].IsColored();
            _sticks[i].SceneObject.SetActive(isThere);
            if (isThere)
                _sticks[i].Setup(kinds[i]);
        }
    }

    /// <param name="index">The slot of the stick that catches fire.</param>
    /// <param name="hp">How many sticks don't burn yet.</param>
    public void PlayHit(int index, int hp)
    {
        if (_sticks.Length == 0)
            return;

        Animator.SafeSetTrigger(ShakeTile);
        if (index < _sticks.Length)
            _sticks[index].PlayDestroyAnimation();

        if (hp != 0)
            return;

        AudioProxy.PlaySound("DynamiteDestroyPart1");
        InvokeWhileShown(_preDestroyDelay, Blink);
    }

    public override void PlayPreview()
    {
        Setup(s_helpPanelColors);
        base.PlayPreview();
    }

    // The box keeps blinking, and EndDestroy plays the destruction.
    protected override void BeginDestroy()
    {
    }

    protected override void EndDestroy()
    {
        AudioProxy.PlaySound("DynamiteDestroyPart3");
        Animator.SafeSetTrigger(DestroyTile);
    }

    private void Blink()
    {
        if (!ActiveAndEnabled)
            return;

        Animator.SafeSetTrigger(BlinkTile);
        AudioProxy.PlaySound("DynamiteDestroyPart2");
        foreach (DynamiteBoxLayerSubItemRenderer stick in _sticks)
            stick.PlayEndParticleEffect();
    }
}
