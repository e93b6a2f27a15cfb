namespace Tilewind.Ui.Widgets.Buttons;

/// <summary>Catches taps inside its rectangle and draws nothing.</summary>
public class Touchable : UiGraphic
{
    protected override void BuildShape(DrawShape shape) => shape.Clear();
}
