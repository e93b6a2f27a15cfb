using System.Collections;
using System.Numerics;
using Tilewind.Core.Extensions;
using Tilewind.Match3.Render.Art;

namespace Tilewind.Match3.Render.Renderers.Large;

/// <summary>A machine that holds a bar over a row or a column of cells, and draws it in with every hit.</summary>
public abstract class BarLayerRenderer : DelayedAppearLayerRenderer
{
    private const string Shake = "Shake";

    /// <summary>The share of a shrink after which the segment next to the machine vanishes in it.</summary>
    private const float SegmentRemovalAnimationProgress = 0.55f;

    private readonly AwaitedEnd _destroyEnd = new();

    /// <summary>The rectangle that is rotated to the bar's direction.</summary>
    [Authored]
    internal UiRect? _content;

    /// <summary>The machine, which stays upright.</summary>
    [Authored]
    internal UiRect? _bucket;

    /// <summary>One segment for each cell between the machine and the end, the nearest first.</summary>
    [Authored]
    internal WorldSprite[] _segments = [];

    /// <summary>The last cell of the bar.</summary>
    [Authored]
    internal WorldSprite? _end;

    /// <summary>Seconds that the bar takes to shrink.</summary>
    [Authored]
    internal float _shrinkTime = 1;

    private int _count = 1;
    private int _orientation;

    // The state shown while the bar shrinks: its length in cells, and how many of them are already drawn in.
    private int _shownCount = 1;
    private float _drawnIn;
    private Routine? _shrinking;

    /// <summary>Seconds that the effects last which remove a part of the bar.</summary>
    [field: Authored]
    public float DestroyDuration { get; internal set; } = 1;

    public float ShrinkTime => _shrinkTime;

    protected virtual int PreviewAngle => 0;

    /// <param name="sizeX">The cells that are left, the machine's among them.</param>
    /// <param name="sizeY">The same for a bar that stands upright.</param>
    /// <param name="orientation">In degrees; 0 points to the right.</param>
    /// <param name="animate">Whether it shrinks before the player's eyes.</param>
    public void UpdateSize(int sizeX, int sizeY, int orientation, bool animate)
    {
        Turn(orientation);
        int count = CountCells(sizeX, sizeY);
        if (count == 0)
            return;

        StopShrinking();
        _count = count;
        bool isSeen = animate && ActiveAndEnabled;
        if (isSeen)
            Animator.SafeSetTrigger(Shake);

        if (isSeen && count < _shownCount - _drawnIn)
            _shrinking = StartRoutine(Shrink());
        else
            Place(count, drawnIn: 0);
    }

    public void PlayDestroy(Action? onDone)
    {
        _destroyEnd.Begin(onDone);
        if (!ActiveAndEnabled)
        {
            _destroyEnd.Come();
            return;
        }

        UpdateSize(1, 1, _orientation, animate: true);
        InvokeWhileShown(_shrinkTime, _destroyEnd.Come);
    }

    public override void PlayPreview() => UpdateSize(1, 1, PreviewAngle, animate: false);

    protected override void OnDisabled()
    {
        base.OnDisabled();
        StopShrinking();
        _destroyEnd.Come();
    }

    private static int CountCells(int sizeX, int sizeY)
    {
        if (sizeX > 0 && sizeY == 1)
            return sizeX;

        return sizeX == 1 ? Math.Max(sizeY, 0) : 0;
    }

    private void Turn(int orientation)
    {
        _orientation = orientation;
        if (_content is not null)
            _content.LocalAngle = orientation;

        if (_bucket is not null)
            _bucket.LocalAngle = -orientation;
    }

    private void StopShrinking()
    {
        if (_shrinking is null)
            return;

        StopRoutine(_shrinking);
        _shrinking = null;
    }

    /// <summary>Shrinks the bar, continuing from where an earlier hit had brought it.</summary>
    private IEnumerator Shrink()
    {
        float start = _drawnIn;
        float way = _shownCount - _count - start;
        for (float time = 0; time < _shrinkTime; time += FrameTime.Delta)
        {
            Place(_shownCount, start + (way * time / _shrinkTime));
            yield return null;
        }

        _shrinking = null;
        Place(_count, drawnIn: 0);
    }

    /// <param name="count">How many cells the bar covers with its machine.</param>
    /// <param name="drawnIn">How many cells of it are already in the machine.</param>
    private void Place(int count, float drawnIn)
    {
        (_shownCount, _drawnIn) = (count, drawnIn);
        for (int i = 0; i < _segments.Length; i++)
        {
            float place = i + 1 - drawnIn;
            bool isOut = place > 1 - SegmentRemovalAnimationProgress;
            _segments[i].SceneObject.SetActive(i < count - 2 && isOut);
            MoveTo(_segments[i], place);
        }

        if (_end is null)
            return;

        _end.SceneObject.SetActive(count > 1);
        MoveTo(_end, count - 1 - drawnIn);
    }

    private static void MoveTo(WorldSprite part, float cells) =>
        ((UiRect)part.Transform).AnchoredPosition = new Vector2(cells * TileArt.Cell, 0);
}
