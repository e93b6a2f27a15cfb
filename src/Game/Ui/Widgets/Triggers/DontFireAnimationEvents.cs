using Engine.Clips;
using Tilewind.Core.Components;

namespace Tilewind.Ui.Widgets.Triggers;

/// <summary>Stops the animator beside it from calling the marks of its clips.</summary>
public sealed class DontFireAnimationEvents : QzvComponent
{
    protected override void OnStarted() => SceneObject.Get<Animator>()?.CallsMarks = false;
}
