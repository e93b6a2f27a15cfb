namespace Engine.Scene;

public partial class Transform
{
    /// <summary>Takes over place, turn and scale of another object, as seen from the own parent.</summary>
    internal virtual void TakePlaceOf(Transform source)
    {
        _localPosition = source._localPosition;
        _localRotation = source._localRotation;
        _localScale = source._localScale;
        Invalidate();
    }
}
