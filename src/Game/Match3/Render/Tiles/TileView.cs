/*
 * Shows one tile and is reused for others through a pool. OnInstantiate and Init must run before
 * positions are read, since these need the motion controller and the grid controller. UpdateView
 * turns the tile into layer flags and hands them to the layer stack, while
 * UpdatePositionDependentProperties copies the motion controller's grid position to the transform.
 * At the tile's end, StartAnimateDestroy plays the animations and StartReleaseWhenCan polls until
 * nothing blocks, then releases the view. OnRelease puts the shared state back for the next tile.
 */
using System.Collections;
using System.Numerics;
using Engine.Motion;
using Tilewind.App;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Core.Pools;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Containers;
using Tilewind.Match3.Render.Layers;
using Tilewind.Match3.Render.Layers.Views.Creatures;
using Tilewind.Match3.Render.Layers.Views.Specials;
using Tilewind.Match3.Render.Playback;
using Tilewind.Services.Haptics;
using Tilewind.Ui.Effects.Paths;

namespace Tilewind.Match3.Render.Tiles;

/// <summary>The view of one tile: a pooled object with a stack of layers.</summary>
public sealed class TileView : ActivePoolItem, ITileView, IPositionUpdatable, IFadable, IPoolItem
{
    private const string TileContainerName = "TileContainer_";
    private const string TileContainerInPoolName = "TileContainerInPool";
    private const int NoTile = -1;

    /// <summary>
    /// One of these flags is enough to stop the reaction, whatever other layers the tile has.
    /// </summary>
    private const TileLayerState NonReactingKinds =
        TileLayerState.Sand | TileLayerState.Sheep | TileLayerState.Monkey | TileLayerState.Skunk | TileLayerState.Mole
        | TileLayerState.Squid | TileLayerState.Toad | TileLayerState.Bowling | TileLayerState.Bush | TileLayerState.Soda
        | TileLayerState.MagicHat | TileLayerState.Safe | TileLayerState.IceBar | TileLayerState.DynamiteBox
        | TileLayerState.GiantPinata | TileLayerState.MetalBar | TileLayerState.Shelf | TileLayerState.JellyFish
        | TileLayerState.GoldenScarab | TileLayerState.SlotMachine | TileLayerState.BigMonkey;

    private const TileLayerState KindsWithoutDestroyAnimation =
        TileLayerState.Monkey | TileLayerState.Hen | TileLayerState.Gondola | TileLayerState.BigMonkey;

    private const TileLayerState PowerUpKinds =
        TileLayerState.HorizontalLb | TileLayerState.VerticalLb | TileLayerState.Bomb | TileLayerState.ColorBomb;

    [Authored]
    internal UiRect _layersContainer = null!;

    private readonly TileLayerStack _layers = new();
    private IGridController? _gridController;
    private IFxRenderer? _fxRenderer;
    private RendererContainers? _rendererContainers;
    private IVibrationsWrapper? _vibrations;
    /// <summary>
    /// The authored scale of the layers container, read in OnInstantiate and put back by OnRelease,
    /// as it need not be one.
    /// </summary>
    private Vector3 _defaultScale = Vector3.One;
    /// <summary>
    /// Must follow each move between containers, because MoveToDefaultContainer trusts it to skip a
    /// needless reparenting.
    /// </summary>
    private ContainerType _currentContainer = ContainerType.Tiles;
    /// <summary>
    /// Lets UpdateView build the object's name only when the tile id changes. It does not decide
    /// whether the layers are updated.
    /// </summary>
    private int _shownTileId = NoTile;
    /// <summary>
    /// Stays set from ActivateFadeIn until FadeIn reaches full progress or the view is released.
    /// </summary>
    private FadeInControlPair _fadeInControlPair = FadeInControlPair.Off;
    private Routine? _animateDestroyRoutine;
    private Routine? _releaseRoutine;
    /// <summary>
    /// The executor passed in last. It is kept so that the destroy and release routines can be
    /// stopped later without the caller.
    /// </summary>
    private ICoroutineExecutor? _routineExecutor;
    private Tween? _destroyTween;
    /// <summary>
    /// Blocks the release while the tween that comes before the destroy animation runs.
    /// </summary>
    private bool _playingPreDestroyAnimation;

