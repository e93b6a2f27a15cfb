/*
 * Shows one layer of a tile with a pooled object and takes care of that object's life.
 * InitializeByContext must come first; Apply then takes an object from the pool and places it,
 * Update configures and activates it, and UnApply starts a coroutine that gives it back once a
 * shake has ended. Subclasses add their own renderers through the OnInstantiateView, ShowRenderer
 * and HideRenderer hooks. Opacity, order, glow and shake work on the drawables and transform
 * gathered in Apply, and these are dropped again on release.
 */
using System.Collections;
using System.Numerics;
using Engine.Clips;
using Engine.Motion;
using Engine.Particles;
using Tilewind.App;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Core.Extensions;
using Tilewind.Core.Pools;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Containers;
using Tilewind.Match3.Render.Layers.Views.Creatures;
using Tilewind.Match3.Render.Renderers;
using Tilewind.Match3.Render.Resources;

namespace Tilewind.Match3.Render.Layers;

/// <summary>Draws one layer of one tile with an object from the layer's pool.</summary>
public abstract class TileLayerViewBase(ITileLayer layer) : ITileLayerView, IContextInitializable
{
    /// <summary>The tag of the sprite that shows the level's goal.</summary>
    public const string TargetLayerTag = "TargetSprite";

    private const string GlowEffect = "lighten";

    /// <summary>
    /// Used when an object is taken from the pool; Update configures with the layer passed to it.
    /// </summary>
    private readonly ITileLayer _layer = layer;

    // The renderer is hidden because the tile was out of sight when the view was applied.
    private bool _isHiddenState;
    /// <summary>
    /// All views of the same tile, given by Apply and used to shake them together. Null after
    /// release, which turns ShakeWithSiblings into a no-op.
    /// </summary>
    private IReadOnlyList<ITileLayerView>? _allLayerViews;
    private UiRect? _transform;
    /// <summary>
    /// In cells, at least 1 by 1. MiddleFrom uses half of what exceeds one cell: a 2 by 2 tile
    /// shifts effects by (0.5, 0.5), a single cell by nothing.
    /// </summary>
    private Vector2 _size = Vector2.One;
    private RendererContainers? _rendererContainers;
    private SceneObject? _instance;
    private ICoroutineExecutor? _routineExecutor;
    /// <summary>
    /// True once Update has activated the current object, so that happens once per object.
    /// </summary>
    private bool _enabled;

    // The object's drawables, with the main sprite first.
    private readonly List<Drawable> _drawables = [];
    /// <summary>
    /// Kept apart from the drawables because a canvas has a layer and order of its own, which some
    /// drawables follow.
    /// </summary>
    private readonly List<DrawRoot> _canvases = [];

    private bool _glow;
    private Tween? _glowTweener;
    private TweenChain? _shakeTween;
    private bool _isShaking;

    public TileLayerState State { get; } = layer.State;

    /// <summary>
    /// Set at the end of Apply. It stays true after UnApply for as long as the routine waits for a
    /// shake.
    /// </summary>
    public bool Applied { get; private set; }

    /// <summary>
    /// Set by PlayBlocking and cleared by the animation's callback, or on release if the callback
    /// has not come.
    /// </summary>
    public bool IsPlayingLayerViewAnimation { get; protected set; }

    protected IGridController? GridController { get; private set; }

    /// <summary>
    /// Null until InitializeByContext has run, despite the type; the same goes for the services
    /// below.
    /// </summary>
    protected TilesResources TilesResources { get; private set; } = null!;

    protected TileResourceSelector TileResourceSelector { get; private set; } = null!;

    protected M3Settings M3Settings { get; private set; } = null!;

    protected IFxRenderer FxRenderer { get; private set; } = null!;

    /// <summary>The layer's animator, if it has one. It is reset when the tile loses the layer.</summary>
    protected Animator? Animator { get; set; }

    /// <summary>The layer's opacity; 0 while nothing is drawn.</summary>
    public virtual float Alpha
    {
        get => _drawables.Count > 0 ? _drawables[0].Alpha : 0;
        set
        {
            foreach (Drawable drawable in _drawables)
                drawable.Alpha = value;
        }
    }

    public virtual OrderLayer SortingLayer
    {
        get => _drawables.Count > 0 ? _drawables[0].Layer : OrderLayer.Default;
        set
        {
            foreach (Drawable drawable in _drawables)
            {
                if (!drawable.FollowsCanvasOrder)
                    drawable.Layer = value;
            }

            foreach (DrawRoot canvas in _canvases)
                canvas.Layer = value;
        }
    }

