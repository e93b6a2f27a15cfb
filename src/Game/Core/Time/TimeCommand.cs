/*
 * A change to the clock, carried by TimeManagerMessage and run on TimeManager.
 */
namespace Tilewind.Core.Time;

public abstract class TimeCommand
{
    public abstract void Execute(TimeManager instance);
}
