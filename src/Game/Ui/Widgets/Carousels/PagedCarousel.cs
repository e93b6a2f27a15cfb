using Tilewind.Core.Components;

namespace Tilewind.Ui.Widgets.Carousels;

/// <summary>Pages with a row of dots. They turn by themselves after a pause, and start over after the last one.</summary>
/// <remarks>
/// A subclass puts its pages under <see cref="_root"/> and calls <see cref="ShowPages"/>; nothing turns before that. A drag or a
/// turn stops the clock and makes the dots deaf until a page has settled. The pages themselves take no tap until a moment later,
/// so that a tap never goes to a page that has just come under the pointer.
/// </remarks>
public abstract class PagedCarousel : QzvComponent
{
    /// <summary>The parent of the pages.</summary>
    [Authored]
    internal Transform _root = null!;

    [Authored]
    internal UiPageView _horizontalScrollRect = null!;

    [Authored]
    internal IPaginationView _paginationView = null!;

    [Authored]
    internal SceneObject _paginationPrefab = null!;

    /// <summary>Seconds on the first page after a fill.</summary>
    [Authored]
    internal float _autoScrollDueTime = 1;

    /// <summary>Seconds on a page after it has settled.</summary>
    [Authored]
    internal float _autoScrollDelayTime = 1;

    private const double DeafSeconds = 0.5;

    private float _currentAutoScrollDelayTime = float.MaxValue;
    private double _settledAt;
    private UiGroup? _pages;
    private int _pageCount;
    private bool _isScrolling;

    /// <summary>Lays out the active children of the root, gives each a dot and shows the first.</summary>
    protected void ShowPages(int count)
    {
        (_pageCount, _isScrolling) = (count, false);
        _paginationView.Setup(count, _paginationPrefab);
        _horizontalScrollRect.ArrangePages();
        ToggleButtonClicked(0);
        _currentAutoScrollDelayTime = _autoScrollDueTime;
    }

    /// <summary>Destroys the pages, releases the dots and stops the turning.</summary>
    protected void RemovePages()
    {
        foreach (Transform page in _root.Children.Where(static child => child.SceneObject.ActiveSelf).ToArray())
        {
            page.SceneObject.SetActive(false);
            page.SceneObject.Destroy();
        }

        _horizontalScrollRect.StopTurning();
        _paginationView.Release();
        (_pageCount, _isScrolling) = (0, false);
    }

    /// <summary>Called when a page has settled or was jumped to, also for the first page of a fill.</summary>
    protected virtual void PageChanged(int pageIndex)
    {
        _isScrolling = false;
        _settledAt = FrameTime.UnscaledNow;
        _currentAutoScrollDelayTime = _autoScrollDelayTime;
        _paginationView.SetActiveIndex(pageIndex);
    }

    protected override void OnStarted()
    {
        _paginationView.ElementClicked += ToggleButtonClicked;
        _horizontalScrollRect.PageSettled.Add(OnPageSettled);
        _horizontalScrollRect.MoveStarted.Add(SelectionStarted);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _paginationView?.ElementClicked -= ToggleButtonClicked;
        _horizontalScrollRect.OrNull()?.PageSettled.Remove(OnPageSettled);
        _horizontalScrollRect.OrNull()?.MoveStarted.Remove(SelectionStarted);
    }

    protected override void OnFrame()
    {
        _pages ??= _root.SceneObject.Get<UiGroup>() ?? _root.SceneObject.Add<UiGroup>();
        _pages.Interactable = !_isScrolling && FrameTime.UnscaledNow - _settledAt >= DeafSeconds;
        if (_isScrolling || _pageCount == 0)
            return;

        _currentAutoScrollDelayTime -= FrameTime.Delta;
        if (_currentAutoScrollDelayTime <= 0)
            StartAutoScroll();
    }

    private void StartAutoScroll()
    {
        _horizontalScrollRect.TurnTo((_horizontalScrollRect.CurrentPage + 1) % _pageCount);
        _paginationView.SetActiveIndex(_horizontalScrollRect.CurrentPage);
    }

    private void SelectionStarted() => _isScrolling = true;

    /// <summary>The page view also reports jumps, which their callers handle.</summary>
    private void OnPageSettled(int pageIndex)
    {
        if (_isScrolling)
            PageChanged(pageIndex);
    }

    private void ToggleButtonClicked(int pageIndex)
    {
        if (_isScrolling)
            return;

        _horizontalScrollRect.JumpTo(pageIndex);
        PageChanged(pageIndex);
    }
}
