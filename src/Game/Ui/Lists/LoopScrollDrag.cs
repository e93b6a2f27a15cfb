namespace Tilewind.Ui.Lists;

/// <summary>Turns the drags on a <see cref="LoopScroll"/> into positions of its content.</summary>
internal sealed class LoopScrollDrag
{
    private const float Resistance = 6;

    private float _dragStartPos;
    private float _contentStartPos;
    private float _offsetAtStartPos;

    public void Begin(float pointerY, float contentY)
    {
        (_dragStartPos, _contentStartPos) = (pointerY, contentY);

        // No distance is negative, so the first elastic step starts afresh.
        _offsetAtStartPos = -1;
    }

    /// <summary>Returns where the content goes when it follows the pointer freely.</summary>
    public float Follow(float pointerY) => _contentStartPos + pointerY - _dragStartPos;

    /// <summary>Returns where the content goes when it resists more, the further it is beyond an edge.</summary>
    /// <param name="offset">How far the content is beyond an edge now.</param>
    /// <param name="stiffness">The strength of the resistance for each unit of that distance.</param>
    public float FollowElastically(float pointerY, float contentY, float offset, float stiffness)
    {
        float distance = MathF.Abs(offset);
        if (MathF.Abs(distance - _offsetAtStartPos) > 0.01f)
            (_offsetAtStartPos, _contentStartPos, _dragStartPos) = (distance, contentY, pointerY);

        return _contentStartPos + ((pointerY - _dragStartPos) / ((MathF.Abs(stiffness) * distance * Resistance) + 1));
    }
}
