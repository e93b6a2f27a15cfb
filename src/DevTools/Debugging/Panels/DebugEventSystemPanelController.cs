/*
 * Exercises the event dispatcher from end to end: message types are registered, listened to, sent
 * by button and logged on arrival. OnInit subscribes before it adds the buttons, and OnClose
 * unsubscribes. The three message types are private to this class, so the tests don't set off game
 * logic that listens for other messages.
 */
using Tilewind.App.Messages;
using Tilewind.DevTools.Debugging.Kit;
using Tilewind.DevTools.Debugging.Screen;

namespace Tilewind.DevTools.Debugging.Panels;

/// <summary>Sends test messages through the game's dispatcher, and logs their arrival.</summary>
internal sealed class DebugEventSystemPanelController : DebugPanelController
{
    private const float DelaySeconds = 15;

    private IEventDispatcher _eventDispatcher = null!;

    protected override void OnInit(DebugRows rows)
    {
        _eventDispatcher = Resolve<IEventDispatcher>();
        Listen<TestEvent1>(OnTestEvent1);
        Listen<TestEvent2>(OnTestEvent2);
        Listen<TestEvent3>(OnTestEvent3);
        rows.Button("Send a plain message", () => _eventDispatcher.TriggerEvent(_eventDispatcher.GetMessage<TestEvent1>()));
        rows.Button("Send a message with data", TriggerTestEvent2);
        rows.Button(
            $"Send a message in {DelaySeconds} seconds",
            () => _eventDispatcher.TriggerEventWithDelay(_eventDispatcher.GetMessage<TestEvent3>(), DelaySeconds));
    }

    /// <summary>
    /// The handlers are instance methods, so passing this removes all three together. A delayed
    /// message that falls due after closing is no longer logged.
    /// </summary>
    protected override void OnClose() => _eventDispatcher.Unsubscribe(this);

    private void Listen<TEvent>(Action<TEvent> listener)
        where TEvent : Message, new()
    {
        // The type is registered with the dispatcher before a listener is added for it.
        _eventDispatcher.Register<TEvent>();
        _eventDispatcher.AddListener(listener);
    }

    private void TriggerTestEvent2()
    {
        // The message comes from the dispatcher and gets its data before it is triggered, because
        // the handler reads Arg0 on arrival.
        TestEvent2 message = _eventDispatcher.GetMessage<TestEvent2>();
        message.Set([1, 2, 3]);
        _eventDispatcher.TriggerEvent(message);
    }

    private void OnTestEvent1(TestEvent1 message) => EngineLog.Info("TEST EVENT 1 received", this);

    /// <summary>
    /// The doubled braces print as literal ones, so the sample data is logged as {1,2,3}.
    /// </summary>
    private void OnTestEvent2(TestEvent2 message) =>
        EngineLog.Info($"TEST EVENT 2 received with data {{{string.Join(',', message.Arg0)}}}", this);

    private void OnTestEvent3(TestEvent3 message) => EngineLog.Info("TEST EVENT 3 received with delay", this);

    private sealed class TestEvent1 : Message;

    private sealed class TestEvent2 : Message<List<int>>;

    private sealed class TestEvent3 : Message;
}
