namespace Tilewind.Ui.Screens;

/// <summary>Shows screens and knows which one is there.</summary>
public partial interface IScreensBuilder
{
    ScreenType CurrentScreenType { get; }
}
