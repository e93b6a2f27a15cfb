using Engine.Devices;

namespace Tilewind.Core.Culling;

/// <summary>Passes low-memory warnings on to the registered handlers.</summary>
public static class MemoryAdviceApi
{
    private static readonly ProcessValue<bool> s_initialized = new(false, endsWithScene: true);
    private static readonly ProcessValue<Action?> s_memoryStateWarn = new(null, endsWithScene: true);
    private static readonly Lock s_handlersLock = new();

    /// <summary>Handlers may come and go on any thread.</summary>
    public static event Action MemoryStateWarn
    {
        add
        {
            lock (s_handlersLock)
                s_memoryStateWarn.Value += value;
        }

        remove
        {
            lock (s_handlersLock)
                s_memoryStateWarn.Value -= value;
        }
    }

    /// <summary>Begins to listen to the device; further calls change nothing.</summary>
    public static void Initialize()
    {
        if (s_initialized.Value)
            return;

        s_initialized.Value = true;
        AppEvents.LowMemory.Remove(OnLowMemory);
        AppEvents.LowMemory.Add(OnLowMemory);
    }

    public static void OnLowMemory() => s_memoryStateWarn.Value?.Invoke();

    /// <summary>Adds a handler. It runs once per warning, however often it is added.</summary>
    public static void RegisterMemoryStateWarn(Action handler)
    {
        MemoryStateWarn -= handler;
        MemoryStateWarn += handler;
    }

    public static void UnRegisterMemoryStateWarn(Action handler) => MemoryStateWarn -= handler;

    /// <summary>Forgets all handlers and the device, until the next <see cref="Initialize"/>.</summary>
    public static void Restart()
    {
        lock (s_handlersLock)
            s_memoryStateWarn.Value = null;

        AppEvents.LowMemory.Remove(OnLowMemory);
        s_initialized.Value = false;
    }
}
