/*
 * Plays one bomb's explosion and keeps the area around it busy for a time. The constructor reduces
 * the damage area to the two corners of its bounding rectangle. InitialExecution hands Explode to
 * HitGate.WhenLanded together with the wait parameters, and Explode spawns the effect, creates the
 * occupiers and frees the bomb's cell.
 */
using Tilewind.App.Audio;
using Tilewind.Match3.Actions.Timing;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Playback;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Actions.Boosters;

/// <summary>Plays a bomb's explosion.</summary>
public sealed class ActionBomb : Match3ActionBase
{
    private const float ExplosionTime = 1;
    /// <summary>
    /// A bomb set off by one of these sources explodes without a board shake of its own.
    /// </summary>
    private const DamageSource ShakingAlready = DamageSource.AnyBomb | DamageSource.RemoveColorTiles;

    private readonly int _bombId;
    private readonly Coords _coords;
    private readonly int _radius;
    private readonly TileKinds _kind;
    private readonly Coords _bottomLeft;
    private readonly Coords _topRight;
    private readonly HitWaitParams? _hitWaitParams;
    private readonly bool _isFromBoltOrBomb;

    /// <param name="damageArea">The cells that the explosion reaches, also where the board has none.</param>
    public ActionBomb(
        int bombId,
        Coords coords,
        int radius,
        TileKinds kind,
        List<Coords> damageArea,
        HitWaitParams? hitWaitParams)
    {
        _bombId = bombId;
        _coords = coords;
        _radius = radius;
        _kind = kind;
        (_bottomLeft, _topRight) = GetBounds(damageArea);
        _hitWaitParams = hitWaitParams;
        // Without wait parameters the left side is null, the comparison gives false, and the
        // explosion shakes the board.
        _isFromBoltOrBomb = hitWaitParams?.DamageSource.IsAnyOf(ShakingAlready) == true;
        AffectedCoords.Add(coords);
    }

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy) =>
        HitGate.WhenLanded(this, _hitWaitParams, grid, proxy, () => Explode(grid, proxy));

    /// <summary>
    /// Frees the cell even if Explode has not run by then.
    /// </summary>
    public override void CompletionExecution(Grid grid, PlaySimulationActionProxy proxy) => ReleaseAllCoords();

    protected override string GetMembersString() => $"coords={_coords}";

    /// <summary>
    /// For the cells (2, 3), (4, 1) and (3, 5) the corners are (2, 1) and (4, 5), neither of which
    /// need be in the list. The area must hold at least one cell, or the extreme start values come
    /// back as corners.
    /// </summary>
    private static (Coords BottomLeft, Coords TopRight) GetBounds(List<Coords> area)
    {
        (int left, int bottom) = (int.MaxValue, int.MaxValue);
        (int right, int top) = (int.MinValue, int.MinValue);
        foreach (Coords coords in area)
        {
            (left, bottom) = (Math.Min(left, coords.X), Math.Min(bottom, coords.Y));
            (right, top) = (Math.Max(right, coords.X), Math.Max(top, coords.Y));
        }

        return (new Coords(left, bottom), new Coords(right, top));
    }

    private void Explode(Grid grid, PlaySimulationActionProxy proxy)
    {
        if (_radius == M3Constants.DefaultBombRadius)
            AudioProxy.PlaySound("SquareBomb");

        IBoardObjectFactory factory = proxy.TileTickPlayer.BoardObjectFactory;
        factory.MarkBombAsSpawned(_bombId);
        proxy.FXRenderer.SpawnBomb(grid, _coords, _radius, _kind, withShake: !_isFromBoltOrBomb, ExplosionTime);
        // Only the corners are passed, so cells inside the rectangle that the damage area leaves
        // out are not told apart. The occupiers come before the release, so the area is already
        // busy when the bomb's cell becomes free.
        factory.CreateOccupiersOver(proxy.Settings.BombBusyTime, _bottomLeft, _topRight);
        ReleaseAllCoords();
    }
}
