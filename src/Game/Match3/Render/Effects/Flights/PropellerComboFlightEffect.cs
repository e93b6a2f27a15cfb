/*
 * Shows a propeller and its partner as one pooled effect, from the spin to the hit. LaunchRotation
 * seats the two pieces in the left and right holders, swings the holders by curves and sorts their
 * layers each frame. LaunchFlight then moves the whole effect to the target, circling first if the
 * expected tile is not there yet, while the swing goes on. The flight ends by releasing the
 * effect, and OnRelease stops the tweens and the routine, hides the pieces and calls the stored
 * callback. LaunchRotation must come first, since it sets the renderers and makes InUse true.
 */
using System.Collections;
using System.Numerics;
using Engine.Clips;
using Engine.Motion;
using Tilewind.App.Logging;
using Tilewind.Core.Extensions;
using Tilewind.Core.Pools;
using Tilewind.Core.Routines;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Renderers.Specials;

namespace Tilewind.Match3.Render.Effects.Flights;

/// <summary>A propeller and its partner spin about each other, then fly off together.</summary>
public sealed class PropellerComboFlightEffect : ActivePoolItem
{
    private const string RotationIntro = "RotationIntro";

    /// <summary>
    /// Together with LapSeconds this limits the circling to about three fifths of a lap: 3 of 5
    /// seconds.
    /// </summary>
    private const float LongestHoverSeconds = 3;
    private const float LapSeconds = 5;

    [Authored]
    internal Transform _propellerTransform = null!;

    [Authored]
    internal Transform _bombTransform = null!;

    [Authored]
    internal Transform _rowBreakerTransform = null!;

    [Authored]
    internal Transform _columnBreakerTransform = null!;

    [Authored]
    internal PropellerLayerRenderer _propellerLayerRenderer = null!;

    [Authored]
    internal BombRenderer _bombRenderer = null!;

    [Authored]
    internal LineBreakerRenderer _rowBreakerRenderer = null!;

    [Authored]
    internal LineBreakerRenderer _columnBreakerRenderer = null!;

    [Authored]
    internal Transform _leftHolder = null!;

    [Authored]
    internal Transform _rightHolder = null!;

    /// <summary>Rotates the axis along which the two pieces swing.</summary>
    [Authored]
    internal Transform _hinge = null!;

    [Authored]
    internal List<Transform> _transformsToResetOnLaunch = [];

    [Authored]
    internal Animator? _animator;

    /// <summary>
    /// The pieces that are pool items themselves. They are not in the pool on their own, so this
    /// effect passes the pool's calls on to them.
    /// </summary>
    private readonly Dictionary<Transform, IPoolItem> _transformToPool = [];
    /// <summary>
    /// Whatever must end with the release: swings, delays, the circling and the flight. A tween
    /// that is left out would go on moving an effect that is back in the pool.
    /// </summary>
    private readonly List<Tween> _tweens = [];
    /// <summary>
    /// The two pieces of the current combination. It also carries InUse, so it must be empty
    /// whenever the effect is not in use.
    /// </summary>
    private Transform[] _transformsToRelease = [];
    private ISpecialTileRenderer? _leftRenderer;
    private ISpecialTileRenderer? _rightRenderer;
    /// <summary>
    /// Reports the hit. LaunchFlight sets it and OnRelease clears it, so null after a wait means
    /// that the effect was released in the meantime.
    /// </summary>
    private Action? _callback;
    private Routine? _routine;

    /// <summary>False from its release to its next use.</summary>
    public bool InUse => _transformsToRelease.Length > 0;

    public Transform[] AllTransforms => [_propellerTransform, _bombTransform, _rowBreakerTransform, _columnBreakerTransform];

    public override void OnInstantiate()
    {
        base.OnInstantiate();
        foreach (Transform piece in AllTransforms)
        {
            // A piece with a pool item of its own is prepared through it and remembered for Show
            // and Hide; a plain one is just switched off.
            if (piece.SceneObject.Get<IPoolItem>() is { } item)
            {
                item.OnInstantiate();
                _transformToPool[piece] = item;
            }
            else
            {
                piece.SceneObject.SetActive(false);
            }
        }
    }

