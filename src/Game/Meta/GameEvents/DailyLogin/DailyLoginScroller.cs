using Engine.Motion;
using Tilewind.Core.Components;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.GameEvents.DailyLogin;

/// <summary>Scrolls a calendar that is longer than its window, and shows the arrows that lead to its ends.</summary>
public sealed class DailyLoginScroller : QzvComponent
{
    [Authored]
    internal UiScrollView _scrollView = null!;

    [Authored]
    internal CustomVerticalGrid _grid = null!;

    [Authored]
    internal UiButton _upArrow = null!;

    [Authored]
    internal UiButton _downArrow = null!;

    /// <summary>Fades both arrows, which grow more opaque the faster the calendar moves.</summary>
    [Authored]
    internal UiGroup _arrows = null!;

    // In layout units a second.
    [Authored]
    internal float _minScrollSpeed = 50;

    [Authored]
    internal float _maxScrollSpeed = 600;

    [Authored]
    internal float _minArrowOpacity = 0.7f;

    [Authored]
    internal float _arrowOpacityChangeTime = 0.2f;

    /// <summary>The share of the first row that must be scrolled out of sight before the up arrow shows.</summary>
    [Authored]
    internal float _arrowVisibleThresholdCoefficient = 0.5f;

    /// <summary>The rows of past days that the first scroll leaves in sight.</summary>
    [Authored]
    internal int _historyRowCount = 1;

    private static readonly ScrollParams s_initialScroll = new(Delay: 0.4f, Duration: 0.6f, Ease.InOutSine);
    private static readonly ScrollParams s_defaultScroll = new(Delay: 0, Duration: 0.4f, Ease.OutCubic);

    private Tween? _scroll;
    private float _lastPosition;

    public bool IsScrolling => _scroll is { Playing: true };

    private UiRect Content => (UiRect)_grid.Transform;

    private float Overflow => Content.Size.Y - _scrollView.View.Size.Y;

    private float RowStep => _grid.CellSize.Y + _grid.Spacing.Y;

    private float TopArrowVisibleThreshold => ScrollValueOf(row: 0, _arrowVisibleThresholdCoefficient);

    /// <summary>Starts at the top, and then scrolls to the page of rows that holds a tile.</summary>
    /// <param name="tileIndex">Negative to stay at the top.</param>
    public void Begin(int tileIndex)
    {
        Stop();
        _scrollView.VerticalPosition = 1;
        _scrollView.Vertical = Overflow > 0;
        _lastPosition = Content.AnchoredPosition.Y;
        if (tileIndex < 0 || Overflow <= 0)
            return;

        int rows = Math.Max(1, (int)((_grid.Spacing.Y + _scrollView.View.Size.Y - _grid.Padding.Top) / RowStep));
        int history = Math.Min(_historyRowCount, rows - 1);
        int firstRow = Math.Max(0, (tileIndex / _grid.CurrentColumnCount) - history);
        int page = rows - history;
        float value = ScrollValueOf(firstRow / page * page, share: 0);
        if (value <= TopArrowVisibleThreshold)
            ScrollTo(value, s_initialScroll);
    }

    public void Stop() => _scroll?.Stop();

    protected override void OnCreated()
    {
        _upArrow.ReplaceOnClick(() => ScrollTo(1, s_defaultScroll));
        _downArrow.ReplaceOnClick(() => ScrollTo(0, s_defaultScroll));
    }

    protected override void OnFrame()
    {
        float position = _scrollView.VerticalPosition;
        _upArrow.SceneObject.SetActive(Overflow > 0 && position < TopArrowVisibleThreshold);
        _downArrow.SceneObject.SetActive(Overflow > 0 && position > 1 - TopArrowVisibleThreshold);
        if (FrameTime.Delta <= 0)
            return;

        float speed = Math.Abs(Content.AnchoredPosition.Y - _lastPosition) / FrameTime.Delta;
        float level = Math.Clamp((speed - _minScrollSpeed) / (_maxScrollSpeed - _minScrollSpeed), _minArrowOpacity, 1);
        _arrows.Alpha = float.Lerp(_arrows.Alpha, level, Math.Min(1, FrameTime.Delta / _arrowOpacityChangeTime));
        _lastPosition = Content.AnchoredPosition.Y;
    }

    /// <summary>Returns the scroll position, 1 at the top, at which a share of a row has left the window.</summary>
    private float ScrollValueOf(int row, float share) =>
        Overflow <= 0 ? 1 : 1 - Math.Min(1, (_grid.Padding.Top + (row * RowStep) + (share * _grid.CellSize.Y)) / Overflow);

    private void ScrollTo(float value, ScrollParams motion)
    {
        if (IsScrolling)
            return;

        _scroll = Tweens.Change(
            () => _scrollView.VerticalPosition, to => _scrollView.VerticalPosition = to, value, motion.Duration, this)
            .After(motion.Delay)
            .WithEase(motion.Ease);
    }

    /// <summary>Times are in seconds.</summary>
    private readonly record struct ScrollParams(float Delay, float Duration, Ease Ease);
}
