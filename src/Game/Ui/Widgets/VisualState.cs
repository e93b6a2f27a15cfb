namespace Tilewind.Ui.Widgets;

/// <summary>The parts that a button shows in one of its states.</summary>
[AuthoredRecord]
public sealed class VisualState
{
    [field: Authored]
    public UiImage[] Images { get; set; } = [];

    [field: Authored]
    public UiText? Text { get; set; }

    [field: Authored]
    public SceneObject? ObjectToDisableWhenActive { get; set; }
}
