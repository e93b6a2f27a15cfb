/*
 * Checks that a handler calls its listener without keeping it alive, and that a message's
 * arguments can be set in a chain. The listener is made in a method that is not inlined, so after
 * it returns only the weak handler knows it.
 */
using System.Runtime.CompilerServices;
using Tilewind.App.Messages;

namespace Tilewind.Tests.App.Messages;

public class WeakEventHandlerTests
{
    private readonly List<Message> _heard = [];

    [Fact]
    public void Handles_messages_as_long_as_the_listener_lives()
    {
        WeakEventHandler<Ping> handler = MakeForgottenListener();
        handler.HandleEvent(new Ping());
        GC.Collect();
        // The target is gone by now, so this call has to pass quietly; the list keeps its one
        // entry.
        handler.HandleEvent(new Ping());

        Assert.Single(_heard);
        Assert.False(handler.WeakTarget.IsAlive);
    }

    [Fact]
    public void Arguments_are_set_in_one_expression()
    {
        Message<int, string> message = new Told().Set(5, "x");

        Assert.Equal((5, "x"), (message.Arg0, message.Arg1));
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    private WeakEventHandler<Ping> MakeForgottenListener() => new(new Listener(_heard).Hear);

    private sealed class Ping : Message;

    private sealed class Told : Message<int, string>;

    private sealed class Listener(List<Message> heard)
    {
        public void Hear(Ping message) => heard.Add(message);
    }
}
