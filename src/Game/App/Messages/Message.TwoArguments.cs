/*
 * Adds a second value to the one-argument message; Set passes the first to the inherited overload.
 */
namespace Tilewind.App.Messages;

/// <summary>A message with two arguments.</summary>
public abstract class Message<T0, T1> : Message<T0>
{
    public T1 Arg1 { get; set; } = default!;

    public Message<T0, T1> Set(T0 arg0, T1 arg1)
    {
        Set(arg0);
        Arg1 = arg1;
        return this;
    }
}
