/*
 * Groups callbacks behind one Tick, so that they register as one tickable.
 */
namespace Tilewind.Core.Ticks;

public interface ITickContainer : ITickable
{
    void Add(Action tickAction);

    void Remove(Action tickAction);

    void RemoveAll();
}
