namespace Tilewind.Match3.Render;

/// <summary>The counter of the moves that are left.</summary>
public interface ITurnsPanelController
{
    /// <summary>Where the number stands.</summary>
    Transform TextTargetTransform { get; }

    /// <summary>Shows one move less.</summary>
    void ReduceTextNumber();
}
