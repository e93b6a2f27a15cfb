namespace Tilewind.Ui.Widgets;

/// <summary>Catches taps inside its rectangle and draws nothing.</summary>
public sealed class Touchable : UiGraphic;
