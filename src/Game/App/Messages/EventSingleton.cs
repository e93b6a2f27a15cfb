namespace Tilewind.App.Messages;

/// <summary>A message without content, of which one object serves all.</summary>
public abstract class EventSingleton<T> : IEvent
    where T : EventSingleton<T>, new()
{
    public static readonly T Instance = new();
}
