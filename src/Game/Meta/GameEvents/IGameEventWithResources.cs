namespace Tilewind.Meta.GameEvents;

/// <summary>An event that has a resource pack.</summary>
public interface IGameEventWithResources
{
    string Uid { get; }

    /// <summary>The uid without its digits. Events with the same id share one pack.</summary>
    string EventResourceId { get; }

    bool ShouldKeepResourceLoaded { get; }
}
