/*
 * Plays a text effect over several frames. PlayFloatingAnimation places the object at the target
 * and starts FloatingRoutine, which prepares the hidden root, shows it, lets the subclass measure
 * in AfterRootVisible and then moves, fades and scales it by the curves. The end of the routine
 * and OnDisabled both report through Complete, which empties _onComplete, so a callback runs at
 * most once per showing. Hiding or destroying the effect drops a pending callback.
 */
using System.Collections;
using System.Numerics;
using Tilewind.Core.Components;
using Tilewind.Core.Extensions;
using Tilewind.Core.Routines;
using Tilewind.Match3.Model.Boards;

namespace Tilewind.Ui.Effects;

/// <summary>A short text, optionally with icons, that appears at a target, drifts and fades out.</summary>
public abstract class FloatingTextEffectBase : QzvComponent
{
    /// <summary>
    /// Keeps the division by the duration defined when _duration is 0 or negative.
    /// </summary>
    private const float ShortestSeconds = 0.01f;

    // All curves run over the time of the animation, from 0 to 1.
    [Authored]
    internal Curve _verticalPositionCurve = Curve.Straight;

    [Authored]
    internal Curve _alphaCurve = Curve.Lines((0, 1), (1, 1));

    [Authored]
    internal Curve _sizeCurve = Curve.Lines((0, 1), (1, 1));

    [Authored]
    internal float _duration = 3;

    [Authored]
    internal UiText _floatingText = null!;

    /// <summary>The object that is moved, scaled and hidden.</summary>
    [Authored]
    internal Transform? _rootObject;

    [Authored]
    internal bool _nullifyLocalCoords;

    /// <summary>
    /// If true, the root drifts relative to its parent; if false, it is held to a world position
    /// taken at the start.
    /// </summary>
    [Authored]
    internal bool _useLocalCoordsToMove;

    [Authored]
    internal UiImage? _currencyImage;

    [Authored]
    internal UiImage?[] _fadingImages = [];

    [Authored]
    internal bool _disableOnAnimationEnd = true;

    private Vector3 _defaultLocalPosition;
    private Vector2 _defaultScale;
    private float[] _startingImagesAlpha = [];
    private Action<FloatingTextEffectBase>? _onComplete;

    protected UiRect FloatingTextRectTransform => _floatingText.Rect;

    /// <summary>Shows the effect at the target. The callback runs when it has ended or is disabled.</summary>
    public void PlayFloatingAnimation(Transform target, Action<FloatingTextEffectBase>? onComplete)
    {
        // This replaces a callback that is still pending, which then isn't called.
        _onComplete = onComplete;
        SceneObject.SetActive(true);
        Transform.Position = target.Position;
        _rootObject.OrNull()?.SceneObject.SetActive(false);
        // An earlier run has to stop, or two routines would move the same root.
        StopRoutines();
        StartRoutine(FloatingRoutine());
    }

    /// <summary>Hides the effect; only the callback given here runs.</summary>
    public void HideFloatingAnimation(Action<FloatingTextEffectBase>? callback)
    {
        // The field is emptied first, so that neither the routine nor OnDisabled can still call
        // the earlier callback.
        _onComplete = null;
        callback.SafeInvoke(this);
        _rootObject.OrNull()?.SceneObject.SetActive(false);
    }

    protected override void OnCreated()
    {
        if (_rootObject.OrNull() is not { } root)
            return;

        root.SceneObject.SetActive(false);
        _defaultLocalPosition = root.LocalPosition;
        _defaultScale = root.LocalScale.ToXY();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        if (_rootObject.OrNull() is not { } root)
            return;

        root.SceneObject.SetActive(false);
        root.LocalPosition = _defaultLocalPosition;

        // A depth of 0 would make the object's transform impossible to invert.
        root.LocalScale = new Vector3(_defaultScale, 1);
        Complete();
    }

    protected override void OnDestroyed()
    {
        _onComplete = null;
        if (_currencyImage.OrNull() is { } image)
            image.Sprite = null;

        base.OnDestroyed();
    }

    /// <summary>Called when the text is visible and can be measured.</summary>
    protected abstract void AfterRootVisible();

    private IEnumerator FloatingRoutine()
    {
        if (_rootObject.OrNull() is not { } root)
        {
            // Even with nothing to show, the caller is told about the end.
            Complete();
            yield break;
        }

        Vector3 start = PutAtStart(root);
        yield return null;

        root.SceneObject.SetActive(true);
        yield return WaitCache.EndOfFrame;

        AfterRootVisible();
        float duration = MathF.Max(_duration, ShortestSeconds);
        // The share stays at or below 1: with frames of 0.4 seconds and a duration of 3, the last
        // one shown is 2.8 / 3, about 0.93.
        for (float timer = 0; timer <= duration; timer += FrameTime.Delta)
        {
            ShowAt(root, start, timer / duration);
            yield return null;
        }

        if (_disableOnAnimationEnd)
            root.OrNull()?.SceneObject.SetActive(false);

        Complete();
    }

    private Vector3 PutAtStart(Transform root)
    {
        // The alphas are read before the first fade and kept while the number of images stays the
        // same. Reading them at each start would take faded values as the full ones.
        if (_startingImagesAlpha.Length != _fadingImages.Length)
            _startingImagesAlpha = Array.ConvertAll(_fadingImages, static image => image.OrNull()?.Alpha ?? 1);

        root.LocalScale = new Vector3(_sizeCurve.At(0));
        root.LocalPosition = _defaultLocalPosition;
        if (_nullifyLocalCoords)
        {
            root.LocalPosition = Vector3.Zero;
            // This also undoes the move to the target, so the effect plays at the origin of its
            // parent.
            Transform.LocalPosition = Vector3.Zero;
            Transform.LocalScale = Vector3.One;
        }

        return _useLocalCoordsToMove ? root.LocalPosition : root.Position;
    }

    private void ShowAt(Transform root, Vector3 start, float share)
    {
        Vector3 place = start with { Y = start.Y + _verticalPositionCurve.At(share) };
        if (_useLocalCoordsToMove)
            root.LocalPosition = place;
        else
            root.Position = place;

        float alpha = _alphaCurve.At(share);
        _floatingText.SetAlpha(alpha);
        // An image that started with an alpha of 0.5 gets 0.4 where the curve gives 0.8.
        for (int i = 0; i < _fadingImages.Length; i++)
            _fadingImages[i].OrNull()?.SetAlpha(alpha * _startingImagesAlpha[i]);

        root.LocalScale = new Vector3(_sizeCurve.At(share));
    }

    private void Complete()
    {
        // The field is emptied before the call, so that a callback that plays the effect again
        // doesn't lose the new callback it has set.
        Action<FloatingTextEffectBase>? onComplete = _onComplete;
        _onComplete = null;
        onComplete.SafeInvoke(this);
    }
}
