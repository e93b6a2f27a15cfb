using Tilewind.Core.Components;

namespace Tilewind.Services.Notifiers;

/// <summary>Lets buttons and clips switch the object that it sits on.</summary>
public sealed class ObjectEnabler : QzvComponent
{
    public void Enable() => SceneObject.SetActive(true);

    public void Disable() => SceneObject.SetActive(false);
}
