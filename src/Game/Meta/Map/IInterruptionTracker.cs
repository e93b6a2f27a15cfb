namespace Tilewind.Meta.Map;

/// <summary>Records what was shown since a HUD tap was stored, so that the tap does not open the same modal again.</summary>
public interface IInterruptionTracker
{
    void ResetTracking();
}