    /// <summary>Raised once, when the view goes back to its pool.</summary>
    public event Action? OnReleaseEvent;

    /// <summary>The layers that show now.</summary>
    public TileLayerState LayerState { get; private set; }

    /// <summary>True while the effect of two colour bombs moves the view, which must not be released until then.</summary>
    public bool RunningBoltBoltAnimation { get; set; }

    /// <summary>True while the tile is not on the board yet but must keep its view.</summary>
    public bool IsPendingTileCreation { get; set; }

    public TileAnimator Animator { get; private set; } = null!;

    public TileMotionController TileMotionController { get; private set; } = null!;

    ITileAnimator ITileView.Animator => Animator;

    ITileMotionController ITileView.TileMotionController => TileMotionController;

    public Coords Coords => TileMotionController.Coords;

    /// <summary>
    /// Worked out from the motion controller's grid position, not read from the transform, so it
    /// can differ from what is seen during a tween. Init must have run.
    /// </summary>
    public Vector3 LocalPosition => new(_gridController!.ToLocalPosition(TileMotionController.Position), 0);

    public Vector3 GlobalPosition => new(_gridController!.ToWorldPosition(TileMotionController.Position), 0);

    /// <summary>The parent of all layers. Decorative tweens move this instead of the view.</summary>
    public UiRect LocalAnchor => _layersContainer;

    public override void OnInstantiate()
    {
        SceneObject.Name = TileContainerInPoolName;
        base.OnInstantiate();
        TileMotionController = new TileMotionController(this);
        Transform.LocalScale = Vector3.One;
        // Read before anything changes the container, so that OnRelease can restore the authored
        // value.
        _defaultScale = _layersContainer.LocalScale;
        Animator = SceneObject.Get<TileAnimator>()!;
        Animator.Init();
    }

    public void Init(IContext context)
    {
        _fxRenderer = context.Resolve<IFxRenderer>();
        _gridController = context.Resolve<IGridController>();
        _layers.Init(context, _layersContainer);
        _rendererContainers = context.Resolve<RendererContainers>();
        _vibrations = context.Resolve<IVibrationsWrapper>();
        TileMotionController.ApplySettings(context.Resolve<M3Settings>());
    }

    public override void OnSpawn()
    {
        base.OnSpawn();
        _layersContainer.SceneObject.SetActive(true);
    }

    public void Show() => OnSpawn();

    /// <summary>
    /// Calls the base release only, not the override below, so the tile, its layers and the
    /// listeners stay and Show can bring the view back.
    /// </summary>
    public void Hide()
    {
        base.OnRelease();
        _layersContainer.SceneObject.SetActive(false);
    }

    public override void OnRelease()
    {
        // The event is emptied before the call, so a handler that releases the view again is not
        // called twice. Handlers run before the reset and can still read the tile's layers and
        // position.
        Action? released = OnReleaseEvent;
        OnReleaseEvent = null;
        released?.Invoke();

        IsPendingTileCreation = false;
        _fadeInControlPair = FadeInControlPair.Off;
        SceneObject.Name = TileContainerInPoolName;
        _shownTileId = NoTile;
        MoveLayersToBottom();
        SetGlow(false);
        Transform.LocalRotation = Quaternion.Identity;
        Transform.LocalPosition = Vector3.Zero;
        Transform.MoveToBack();
        _destroyTween?.Finish();
        _destroyTween = null;

        // A flight that was cut short must not carry off the next tile.
        Transform.StopTweens();
        // Comes after the tweens are stopped, since a running one could write its own scale over
        // this.
        ResetScale();
        CleanTileMotionController();
        LayerState = TileLayerState.None;
        _layersContainer.AnchoredPosition = Vector2.Zero;
        _layersContainer.LocalScale = _defaultScale;
        _layersContainer.LocalRotation = Quaternion.Identity;
        RemoveFromSortOrder();
        MoveToDefaultContainer();
        // The glow, sorting layer and sort order are reset through the stack above, so it is
        // emptied only after them.
        _layers.Clear();
        Animator.OnRelease();
        Hide();
        // Comes last, so that a destroy routine started by a callback during the reset is stopped
        // too. It also drops the executor.
        StopReleasing();
    }

