using Tilewind.Core.Components;

namespace Tilewind.Match3.Render.Components;

/// <summary>One cell of a block of TNT: its picture shows where the block ends.</summary>
public sealed class TntTiledImage : QzvComponent
{
    [Authored]
    internal UiImage? _tntTileImage;

    [Authored]
    internal Sprite? _bottomLeft;

    [Authored]
    internal Sprite? _bottomCenter;

    [Authored]
    internal Sprite? _bottomRight;

    [Authored]
    internal Sprite? _centerLeft;

    [Authored]
    internal Sprite? _centerCenter;

    [Authored]
    internal Sprite? _centerRight;

    [Authored]
    internal Sprite? _topLeft;

    [Authored]
    internal Sprite? _topCenter;

    [Authored]
    internal Sprite? _topRight;

    /// <summary>Says at which borders of the block the cell lies; between two of them it looks like the middle.</summary>
    public void Refresh(bool edgeTop, bool edgeRight, bool edgeBottom, bool edgeLeft)
    {
        if (_tntTileImage is null)
            return;

        (Sprite? left, Sprite? center, Sprite? right) = (edgeBottom, edgeTop) switch
        {
            (true, false) => (_bottomLeft, _bottomCenter, _bottomRight),
            (false, true) => (_topLeft, _topCenter, _topRight),
            _ => (_centerLeft, _centerCenter, _centerRight),
        };
        _tntTileImage.Sprite = (edgeLeft, edgeRight) switch
        {
            (true, false) => left,
            (false, true) => right,
            _ => center,
        };
    }
}
