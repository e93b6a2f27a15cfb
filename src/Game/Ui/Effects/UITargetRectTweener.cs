/*
 * Moves a panel between its initial anchored position and a place one width or height of the
 * target rectangle away. Both positions derive from values that OnCreated stores. A tween field is
 * set only while its move is under way: it makes a repeated request do nothing, and a request for
 * the other way stops and clears it.
 */
using System.Numerics;
using Engine.Motion;
using Tilewind.Core.Components;

namespace Tilewind.Ui.Effects;

/// <summary>Slides a panel to its place from outside an area, and out again.</summary>
public sealed class UITargetRectTweener : QzvComponent
{
    /// <summary>The rectangle whose size is the distance travelled.</summary>
    [Authored]
    internal UiRect _targetRectTransform = null!;

    [Authored]
    internal TweenDir tweenDirection = TweenDir.Down;

    [Authored]
    internal Ease ease = Ease.OutCubic;

    [Authored]
    internal float tweenTime = 0.5f;

    private UiRect? _cachedTransform;
    private Tween? _currentForthTweener;
    private Tween? _currentBackTweener;
    private Action? _onForthEndCallback;
    private Action? _onBackEndCallback;
    private Vector2 _initialAnchoredPosition;
    private Rect _rect;

    public UiRect CachedTransform => _cachedTransform ??= (UiRect)Transform;

    public void OnForthEnd(Action? callback) => _onForthEndCallback = callback;

    public void OnBackEnd(Action? callback) => _onBackEndCallback = callback;

    public void MoveForth()
    {
        if (_currentForthTweener is not null)
            return;

        _currentBackTweener?.Stop();
        _currentBackTweener = null;
        // The callback is read when the move ends, so one set during the move still counts.
        _currentForthTweener = Move(GetForwardPosition(), () => _onForthEndCallback?.Invoke());
    }

    public void MoveBack()
    {
        if (_currentBackTweener is not null)
            return;

        _currentForthTweener?.Stop();
        _currentForthTweener = null;
        _currentBackTweener = Move(GetBackPosition(), () => _onBackEndCallback?.Invoke());
    }

    /// <summary>
    /// Jumps without a tween and doesn't run the back callback.
    /// </summary>
    public void MoveBackInstant() => CachedTransform.AnchoredPosition = GetBackPosition();

    protected override void OnCreated()
    {
        base.OnCreated();
        // Place and size are taken once, so later layout changes don't shift the two end
        // positions.
        _initialAnchoredPosition = CachedTransform.AnchoredPosition;
        _rect = _targetRectTransform.Rect;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        CachedTransform.AnchoredPosition = _initialAnchoredPosition;
    }

    private Vector2 GetForwardPosition() => _initialAnchoredPosition;

    /// <summary>
    /// The direction is that of the forth move: with Down, an initial Y of 10 and a height of 200,
    /// the panel rests at 210 and comes forth by lowering Y to 10.
    /// </summary>
    private Vector2 GetBackPosition() => tweenDirection switch
    {
        TweenDir.Down => _initialAnchoredPosition + new Vector2(0, _rect.Height),
        TweenDir.Up => _initialAnchoredPosition - new Vector2(0, _rect.Height),
        TweenDir.Right => _initialAnchoredPosition - new Vector2(_rect.Width, 0),
        TweenDir.Left => _initialAnchoredPosition + new Vector2(_rect.Width, 0),
        _ => CachedTransform.AnchoredPosition,
    };

    private Tween Move(Vector2 place, Action done) =>
        CachedTransform.AnchoredMoveTo(place, tweenTime).WithEase(ease).WhenDone(() =>
        {
            // Both fields are cleared before the callback runs, so a move that the callback starts
            // is neither refused nor forgotten.
            _currentForthTweener = null;
            _currentBackTweener = null;
            done();
        });
}
