/*
 * Runs the bottles of a soda crate: which slots are filled, how a hit shakes them, and which
 * bottle breaks. InitialSetup must come before Setup, since it refills the list of whole bottles
 * and Setup only takes bottles out. PlayHit then removes one bottle at a time and publishes its
 * colour and burst position for the caller to read.
 */
using System.Numerics;
using Tilewind.Core.Extensions;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Render.Renderers.Large;

/// <summary>A crate with four bottles, each in a colour of its own.</summary>
public sealed class SodaLayerRenderer : BoxLayerRenderer
{
    private const string ShakeSoda = "ShakeSoda";
    private const string Ordinal = "Ordinal";

    /// <summary>One bottle for each slot.</summary>
    [Authored]
    internal SodaLayerSubItemRenderer[] _bottles = [];

    /// <summary>The offset from the middle of a bottle to where it bursts.</summary>
    [Authored]
    internal Vector3 _destroyParticlesOffset = new(20, 45, 0);

    /// <summary>
    /// The bottles still whole. _bottles keeps its full length, so slot indexes stay valid while
    /// this list shrinks.
    /// </summary>
    private readonly List<SodaLayerSubItemRenderer> _bottlesSubRenderer = [];
    private TileKinds[] _helpPanelColors = [TileKinds.Red, TileKinds.Green, TileKinds.Blue, TileKinds.Yellow];
    /// <summary>
    /// Counts hits since InitialSetup, not slots: the first hit sends 1 to the animator, the second
    /// 2.
    /// </summary>
    private int _lastUsedBottleIndex;

    [field: Authored]
    public float DestroyBottleFXDuration { get; internal set; } = 1;

    /// <summary>The world position at which the last bottle burst.</summary>
    public Vector3 ParticleOffsetCoords { get; private set; }

    public TileKinds BottleKind { get; private set; }

    public override void InitialSetup()
    {
        base.InitialSetup();
        _lastUsedBottleIndex = 0;
        _bottlesSubRenderer.Clear();
        _bottlesSubRenderer.AddRange(_bottles);
        foreach (SodaLayerSubItemRenderer bottle in _bottles)
            bottle.SceneObject.SetActive(true);
    }

    /// <summary>Slots without a colour stay empty.</summary>
    public void Setup(TileKinds[] kinds)
    {
        // Kept so that PlayPreview can show the same colours again.
        _helpPanelColors = kinds;
        for (int i = 0; i < _bottles.Length; i++)
        {
            // With four bottles and two coloured kinds, slots 2 and 3 fail the length test and are
            // hidden.
            bool isThere = i < kinds.Length && kinds[i].IsColored();
            _bottles[i].SceneObject.SetActive(isThere);
            if (isThere)
                _bottles[i].Setup(kinds[i]);
            else
                _bottlesSubRenderer.Remove(_bottles[i]);
        }
    }

    public void PlayHit(int index)
    {
        if (_bottlesSubRenderer.Count == 0)
            return;

        Animator?.SetNumber(Ordinal, ++_lastUsedBottleIndex);
        Animator.SafeSetTrigger(ShakeSoda);
        foreach (SodaLayerSubItemRenderer bottle in _bottlesSubRenderer)
            bottle.PlayJumpAnimation();

        // Remove returns false for a bottle that is empty or already broken. The crate has then
        // shaken, but BottleKind and ParticleOffsetCoords keep their last values.
        if (index >= _bottles.Length || !_bottlesSubRenderer.Remove(_bottles[index]))
            return;

        SodaLayerSubItemRenderer broken = _bottles[index];
        BottleKind = broken.Kind;
        ParticleOffsetCoords = broken.Transform.Position + _destroyParticlesOffset;
        broken.SceneObject.SetActive(false);
    }

    public override void PlayPreview()
    {
        InitialSetup();
        Setup(_helpPanelColors);
        base.PlayPreview();
    }
}
