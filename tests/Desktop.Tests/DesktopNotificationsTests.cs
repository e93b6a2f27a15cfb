/*
 * Follows two desktop notifications over a real D-Bus daemon until one is clicked and the other
 * withdrawn. `DesktopNotifications` calls the bus, `HandleMethodAsync` answers and notes the calls
 * in `_calls`, and `Click` sends a signal back. As these messages take their time, the test polls
 * with `Until` before it goes on.
 */
using System.Collections.Concurrent;
using System.Diagnostics;
using Engine.Desktop.Host;
using Tmds.DBus.Protocol;

namespace Tilewind.Desktop.Tests;

/// <summary>Runs against a session bus of its own, on which the test plays the notification service.</summary>
public sealed class DesktopNotificationsTests : IPathMethodHandler
{
    private const string Daemon = "/usr/bin/dbus-daemon";
    private const string Service = "org.freedesktop.Notifications";
    /// <summary>
    /// The bus hands out 40 and 41 for the messages that the game calls 7 and 8, so a mix-up of the
    /// two kinds of number would show.
    /// </summary>
    private const uint FirstId = 40;

    private static readonly TimeSpan s_patience = TimeSpan.FromSeconds(20);

    private readonly ConcurrentQueue<string> _calls = new();
    private uint _nextId = FirstId;

    public string Path => "/org/freedesktop/Notifications";

    public bool HandlesChildPaths => false;

    [FactWithBus]
    public async Task A_message_is_shown_clicked_and_withdrawn()
    {
        using Process daemon = Process.Start(
            new ProcessStartInfo(Daemon, "--session --nofork --print-address") { RedirectStandardOutput = true })!;
        try
        {
            // The daemon prints its address as the first line, and both sides need it to connect.
            string address = (await daemon.StandardOutput.ReadLineAsync())!;
            using var service = new DBusConnection(address);
            await service.ConnectAsync();
            // The handler is added before the name is taken, so that no call can come in
            // unanswered.
            service.AddMethodHandler(this);
            await service.RequestNameAsync(Service, RequestNameOptions.Default);
            using var display = new DesktopNotifications("Tilewind", address);
            await Until(() => display.IsAvailable);

            display.Show(7, "Lives", "<b>Full</b> & ready");
            display.Show(8, "Wheel", "Spin");
            await Until(() => _calls.Count == 2);
            Click(service, FirstId);
            int clicked = 0;
            await Until(() => display.TryTakeClick(out clicked));
            display.WithdrawAll();
            // One close is enough: message 40 was clicked and is gone, so 41 is the one left to
            // withdraw.
            await Until(() => _calls.Count == 3);

            Assert.Equal(7, clicked);
            Assert.Equal(["Lives: &lt;b&gt;Full&lt;/b&gt; &amp; ready", "Wheel: Spin", $"close {FirstId + 1}"], _calls);
        }
        finally
        {
            // Disposing of a process does not end it, so it is killed here even when a check has
            // failed.
            daemon.Kill();
        }
    }

    public ValueTask HandleMethodAsync(MethodContext context)
    {
        Reader arguments = context.Request.GetBodyReader();
        string member = context.Request.MemberAsString!;
        // A reply needs its signature before its body: `as` is a list of strings, `u` an unsigned
        // number, and null stands for no body.
        string? signature = member switch { "GetCapabilities" => "as", "Notify" => "u", _ => null };
        using MessageWriter reply = context.CreateReplyWriter(signature);
        if (member == "GetCapabilities")
        {
            reply.WriteArray(new[] { "actions", "body-markup" });
        }
        else if (member == "Notify")
        {
            (_, _, _) = (arguments.ReadString(), arguments.ReadUInt32(), arguments.ReadString());
            // Arguments come in a fixed order, so three are read and dropped to reach the title
            // and the text.
            _calls.Enqueue($"{arguments.ReadString()}: {arguments.ReadString()}");
            reply.WriteUInt32(_nextId++);
        }
        else
        {
            _calls.Enqueue($"close {arguments.ReadUInt32()}");
        }

        context.Reply(reply.CreateMessage());
        return ValueTask.CompletedTask;
    }

    private static async Task Until(Func<bool> condition)
    {
        // The delay throws after 20 seconds, so a message that never comes fails the test instead
        // of hanging it.
        using var patience = new CancellationTokenSource(s_patience);
        while (!condition())
            await Task.Delay(10, patience.Token);
    }

    private void Click(DBusConnection service, uint id)
    {
        using MessageWriter signal = service.GetMessageWriter();
        signal.WriteSignalHeader(null, Path, Service, "ActionInvoked", "us");
        signal.WriteUInt32(id);
        signal.WriteString("default");
        service.TrySendMessage(signal.CreateMessage());
    }

    private sealed class FactWithBusAttribute : FactAttribute
    {
        public FactWithBusAttribute() => Skip = File.Exists(Daemon) ? null : "This machine has no D-Bus daemon";
    }
}
