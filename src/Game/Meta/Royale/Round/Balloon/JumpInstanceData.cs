namespace Tilewind.Meta.Royale.Round.Balloon;

/// <summary>The motion of one running jump.</summary>
internal sealed class JumpInstanceData
{
    public float RunningJumpTime { get; set; }

    public float CurrentVelX { get; set; }

    public float CurrentVelY { get; set; }

    public float Acceleration { get; set; }

    /// <summary>True while tweens, and not the acceleration, change the vertical speed.</summary>
    public bool ParachuteOpening { get; set; }
}
