using Tilewind.Core.Components;

namespace Tilewind.Ui.Widgets.Behaviours;

/// <summary>Destroys its object some seconds after it starts.</summary>
public sealed class AutoDestroy : QzvComponent
{
    [Authored]
    internal float delay = 1;

    /// <summary>Has an effect only before the component starts.</summary>
    public void SetDelay(float seconds) => delay = seconds;

    protected override void OnStarted() => SceneObject.Destroy(delay);
}
