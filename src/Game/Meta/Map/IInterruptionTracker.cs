namespace Tilewind.Meta.Map;

/// <summary>Remembers what interrupted the flow of a map screen.</summary>
public interface IInterruptionTracker
{
    void ResetTracking();
}
