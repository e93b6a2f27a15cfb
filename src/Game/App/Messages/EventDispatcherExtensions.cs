namespace Tilewind.App.Messages;

/// <summary>Takes a pooled message from the dispatcher, fills it and sends it, in one call.</summary>
public static class EventDispatcherExtensions
{
    public static void Send<TMessage>(this IEventDispatcher dispatcher)
        where TMessage : class, IEvent =>
        dispatcher.TriggerEvent(dispatcher.GetMessage<TMessage>());

    public static void Send<TMessage, TArgument>(this IEventDispatcher dispatcher, TArgument argument)
        where TMessage : Message<TArgument>
    {
        TMessage message = dispatcher.GetMessage<TMessage>();
        message.Set(argument);
        dispatcher.TriggerEvent(message);
    }
}
