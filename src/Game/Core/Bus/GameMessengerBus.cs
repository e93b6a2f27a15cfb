namespace Tilewind.Core.Bus;

/// <summary>Reaches the messenger from everywhere.</summary>
public static class GameMessengerBus
{
    private static readonly ProcessValue<IGameMessenger?> s_messenger = new(null, endsWithScene: true);

    public static void Init(IGameMessenger messenger) => s_messenger.Value = messenger;

    /// <summary>Queues the message; it is lost while there is no messenger.</summary>
    public static void SendMessage(IGameMessage message) => s_messenger.Value?.QueueMessage(message);

    public static IDisposable Subscribe<T>(IGameMessageListener listener)
        where T : IGameMessage
    {
        IGameMessenger messenger = s_messenger.Value
            ?? throw new InvalidOperationException("There is no messenger yet: call Init first");

        return messenger.Subscribe<T>(listener);
    }
}
