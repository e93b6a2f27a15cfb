using Tilewind.Core.Components;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Hud.Events;

/// <summary>A strip of pages that turns by itself and starts over after the last one.</summary>
/// <remarks>It turns while it is enabled. The wait on a page begins when the page has come to rest.</remarks>
public sealed class HorizontalCarousel : QzvComponent
{
    /// <summary>The parent of the pages.</summary>
    [Authored]
    internal Transform _root = null!;

    [Authored]
    internal UiPageView _horizontalScrollRect = null!;

    /// <summary>The row of dots, if there is one.</summary>
    [Authored]
    internal IPaginationView? _paginationView;

    /// <summary>Seconds on the first page when the turning starts.</summary>
    [Authored]
    internal float _autoScrollDueTime = 2;

    [Authored]
    internal float _autoScrollDelayTime = 3;

    /// <summary>The page that follows the last one.</summary>
    [Authored]
    internal int _minAutoScrollLoopIndex;

    private readonly Dictionary<int, float> _autoScrollDelayTimeOverrides = [];
    private float _currentAutoScrollDelayTime = float.MaxValue;
    private bool _isScrolling;
    private bool _isAutoScrollStarted;
    private bool _initialized;
    private bool _isManualPageSelected;
    private bool _autoscrollPaused;

    /// <summary>Raised with the index of a page that has been reached.</summary>
    public event Action<int>? OnPageChanged;

    public int ItemsCount { get; private set; }

    public int ActivePage => _horizontalScrollRect.CurrentPage;

    /// <summary>Seconds on a page that has no wait of its own.</summary>
    public float AutoScrollDelayTime
    {
        set => _autoScrollDelayTime = value;
    }

    public void Initialize()
    {
        if (_initialized)
            return;

        _initialized = true;
        _horizontalScrollRect.ArrangePages();
    }

    /// <summary>Appends a page and returns its index.</summary>
    public int AddChild(SceneObject page)
    {
        _horizontalScrollRect.AddPage(page);
        return ItemsCount++;
    }

    /// <summary>Gives a page a wait of its own, in seconds. For the current page it replaces the time that is left.</summary>
    public void SetDelayTimeOverride(int itemIndex, float delayTime)
    {
        _autoScrollDelayTimeOverrides[itemIndex] = delayTime;
        if (itemIndex == ActivePage)
            _currentAutoScrollDelayTime = delayTime;
    }

    public void OverrideScrollDuration(float duration) => _horizontalScrollRect.TurnSeconds = duration;

    public void Clear()
    {
        _autoScrollDelayTimeOverrides.Clear();
        foreach (Transform page in _root.Children.Where(static child => child.SceneObject.ActiveSelf).ToArray())
            page.SceneObject.DestroyNow();

        _paginationView?.Release();
        ItemsCount = 0;
    }

    public void StartAutoScroll()
    {
        if (_isAutoScrollStarted)
            return;

        _isScrolling = false;
        _isAutoScrollStarted = true;
        _horizontalScrollRect.ArrangePages();
        if (!_isManualPageSelected)
        {
            JumpQuietly(0);
            _paginationView?.SetActiveIndex(0);
        }

        _currentAutoScrollDelayTime = _autoScrollDelayTimeOverrides.GetValueOrDefault(0, _autoScrollDueTime);
        _isManualPageSelected = false;
    }

    public void StopAutoScroll()
    {
        _isScrolling = _isAutoScrollStarted = false;
        _currentAutoScrollDelayTime = DelayOf(0);
        JumpQuietly(0);
        _horizontalScrollRect.ArrangePages();
    }

    public void PauseAutoScroll() => _autoscrollPaused = true;

    public void ResumeAutoScroll() => _autoscrollPaused = false;

    /// <summary>Jumps to a page. If the carousel is stopped, it starts on that page the next time.</summary>
    public void SetActivePage(int pageIndex)
    {
        _isManualPageSelected = true;
        _horizontalScrollRect.StartPage = pageIndex;
        OnPageTapped(pageIndex);
    }

    protected override void OnCreated() => Initialize();

    protected override void OnStarted()
    {
        Unsubscribe();
        _paginationView?.ElementClicked += OnPageTapped;
        _horizontalScrollRect.PageSettled.Add(OnPageSettled);
        _horizontalScrollRect.MoveStarted.Add(OnMoveStarted);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        StartAutoScroll();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        StopAutoScroll();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Unsubscribe();
    }

    protected override void OnFrame()
    {
        if (_isScrolling || !_isAutoScrollStarted || ItemsCount == 0)
            return;

        _currentAutoScrollDelayTime -= FrameTime.Delta;
        if (_currentAutoScrollDelayTime > 0 || _autoscrollPaused)
            return;

        _horizontalScrollRect.TurnTo(ActivePage < ItemsCount - 1 ? ActivePage + 1 : _minAutoScrollLoopIndex);
        _paginationView?.SetActiveIndex(ActivePage);
    }

    private float DelayOf(int page) => _autoScrollDelayTimeOverrides.GetValueOrDefault(page, _autoScrollDelayTime);

    private void Unsubscribe()
    {
        _paginationView?.ElementClicked -= OnPageTapped;
        _horizontalScrollRect.PageSettled.Remove(OnPageSettled);
        _horizontalScrollRect.MoveStarted.Remove(OnMoveStarted);
    }

    /// <summary>The page view reports a jump as a settled move, which is none.</summary>
    private void JumpQuietly(int page)
    {
        _isScrolling = false;
        _horizontalScrollRect.JumpTo(page);
    }

    private void OnMoveStarted() => _isScrolling = true;

    private void OnPageSettled(int page)
    {
        if (_isScrolling)
            OnPageReached(page);
    }

    private void OnPageTapped(int page)
    {
        if (_isScrolling)
            return;

        JumpQuietly(page);
        OnPageReached(page);
    }

    private void OnPageReached(int page)
    {
        _isScrolling = false;
        _currentAutoScrollDelayTime = DelayOf(page);
        _paginationView?.SetActiveIndex(page);
        OnPageChanged?.Invoke(page);
    }
}
