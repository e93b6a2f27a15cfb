namespace Engine.Loop;

/// <summary>A wait in game time.</summary>
public sealed class WaitSeconds(float seconds) : Wait
{
    public float Value { get; } = seconds;
}
