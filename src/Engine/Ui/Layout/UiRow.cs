namespace Engine.Ui.Layout;

/// <summary>Places children from left to right.</summary>
public sealed class UiRow : UiLine
{
    protected override Axis Direction => Axis.Horizontal;
}
