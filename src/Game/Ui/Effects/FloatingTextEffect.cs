using Tilewind.Core.Components;

namespace Tilewind.Ui.Effects;

/// <summary>A floating text, hidden until it is shown.</summary>
public sealed class FloatingTextEffect : QzvComponent
{
    protected override void OnCreated() => SceneObject.SetActive(false);
}
