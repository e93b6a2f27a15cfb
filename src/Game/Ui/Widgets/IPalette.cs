namespace Tilewind.Ui.Widgets;

/// <summary>The colours in which an event or a level stage dresses the interface.</summary>
public partial interface IPalette
{
    Tint GetColor1();

    Tint GetColor2();

    Tint GetColor3();

    Tint GetColor4();

    Tint GetColor5();
}
