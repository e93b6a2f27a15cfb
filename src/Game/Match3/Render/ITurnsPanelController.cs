namespace Tilewind.Match3.Render;

/// <summary>The counter of the moves that are left.</summary>
public interface ITurnsPanelController
{
    /// <summary>The transform of the label that shows the remaining moves.</summary>
    Transform TextTargetTransform { get; }

    void PlayHit();

    /// <summary>Counts the moves up from the current number, and returns the duration in seconds.</summary>
    float AnimateNewMoves(int movesToAdd, int currentMoves, bool hasHaptics);

    /// <summary>Decrements the displayed number of moves.</summary>
    void ReduceTextNumber();
}
