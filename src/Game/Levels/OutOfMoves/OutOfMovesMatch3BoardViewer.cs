using System.Numerics;
using Engine.Motion;
using Tilewind.Core.Components;

namespace Tilewind.Levels.OutOfMoves;

/// <summary>Covers the screen above and below the board, so that only the board and the goals stay visible.</summary>
/// <remarks>The covers follow the board, which moves when the window is resized.</remarks>
public sealed class OutOfMovesMatch3BoardViewer : QzvComponent
{
    [Authored]
    internal UiRect _scrim1 = null!;

    [Authored]
    internal UiRect _scrim2 = null!;

    /// <summary>The margin that stays visible around the board.</summary>
    [Authored]
    internal float _yOffset = 27;

    /// <summary>The distance from the centre at which the covers start.</summary>
    [Authored]
    internal float _originDistance = 1000;

    [Authored]
    internal float _showDuration = 0.25f;

    [Authored]
    internal Ease _showScrimEase = Ease.OutSine;

    [Authored]
    internal float _hideDuration = 0.25f;

    [Authored]
    internal Ease _hideScrimEase = Ease.InSine;

    private UiRect? _board;
    private UiRect? _goals;

    /// <summary>How far the covers have come: 0 off the screen, 1 at the board.</summary>
    private float _progress;

    /// <summary>The hole through which the goals are seen.</summary>
    [field: Authored]
    public UiRect InverseMaskTransform { get; internal set; } = null!;

    /// <param name="board">The board.</param>
    /// <param name="goals">The goals; null to cover them.</param>
    public void ShowScrims(UiRect board, UiRect? goals)
    {
        this.StopTweens(finish: true);
        (_board, _goals, _progress) = (board, goals, 0);
        Slide(1, _showDuration, _showScrimEase);
    }

    public void HideScrims(Action? onDone)
    {
        Tween slide = Slide(0, _hideDuration, _hideScrimEase);
        if (onDone is not null)
            slide.WhenDone(onDone);
    }

    protected override void OnLateFrame()
    {
        if (_board.OrNull() is { } board)
        {
            (Vector2 lower, Vector2 upper) = FindCorners(board, Transform);
            _scrim1.AnchoredPosition = new Vector2(0, float.Lerp(_originDistance, upper.Y + _yOffset, _progress));
            _scrim2.AnchoredPosition = new Vector2(0, float.Lerp(-_originDistance, lower.Y - _yOffset, _progress));
        }

        if (_goals.OrNull() is { } goals)
        {
            UiRect hole = InverseMaskTransform;
            (Vector2 lower, Vector2 upper) = FindCorners(goals, hole.Parent!);
            (hole.SizeDelta, hole.AnchoredPosition) = (upper - lower, (lower + upper) / 2);
        }
    }

    /// <summary>Returns the lower left and the upper right corner of what is seen, in the units of another place.</summary>
    private static (Vector2 Lower, Vector2 Upper) FindCorners(UiRect seen, Transform place) =>
        (ToLocal(place, seen.ToScreen(seen.Rect.Min)), ToLocal(place, seen.ToScreen(seen.Rect.Max)));

    private static Vector2 ToLocal(Transform place, Vector2 screenPoint) =>
        ScreenPoints.TryToLocal(place, camera: null, screenPoint, out Vector2 local) ? local : Vector2.Zero;

    private Tween Slide(float progress, float seconds, Ease ease) =>
        Tweens.Value(_progress, progress, seconds, value => _progress = value, this).WithEase(ease);
}
