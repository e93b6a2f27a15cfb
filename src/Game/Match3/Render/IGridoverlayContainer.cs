namespace Tilewind.Match3.Render;

public interface IGridoverlayContainer
{
    /// <summary>The parent of overlays that cover the whole board.</summary>
    UiRect OverlayTransform { get; }
}
