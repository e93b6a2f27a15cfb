using System.Numerics;
using Engine.Motion;
using Tilewind.Core.Components;

namespace Tilewind.Levels.OutOfMoves;

/// <summary>Covers the screen above and below the board, so that only the board and the goals stay visible.</summary>
public sealed class OutOfMovesMatch3BoardViewer : QzvComponent
{
    [Authored]
    internal UiRect _scrim1 = null!;

    [Authored]
    internal UiRect _scrim2 = null!;

    /// <summary>The margin that stays visible around the board, in world units.</summary>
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

    /// <summary>The hole through which the goals are seen.</summary>
    [field: Authored]
    public UiRect InverseMaskTransform { get; internal set; } = null!;

    /// <param name="levelCamera">The camera that shows the board.</param>
    /// <param name="top">The upper edge of the board in the world.</param>
    /// <param name="bottom">The lower one.</param>
    public void ShowScrimAtPositions(ViewCamera levelCamera, float top, float bottom)
    {
        this.StopTweens(finish: true);
        _scrim1.AnchoredPosition = new Vector2(0, _originDistance + top);
        _scrim2.AnchoredPosition = new Vector2(0, bottom - _originDistance);
        Slide(_scrim1, GetAnchoredY(levelCamera, top + _yOffset), _showDuration, _showScrimEase);
        Slide(_scrim2, GetAnchoredY(levelCamera, bottom - _yOffset), _showDuration, _showScrimEase);
    }

    public void HideScrims(Action? onDone)
    {
        Slide(_scrim1, _originDistance, _hideDuration, _hideScrimEase);
        Tween last = Slide(_scrim2, -_originDistance, _hideDuration, _hideScrimEase);
        if (onDone is not null)
            last.WhenDone(onDone);
    }

    /// <summary>Fits the hole in the cover to the goal panel.</summary>
    public void MatchGoalMaskScaleAndPosition(UiRect target)
    {
        UiRect mask = InverseMaskTransform;
        Rect seen = target.Rect;
        if (!TryToLocal(mask.Parent!, target.ToScreen(new Vector2(seen.X, seen.Y)), out Vector2 lowerLeft)
            || !TryToLocal(mask.Parent!, target.ToScreen(new Vector2(seen.XMax, seen.YMax)), out Vector2 upperRight))
            return;

        mask.SizeDelta = upperRight - lowerLeft;
        mask.AnchoredPosition = (lowerLeft + upperRight) / 2;
    }

    private static bool TryToLocal(Transform place, Vector2 screenPoint, out Vector2 local) =>
        ScreenPoints.TryToLocal(place, camera: null, screenPoint, out local);

    private Tween Slide(UiRect scrim, float y, float seconds, Ease ease) =>
        scrim.AnchoredMoveTo(new Vector2(0, y), seconds).WithEase(ease).OwnedBy(this);

    private float GetAnchoredY(ViewCamera levelCamera, float worldY)
    {
        Vector2 screenPoint = ScreenPoints.FromWorld(new Vector3(0, worldY, 0), levelCamera);
        return TryToLocal(Transform, screenPoint, out Vector2 local) ? local.Y : 0;
    }
}
