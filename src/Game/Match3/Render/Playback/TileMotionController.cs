using System.Numerics;
using Tilewind.Match3.Model;

namespace Tilewind.Match3.Render.Playback;

/// <summary>Where one tile's view is on the board, in cells. A fall ends as soon as it begins.</summary>
public sealed class TileMotionController(IPositionUpdatable positionUpdatable) : ITileMotionController
{
    private Vector2 _position;

    public TileTransformMode Mode { get; set; }

    public Vector2 Position
    {
        get => _position;
        set
        {
            _position = value;
            positionUpdatable.UpdatePositionDependentProperties();
        }
    }

    /// <summary>Where the tile comes to rest.</summary>
    public Vector2 TargetPosition => _position;

    public Coords Coords => new((int)_position.X, (int)_position.Y);

    public int TileId { get; private set; } = -1;

    public void SetPosAndFreeze(Vector2 position)
    {
        Mode = TileTransformMode.Frozen;
        Position = position;
    }

    public void MakeFreeFallToTarget(
        List<Coords> path,
        Coords targetCoords,
        int tileId,
        Action? onSettled,
        Action<Coords>? onCellRelease)
    {
        Coords start = Coords;
        TileId = tileId;
        SetPosAndFreeze(new Vector2(targetCoords.X, targetCoords.Y));
        onSettled?.Invoke();
        onCellRelease?.Invoke(start);
    }

    public void HandleSwapStart() => Mode = TileTransformMode.SwapControlled;

    public void SetToZeroGravity() => Mode = TileTransformMode.ZeroGravity;

    public void QuadLerpPos(Vector2 from, Vector2 to, float factor) =>
        Position = from + ((to - from) * MathF.Min(MathF.Sqrt(factor), 1));

    public void Clean()
    {
        Mode = TileTransformMode.Frozen;
        _position = Vector2.Zero;
        TileId = -1;
    }
}