    public void ReleaseItem()
    {
        // The scene object may be gone by the time the release routine gets here.
        if (!Destroyed)
            SceneObject.Release();
    }

    /// <summary>
    /// The null check covers a call made before OnInstantiate has created the controller.
    /// </summary>
    public void CleanTileMotionController() => TileMotionController?.Clean();

    public void MoveToContainer(ContainerType container)
    {
        _rendererContainers?.ReparantTo(this, container);
        _currentContainer = container;
    }

    public void MoveToDefaultContainer()
    {
        if (_currentContainer != ContainerType.Tiles)
            MoveToContainer(ContainerType.Tiles);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        CleanTileMotionController();

        // A view that is hidden before its tile goes still has to return to its pool, so the release goes on.
        StopDestroying();
    }

    /// <summary>Whether the tile trembles when something next to it bursts.</summary>
    public bool CanTileHaveAnimatedReactions => (LayerState & NonReactingKinds) == 0;

    public bool CanTileHaveDestroyAnimation => (LayerState & KindsWithoutDestroyAnimation) == 0;

    public bool HasPowerUpLayers => (LayerState & PowerUpKinds) != 0;

    /// <summary>
    /// The layers are touched only when the flags differ or force is set, so a change that leaves
    /// the flags alone needs force. The early return leaves the sibling index as it was, too.
    /// </summary>
    public void UpdateView(Cell? cell, Tile tile, Coords coords, bool force, bool isVisible, bool isReveal = false)
    {
        if (_shownTileId != tile.Id)
        {
            _shownTileId = tile.Id;
            SceneObject.Name = $"{TileContainerName}{tile.Id}";
        }

        TileLayerState layerState = tile.TileToLayerState();
        if (!force && layerState == LayerState)
            return;

        _layers.OnLayerStateChange(layerState, cell, tile, coords, isVisible);
        LayerState = layerState;
        // Orders siblings by row and then by column, so X 3, Y 2 gives 23. The step of 10 keeps
        // rows apart for columns 0 to 9. Tiles out of the grid keep their index.
        if (!coords.Equals(Coords.OutOfGrid))
            Transform.SiblingIndex = (coords.Y * 10) + coords.X;
    }

    /// <summary>
    /// Index 0 can be a real skin as well as the fallback, so callers must look at the returned
    /// value.
    /// </summary>
    public bool TryGetTileViewSkinIndex(out int skinIndex)
    {
        var skin = _layers.First<ITileLayerViewSkin>();
        skinIndex = skin?.SkinIndex ?? 0;
        return skin is not null;
    }

    public bool TryGetFxSpawnOffset(out Vector2 offset)
    {
        var spawner = _layers.First<ITileLayerEffectSpawnOffset>();
        offset = spawner?.FxSpawnOffset ?? Vector2.Zero;
        return spawner is not null;
    }

    /// <summary>Returns the special tile's global scale, or zero if the view has none.</summary>
    public Vector3 GetSpecialRendererGlobalScale() =>
        _layers.First<SpecialTileLayerView>()?.SpecialRendererGlobalScale ?? Vector3.Zero;

    /// <summary>Whether any layer of the tile can be seen.</summary>
    public bool IsVisible => _layersContainer.SceneObject.ActiveInHierarchy && Transform.LocalScale.X > 0 && _layers.IsVisible;

    public void UpdateCounters(Cell cell) => _layers.UpdateCounters(cell);

    public void SetAlpha(float alpha) => _layers.SetAlpha(alpha);

    public void SetGlow(bool isOn) => _layers.SetGlow(isOn);

    public void AddToSortOrder(int increment) => _layers.AddToSortOrder(increment);

    public void RemoveFromSortOrder() => _layers.RemoveFromSortOrder();

    public void MoveLayersOnTop() => _layers.SetSortingLayer(OrderLayer.Overlay);

    public void MoveLayersToBottom() => _layers.SetSortingLayer(OrderLayer.Default);

