/*
 * Drives the colour bomb, a pooled piece drawn by a skeletal figure instead of sprites. Spawning
 * activates the object and plays the splash; Setup then picks the skin, plays the appearance clip
 * and, when that ends, runs the intro callback and loops the idle clip. From Setup until release
 * or destruction it listens to the settings, so that the skin follows changes to them.
 */
using System.Numerics;
using Engine.Clips;
using Engine.Particles;
using Tilewind.Core.Extensions;
using Tilewind.Core.Pools;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Render.Renderers.Specials;

public sealed class ColorBombRenderer : TileLayerRendererBase, ISpecialTileRenderer, IPoolItem
{
    private const string AppearAnimation = "appearance";
    private const string IdleAnimation = "idle";

    [Authored]
    internal ParticleEffect[] _particleSystems = [];

    [Authored]
    internal ParticleEffect? _splashParticleSystem;

    [Authored]
    internal SkeletonView? _skeletalGraphic;

    private Action? _introCallback;
    private M3Settings? _m3Settings;

    public OrderLayer SortingLayer
    {
        set
        {
            // The figure is layered through the canvas on its own object. Without a figure or
            // canvas, only the particles change layer.
            if (_skeletalGraphic?.SceneObject.Get<UiCanvas>() is { } canvas)
            {
                canvas.OverridesOrder = true;
                canvas.Layer = value;
            }

            foreach (ParticleEffect particles in _particleSystems)
                particles.Layer = value;
        }
    }

    /// <summary>
    /// Call this after OnSpawn, which clears the figure's clips and would cut off the appearance
    /// started here. The old subscription goes first, so repeated calls never leave two handlers or
    /// one on former settings.
    /// </summary>
    public void Setup(M3Settings settings, TileSpeciality speciality)
    {
        StopListening();
        _m3Settings = settings;
        settings.SuperDiscoBallChanged += UpdateSkin;
        UpdateSkin();
        ResetSkeletalAnimation();
        InitSkeleton();
    }

    public void SetAlpha(float alpha)
    {
        foreach (ParticleEffect particles in _particleSystems)
            particles.SetAlpha(alpha);

        if (_skeletalGraphic is not null)
            _skeletalGraphic.Alpha = alpha;
    }

    public void PlayPreactivate()
    {
    }

    public void SetupCallbackOnIntro(Action? callback) => _introCallback = callback;

    public Vector3 GetGlobalScale() => Transform.WorldScale;

    public void PlayFlight()
    {
    }

    public void PlaySwap()
    {
    }

    public void OnInstantiate()
    {
        SceneObject.SetActive(false);
        ResetSkeletalAnimation();
    }

    public void OnSpawn()
    {
        SceneObject.SetActive(true);
        ResetSkeletalAnimation();
        _splashParticleSystem?.Play(withChildren: false);
    }

    /// <summary>
    /// Unsubscribes so that an object waiting in the pool no longer reacts to skin changes; its
    /// next use needs Setup again.
    /// </summary>
    public void OnRelease()
    {
        StopListening();
        SceneObject.SetActive(false);
    }

    public void IntroDoneEventHandler()
    {
        Action? callback = _introCallback;
        _introCallback = null;
        callback?.Invoke();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        StopListening();
    }

    /// <summary>
    /// The settings can't be null here: Setup stores them before the first call, and StopListening
    /// removes this handler before it clears them.
    /// </summary>
    private void UpdateSkin() => _skeletalGraphic?.SetSkin(_m3Settings!.GetDiscoBallSkin());

    private void ResetSkeletalAnimation() => _skeletalGraphic?.ClearClips();

    private void InitSkeleton()
    {
        // Without a figure or a started clip there is no end to wait for, so nothing is attached.
        if (_skeletalGraphic?.Play(AppearAnimation) is not { } appearing)
            return;

        appearing.Completed = _ =>
        {
            IntroDoneEventHandler();
            _skeletalGraphic.Play(IdleAnimation, loops: true);
        };
    }

    /// <summary>
    /// Can be called repeatedly: once the field is null, a further call does nothing. Release and
    /// destruction may therefore both call it.
    /// </summary>
    private void StopListening()
    {
        if (_m3Settings is not null)
            _m3Settings.SuperDiscoBallChanged -= UpdateSkin;

        _m3Settings = null;
    }
}
