using Tilewind.Core.Components;

namespace Tilewind.App;

/// <summary>Raises the engine's update steps while its object is active.</summary>
public class UpdateDispatcher : QzvComponent, IUpdateDispatcher
{
    public event Action? OnUpdate;

    public event Action? OnFixedUpdate;

    public event Action? OnLateUpdate;

    protected override void OnFrame() => OnUpdate?.Invoke();

    protected override void OnFixedStep() => OnFixedUpdate?.Invoke();

    protected override void OnLateFrame() => OnLateUpdate?.Invoke();
}
