namespace Tilewind.Ui.Widgets.Images;

/// <summary>Scrolls the picture of the image on the same object endlessly.</summary>
public sealed class UvImageScroller : Component
{
    /// <summary>Widths of the picture a second.</summary>
    [Authored]
    internal float _horizontalScrollSpeed;

    /// <summary>Heights of the picture a second.</summary>
    [Authored]
    internal float _verticalScrollSpeed;

    [Authored]
    internal bool _startScrollWhenCreated;

    private UiImage? _image;
    private bool _scroll;

    public void StartScroll() => _scroll = true;

    public void StopScroll() => _scroll = false;

    protected override void OnCreated()
    {
        _image = SceneObject.Get<UiImage>();
        _scroll |= _startScrollWhenCreated;
    }

    protected override void OnFrame()
    {
        if (_scroll && _image is not null)
            _image.Window = _image.Window with { X = OffsetAt(_horizontalScrollSpeed), Y = OffsetAt(_verticalScrollSpeed) };
    }

    private static float OffsetAt(float speed) => (float)(FrameTime.Now * speed % 1);
}
