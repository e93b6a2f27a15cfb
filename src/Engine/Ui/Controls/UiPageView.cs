using System.Numerics;
using Engine.Input;
using Engine.Loop;
using Engine.Motion;
using Engine.Scene;

namespace Engine.Ui.Controls;

/// <summary>Shows one of several pages that lie side by side. A swipe turns to the next; none stays half seen.</summary>
public sealed class UiPageView : UiScrollView
{
    /// <summary>A swipe of this share of a page turns it; a shorter one springs back.</summary>
    private const float TurningShare = 0.2f;

    /// <summary>After a pause of this length, a touchpad begins a new swipe.</summary>
    private const double WheelRestSeconds = 0.2;

    private readonly List<UiRect> _pages = [];
    private Tween? _move;
    private int _currentPage;
    private Vector2 _sizeAtLayout;
    private float _rolledNotches;
    private double _lastRollTime;

    [Authored]
    private int _startPage;

    /// <summary>Raised with the index of the page that came to rest.</summary>
    public Listeners<int> PageSettled { get; } = new();

    /// <summary>A finger or a call begins to move the pages.</summary>
    public Listeners MoveStarted { get; } = new();

    /// <summary>The page that is shown or being turned to. Setting it jumps there.</summary>
    public int CurrentPage
    {
        get => _currentPage;
        set => JumpTo(value);
    }

    /// <summary>The page that is seen when the view starts.</summary>
    public int StartPage
    {
        get => _startPage;
        set => _startPage = value;
    }

    /// <summary>The duration of a page turn, in seconds.</summary>
    [Authored]
    public double TurnSeconds { get; set; } = 0.3;

    protected override bool GlidesOn => false;

    /// <summary>Appends a page and returns its index.</summary>
    public int AddPage(SceneObject page)
    {
        page.Transform.SetParent(Content, keepWorldPlace: false);
        ArrangePages();
        return _pages.Count - 1;
    }

    /// <summary>Lays the active children of the content side by side. Needed after pages came or went.</summary>
    public void ArrangePages()
    {
        if (!Content.IsAlive())
            return;

        _pages.Clear();
        _pages.AddRange(Content.Children.OfType<UiRect>().Where(static page => page.SceneObject.ActiveSelf));
        _sizeAtLayout = View.Size;
        Content.AnchorMin = Vector2.Zero;
        Content.AnchorMax = Vector2.UnitY;
        Content.Pivot = new Vector2(0, 0.5f);
        Content.SizeDelta = new Vector2(_sizeAtLayout.X * _pages.Count, 0);
        for (int i = 0; i < _pages.Count; i++)
        {
            UiRect page = _pages[i];
            page.AnchorMin = Vector2.Zero;
            page.AnchorMax = Vector2.UnitY;
            page.SizeDelta = new Vector2(_sizeAtLayout.X, 0);
            page.AnchoredPosition = new Vector2(_sizeAtLayout.X * (i + page.Pivot.X), 0);
        }

        StopTurning();
        _currentPage = Clamp(_currentPage);
        Content.AnchoredPosition = PlaceOf(_currentPage);
    }

    public void JumpTo(int page)
    {
        StopTurning();
        _currentPage = Clamp(page);
        if (Content.IsAlive())
            Content.AnchoredPosition = PlaceOf(_currentPage);

        PageSettled.Raise(_currentPage);
    }

    public void TurnTo(int page)
    {
        MoveStarted.Raise();
        Turn(page);
    }

    public void TurnToNext() => TurnTo(_currentPage + 1);

    /// <summary>Leaves the pages where they are, for code that moves them itself.</summary>
    public void StopTurning()
    {
        _move?.Stop();
        _move = null;
    }

    public override void OnDragStarted(PointerEvent e)
    {
        base.OnDragStarted(e);
        if (!IsDragging)
            return;

        StopTurning();
        MoveStarted.Raise();
    }

    public override void OnDragEnded(PointerEvent e)
    {
        bool wasDragging = IsDragging;
        base.OnDragEnded(e);
        if (!wasDragging || IsDragging || _sizeAtLayout.X <= 0)
            return;

        float turned = (PlaceOf(_currentPage).X - Content!.AnchoredPosition.X) / _sizeAtLayout.X;
        int pages = (int)MathF.Round(turned);
        if (pages == 0 && MathF.Abs(turned) >= TurningShare)
            pages = MathF.Sign(turned);

        Turn(_currentPage + pages);
    }

    /// <remarks>
    /// A touchpad sends a swipe as many small parts of a notch, and goes on for a while. They turn a page for each whole notch,
    /// but never while a page is turning.
    /// </remarks>
    protected override void Roll(Vector2 notches)
    {
        double now = FrameTime.UnscaledNow;
        if (now - _lastRollTime > WheelRestSeconds || notches.X * _rolledNotches < 0)
            _rolledNotches = 0;

        _lastRollTime = now;
        bool isWholeNotch = MathF.Abs(notches.X) >= 1;
        if (_move is not null && !isWholeNotch)
            return;

        _rolledNotches += notches.X;
        if (MathF.Abs(_rolledNotches) < 1)
            return;

        _rolledNotches = 0;
        TurnTo(_currentPage - MathF.Sign(notches.X));
    }

    protected override void OnStarted()
    {
        Vertical = false;
        _currentPage = _startPage;
        ArrangePages();
    }

    protected override void OnRectChanged()
    {
        if (View.Size != _sizeAtLayout)
            ArrangePages();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        if (_move is not null)
            JumpTo(_currentPage);
    }

    private int Clamp(int page) => Math.Clamp(page, 0, Math.Max(_pages.Count - 1, 0));

    private Vector2 PlaceOf(int page) => new(-page * _sizeAtLayout.X, 0);

    private void Turn(int page)
    {
        StopTurning();
        StopMovement();
        _currentPage = Clamp(page);
        _move = Content!.AnchoredMoveTo(PlaceOf(_currentPage), TurnSeconds).Unscaled().WhenDone(() =>
        {
            _move = null;
            PageSettled.Raise(_currentPage);
        });
    }
}
