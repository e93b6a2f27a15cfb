using System.Numerics;

namespace Tilewind.Match3.Render;

/// <summary>The animations of a tile's whole view.</summary>
public interface ITileAnimator
{
    /// <summary>Plays the landing of a fall.</summary>
    void Settle();

    void Shake();

    void StopShaking();

    /// <summary>Moves the view's layers a little way and back.</summary>
    void ShortSwipe(Vector3 moveDelta, float duration);

    bool IsAnyPlaying(StateType mask);
}
