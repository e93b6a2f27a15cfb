using Tilewind.Content.Bundles.Handlers;

namespace Tilewind.Content.Bundles;

/// <summary>Decides when each bundle load runs.</summary>
public interface IPriorityLoader
{
    /// <summary>Starts the load or lets it wait its turn; a waiting one can only move forward.</summary>
    void Execute(ILoadHandler handler, LoadPriority priority);

    /// <summary>Starts what has its turn; called each frame.</summary>
    void Tick();

    void Restart();
}
