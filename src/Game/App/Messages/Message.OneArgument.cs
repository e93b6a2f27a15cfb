namespace Tilewind.App.Messages;

/// <summary>A message with one argument.</summary>
public abstract class Message<T0> : Message
{
    public T0 Arg0 { get; set; } = default!;

    public Message<T0> Set(T0 arg0)
    {
        Arg0 = arg0;
        return this;
    }
}
