using Engine.Scene;

namespace Engine.Ui.Controls;

public partial class UiScrollView
{
    [Authored]
    private UiRect? _content;

    [Authored]
    private UiRect? _view;

    [Authored]
    private UiScrollBar? _horizontalBar;

    [Authored]
    private UiScrollBar? _verticalBar;

    public UiRect? Content
    {
        get => _content;
        set => _content = value;
    }

    /// <summary>What the content is seen through; without one, the own rectangle.</summary>
    public UiRect? Viewport
    {
        get => _view;
        set => _view = value;
    }

    public UiScrollBar? HorizontalBar
    {
        get => _horizontalBar;
        set => ChangeBar(ref _horizontalBar, value, MoveSideways);
    }

    public UiScrollBar? VerticalBar
    {
        get => _verticalBar;
        set => ChangeBar(ref _verticalBar, value, MoveUpAndDown);
    }

    [Authored]
    public bool Horizontal { get; set; } = true;

    [Authored]
    public bool Vertical { get; set; } = true;

    [Authored]
    public ScrollMovement Movement { get; set; } = ScrollMovement.Elastic;

    /// <summary>How many seconds a pulled content takes to spring back.</summary>
    [Authored]
    public float Elasticity { get; set; } = 0.1f;

    /// <summary>The content goes on for a while when the finger lets it go.</summary>
    [Authored]
    public bool Inertia { get; set; } = true;

    /// <summary>The share of its speed that the content keeps for a second.</summary>
    [Authored]
    public float DecelerationRate { get; set; } = 0.135f;

    /// <summary>How far one notch of the mouse wheel goes.</summary>
    [Authored]
    public float WheelStep { get; set; } = 120;

    /// <summary>Hides the scroll bars while everything is seen.</summary>
    [Authored]
    public bool HidesBars { get; set; }

    private void ChangeBar(ref UiScrollBar? bar, UiScrollBar? value, Action<float> follow)
    {
        if (Running)
            bar.OrNull()?.Changed.Remove(follow);

        bar = value;
        if (Running)
            bar.OrNull()?.Changed.Add(follow);
    }
}
