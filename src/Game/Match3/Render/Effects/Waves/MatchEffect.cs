/*
 * Nudges the tiles that border a set of matches. Init walks the cells of each match and hands
 * every bordering cell to Nudge, which plays the subtle shock wave on the tile's view. The pool
 * callbacks only switch the scene object on and off, and no state is kept between calls.
 */
using Tilewind.Core.Components;
using Tilewind.Core.Pools;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Matches;
using Tilewind.Match3.Render.Tiles;

namespace Tilewind.Match3.Render.Effects.Waves;

/// <summary>Makes the neighbours of matched tiles flinch a little; it has no picture of its own.</summary>
public sealed class MatchEffect : QzvComponent, IPoolItem
{
    private static readonly Coords[] s_neighbours = [new(1, 0), new(-1, 0), new(0, 1), new(0, -1)];

    public void OnInstantiate() => SceneObject.SetActive(false);

    public void OnSpawn() => SceneObject.SetActive(true);

    public void OnRelease() => SceneObject.SetActive(false);

    public void Init(Grid grid, ITileController tileController, IReadOnlyList<Match> matches)
    {
        // Shared by all matches of the call, so a cell that borders two of them flinches once.
        HashSet<Coords> processed = [];
        foreach (Match match in matches)
        {
            foreach (Coords matched in match.GetAllCoords())
            {
                foreach (Coords way in s_neighbours)
                {
                    Coords neighbour = matched + way;
                    // Contains must come first: a matched cell then stays out of the set. For a
                    // row (2,3), (3,3), (4,3), eight cells are nudged.
                    if (!match.Contains(neighbour) && processed.Add(neighbour))
                        Nudge(grid, tileController, neighbour);
                }
            }
        }
    }

    private static void Nudge(Grid grid, ITileController tileController, Coords coords)
    {
        if (grid.GetCell(coords) is { Tile: { } tile } cell && tileController.GetOrCreateTileView(tile, cell) is TileView view)
            view.Animator.StartSubtleShockwaveEffect();
    }
}
