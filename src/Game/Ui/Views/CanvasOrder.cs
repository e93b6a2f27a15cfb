namespace Tilewind.Ui.Views;

/// <summary>What lies above what. Screens come first, at 0 and a little above.</summary>
public static class CanvasOrder
{
    public const int Screen = 0;
    public const int Modals = 100;
    public const int ModalsLocker = 110;
    public const int TopBar = 150;
    public const int Popups = 200;
    public const int Transitions = 300;
    public const int Curtain = 310;
}
