namespace Tilewind.App.Messages.Brokers;

/// <summary>Delivers messages of one class before the call returns.</summary>
internal sealed class MessageBroker<T> : SlotTable<Action<T>>
{
    public void Publish(T message)
    {
        foreach (ref Action<T>? handler in Slots)
            Volatile.Read(ref handler)?.Invoke(message);
    }
}