    public bool Glow
    {
        get => _glow;
        set
        {
            if (_glow == value)
                return;

            _glow = value;
            if (_drawables.Count == 0)
                return;

            _glowTweener?.Stop();
            _glowTweener = SetGlow(value);
        }
    }

    public virtual void InitializeByContext(IContext context)
    {
        // The selector serves as the mark of the first call. Later calls keep these five services
        // and renew only the two below.
        if (TileResourceSelector is null)
        {
            TilesResources = context.Resolve<TilesResources>();
            TileResourceSelector = context.Resolve<TileResourceSelector>();
            M3Settings = context.Resolve<M3Settings>();
            FxRenderer = context.Resolve<IFxRenderer>();
            GridController = context.Resolve<IGridController>();
        }

        _rendererContainers = context.Resolve<RendererContainers>();
        _routineExecutor = context.Resolve<ICoroutineExecutor>();
    }

    public virtual void Apply(
        Tile tile,
        Coords coords,
        UiRect container,
        IReadOnlyList<ITileLayerView> viewsList,
        bool isVisible)
    {
        // Runs before the check of Applied, so a repeated Apply still updates the size. A value of
        // 0 counts as one cell: 2 and 0 give 2 by 1.
        _size = new Vector2(Math.Max(tile.GetParam(TileParamEnum.SizeX), 1), Math.Max(tile.GetParam(TileParamEnum.SizeY), 1));
        // Must come before the check of Applied, because it also reveals a view that is already
        // applied, and before InstantiateView, which reads the hidden state it sets.
        ProcessRendererVisibilityOnApplyStarted(isVisible);
        if (Applied)
            return;

        _instance ??= InstantiateView(tile, _layer);
        // The pooled object must have a UiRect as its transform, or the cast throws.
        _transform = (UiRect)_instance.Transform;
        _allLayerViews = viewsList;
        _transform.SetParent(container, keepWorldPlace: false);
        _transform.AnchoredPosition = Vector2.Zero;
        _transform.SetSize(TilesResources.TileSize);
        // Must come before the lines below: the count and Alpha both work on the lists that this
        // fills.
        CollectDrawables(_instance);
        if (_drawables.Count > 0)
        {
            _transform.LocalScale = TilesResources.TileLayerSpriteRescale;
            if (isVisible)
                Alpha = 1;
        }

        Applied = true;
    }

    public void Update(Tile tile, ITileLayer layer, int siblingIndex)
    {
        // Nothing to do before Apply or after release.
        if (_instance is null || _transform is null)
            return;

        _transform.SiblingIndex = siblingIndex;
        // Configured before it is activated, so the object does not appear with settings from an
        // earlier use.
        layer.ConfigurateRenderer(tile, _transform);
        if (_enabled)
            return;

        _instance.SetActive(true);
        _enabled = true;
    }

    public virtual void Animate(Coords coords, TileLayerViewAnims anim, TileLayerViewAnimParams animParams)
    {
    }

    public virtual void OnCoordsChanged(Vector2 position)
    {
    }

    public virtual void AfterApply()
    {
    }

    public virtual void UnApply()
    {
        // Only starts the release, which may take several frames. Does nothing for a view that is
        // not applied or when the executor is gone.
        if (Applied && _routineExecutor.IsAlive())
            _routineExecutor.StartCoroutine(UnApplyRoutine());
    }

    /// <summary>Runs once for each object that the view gets, before the tile is shown on it.</summary>
    protected virtual void OnInstantiateView(SceneObject instance, ITileLayer layer, Vector2 cellSize)
    {
    }

    /// <summary>
    /// Follows OnInstantiateView for the same object, and also gets the tile.
    /// </summary>
    protected virtual void OnInstantiateViewUpdated(SceneObject instance, Tile tile, Vector2 cellSize)
    {
    }

    /// <summary>
    /// Called for a new object of a visible tile, and later when a hidden tile comes into sight.
    /// </summary>
    protected virtual void ShowRenderer()
    {
    }

    protected virtual void HideRenderer()
    {
    }

    /// <summary>
    /// A subclass that relies on this must override it; the base only logs an error and returns
    /// null.
    /// </summary>
    protected virtual Component? GetRenderer()
    {
        QzvDebug.LogError(LogCat.General, $"Not implemented for {GetType().Name}");
        return null;
    }

