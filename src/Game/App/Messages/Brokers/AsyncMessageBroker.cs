namespace Tilewind.App.Messages.Brokers;

/// <summary>Starts all subscribers of one class and waits for them together.</summary>
internal sealed class AsyncMessageBroker<T> : SlotTable<Func<T, Task>>
{
    public Task PublishAsync(T message)
    {
        var running = new List<Task>();
        foreach (ref Func<T, Task>? handler in Slots)
        {
            if (Volatile.Read(ref handler) is { } subscriber)
                running.Add(subscriber(message));
        }

        return Task.WhenAll(running);
    }
}
