/*
 * Checks delivery, pooling, delay and weak references of the message dispatcher. Listeners are
 * methods of small Listener objects that write into a list, so order and repetition can be read
 * from it. The stage supplies the frames and seconds that delayed messages wait for; it is
 * declared before the dispatcher and so disposed after it.
 */
using System.Runtime.CompilerServices;
using Engine.Testing;
using Tilewind.App.Messages;

namespace Tilewind.Tests.App;

public class MessageDispatcherTests
{
    [Fact]
    public void A_message_reaches_listeners_of_its_class_in_order_and_is_used_again()
    {
        using var stage = new TestStage();
        using var dispatcher = new MessageDispatcher();
        // GetMessage needs this registration, while listening and triggering work without it, as
        // the other tests show.
        dispatcher.Register<Ping>();
        var heard = new List<string>();
        var first = new Listener(heard, "first");
        var second = new Listener(heard, "second");
        dispatcher.AddListener<Ping>(first.OnPing);
        dispatcher.AddListener<Ping>(second.OnPing);
        // A listener added twice is called twice.
        dispatcher.AddListener<Ping>(second.OnPing);

        Ping message = dispatcher.GetMessage<Ping>();
        message.Set(7);
        dispatcher.TriggerEvent(message);
        Assert.Equal(["first 7", "second 7", "second 7"], heard);
        // The same object is handed out again after delivery, so a listener must copy what it
        // needs instead of keeping the message.
        Assert.Same(message, dispatcher.GetMessage<Ping>());

        heard.Clear();
        // Takes away one of the two registrations, which is why "second" is still heard once.
        // Unsubscribe goes by the object instead of the method.
        dispatcher.RemoveListener<Ping>(second.OnPing);
        dispatcher.Unsubscribe(first);
        dispatcher.TriggerEvent(message);
        Assert.Equal(["second 7"], heard);
    }

    [Fact]
    public void A_delayed_message_can_be_cancelled_by_its_sender_only()
    {
        using var stage = new TestStage();
        using var dispatcher = new MessageDispatcher();
        var heard = new List<string>();
        var listener = new Listener(heard, "heard");
        dispatcher.AddListener<Ping>(listener.OnPing);

        dispatcher.TriggerEventNextFrame(Message(1));
        Assert.Empty(heard);
        stage.Step();
        Assert.Equal(["heard 1"], heard);

        heard.Clear();
        dispatcher.TriggerEventWithDelay(Message(2), 1, this);
        dispatcher.TriggerEventWithDelay(Message(3), 1);
        // Both messages have the same class and delay, but number 3 was sent without a sender and
        // so survives.
        dispatcher.CancelDelayedEvent<Ping>(this);
        stage.Run(2);
        Assert.Equal(["heard 3"], heard);
    }

    [Fact]
    public void Listeners_are_held_weakly_and_swept_later()
    {
        using var stage = new TestStage();
        using var dispatcher = new MessageDispatcher();
        var heard = new List<string>();
        // The listener is created in a separate method so that no local variable here keeps it
        // alive.
        Listen(dispatcher, heard);

        GC.Collect();
        GC.WaitForPendingFinalizers();
        GC.Collect();
        dispatcher.TriggerEvent(Message(1));
        // The sweep must cope with a listener that has already been collected.
        dispatcher.CheckToRemoveDeadListeners();

        Assert.Empty(heard);
    }

    [Fact]
    public void What_can_not_work_is_refused()
    {
        using var stage = new TestStage();
        using var dispatcher = new MessageDispatcher();
        int count = 0;

        // The lambda captures count, so its target is a closure that nothing else holds. Under a
        // weak reference it could vanish at any time, and the dispatcher refuses it.
        Assert.Throws<ArgumentException>(() => dispatcher.AddListener<Ping>(_ => count++));
        Assert.Contains(typeof(Ping).FullName!, Assert.Throws<InvalidOperationException>(dispatcher.GetMessage<Ping>).Message);
    }

    /// <summary>
    /// Inlining could leave the new listener reachable from the test's own frame, and the
    /// collection would then miss it.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static void Listen(MessageDispatcher dispatcher, List<string> heard) =>
        dispatcher.AddListener<Ping>(new Listener(heard, "gone").OnPing);

    private static Ping Message(int number)
    {
        var message = new Ping();
        message.Set(number);
        return message;
    }

    private sealed class Ping : Message<int>;

    private sealed class Listener(List<string> heard, string name)
    {
        public void OnPing(Ping message) => heard.Add($"{name} {message.Arg0}");
    }
}
