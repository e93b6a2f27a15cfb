using Tilewind.App.Logging;
using Tilewind.Meta.Social.Events;
using Tilewind.Meta.Social.Inbox;

namespace Tilewind.Meta.Social;

/// <summary>Brings what players send to each other.</summary>
public class PlayerComEventsManager
{
    private readonly Dictionary<PlayerComEventType, IPlayerComEventHandler> _eventTypeToHandlerMap = [];

    /// <summary>Each type takes one handler.</summary>
    public void AddEventHandler(PlayerComEventType eventType, IPlayerComEventHandler handler) =>
        _eventTypeToHandlerMap.Add(eventType, handler);

    /// <summary>Tells whether the messages could be fetched; without a server there are none.</summary>
    public virtual void GetAllMessages(Action<bool>? callback) => callback?.Invoke(true);

    /// <summary>Hands over what has come.</summary>
    public void Receive(PlayerComEventBase playerComEvent)
    {
        if (_eventTypeToHandlerMap.TryGetValue(playerComEvent.EventType, out IPlayerComEventHandler? handler))
            handler.HandleEvent(playerComEvent);
        else
            QzvDebug.LogErrorFormat(LogCat.Social, "Handler not found for event of type {0}", playerComEvent.EventType);
    }
}
