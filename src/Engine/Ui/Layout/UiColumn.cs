namespace Engine.Ui.Layout;

/// <summary>Places children from the top down.</summary>
public sealed class UiColumn : UiLine
{
    protected override Axis Direction => Axis.Vertical;
}
