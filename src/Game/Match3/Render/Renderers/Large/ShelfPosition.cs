namespace Tilewind.Match3.Render.Renderers.Large;

/// <summary>The position of a cell within its shelf. The single positions belong to shelves that are one cell wide.</summary>
public enum ShelfPosition
{
    BottomLeft = 0,
    BottomMiddle = 1,
    BottomRight = 2,
    MiddleLeft = 3,
    MiddleMiddle = 4,
    MiddleRight = 5,
    TopLeft = 6,
    TopMiddle = 7,
    TopRight = 8,
    SingleTop = 9,
    SingleBottom = 10,
    SingleSingle = 11,
}