    /// <summary>Finds the renderer on the object or below it and gives it the cell size; null when its art is missing.</summary>
    protected static TRenderer? FindRenderer<TRenderer>(SceneObject instance, Vector2 cellSize, bool inChildren = false)
        where TRenderer : class
    {
        TRenderer? renderer = inChildren ? instance.GetInChildren<TRenderer>(includeInactive: true) : instance.Get<TRenderer>();
        // Other renderer types have no cell size to set, and a missing renderer fails this test as
        // well.
        if (renderer is TileLayerRendererBase sized)
            sized.CellSize = cellSize;

        return renderer;
    }

    /// <summary>Plays the tap feedback or the help panel's preview.</summary>
    protected void PlayTapOrPreview(TileLayerRendererBase? renderer, TileLayerViewAnims anim)
    {
        if (anim == TileLayerViewAnims.TapFeedback)
            renderer?.PlayTapFeedback(this);
        else if (anim == TileLayerViewAnims.Preview)
            renderer?.PlayPreview();
    }

    /// <summary>The middle of all cells that the tile covers from its main cell on, where its effects belong.</summary>
    protected Vector2 MiddleFrom(Coords mainCell) => mainCell.ToEngineVector2() + ((_size - Vector2.One) / 2);

    /// <summary>Keeps the tile's view from being released until the animation calls back.</summary>
    protected void PlayBlocking(Action<Action>? play)
    {
        if (play is null)
            return;

        // Set before play runs: an animation that calls back at once would otherwise clear the
        // flag first and leave it true for good.
        IsPlayingLayerViewAnimation = true;
        play(() => IsPlayingLayerViewAnimation = false);
    }

    /// <summary>
    /// Needs the containers from InitializeByContext. The hooks run before the visibility step, so
    /// a renderer that a subclass finds in them is there when ShowRenderer or HideRenderer is
    /// called.
    /// </summary>
    private SceneObject InstantiateView(Tile tile, ITileLayer layer)
    {
        SceneObject instance = _rendererContainers!.GetLayersPool(State).Spawn()!;
        Vector2 cellSize = TilesResources.CellSize;
        OnInstantiateView(instance, layer, cellSize);
        OnInstantiateViewUpdated(instance, tile, cellSize);
        ProcessRendererVisibilityOnInstantiateView();
        return instance;
    }

    private void ProcessRendererVisibilityOnInstantiateView()
    {
        if (_isHiddenState)
            HideRenderer();
        else
            ShowRenderer();
    }

    /// <summary>Reveals a hidden layer together with its tile.</summary>
    private void ProcessRendererVisibilityOnApplyStarted(bool isVisible)
    {
        // A view not yet applied only notes whether it is hidden, and InstantiateView acts on
        // that. An applied view can only go from hidden to shown here; isVisible false does not
        // hide it again.
        if (!Applied)
        {
            _isHiddenState = !isVisible;
        }
        else if (_isHiddenState && isVisible)
        {
            _isHiddenState = false;
            ShowRenderer();
        }
    }

    private IEnumerator UnApplyRoutine()
    {
        // Waits frame by frame, because the shake still moves this transform. Also stops waiting
        // if the object is destroyed.
        while (_isShaking && _instance.IsAlive())
            yield return null;

        // A second UnApply during the wait starts a second routine, which finds no object here and
        // ends, so the object is released once.
        if (_instance is not { } instance)
            yield break;

        Applied = false;
        _enabled = false;
        IsPlayingLayerViewAnimation = false;
        if (_transform is { } place)
        {
            // A shake that was cut short can leave an offset or a tilt, which the object would
            // carry to its next user.
            place.LocalPosition = Vector3.Zero;
            place.LocalRotation = Quaternion.Identity;
        }

        _transform = null;
        // The fields are emptied before Release, which uses the local variable, so the view no
        // longer refers to an object that is back in the pool.
        _instance = null;
        _drawables.Clear();
        _canvases.Clear();
        _allLayerViews = null;
        instance.Release();
        if (Animator is not { } animator)
            yield break;

        // Puts the animator back to its starting state for the object's next use. The field is
        // then cleared, so a subclass has to set it again for each new object.
        animator.ResetAllParameters();
        animator.PlayMain();
        animator.Speed = 1;
        Animator = null;
    }

    public virtual void AddToSortOrder(int increment)
    {
        foreach (Drawable drawable in _drawables)
        {
            // Skipped because its canvas is shifted below, and the increment should count once.
            if (!drawable.FollowsCanvasOrder)
                drawable.Order += increment;
        }

        foreach (DrawRoot canvas in _canvases)
            canvas.Order += increment;
    }

