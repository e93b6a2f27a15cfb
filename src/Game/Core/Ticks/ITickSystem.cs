namespace Tilewind.Core.Ticks;

public interface ITickSystem
{
    void Pause();

    void Resume();

    void Add(ITickable tickable);

    /// <summary>Takes effect at the next frame.</summary>
    void Remove(ITickable tickable);

    /// <summary>Takes effect at the next frame.</summary>
    void RemoveAll();
}
