using Tilewind.Backend.Records;

namespace Tilewind.Backend.BrainCloud.Client;

/// <summary>The real-time channel, by which the backend pushes chat and presence events.</summary>
/// <remarks>
/// The server holds each request until it has events after the cursor that the request names. A lost request is repeated with the
/// same cursor, so every event arrives once and in order. After several losses in a row, or a refusal, the channel closes and the
/// failure callback of <see cref="EnableRTT"/> runs.
/// </remarks>
public sealed class BrainCloudRTT(BrainCloudClient client)
{
    public const string RttConnectionClosedErrorMessage =
        "RTT Connection has been closed. Re-Enable RTT to re-establish connection";

    private const string Service = "rtt";
    private const double HoldSeconds = 20;
    private const double TimeoutSeconds = HoldSeconds + 10;
    private const double RetrySeconds = 1;
    private const int MostLossesInARow = 3;

    private readonly Queue<Action> _heldEvents = new();
    private Channel? _channel;
    private Action<string>? _chatCallback;
    private Action<string>? _presenceCallback;
    private int _pendingSubscriptions;

    public bool IsRTTEnabled() => _channel is { Id: not null };

    public void RegisterRTTChatCallback(Action<string> callback) => _chatCallback = callback;

    public void RegisterRTTPresenceCallback(Action<string> callback) => _presenceCallback = callback;

    /// <summary>Opens the channel, in place of any earlier one.</summary>
    /// <param name="failure">Runs when it can't be opened, or later when it closes by itself.</param>
    public void EnableRTT(SuccessCallback? success, FailureCallback? failure)
    {
        DisableRTT();
        var channel = new Channel(failure);
        _channel = channel;
        client.Enqueue(Service, "Connect", null, reply => client.Post(() =>
        {
            if (_channel != channel)
            {
                ReportClosed(channel);
                return;
            }

            channel.Id = reply.ReadData<Page>()?.ConnectionId;
            if (channel.Id is not null)
                ListenAsync(channel).Forget();
            else
                _channel = null;

            (channel.Id is null && reply.IsSuccess ? ServiceReply.Unreadable() : reply).Deliver(success, failure, null);
        }));
    }

    /// <summary>Closes the channel. An open one closes without a callback; one that is still opening reports failure.</summary>
    public void DisableRTT()
    {
        _channel?.Closing.Cancel();
        _channel = null;
        _heldEvents.Clear();
    }

    /// <summary>
    /// Makes a call whose reply is a snapshot that later events change. Events wait meanwhile, since one that overtook the reply
    /// would be overwritten by it.
    /// </summary>
    internal void Subscribe(string service, string operation, object data, SuccessCallback? success, FailureCallback? failure)
    {
        _pendingSubscriptions++;
        client.Enqueue(service, operation, data, reply =>
        {
            client.Post(() => reply.Deliver(success, failure, null));
            client.Post(() =>
            {
                _pendingSubscriptions--;
                DeliverHeldEvents();
            });
        });
    }

    private static void ReportClosed(Channel channel) =>
        channel.Failure?.Invoke(
            BCResponseBase.StatusBadRequest, ReasonCodes.NO_REASON_CODE, RttConnectionClosedErrorMessage, null);

    private async Task ListenAsync(Channel channel)
    {
        CancellationToken closing = channel.Closing.Token;
        long cursor = 0;
        for (int losses = 0; losses < MostLossesInARow;)
        {
            var data = new { connectionId = channel.Id, cursor, holdSeconds = HoldSeconds };
            ServiceReply reply = await client.ExchangeAsync(Service, "Poll", data, TimeoutSeconds, isLarge: false, closing);
            if (reply.ReadData<Page>() is { Events: { } events } page)
            {
                (cursor, losses) = (page.Cursor, 0);
                client.Post(() => Receive(channel, events));
            }
            else if (reply.IsLost || reply.IsSuccess)
            {
                losses++;
                await Frames.Delay(RetrySeconds, closing, unscaled: true);
            }
            else
            {
                break;
            }
        }

        client.Post(() =>
        {
            if (_channel != channel)
                return;

            DisableRTT();
            ReportClosed(channel);
        });
    }

    private void Receive(Channel channel, List<PushedEvent> events)
    {
        if (_channel != channel)
            return;

        foreach (PushedEvent pushed in events)
        {
            Action<string>? callback = pushed.Service == "chat" ? _chatCallback : _presenceCallback;
            _heldEvents.Enqueue(() => callback?.Invoke(pushed.Text));
        }

        DeliverHeldEvents();
    }

    private void DeliverHeldEvents()
    {
        while (_pendingSubscriptions == 0 && _heldEvents.TryDequeue(out Action? deliver))
            BrainCloudClient.RunGuarded(deliver);
    }

    private sealed class Channel(FailureCallback? failure)
    {
        public FailureCallback? Failure { get; } = failure;

        public CancellationTokenSource Closing { get; } = new();

        /// <summary>Null while the channel is opening.</summary>
        public string? Id { get; set; }
    }

    private sealed record Page(string? ConnectionId, long Cursor, List<PushedEvent>? Events);

    private sealed record PushedEvent(string Service, string Text);
}
