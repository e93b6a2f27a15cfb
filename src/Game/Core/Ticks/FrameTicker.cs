namespace Tilewind.Core.Ticks;

/// <summary>Calls one listener every frame until the scene ends.</summary>
internal sealed class FrameTicker : Component
{
    public Action? Ticked { get; set; }

    protected override void OnFrame() => Ticked?.Invoke();
}
