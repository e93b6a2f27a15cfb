namespace Tilewind.Core.Bus;

/// <summary>Carries messages between the services of the start-up.</summary>
public interface IGameMessenger
{
    /// <summary>Subscribes to messages of exactly this class. Disposing the result ends it.</summary>
    IDisposable Subscribe(IGameMessageListener listener, Type messageType);

    /// <summary>Subscribes to messages of exactly this class. Disposing the result ends it.</summary>
    IDisposable Subscribe<T>(IGameMessageListener listener)
        where T : IGameMessage;

    /// <summary>Delivers at once.</summary>
    void TriggerMessage(IGameMessage message);

    /// <summary>Delivers at the next tick.</summary>
    void QueueMessage(IGameMessage message);
}
