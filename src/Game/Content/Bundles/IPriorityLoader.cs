using Tilewind.Content.Bundles.Handlers;

namespace Tilewind.Content.Bundles;

/// <summary>Decides when each bundle load runs.</summary>
public interface IPriorityLoader
{
    /// <summary>Starts or queues a load. The priority of a queued load can only be raised.</summary>
    void Execute(ILoadHandler handler, LoadPriority priority);

    /// <summary>Starts the loads whose turn has come. Called each frame.</summary>
    void Tick();

    void Restart();
}
