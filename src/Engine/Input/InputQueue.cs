using System.Collections.Concurrent;
using Engine.Loop;

namespace Engine.Input;

/// <summary>The entry point for all input. The window and tests push events, and the next frame handles them in order.</summary>
public sealed class InputQueue
{
    private static readonly ProcessValue<InputQueue?> s_current = new(null);

    private readonly GameLoop _loop;
    private readonly ConcurrentQueue<InputEvent> _waiting = new();

    private InputQueue(GameLoop loop)
    {
        _loop = loop;
        loop.ReadingInput += ReadFrame;
    }

    internal PointerTracker Pointers { get; } = new();

    internal GestureTracker Gestures { get; } = new();

    internal KeyTracker Keys { get; } = new();

    internal static InputQueue Current
    {
        get
        {
            GameLoop loop = GameLoop.Current;
            if (s_current.Value is not { } queue || queue._loop != loop)
                s_current.Value = queue = new InputQueue(loop);

            return queue;
        }
    }

    public static void Push(InputEvent input) => Current._waiting.Enqueue(input);

    /// <summary>Handles what waits without waiting for the frame.</summary>
    internal void HandleAll()
    {
        while (_waiting.TryDequeue(out InputEvent input))
            GameLoop.Guard(Handle, input);
    }

    private void ReadFrame()
    {
        Keys.BeginFrame();
        HandleAll();
        Gestures.EndFrame();
    }

    private void Handle(InputEvent input)
    {
        Keys.Handle(input);

        // Gestures first: they ask what lies under the finger before a click closes it.
        Gestures.Handle(input);
        Pointers.Handle(input);
    }
}
