using System.Collections;
using System.Numerics;
using Engine.Particles;
using Tilewind.Core.Pools;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render.Effects.Simple;
using Tilewind.Match3.Render.Tiles;

namespace Tilewind.Match3.Render.Effects.Waves;

/// <summary>A blast whose shock runs over the board and makes the tiles around it flinch, ring after ring.</summary>
public sealed class BombEffect : ActivePoolItem
{
    /// <summary>Seconds from one ring to the next.</summary>
    [Authored]
    internal float speed = 0.05f;

    /// <summary>The first ring that the shock wave does not reach.</summary>
    [Authored]
    internal int _shockWaveLimit = 10;

    [Authored]
    internal List<ParticleEffect> _particleSystemsToColor = [];

    private Grid _grid = null!;
    private ITileController _tileController = null!;
    private Coords _origin;
    private int _radius;
    private Vector3? _initialScale;
    private Routine? _shockWave;

    /// <param name="grid">The board.</param>
    /// <param name="tileController">The views of its tiles.</param>
    /// <param name="origin">Where it blows up.</param>
    /// <param name="radius">How many cells from there are hit.</param>
    /// <param name="color">The colour of the tile that exploded.</param>
    public void Init(Grid grid, ITileController tileController, Coords origin, int radius, Tint color)
    {
        _grid = grid;
        _tileController = tileController;
        _origin = origin;
        _radius = radius + 1;
        _initialScale = Transform.LocalScale;
        Transform.LocalScale *= radius == 1 ? 1 : ((2 * radius) + 1) / 5f;
        _particleSystemsToColor.Paint(color);
        if (SceneObject.ActiveInHierarchy)
            _shockWave = StartRoutine(SpreadShockWave());
    }

    /// <summary>Called by the clip when it ends.</summary>
    public void OnFinishedDestroyAnim() => SceneObject.Release();

    public override void OnRelease()
    {
        if (_initialScale is { } scale)
            Transform.LocalScale = scale;

        _initialScale = null;
        base.OnRelease();
        StopRoutine(_shockWave);
        _shockWave = null;
    }

    private static IEnumerable<Coords> GetRing(Coords origin, int distance)
    {
        for (int y = origin.Y - distance; y <= origin.Y + distance; y++)
        {
            yield return new Coords(origin.X - distance, y);
            yield return new Coords(origin.X + distance, y);
        }

        for (int x = origin.X - distance + 1; x < origin.X + distance; x++)
        {
            yield return new Coords(x, origin.Y + distance);
            yield return new Coords(x, origin.Y - distance);
        }
    }

    private IEnumerator SpreadShockWave()
    {
        while (true)
        {
            int ring = _radius++;
            foreach (Coords coords in GetRing(_origin, ring))
                Push(coords);

            if (_radius >= _shockWaveLimit)
                break;

            yield return Wait.Seconds(speed);
        }

        SceneObject.Release();
    }

    private void Push(Coords coords)
    {
        if (_grid.GetCell(coords) is not { Tile: { } tile } cell)
            return;

        if (_tileController.GetOrCreateTileView(tile, cell) is TileView view)
            view.Animator.StartShockwaveEffect(CardinalDirectionsHelper.GetCardinalDirectionFromCoords(_origin, coords));
    }
}
