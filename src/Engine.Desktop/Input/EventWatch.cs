using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Engine.Desktop.Host;

namespace Engine.Desktop.Input;

/// <summary>
/// Copies every event of the window. Asking the mouse for its state once a frame loses a click that begins and ends within
/// a frame.
/// </summary>
internal sealed unsafe class EventWatch : IDisposable
{
    private readonly ConcurrentQueue<WindowEvent> _events = new();
    private readonly GCHandle _self;

    public EventWatch()
    {
        _self = GCHandle.Alloc(this);
        Sdl.AddEventWatch(&Watch, GCHandle.ToIntPtr(_self));
    }

    public bool TryTake(out WindowEvent next) => _events.TryDequeue(out next);

    public void Dispose()
    {
        Sdl.RemoveEventWatch(&Watch, GCHandle.ToIntPtr(_self));
        _self.Free();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int Watch(nint user, byte* data)
    {
        if (WindowEvent.TryRead(new ReadOnlySpan<byte>(data, WindowEvent.DataSize), out WindowEvent known))
            ((EventWatch)GCHandle.FromIntPtr(user).Target!)._events.Enqueue(known);

        return 1;
    }
}
