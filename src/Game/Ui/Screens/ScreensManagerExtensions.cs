namespace Tilewind.Ui.Screens;

public static class ScreensManagerExtensions
{
    extension(IScreensManager screens)
    {
        /// <summary>Whether the current screen is the main map or a side map.</summary>
        public bool IsOnMap => (screens.GetCurrentScreenType() & ScreenType.Map) != 0;
    }
}
