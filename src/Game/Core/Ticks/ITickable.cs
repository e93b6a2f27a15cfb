namespace Tilewind.Core.Ticks;

/// <summary>Something that runs once a frame without being a component.</summary>
public interface ITickable
{
    void Tick();
}