    /// <summary>
    /// Undoes AddToSortOrder with the same number: adding 5 and removing 5 restores the order.
    /// </summary>
    public virtual void RemoveFromSortOrder(int decrement) => AddToSortOrder(-decrement);

    /// <summary>Collects the drawables that always show; particles control their own visibility.</summary>
    private void CollectDrawables(SceneObject instance)
    {
        // The lists are reused for each object, so what belonged to the last one has to go first.
        _drawables.Clear();
        _canvases.Clear();
        // Inactive children count too, because Apply collects before Update activates the object.
        foreach (Drawable drawable in instance.GetAllInChildren<Drawable>(includeInactive: true))
        {
            if (drawable is not ParticleEffect)
                _drawables.Add(drawable);
        }

        instance.CollectInChildren(_canvases, includeInactive: true);
    }

    public void ShakeWithSiblings(Action? onDone)
    {
        // Returns without calling onDone when the view has no siblings list, or when none of the
        // views can shake.
        if (_allLayerViews is not { } views)
            return;

        List<TileLayerViewBase> shaken = [.. views.OfType<TileLayerViewBase>().Where(CanShake)];
        if (shaken.Count == 0)
            return;

        // Marks the views before the earlier chain is finished, so a shake requested from its
        // callback leaves them out.
        foreach (TileLayerViewBase view in shaken)
            view._isShaking = true;

        _shakeTween?.Finish();
        TweenChain chain = Tweens.Chain();
        (ShakeSettings position, ShakeSettings rotation) = M3Settings.TileShakeSettings;
        foreach (TileLayerViewBase view in shaken)
        {
            // CanShake has let through only views that have a transform.
            UiRect place = view._transform!;
            chain.With(place.ShakePosition(position.Duration, new Vector3(position.Amplitude), HowToShake(position)));
            chain.With(place.ShakeAngle(rotation.Duration, rotation.Amplitude, HowToShake(rotation)));
        }

        _shakeTween = chain;

        // Runs however the shake ends, because others wait for it.
        chain.WhenStopped(() =>
        {
            foreach (TileLayerViewBase view in shaken)
                view._isShaking = false;

            // Clears the field only if it still holds this chain, and not a newer one.
            if (ReferenceEquals(_shakeTween, chain))
                _shakeTween = null;

            onDone?.Invoke();
        });
    }

    /// <summary>Starts or ends the glow, and returns its tween; null when nothing can glow.</summary>
    protected virtual Tween? SetGlow(bool isOn)
    {
        float dark = M3Settings.GlowMinValue;
        string parameter = M3Settings.GlowParam;

        // CanGlow accepts drawables that already have the glow effect, so switching off finds
        // those that were lit before.
        Drawable[] lit = [.. _drawables.Where(CanGlow)];
        if (lit.Length == 0)
            return null;

        // All lit drawables share one effect, so a single tween changes them together. An effect
        // still in place is kept with its current value; a new one starts dark.
        DrawEffect effect = lit[0].Effect is { Name: GlowEffect } known
            ? known
            : new DrawEffect(GlowEffect) { [parameter] = new Vector4(dark, 0, 0, 0) };
        foreach (Drawable drawable in lit)
            drawable.Effect = effect;

        return Tweens
            .Change(
                () => effect[parameter].X,
                value => effect[parameter] = new Vector4(value, 0, 0, 0),
                isOn ? M3Settings.GlowMaxValue : dark,
                M3Settings.GlowInOutDuration,
                lit[0])
            .WhenDone(() =>
            {
                // Remove the effect once the glow is off, because pictures without an effect are drawn in one batch.
                foreach (Drawable drawable in lit)
                    drawable.Effect = isOn ? effect : null;
            });
    }

    /// <summary>Whether a drawable takes part in the glow: backlights and drawables with their own effect don't.</summary>
    private static bool CanGlow(Drawable drawable) =>
        drawable is not UiText
        && drawable.Style != DrawStyle.Additive
        && (drawable.Effect is null || drawable.Effect.Name == GlowEffect);

    /// <summary>
    /// Animal views stay out of the shared shake, and so do views that are already shaking or have
    /// no object.
    /// </summary>
    private static bool CanShake(TileLayerViewBase view) =>
        view is { _transform: not null, _isShaking: false } and not AnimalLayerView;

    /// <summary>
    /// Frequency and spread differ between position and rotation; snapping and fading are the same
    /// for both.
    /// </summary>
    private Shake HowToShake(ShakeSettings settings) =>
        new(settings.Frequency, settings.VectorAngleSpread, M3Settings.Snapping, M3Settings.FadeOut);
}
