/*
 * Sends desktop messages over the session bus by way of a queue of requests, which one worker task
 * takes in order. Showing and withdrawing only enqueue, so the caller does not wait for the bus;
 * requests made before the connection stands stay queued until it does. Clicks come back as
 * signals, are matched to the game's id through the table of shown messages, and wait in a second
 * queue until the game polls for them. Once the connection fails, the worker ends and later
 * requests are dropped.
 */
using System.Collections.Concurrent;
using System.Threading.Channels;
using Engine.Devices;
using Engine.Loop;
using Tmds.DBus.Protocol;

namespace Engine.Desktop.Host;

/// <summary>Shows messages through the notification service of a Linux desktop, <c>org.freedesktop.Notifications</c>.</summary>
/// <remarks>One background task talks to the session bus, so a slow or missing service never holds the game up.</remarks>
internal sealed class DesktopNotifications : INotificationDisplay, IDisposable
{
    private const string Service = "org.freedesktop.Notifications";
    private const string ObjectPath = "/org/freedesktop/Notifications";

    /// <summary>The action that a click on the message itself invokes.</summary>
    private const string DefaultAction = "default";

    private const int DefaultExpiry = -1;

    /// <summary>
    /// Limits the wait, not the call itself: a reply that comes later still runs the rest of its
    /// request.
    /// </summary>
    private static readonly TimeSpan s_longestCall = TimeSpan.FromSeconds(5);
    private static readonly TimeSpan s_longestShutdown = TimeSpan.FromSeconds(0.5);

    private readonly string _appName;
    private readonly Channel<Func<DBusConnection, Task>> _requests = Channel.CreateUnbounded<Func<DBusConnection, Task>>();

    /// <summary>The game's id of each shown message, by the service's.</summary>
    private readonly ConcurrentDictionary<uint, int> _shown = new();

    private readonly ConcurrentQueue<int> _clicks = new();
    private readonly Task _worker;
    private volatile bool _isAvailable;
    /// <summary>
    /// Set while connecting, before the worker takes its first request, so each message is built
    /// with the final value.
    /// </summary>
    private bool _readsMarkup;

    public DesktopNotifications(string appName, string busAddress)
    {
        _appName = appName;
        _worker = Task.Run(() => RunAsync(busAddress));
    }

    public bool IsAvailable => _isAvailable;

    /// <summary>Returns null where there is no session bus.</summary>
    public static DesktopNotifications? TryConnect(string appName) =>
        OperatingSystem.IsLinux() && Environment.GetEnvironmentVariable("DBUS_SESSION_BUS_ADDRESS") is { Length: > 0 } address
            ? new DesktopNotifications(appName, address)
            : null;

    /// <summary>
    /// The service's id is known only from its reply: if message 7 is answered with 42, the table
    /// maps 42 to 7, and a click on 42 reports 7.
    /// </summary>
    public void Show(int id, string title, string text) => _requests.Writer.TryWrite(async bus =>
        _shown[await bus.CallMethodAsync(NotifyCall(bus, title, text), ReadId)] = id);

    public void WithdrawAll() => _requests.Writer.TryWrite(async bus =>
    {
        foreach (uint serviceId in _shown.Keys)
        {
            // Removing the entry first settles a race with a click: whichever side removes it acts
            // on it, and the other finds nothing.
            if (_shown.TryRemove(serviceId, out _))
                await bus.CallMethodAsync(CloseCall(bus, serviceId));
        }
    });

    public bool TryTakeClick(out int id) => _clicks.TryDequeue(out id);

    /// <summary>Takes the messages back, since a click on them could no longer reach the game.</summary>
    public void Dispose()
    {
        // The order matters, since a completed queue takes no more requests, while those already
        // in it are still sent. The wait gives them a moment to go out.
        WithdrawAll();
        _requests.Writer.TryComplete();
        if (_isAvailable)
            _worker.Wait(s_longestShutdown);
    }

    private static uint ReadId(Message message, object? state) => message.GetBodyReader().ReadUInt32();

    private static MessageBuffer CapabilitiesCall(DBusConnection bus)
    {
        using MessageWriter writer = bus.GetMessageWriter();
        writer.WriteMethodCallHeader(Service, ObjectPath, Service, "GetCapabilities");
        return writer.CreateMessage();
    }

    private static MessageBuffer CloseCall(DBusConnection bus, uint serviceId)
    {
        using MessageWriter writer = bus.GetMessageWriter();
        writer.WriteMethodCallHeader(Service, ObjectPath, Service, "CloseNotification", "u");
        writer.WriteUInt32(serviceId);
        return writer.CreateMessage();
    }

    private MessageBuffer NotifyCall(DBusConnection bus, string title, string text)
    {
        using MessageWriter writer = bus.GetMessageWriter();
        // The signature fixes the number, order and types of the values written below, so both
        // must change together.
        writer.WriteMethodCallHeader(Service, ObjectPath, Service, "Notify", "susssasa{sv}i");
        writer.WriteString(_appName);
        writer.WriteUInt32(0); // Replaces no other message.
        writer.WriteString(""); // No icon is installed.
        writer.WriteString(title);
        // The ampersand goes first, or it would escape the others' results again: "<" would end as
        // "&amp;lt;".
        writer.WriteString(_readsMarkup ? text.Replace("&", "&amp;").Replace("<", "&lt;").Replace(">", "&gt;") : text);
        // Actions are pairs of a key and a label.
        writer.WriteArray(new[] { DefaultAction, _appName });
        writer.WriteDictionaryEnd(writer.WriteDictionaryStart());
        writer.WriteInt32(DefaultExpiry);
        return writer.CreateMessage();
    }

    private async Task RunAsync(string busAddress)
    {
        try
        {
            using var bus = new DBusConnection(busAddress);
            await ConnectAsync(bus).WaitAsync(s_longestCall);
            // Raised only once the click signal is watched.
            _isAvailable = true;
            await foreach (Func<DBusConnection, Task> request in _requests.Reader.ReadAllAsync())
                await SendAsync(bus, request);
        }
        catch (Exception failure)
        {
            EngineLog.Info($"Notifications are not available: {failure.Message}");
        }
        finally
        {
            _isAvailable = false;
            // Without a reader the unbounded queue would only grow, so it is closed to further
            // requests.
            _requests.Writer.TryComplete();
        }
    }

    private async Task ConnectAsync(DBusConnection bus)
    {
        await bus.ConnectAsync();
        string[] capabilities = await bus.CallMethodAsync(
            CapabilitiesCall(bus), static (message, _) => message.GetBodyReader().ReadArrayOfString());
        _readsMarkup = capabilities.Contains("body-markup");
        await bus.WatchSignalAsync<uint>(
            Service, ObjectPath, Service, "ActionInvoked", ReadId, OnActionInvoked, ObserverFlags.None,
            emitOnCapturedContext: false);
    }

    private static async Task SendAsync(DBusConnection bus, Func<DBusConnection, Task> request)
    {
        // A refusal or timeout costs just this request; other failures reach RunAsync and end the
        // worker.
        try
        {
            await request(bus).WaitAsync(s_longestCall);
        }
        catch (Exception failure) when (failure is DBusErrorReplyException or TimeoutException)
        {
            // Some services refuse to close a message that the player has dismissed already.
            EngineLog.Info($"The notification service refused a request: {failure.Message}");
        }
    }

    private void OnActionInvoked(Notification<uint> signal)
    {
        // Ids that are not in the table, such as those of other programs' messages, are ignored.
        if (signal.HasValue && _shown.TryRemove(signal.Value, out int id))
            _clicks.Enqueue(id);
    }
}
