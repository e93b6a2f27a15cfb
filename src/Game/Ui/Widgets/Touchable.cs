namespace Tilewind.Ui.Widgets;

/// <summary>Catches taps inside its rectangle and draws nothing.</summary>
public class Touchable : UiGraphic;
