using Engine.Ui;

namespace Engine.Devices;

/// <summary>Holds the listeners of each of the <see cref="AppEvents"/>.</summary>
internal sealed class AppListeners
{
    public Listeners<bool> Paused { get; } = new();

    public Listeners<bool> FocusChanged { get; } = new();

    public Listeners LowMemory { get; } = new();

    public Listeners Quitting { get; } = new();

    public Listeners<string> LinkOpened { get; } = new();
}