    public void MoveToBoostFormationContainerForIntro()
    {
        // Without a special layer nothing would call back to end the intro, and the view would
        // stay in the forming container.
        if (_layers.First<SpecialTileLayerView>() is not { } special)
            return;

        special.SetIntroCallback(MoveToDefaultContainer);
        MoveToContainer(ContainerType.FormingBoosts);
    }

    /// <summary>Whether the tile has just come in and grows as it falls.</summary>
    public bool FadeInModeActive =>
        _fadeInControlPair.FadeInEndY > 0 && TileMotionController.Mode == TileTransformMode.FreeFall;

    public void UpdatePositionDependentProperties()
    {
        // In ZeroGravity mode the transform, the layers and the fade are left alone, so whoever
        // moves the view then is not overruled.
        if (TileMotionController.Mode == TileTransformMode.ZeroGravity || _gridController is null)
            return;

        Transform.LocalPosition = LocalPosition;
        // Each position update puts the glow out, so it must be turned on again after this call if
        // it is to stay.
        SetGlow(false);
        foreach (ITileLayerView view in _layers.Views)
            view.OnCoordsChanged(TileMotionController.Position);

        // Also at rest: a fade that is left over would hide the tile when it next falls through these rows.
        if (_fadeInControlPair.FadeInEndY > 0)
            FadeIn();
    }

    public void ResetScale() => Transform.LocalScale = Vector3.One;

    /// <summary>
    /// Hides the tile at once. It then grows only through position updates, and these need endY
    /// above 0, or the tile stays at scale zero.
    /// </summary>
    public void ActivateFadeIn(float startY, float endY)
    {
        _fadeInControlPair = new FadeInControlPair(startY, endY);
        ShowPartly(0);
    }

    /// <summary>Keeps the tile unseen for <paramref name="delay"/> seconds, and then lets it grow and become opaque.</summary>
    public Tween FadeInAfter(float delay, float duration)
    {
        ShowPartly(0);
        return Tweens.Value(0, 1, duration, ShowPartly, Transform).After(delay);
    }

    /// <summary>
    /// A path with points wins over from and to, which serve only the straight move. Without a
    /// curve the easing is InOutCubic. An exception in the callback is logged and goes no further.
    /// </summary>
    public Tween TweenLocalPosition(
        Coords from,
        Coords to,
        float duration,
        List<Vector3>? path,
        Curve? curve,
        Action? callback)
    {
        // Brings the glow, layers and fade up to date first. For a straight move, the position set
        // here is then replaced by that of from.
        UpdatePositionDependentProperties();
        Tween tween;
        if (path is { Count: > 0 })
        {
            tween = Transform.LocalMoveAlong(path, duration);
        }
        else
        {
            Transform.LocalPosition = new Vector3(_gridController!.ToLocalPosition(from), 0);
            tween = Transform.LocalMoveTo(new Vector3(_gridController.ToLocalPosition(to), 0), duration);
        }

        _ = curve is null ? tween.WithEase(Ease.InOutCubic) : tween.WithEase(curve);
        return tween.WhenStopped(() => Call(callback));
    }

    public Tween TweenAddRotation(float degrees, float duration) =>
        Transform.TurnBy(degrees, duration).WithEase(Ease.InOutCubic);

    public Tween ShrinkScaleTo(float duration, float targetScale, Curve curve) =>
        Transform.ScaleTo(targetScale, duration).WithEase(curve);

    public void SpawnFromPosition(Vector3 endPosition, float duration, FollowingTransform? pathToFollow, float trailLifeTime)
    {
        void Follow()
        {
            // The followed object can vanish during the flight, and the tile then stays where it
            // was last put.
            if (pathToFollow?.Transform.OrNull() is { } point)
                Transform.Position = point.Position;
        }

        pathToFollow?.Start(duration);
        // Puts the tile on the path before the trail is spawned, so the trail does not begin at
        // the old place.
        Follow();
        _fxRenderer!.SpawnBoosterTrail(Transform, trailLifeTime);
        // The tweened value is ignored: the tween only calls Follow during the flight and marks
        // its end. Without a path the tile waits in place for the duration and then jumps to
        // endPosition.
        Tweens.Value(0, 1, duration, _ => Follow(), Transform).WhenDone(() =>
        {
            pathToFollow?.Finish();
            Transform.LocalPosition = endPosition;
        });
    }

