/*
 * Checks how a messenger delivers messages: by exact class, at once or on the next Tick, and
 * without keeping its listeners alive. Each test subscribes Listener objects, which collect the
 * texts they receive in Heard and can react through Answer. The collected string shows both which
 * messages arrived and in what order.
 */
using System.Runtime.CompilerServices;
using Engine.Testing;
using Tilewind.Core.Bus;

namespace Tilewind.Tests.Core.Bus;

public class GameMessengerTests
{
    private readonly GameMessenger _messenger = new();

    [Fact]
    public void Messages_reach_the_listeners_of_their_exact_class()
    {
        Listener listener = new();
        _messenger.Subscribe<Base>(listener);
        // A derived message doesn't reach a listener of its base class, and a message with null
        // text is invalid and dropped. The queued one waits for Tick, so just "b" has been heard
        // so far.
        _messenger.TriggerMessage(new Derived("a"));
        _messenger.TriggerMessage(new Base("b"));
        _messenger.TriggerMessage(new Base(null));
        _messenger.QueueMessage(new Base("c"));
        Assert.Equal("b", listener.Heard);

        _messenger.Tick();
        Assert.Equal("bc", listener.Heard);
    }

    [Fact]
    public void One_listener_has_one_subscription()
    {
        Listener listener = new();
        IDisposable first = _messenger.Subscribe<Base>(listener);
        // Subscribing again adds no second delivery, so "a" is heard once. Disposing the first
        // handle already ends the subscription, and disposing the second must do no harm.
        IDisposable second = _messenger.Subscribe<Base>(listener);
        _messenger.TriggerMessage(new Base("a"));
        first.Dispose();
        _messenger.TriggerMessage(new Base("b"));
        second.Dispose();

        Assert.Equal("a", listener.Heard);
    }

    [Fact]
    public void Listeners_may_leave_and_queue_during_a_delivery()
    {
        Listener first = new();
        Listener second = new();
        IDisposable? leaving = null;
        first.Answer = message =>
        {
            // The listener leaves while it is being called, which may not make the delivery skip
            // the second listener. The message queued here is delivered within the same Tick, so
            // the second hears "ab" and the first just "a".
            leaving?.Dispose();
            if (message.Text == "a")
                _messenger.QueueMessage(new Base("b"));
        };
        leaving = _messenger.Subscribe<Base>(first);
        _messenger.Subscribe<Base>(second);

        _messenger.QueueMessage(new Base("a"));
        _messenger.Tick();

        Assert.Equal(("a", "ab"), (first.Heard, second.Heard));
    }

    [Fact]
    public void Failure_ends_one_message_only()
    {
        using TestStage stage = new();
        // The exception for "a" keeps that message from the second listener and is logged once.
        // The next message reaches both.
        Listener first = new() { Answer = message => _ = message.Text == "a" ? throw new FormatException() : 0 };
        Listener second = new();
        _messenger.Subscribe<Base>(first);
        _messenger.Subscribe<Base>(second);

        _messenger.TriggerMessage(new Base("a"));
        _messenger.TriggerMessage(new Base("b"));

        Assert.Equal(("ab", "b"), (first.Heard, second.Heard));
        Assert.Single(stage.Errors);
    }

    [Fact]
    public void Messenger_keeps_no_listener_alive()
    {
        WeakReference listener = SubscribeForgotten();
        // After the collection the messenger still holds a subscription whose listener is gone,
        // and triggering a message must cope with that.
        GC.Collect();

        _messenger.TriggerMessage(new Base("a"));
        Assert.False(listener.IsAlive);
    }

    /// <summary>
    /// Without inlining, the local reference ends with this method. Otherwise the caller's frame
    /// could keep the listener alive and the test would fail for the wrong reason.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private WeakReference SubscribeForgotten()
    {
        Listener listener = new();
        _messenger.Subscribe<Base>(listener);
        return new WeakReference(listener);
    }

    private record Base(string? Text) : IGameMessage
    {
        public bool IsValid() => Text is not null;
    }

    private sealed record Derived(string? Text) : Base(Text);

    private sealed class Listener : IGameMessageListener
    {
        public string Heard { get; private set; } = string.Empty;

        public Action<Base>? Answer { get; set; }

        public void OnMessage(IGameMessage message)
        {
            // The text is noted before Answer runs, so a listener that throws still shows that the
            // message reached it.
            Heard += ((Base)message).Text;
            Answer?.Invoke((Base)message);
        }
    }
}
