/*
 * Holds what bombs, line breakers and propellers share: their sprites, splash, animator and one
 * pending intro callback. A formation call starts an animation, and the clip calls back into
 * IntroDoneEventHandler, which runs the callback. Subclasses override the virtual methods for
 * their own states or extra parts; those left empty here are optional steps.
 */
using System.Numerics;
using Engine.Clips;
using Engine.Particles;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Render.Renderers.Specials;

/// <summary>The base renderer of bombs, line breakers and propellers.</summary>
public abstract class FormableTileRenderer : TileLayerRendererBase, ISpecialTileRenderer, IFormableTileRenderer
{
    [Authored]
    internal WorldSprite[] _spriteRenderers = [];

    /// <summary>The particles that fly off when tiles turn into the piece.</summary>
    [Authored]
    internal ParticleEffect? _splashParticleSystem;

    [Authored]
    internal Animator? _animator;

    /// <summary>
    /// Holds one callback at a time: setting another replaces it, and null cancels it.
    /// </summary>
    private Action? _introCallback;

    public virtual OrderLayer SortingLayer
    {
        set
        {
            foreach (WorldSprite sprite in _spriteRenderers)
                sprite.Layer = value;
        }
    }

    public virtual void Setup(M3Settings settings, TileSpeciality speciality)
    {
    }

    public virtual void SetAlpha(float alpha)
    {
        foreach (WorldSprite sprite in _spriteRenderers)
            sprite.Alpha = alpha;
    }

    public virtual void PlayPreactivate()
    {
    }

    public void SetupCallbackOnIntro(Action? callback) => _introCallback = callback;

    public Vector3 GetGlobalScale() => Transform.WorldScale;

    public virtual void PlayFlight()
    {
    }

    public virtual void PlaySwap()
    {
    }

    /// <summary>
    /// Only this formation plays the splash; the one by bolt just sets its trigger. An override
    /// that doesn't call the base has no splash.
    /// </summary>
    public virtual void PlayStandardFormation()
    {
        _animator?.SetTrigger(FormationTrigger);
        _splashParticleSystem?.Play(withChildren: false);
    }

    public virtual void PlayFormationByBolt() => _animator?.SetTrigger(FormationByBoltTrigger);

    public void PlayBoltPreactivate() => _animator?.SetTrigger(BoltComboTrigger);

    /// <summary>Called by the clips in which the piece forms; until then it lies above the board.</summary>
    [AnimationTriggered(IntroState)]
    [AnimationTriggered(FormationTrigger)]
    [AnimationTriggered(FormationByBoltTrigger)]
    public void IntroDoneEventHandler()
    {
        // The field is cleared before the call, so the callback runs once even if several clips
        // report the end, and it may register a new callback without having it erased afterwards.
        Action? callback = _introCallback;
        _introCallback = null;
        callback?.Invoke();
    }
}
