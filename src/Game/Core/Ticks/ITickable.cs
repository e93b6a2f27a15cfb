namespace Tilewind.Core.Ticks;

/// <summary>Receives a tick every frame without being a component.</summary>
public interface ITickable
{
    void Tick();
}
