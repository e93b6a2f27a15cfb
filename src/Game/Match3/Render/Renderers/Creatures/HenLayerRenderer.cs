/*
 * Draws a tile with two layers: the hen at 2 and the eggs she leaves at 1. SetLayer compares the
 * new layer with _prevLayer to tell a hit from a first showing, and the idle clip follows from the
 * same field. PlayDestroy breaks the eggs and reports back once the clip and any flying feathers
 * are done, or when the object is disabled.
 */
using Engine.Particles;
using Tilewind.App.Audio;
using Tilewind.Core.Routines;
using Tilewind.Match3.Render.Layers;

namespace Tilewind.Match3.Render.Renderers.Creatures;

/// <summary>A hen that flies off and leaves its eggs.</summary>
public sealed class HenLayerRenderer : CreatureLayerRenderer
{
    private const int HenLayerIndex = 2;
    private const int EggLayerIndex = 1;

    [Authored]
    internal string _hitLayer2AnimName = "Match";

    [Authored]
    internal string _idleLayer2AnimName = "Idle";

    [Authored]
    internal string _idleLayer1AnimName = "Idle_eggs";

    [Authored]
    internal string _destroyAnimName = "Brake_eggs";

    [Authored]
    internal ParticleEffect? _layer2HitParticles;

    [Authored]
    internal string _destroySoundUid = "StickerDestroy";

    private readonly AwaitedEnd _destroyEnd = new();
    private int _prevLayer;

    /// <summary>
    /// Depends on the last SetLayer. After ForgetLayer it gives the eggs' clip, so the layer has to
    /// be set before PlayHenAppear.
    /// </summary>
    protected override string IdleAnimation => _prevLayer >= HenLayerIndex ? _idleLayer2AnimName : _idleLayer1AnimName;

    /// <summary>Forgets the hits on the tile that the object belonged to before.</summary>
    public void ForgetLayer() => _prevLayer = 0;

    public void SetLayer(int layer)
    {
        // From 2 to 1 is a hit; from 0 to 1 the tile merely starts with eggs.
        bool isHit = layer == EggLayerIndex && _prevLayer >= HenLayerIndex;
        bool isKnown = layer == _prevLayer;
        // Stored before any clip starts, because PlayIdle reads it through IdleAnimation.
        _prevLayer = layer;
        if (layer >= HenLayerIndex)
        {
            PlayIdle();
        }
        else if (isHit)
        {
            AudioProxy.PlaySound("HenHit");
            _layer2HitParticles?.Play();
            _skeleton.PlayThenIdle(_hitLayer2AnimName, _idleLayer1AnimName);
        }
        else if (layer == EggLayerIndex && !isKnown)
        {
            _skeleton?.Play(_idleLayer1AnimName, loops: true);
        }
    }

    public void PlayIdle() => _skeleton.Idle(IdleAnimation);

    public void PlayHenAppear() => _skeleton.PlayThenIdle(_spawnAnimName, IdleAnimation);

    public void PlayDestroy(Action? onDone)
    {
        AudioProxy.PlaySound("HenHitEgg");
        AudioProxy.PlaySound(_destroySoundUid);
        _destroyEnd.Begin(onDone);
        _skeleton.PlayToEnd(_destroyAnimName, EndDestroy);
    }

    public override void PlayTapFeedback(ITileLayerView? layerView)
    {
        if (_prevLayer == HenLayerIndex)
            base.PlayTapFeedback(layerView);
        else
            Swell(layerView);
    }

    public override void PlayPreview()
    {
        UnHide();
        if (_previewAnimName.Length == 0)
            PlayIdle();
        else
            PlayThenIdle(_previewAnimName);

        _layer2HitParticles?.Stop();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _destroyEnd.Come();
    }

    private void EndDestroy()
    {
        // Waiting for the feathers needs a routine on an active object, so otherwise the destroy
        // ends at once.
        if (_layer2HitParticles is not { IsPlaying: true } feathers || !ActiveAndEnabled)
        {
            _destroyEnd.Come();
            return;
        }

        // The broken eggs vanish while the feathers finish; OnSpawn or PlayPreview brings the
        // figure back.
        Hide();
        StartRoutine(Rx.WaitUntil(() => !feathers.IsPlaying, _destroyEnd.Come));
    }
}
