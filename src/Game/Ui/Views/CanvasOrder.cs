namespace Tilewind.Ui.Views;

/// <summary>The sorting orders of the canvases. Screens start at 0, and the effects over a board reach up to 200.</summary>
public static class CanvasOrder
{
    public const int Screen = 0;
    public const int Hud = 300;
    public const int OverBoard = 500;
    public const int Modals = 1000;
    public const int BottomBar = 1050;
    public const int ModalsLocker = 1100;
    public const int TopBar = 1500;
    public const int Flights = 1600;
    public const int Popups = 2000;
    public const int Transitions = 3000;
    public const int Curtain = 3100;
    public const int Video = 3200;
}
