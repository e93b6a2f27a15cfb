/*
 * Adds a third value to the two-argument message; Set passes the first two to the inherited
 * overload.
 */
namespace Tilewind.App.Messages;

/// <summary>A message with three arguments.</summary>
public abstract class Message<T0, T1, T2> : Message<T0, T1>
{
    public T2 Arg2 { get; set; } = default!;

    public Message<T0, T1, T2> Set(T0 arg0, T1 arg1, T2 arg2)
    {
        Set(arg0, arg1);
        Arg2 = arg2;
        return this;
    }
}
