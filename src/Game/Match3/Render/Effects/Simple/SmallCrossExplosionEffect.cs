/*
 * Drives four arms as pool items of its own, passing its instantiation and release on to them.
 * Spawning starts no arm here; Setup does, so it must be called for each use.
 */
using Tilewind.Core.Pools;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Render.Effects.Simple;

/// <summary>An explosion with an arm for each direction that it reaches.</summary>
public sealed class SmallCrossExplosionEffect : ActivePoolItem
{
    [Authored]
    internal ActivePoolItem _topObj = null!;

    [Authored]
    internal ActivePoolItem _leftObj = null!;

    [Authored]
    internal ActivePoolItem _rightObj = null!;

    [Authored]
    internal ActivePoolItem _bottomObj = null!;

    /// <summary>
    /// Pairs each arm with the one direction that shows it.
    /// </summary>
    private (ActivePoolItem Arm, CardinalDirections Direction)[] Arms =>
    [
        (_topObj, CardinalDirections.N),
        (_leftObj, CardinalDirections.W),
        (_rightObj, CardinalDirections.E),
        (_bottomObj, CardinalDirections.S),
    ];

    public override void OnInstantiate()
    {
        base.OnInstantiate();
        foreach ((ActivePoolItem arm, _) in Arms)
            arm.OnInstantiate();
    }

    public override void OnRelease()
    {
        base.OnRelease();
        // Releases also the arms that Setup had left out, so an arm must bear repeated releases.
        foreach ((ActivePoolItem arm, _) in Arms)
            arm.OnRelease();
    }

    public void Setup(CardinalDirections directions)
    {
        foreach ((ActivePoolItem arm, CardinalDirections direction) in Arms)
        {
            // For N and E together, the top and right arms spawn while the left and bottom ones
            // are released.
            if (directions.IsAnyOf(direction))
                arm.OnSpawn();
            else
                arm.OnRelease();
        }
    }
}
