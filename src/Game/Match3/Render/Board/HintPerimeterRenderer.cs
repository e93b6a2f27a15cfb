/*
 * Runs a particle effect along the outer border of a group of cells. RenderGrid stops the old
 * effect, has Trace collect the sides without a neighbour and join them into loops, converts the
 * corners to points around the board's centre and starts the effect.
 */
using System.Numerics;
using Engine.Particles;
using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Render.Board;

public sealed class HintPerimeterRenderer : RendererBase, IHintPerimeterRenderer
{
    // Each side of a cell as the way around it, with the neighbour that would hide it.
    private static readonly (Coords Neighbour, Coords From, Coords To)[] s_sides =
    [
        (new(0, -1), new(0, 0), new(1, 0)),
        (new(1, 0), new(1, 0), new(1, 1)),
        (new(0, 1), new(1, 1), new(0, 1)),
        (new(-1, 0), new(0, 1), new(0, 0)),
    ];

    [Authored]
    internal ParticleEffect _perimeterEffect = null!;

    public void Clear() => _perimeterEffect.Stop(clear: true);

    public void RenderGrid(Grid cells, ICoordsConverter places)
    {
        Clear();
        if (cells.Cells.Count == 0)
            return;

        // Cancels the half cell that ToLocalPosition adds, since these are corners and not
        // middles. With cells of 100 on a board 900 wide, corner 2 becomes 200, then 200 - 450 =
        // -250.
        Vector2 corner = new(-0.5f);
        _perimeterEffect.SetOutline(
            Trace(cells).Select(point => places.ToLocalPosition(point.ToEngineVector2() + corner) - (GridSize / 2)));
        _perimeterEffect.Play();
    }

    /// <summary>Returns the outline's corners in order, one closed loop after another.</summary>
    private static List<Coords> Trace(Grid cells)
    {
        List<(Coords From, Coords To)> open = [];
        foreach (Cell cell in cells.Cells)
        {
            foreach ((Coords neighbour, Coords from, Coords to) in s_sides)
            {
                if (!cells.Contains(cell.Coords + neighbour))
                    open.Add((cell.Coords + from, cell.Coords + to));
            }
        }

        List<Coords> outline = [];
        while (open.Count > 0)
        {
            // Looks for the side that starts where the last one ended. Once a loop is closed
            // FindIndex gives -1, which Max turns into 0, so the next loop starts with the first
            // side left. Cell (2, 3) alone gives (3, 3), (3, 4), (2, 4), (2, 3).
            int next = Math.Max(0, outline.Count == 0 ? 0 : open.FindIndex(side => side.From == outline[^1]));
            outline.Add(open[next].To);
            open.RemoveAt(next);
        }

        return outline;
    }
}
