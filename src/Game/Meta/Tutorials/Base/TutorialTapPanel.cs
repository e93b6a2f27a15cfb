using Tilewind.Core.Components;

namespace Tilewind.Meta.Tutorials.Base;

/// <summary>Covers the screen and reports touches to its step.</summary>
public sealed class TutorialTapPanel : QzvComponent, IPressed, IClicked
{
    [Authored]
    internal BaseStep _step = null!;

    public void OnPressed(PointerEvent e) => _step.Press();

    public void OnClicked(PointerEvent e) => _step.Tap(e.Position);
}
