using Tilewind.Core.Components;

namespace Tilewind.Ui.Widgets.Behaviours;

/// <summary>Deactivates its object whenever it is disabled, so that it does not come back with its parent.</summary>
public sealed class DisableWhenDisabled : QzvComponent
{
    protected override void OnDisabled()
    {
        base.OnDisabled();
        SceneObject.SetActive(false);
    }
}
