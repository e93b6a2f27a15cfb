namespace Tilewind.App.Messages;

/// <summary>Delivers what features tell each other, to all who listen for that class of message.</summary>
public partial interface IEventDispatcher
{
    /// <summary>A pooled message to fill.</summary>
    T GetMessage<T>()
        where T : class, IEvent;

    /// <summary>Delivers a message at once and takes it back into the pool.</summary>
    void TriggerEvent<T>(T message)
        where T : class, IEvent;
}