    public void FadeInAppear(float startScale, float duration, float alphaFadeTime, Curve scaleCurve)
    {
        // Alpha and scale are set before OnSpawn turns the layers on, or the tile could flash at
        // full size.
        SetAlpha(0);
        Transform.LocalScale = new Vector3(startScale);
        OnSpawn();
        Tweens.Value(0, 1, alphaFadeTime, SetAlpha, Transform).WithEase(Ease.OutCubic);
        // Growth and opacity have their own durations. The end of the growth, not of the fade,
        // lowers the layers and sets off the explosion and the haptic.
        Transform.ScaleTo(1, duration)
            .WithEase(scaleCurve)
            .WhenStarted(MoveLayersOnTop)
            .WhenDone(() =>
            {
                MoveLayersToBottom();
                _fxRenderer!.SpawnBoostRevealExplosion(Coords);
                _vibrations?.PlayHaptic(ImpactPreset.MediumImpact, allowMultiple: false);
            });
    }

    public void CustomAnimatedAppear() => AnimateLayerViews(TileLayerViewAnims.CustomAppear);

    public void TriggerTapFeedbackAnimation() => AnimateLayerViews(TileLayerViewAnims.TapFeedback);

    public void TriggerPreviewAnimation() => AnimateLayerViews(TileLayerViewAnims.Preview);

    public void TriggerSwapAnimation() => AnimateLayerViews(TileLayerViewAnims.Swap);

    public void TriggerBoltComboAnimation() => AnimateLayerViews(TileLayerViewAnims.BoltCombo);

    public void TriggerFormationIntroAnimation() => AnimateLayerViews(TileLayerViewAnims.FormationIntro);

    public void AnimateLayerViews(Coords coords, TileLayerViewAnims animation, TileLayerViewAnimParams parameters)
    {
        foreach (ITileLayerView view in _layers.Views)
            view.Animate(coords, animation, parameters);
    }

    /// <summary>
    /// When it returns false, onDone is not called, so the caller must go on by itself.
    /// </summary>
    public bool TriggerSkunkHitTileAtPos(Coords target, Action onDone)
    {
        if (_layers.First<SkunkLayerView>() is not { } skunk)
            return false;

        skunk.PlayHitTileAtPos(Coords, target, onDone);
        return true;
    }

    public void TriggerShelfItemShake() => _layers.First<IShelfLayerView>()?.PlayShake();

    public void TriggerGondolaMovement(GondolaRide ride, Action onDone)
    {
        if (_layers.First<IGondolaLayerView>() is not { } gondola)
        {
            // Unlike TriggerSkunkHitTileAtPos, this reports the end at once when the layer is
            // missing, so a caller waiting for onDone does not hang.
            onDone();
            return;
        }

        // Puts the transform on its current grid position before the gondola layer takes it over
        // for the ride.
        UpdatePositionDependentProperties();
        List<Vector3> positions = [.. ride.Path.Select(coords => new Vector3(_gridController!.ToLocalPosition(coords), 0))];
        gondola.UpdateGondolaMovement(Transform, positions, ride, onDone);
    }

    public void ShakeWithSiblings() => _layers.Views.FirstOrDefault()?.ShakeWithSiblings(onDone: null);

    /// <summary>Plays the tile's end, after another animation if there is one.</summary>
    public void StartAnimateDestroy(
        Coords coords,
        TileLayerViewAnimParams parameters,
        ICoroutineExecutor routineExecutor,
        Tween? preDestroyTween,
        Action? onPreDestroyed)
    {
        _routineExecutor = routineExecutor;
        if (preDestroyTween is null)
        {
            StartDestroy(coords, parameters, routineExecutor);
            return;
        }

        // Kept so that OnRelease can finish a tween that is still running when the view goes back.
        _destroyTween = preDestroyTween;
        _playingPreDestroyAnimation = true;
        preDestroyTween.WhenStopped(() =>
        {
            // Forgotten before the callback runs, so a release made from within onPreDestroyed
            // does not finish this tween again.
            _destroyTween = null;
            onPreDestroyed?.Invoke();
            // The destroy animation starts in this same call, so the release routine finds no gap
            // between the two. With SkipDestroy the view is free from here, unless something else
            // blocks it.
            _playingPreDestroyAnimation = false;
            if (!parameters.HasFlag(TileLayerViewAnimParams.SkipDestroy))
                StartDestroy(coords, parameters, routineExecutor);
        });
    }

