/*
 * Carries events between players over RPC requests. To send, each event is serialized and queued
 * as one request for all its receivers. To read, a mailbox is fetched, its entries are turned back
 * into events, and Receive passes each to the handler registered for its type. Handlers must
 * therefore be added before a mailbox is read; an event without one is logged as an error and goes
 * no further.
 */
using Tilewind.App.Logging;
using Tilewind.Backend.FormPost;
using Tilewind.Meta.Social.Events;
using Tilewind.Meta.Social.Inbox;

namespace Tilewind.Meta.Social;

/// <summary>Sends events to other players' mailboxes, and hands those of the player's own to their handlers.</summary>
public class PlayerComEventsManager(IRPCService rpcService)
{
    private const string Inbox = "INBOX";
    /// <summary>
    /// Two days: 2 * 86400 seconds.
    /// </summary>
    private const int TimeToLiveSeconds = 172800;

    /// <summary>
    /// Filled with Add, which throws when a type is registered twice.
    /// </summary>
    private readonly Dictionary<PlayerComEventType, IPlayerComEventHandler> _eventTypeToHandlerMap = [];

    /// <summary>Each type takes one handler.</summary>
    public void AddEventHandler(PlayerComEventType eventType, IPlayerComEventHandler handler) =>
        _eventTypeToHandlerMap.Add(eventType, handler);

    /// <summary>Reads the whole mailbox without emptying it. While offline, that succeeds and brings nothing.</summary>
    public virtual void GetAllMessages(Action<bool>? callback) => GetEvents(Inbox, callback);

    /// <summary>
    /// The class name is part of the mailbox's name: a class called GiftEvent would read
    /// "INBOX.GiftEvent". Renaming an event class thus changes where its events are looked for.
    /// </summary>
    public void GetEventsOfType(Type eventClass, Action<bool>? callback) => GetEvents($"{Inbox}.{eventClass.Name}", callback);

    public void SendEvent(
        PlayerComEventBase sent, bool executeRequestImmediately, Action<bool>? onDone, params string[] receivers) =>
        SendEvents([sent], executeRequestImmediately, onDone, receivers);

    /// <param name="onDone">Receives the outcome of the first event.</param>
    public void SendEvents(
        IEnumerable<PlayerComEventBase> events, bool executeRequestImmediately, Action<bool>? onDone, params string[] receivers)
    {
        // Three events to two receivers make three requests with two entries each, and onDone
        // hears of the first alone. Without events nothing is queued and onDone isn't called.
        foreach ((int index, PlayerComEventBase sent) in events.Index())
        {
            Dictionary<string, string> content = sent.Serialize();
            // Repeated receivers are dropped first, since ToDictionary throws on a duplicate key.
            rpcService.AddRequest(RPCFactory.SendEvents(
                sent.EventType.ToString(),
                receivers.Distinct().ToDictionary(static uid => uid, _ => content),
                TimeToLiveSeconds,
                Inbox,
                index == 0 ? response => onDone?.Invoke(response.Success) : null));
        }

        // Otherwise the requests stay queued until a later ExecuteRequests.
        if (executeRequestImmediately)
            rpcService.ExecuteRequests(null);
    }

    /// <summary>Hands an event to the handler of its type.</summary>
    public void Receive(PlayerComEventBase playerComEvent)
    {
        if (_eventTypeToHandlerMap.TryGetValue(playerComEvent.EventType, out IPlayerComEventHandler? handler))
            handler.HandleEvent(playerComEvent);
        else
            QzvDebug.LogErrorFormat(LogCat.Social, "Handler not found for event of type {0}", playerComEvent.EventType);
    }

    private void GetEvents(string mailbox, Action<bool>? callback)
    {
        rpcService.AddRequest(RPCFactory.GetInbox(mailbox, delete: false, response =>
        {
            if (!response.Success)
                QzvDebug.LogErrorFormat(LogCat.Social, "Request for inbox events of type {0} failed", mailbox);
            // Handlers run before the callback, so the caller finds the events already handled. A
            // result that isn't a sequence, null included, counts as an empty mailbox.
            ProcessGetInboxResponse(response);
            callback?.Invoke(response.Success);
        }));
        rpcService.ExecuteRequests(null);
    }

    private void ProcessGetInboxResponse(RPCResponse response)
    {
        foreach (object? entry in response.Result as IEnumerable<object?> ?? [])
        {
            if (entry is Dictionary<string, object?> fields && PlayerComEventBase.DeserializeEvent(fields) is { } received)
                Receive(received);
        }
    }
}
