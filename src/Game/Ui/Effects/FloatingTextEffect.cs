using Tilewind.Core.Components;

namespace Tilewind.Ui.Effects;

/// <summary>Hides its object until somebody shows it.</summary>
public sealed class FloatingTextEffect : QzvComponent
{
    protected override void OnCreated() => SceneObject.SetActive(false);
}
