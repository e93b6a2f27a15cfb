using System.Numerics;

namespace Tilewind.Meta.Royale.Round.Balloon;

/// <summary>How a passenger jumps. Lengths are in units of the scene with y pointing up, and times in seconds.</summary>
/// <remarks>A range has its minimum in X and its maximum in Y.</remarks>
public sealed record JumpSettings
{
    /// <summary>The anchored position of passengers who have left.</summary>
    public Vector2 OffscreenPosition { get; init; }

    public Vector2 StartVelocityMinMaxY { get; init; }

    public Vector2 StartVelocityMinMaxXLeftSide { get; init; }

    public Vector2 StartVelocityMinMaxXRightSide { get; init; }

    public float EndLeftVelX { get; init; }

    public float EndRightVelX { get; init; }

    /// <summary>Applies in the free fall.</summary>
    public float Acceleration { get; init; }

    public float ParachuteAcceleration { get; init; }

    public float ParachuteVelocityY { get; init; } = -10;

    public float ParachuteAccelerationChangeTime { get; init; }

    public float ParachuteVelXChangeTime { get; init; }

    public float TimeUntilParachuteOpen { get; init; }

    public float TotalJumpDuration { get; init; } = 2;

    /// <summary>How much faster than the game the jump's clock runs.</summary>
    public float TimeMultiplier { get; init; } = 1.3f;

    public float GetRandomYVelocity() => Draw(StartVelocityMinMaxY);

    public float GetRandomXVelocity(PrarachuteJumpType side) =>
        Draw(side == PrarachuteJumpType.LeftSide ? StartVelocityMinMaxXLeftSide : StartVelocityMinMaxXRightSide);

    public float GetEndXVelocity(PrarachuteJumpType side) => side == PrarachuteJumpType.LeftSide ? EndLeftVelX : EndRightVelX;

    private static float Draw(Vector2 range) => ShowRandom.Between(range.X, range.Y);
}
