namespace Engine.Input;

/// <summary>A drag listener without a wheel handler that gets each turn of the mouse wheel as a short vertical drag.</summary>
public interface IDraggedByWheel : IDragged
{
    /// <summary>The length of the drag for one notch, in the listener's own units.</summary>
    float WheelStep { get; }
}
