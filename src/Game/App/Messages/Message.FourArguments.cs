/*
 * Adds a fourth value to the three-argument message. The inherited shorter Set overloads leave
 * Arg3 as it was.
 */
namespace Tilewind.App.Messages;

/// <summary>A message with four arguments.</summary>
public abstract class Message<T0, T1, T2, T3> : Message<T0, T1, T2>
{
    public T3 Arg3 { get; set; } = default!;

    public Message<T0, T1, T2, T3> Set(T0 arg0, T1 arg1, T2 arg2, T3 arg3)
    {
        Set(arg0, arg1, arg2);
        Arg3 = arg3;
        return this;
    }
}
