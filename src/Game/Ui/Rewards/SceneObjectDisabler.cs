using Tilewind.Core.Components;

namespace Tilewind.Ui.Rewards;

/// <summary>Lets a clip deactivate its own scene object.</summary>
public sealed class SceneObjectDisabler : QzvComponent
{
    public void Disable() => SceneObject.SetActive(false);
}