    public override void OnRelease()
    {
        if (Destroyed)
            return;

        // Puts the layers back before the renderers are forgotten, as SortHolders may have left
        // one of them on the overlay.
        SetLayer(_leftRenderer, OrderLayer.Default);
        SetLayer(_rightRenderer, OrderLayer.Default);
        _leftRenderer = null;
        _rightRenderer = null;
        _animator?.PlayMain();
        _propellerLayerRenderer.ResetSkeleton();
        foreach (Transform piece in AllTransforms)
            piece.LocalPosition = Vector3.Zero;

        Array.ForEach(_transformsToRelease, Hide);
        _transformsToRelease = [];
        ResetPlace(_leftHolder);
        ResetPlace(_rightHolder);
        Array.ForEach(AllTransforms, Hide);
        // Stops the tweens before the callback runs, so that nothing of this flight still moves
        // while the game handles the hit.
        _tweens.ForEach(static tween => tween.Stop());
        _tweens.Clear();
        StopRoutine(_routine);
        _routine = null;
        Action? callback = _callback;
        // Cleared before the call, so that a release caused by the callback does not report the
        // hit again. A release in the middle of the flight, such as one by a timer, still reports
        // it.
        _callback = null;
        callback?.Invoke();
        base.OnRelease();
    }

    /// <summary>
    /// Gives the piece and the renderer that belong to a booster. For any other kind it logs an
    /// error and returns two nulls, which the caller has to check.
    /// </summary>
    public (Transform? Piece, ISpecialTileRenderer? Renderer) SelectTransformAndRenderer(TileSpeciality speciality)
    {
        switch (speciality)
        {
            case TileSpeciality.RowBreaker:
                return (_rowBreakerTransform, _rowBreakerRenderer);
            case TileSpeciality.ColumnBreaker:
                return (_columnBreakerTransform, _columnBreakerRenderer);
            case TileSpeciality.Bomb:
                return (_bombTransform, _bombRenderer);
            case TileSpeciality.Propeller:
                return (_propellerTransform, _propellerLayerRenderer);
            default:
                QzvDebug.LogError(LogCat.General, $"Transform not found for spec {speciality}");
                return default;
        }
    }

    /// <summary>Starts the spin; the direction is that from the propeller to its partner.</summary>
    public void LaunchRotation(
        ComboPiece propeller,
        ComboPiece other,
        CardinalDirections direction,
        PropellerComboFlightEffectSettings settings)
    {
        // Clears what the last use left behind before the holders are placed and measured below.
        _transformsToResetOnLaunch.ForEach(ResetPlace);
        Array.ForEach(AllTransforms, Hide);
        (Transform? propellerPiece, ISpecialTileRenderer? propellerRenderer) = SelectTransformAndRenderer(propeller.Speciality);
        (Transform? otherPiece, ISpecialTileRenderer? otherRenderer) = SelectTransformAndRenderer(other.Speciality);
        // Leaves before _transformsToRelease is filled, so InUse stays false on a fresh effect and
        // no flight is started with it.
        if (propellerPiece is null || propellerRenderer is null || otherPiece is null || otherRenderer is null)
            return;

        _hinge.LocalAngle = direction.IsAnyOf(CardinalDirections.E_W) ? 0 : 90;
        // Set in world space after the hinge has turned, so that the pieces stay upright whatever
        // the hinge's angle is.
        _leftHolder.Rotation = Quaternion.Identity;
        _rightHolder.Rotation = Quaternion.Identity;
        // For a partner to the east the propeller takes the left holder, and for one to the west
        // the right. South is treated like east, and north like west.
        bool isPropellerLeft = direction is CardinalDirections.S or CardinalDirections.E;
        Transform propellerHolder = isPropellerLeft ? _leftHolder : _rightHolder;
        Transform otherHolder = isPropellerLeft ? _rightHolder : _leftHolder;
        _leftRenderer = isPropellerLeft ? propellerRenderer : otherRenderer;
        _rightRenderer = isPropellerLeft ? otherRenderer : propellerRenderer;

        Seat(propellerPiece, propellerHolder, propeller.Position);
        Seat(otherPiece, otherHolder, other.Position);
        // Turns the holder and not the piece, and only after seating, so that the piece turns
        // along with it.
        if (other.Speciality == TileSpeciality.ColumnBreaker)
            otherHolder.Angle = 90;

        // Must follow the seating: the scale is meant for world space, and a later change of
        // parent could alter what it comes to.
        propellerPiece.SetGlobalScale(propeller.Scale);
        otherPiece.SetGlobalScale(other.Scale);
        Show(propellerPiece);
        Show(otherPiece);
        // From here on InUse is true and the flight may be started.
        _transformsToRelease = [propellerPiece, otherPiece];
        propellerRenderer.PlaySwap();
        otherRenderer.PlaySwap();
        _animator?.Play(RotationIntro);

        // Measured once the holders stand on their cells, since the curves count in this unit.
        // Holders at -50 and 50 give 100, so a curve value of 0.2 moves a holder by 20.
        float distance = _rightHolder.LocalPosition.X - _leftHolder.LocalPosition.X;
        AnimateHolder(
            _leftHolder,
            (settings.IntroCurveForLeftHolderX, settings.IntroCurveForLeftHolderY),
            (settings.LoopCurveForLeftHolderX, settings.LoopCurveForLeftHolderY),
            distance,
            settings);
        AnimateHolder(
            _rightHolder,
            (settings.IntroCurveForRightHolderX, settings.IntroCurveForRightHolderY),
            (settings.LoopCurveForRightHolderX, settings.LoopCurveForRightHolderY),
            distance,
            settings);
        _routine = StartRoutine(SortHolders());
    }