    /// <summary>Gives the view back to its pool once nothing plays on it.</summary>
    public void StartReleaseWhenCan(ICoroutineExecutor routineExecutor)
    {
        _routineExecutor = routineExecutor;
        // Stops an earlier wait, so that a second request does not leave two routines releasing
        // the same view.
        routineExecutor.StopCoroutine(_releaseRoutine);
        _releaseRoutine = routineExecutor.StartCoroutine(ReleaseWhenCan());
    }

    /// <summary>
    /// One reason is enough to block. The last two cover what StartDestroy sets off: the animator's
    /// destroy state and the layers' own animations.
    /// </summary>
    public bool ReleaseProcessBlocked() =>
        _playingPreDestroyAnimation
        || RunningBoltBoltAnimation
        || Animator.IsAnyPlaying(StateType.Destroy)
        || _layers.IsPlaying;

    /// <summary>Grows and becomes opaque with the height.</summary>
    private void FadeIn()
    {
        float way = TileMotionController.Position.Y - _fadeInControlPair.FadeInStartY;
        // With FadeInStartY 10, Delta -2 and Y 9, way is -1 and progress 0.5. The clamp keeps a
        // tile that has not reached the start at 0.
        float progress = Math.Clamp(way / _fadeInControlPair.Delta, 0, 1);
        if (progress >= 1)
            _fadeInControlPair = FadeInControlPair.Off;

        ShowPartly(progress);
    }

    private void ShowPartly(float progress)
    {
        Transform.LocalScale = new Vector3(progress);
        SetAlpha(progress);
    }

    private static void Call(Action? callback)
    {
        // Keeps a failing callback from throwing into the tween code that calls it.
        try
        {
            callback?.Invoke();
        }
        catch (Exception failure)
        {
            QzvDebug.LogError(
                LogCat.General,
                $"Exception in TweenLocalPosition: {failure.Message} Stack: {failure.StackTrace}");
        }
    }

    private void AnimateLayerViews(TileLayerViewAnims animation) =>
        AnimateLayerViews(Coords, animation, TileLayerViewAnimParams.None);

    private void StartDestroy(Coords coords, TileLayerViewAnimParams parameters, ICoroutineExecutor routineExecutor)
    {
        AnimateLayerViews(coords, TileLayerViewAnims.Destroy, parameters);
        _animateDestroyRoutine = routineExecutor.StartCoroutine(Animator.AnimateDestroy());
    }

    private IEnumerator ReleaseWhenCan()
    {
        bool isBlocked;
        do
        {
            // An inactive view counts as free, since animations on a hidden object might never
            // end. The check comes before the yield, so the release is at least one frame after
            // the request, even if nothing blocks.
            isBlocked = SceneObject.ActiveInHierarchy && ReleaseProcessBlocked();
            yield return null;
        }
        while (isBlocked);

        // Cleared first, because ReleaseItem can lead to StopReleasing, which would otherwise try
        // to stop the routine it is running in.
        _releaseRoutine = null;
        ReleaseItem();
    }

    private void StopReleasing()
    {
        // Needs the executor, so it must run before that field is cleared.
        StopDestroying();
        _routineExecutor?.StopCoroutine(_releaseRoutine);
        _releaseRoutine = null;
        _routineExecutor = null;
    }

    /// <summary>
    /// Stops the routine and lifts the block, but leaves the pre-destroy tween running.
    /// </summary>
    private void StopDestroying()
    {
        _routineExecutor?.StopCoroutine(_animateDestroyRoutine);
        _animateDestroyRoutine = null;
        _playingPreDestroyAnimation = false;
    }
}
