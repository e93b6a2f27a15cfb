namespace Tilewind.Match3.Render;

public interface IGridoverlayContainer
{
    /// <summary>Over the whole board, for what covers all of it.</summary>
    UiRect OverlayTransform { get; }
}