    private static void SetLayer(ISpecialTileRenderer? renderer, OrderLayer layer)
    {
        if (renderer is not null)
            renderer.SortingLayer = layer;
    }

    private static void ResetPlace(Transform place)
    {
        place.LocalPosition = Vector3.Zero;
        place.LocalScale = Vector3.One;
        place.LocalRotation = Quaternion.Identity;
    }

    private static void Seat(Transform piece, Transform holder, Vector3 position)
    {
        // Moves the holder first and then centres the piece in it, so the piece ends at the given
        // world position and follows the holder's swing.
        holder.Position = position;
        piece.SetParent(holder, keepWorldPlace: true);
        piece.LocalPosition = Vector3.Zero;
    }

    /// <summary>Swings out and back on both axes; a curve says how far, in distances between the two.</summary>
    private void AnimateHolder(
        Transform holder,
        (Curve X, Curve Y) intro,
        (Curve X, Curve Y) loop,
        float distance,
        PropellerComboFlightEffectSettings settings)
    {
        // The offsets are added to this fixed place and not to the current one, so they do not add
        // up from step to step.
        Vector3 rest = holder.LocalPosition;
        void Place((Curve X, Curve Y) curves, float share) =>
            holder.LocalPosition = rest + new Vector3(curves.X.At(share) * distance, curves.Y.At(share) * distance, 0);

        // The loop starts only when the intro has ended and repeats without end. It is added to
        // _tweens by itself, because OnRelease is what stops it.
        _tweens.Add(Tweens.Chain()
            .Then(Tweens.Value(0, 1, settings.IntroTime, share => Place(intro, share)).WithEase(Ease.Linear))
            .ThenCall(() => _tweens.Add(
                Tweens.Value(0, 1, settings.LoopTime, share => Place(loop, share)).WithEase(Ease.Linear).Repeat(-1))));
    }

    /// <summary>Draws the one that swings below the other in front.</summary>
    private IEnumerator SortHolders()
    {
        // Has no end of its own; OnRelease stops the routine.
        while (true)
        {
            // On equal height the left one counts as closer, so just one of the two is on the
            // overlay.
            bool isLeftCloser = _leftHolder.LocalPosition.Y <= _rightHolder.LocalPosition.Y;
            SetLayer(_leftRenderer, isLeftCloser ? OrderLayer.Overlay : OrderLayer.Default);
            SetLayer(_rightRenderer, isLeftCloser ? OrderLayer.Default : OrderLayer.Overlay);
            yield return null;
        }
    }

    /// <summary>
    /// A pool item is woken by OnSpawn in place of being switched on here, which lets it run its
    /// own start.
    /// </summary>
    private void Show(Transform piece)
    {
        if (_transformToPool.TryGetValue(piece, out IPoolItem? item))
            item.OnSpawn();
        else
            piece.SceneObject.SetActive(true);
    }

