using Engine.Motion;
using Engine.Particles;
using Tilewind.Core.Components;

namespace Tilewind.Meta.Collection.WildCards;

/// <summary>The wild card that rests on the token bar. The reward screen borrows it and flies it about.</summary>
public sealed class WildCardItem : QzvComponent
{
    [Authored]
    internal ParticleEffect _trailFX = null!;

    [Authored]
    internal ParticleEffect _shineFX = null!;

    [Authored]
    internal ParticleEffect _impactFX = null!;

    private Tween? _impactEnd;

    /// <summary>Starts an effect. An impact hides itself when it is over.</summary>
    public void StartFX(WildCardItemFx fx)
    {
        EffectOf(fx)?.Restart();
        if (fx != WildCardItemFx.ImpactFX)
            return;

        _impactEnd?.Stop();
        _impactEnd = Tweens.Delay(_impactFX.Recipe.Seconds, _impactFX.Dismiss, this);
    }

    public void StopFX(WildCardItemFx fx) => EffectOf(fx)?.Dismiss();

    private ParticleEffect? EffectOf(WildCardItemFx fx) => fx switch
    {
        WildCardItemFx.TrailFX => _trailFX,
        WildCardItemFx.ShineFX => _shineFX,
        WildCardItemFx.ImpactFX => _impactFX,
        _ => null,
    };
}
