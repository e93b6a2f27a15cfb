namespace Tilewind.Core.Ticks;

public interface ITickSystem
{
    void Pause();

    void Resume();

    void Add(ITickable tickable);

    /// <summary>Removes a tickable from the next frame on.</summary>
    void Remove(ITickable tickable);

    /// <summary>Removes all tickables from the next frame on.</summary>
    void RemoveAll();
}