    private void Hide(Transform piece)
    {
        if (_transformToPool.TryGetValue(piece, out IPoolItem? item))
            item.OnRelease();
        else
            piece.SceneObject.SetActive(false);
    }

    /// <summary>
    /// Flies to the target; where the tile that it is meant for has not arrived yet, it circles over the board for a while.
    /// </summary>
    public async Task LaunchFlight(
        PropellerComboFlight comboFlight,
        PropellerComboFlightEffectSettings settings,
        IGridController gridController,
        Func<Coords, int?> tileIdAt,
        Action reached)
    {
        // Stored before the first wait, so that a release while circling still reports the hit.
        _callback = reached;
        (Coords propeller, Coords other, Coords target, int targetTileId, TrajectoryMultiplierDeterminer determiner) = comboFlight;
        // With an expected id of 7, a cell that shows 5 makes it circle; a cell that shows 7 or
        // nothing does not, and neither does an expected id of 0.
        bool hasHovered = targetTileId != 0 && tileIdAt(target) is { } shown && shown != targetTileId;
        if (hasHovered)
        {
            Tween hover = HoverOver(gridController);
            await WaitForTile(target, tileIdAt, targetTileId);
            hover.Stop();
            // The release has already called the callback and reset the pieces, so a flight must
            // not be started any more.
            if (Destroyed || _callback is null)
                return;
        }

        _tweens.Add(Rx.Invoke(settings.IntroTime / 2, _ =>
        {
            _leftRenderer?.PlayFlight();
            _rightRenderer?.PlayFlight();
        }));

        // The multiplier's sign chooses the side to which the path may bend: above zero only
        // positive bends are drawn, below zero only negative ones, and at zero both.
        int side = determiner.GetTrajectoryMultiplier(propeller.X, other.X);
        float bend = ShowRandom.Between(side > 0 ? 0 : -settings.PerpPercent, side < 0 ? 0 : settings.PerpPercent);
        // The distance is counted in cells: from (1,1) to (4,5) it is 5.
        float duration = settings.GetFlightDuration(Vector2.Distance(propeller.ToEngineVector2(), target.ToEngineVector2()));
        _tweens.Add(Rx.Invoke(duration, _ => Array.ForEach(AllTransforms, Hide)));

        // Read after the wait, so a flight that follows the circling begins where the circling
        // stopped.
        Vector2 start = Transform.LocalPosition.ToXY();
        Vector2 end = target == Coords.OutOfGrid ? start : gridController.ToLocalPosition(target);
        Tween flight = Transform.LocalMoveAlong(PathFactory.GetCircPath(start, end, bend), duration).WhenDone(CompleteAction);
        // After circling at an even pace the flight goes on evenly; from a standstill it uses the
        // ease of the settings.
        _tweens.Add(hasHovered ? flight.WithEase(Ease.Linear) : flight.WithEase(settings.Ease));
    }

    /// <summary>
    /// The release leads to OnRelease, which calls the callback; that is how the arrival is
    /// reported.
    /// </summary>
    private void CompleteAction() => SceneObject.Release();

    private Tween HoverOver(IGridController gridController)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        if (gridController.Transform is UiRect board)
            board.GetWorldCorners(corners);

        // Keeps the effect at its own depth, as the board's corners may lie at another.
        foreach (ref Vector3 corner in corners)
            corner.Z = Transform.Position.Z;

        Tween hover = Transform.MoveAlong(corners.ToArray(), LapSeconds).WithEase(Ease.Linear).Repeat(-1);
        _tweens.Add(hover);
        return hover;
    }

    private async Task WaitForTile(Coords target, Func<Coords, int?> tileIdAt, int targetTileId)
    {
        double end = GameLoop.Current.Now + LongestHoverSeconds;
        try
        {
            // Ends when the tile has arrived, when the cell is empty or after the longest wait.
            // The token ends it when it is cancelled, and the caller then finds out from _callback
            // whether to go on.
            await Frames.Until(
                () => tileIdAt(target) is not { } shown || shown == targetTileId || GameLoop.Current.Now >= end,
                ActiveToken);
        }
        catch (OperationCanceledException)
        {
            // The effect was released while it hovered.
        }
        catch (Exception failure)
        {
            QzvDebug.LogError(LogCat.Match3, failure.ToString());
        }
    }
}
