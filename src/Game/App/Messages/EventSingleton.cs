namespace Tilewind.App.Messages;

/// <summary>A message without data, so that one instance serves all senders.</summary>
public abstract class EventSingleton<T> : IEvent
    where T : EventSingleton<T>, new()
{
    public static readonly T Instance = new();
}
