using Tilewind.Ui.Screens;

namespace Tilewind.DevTools.Journeys;

/// <summary>The steps of a <see cref="Journey"/> that was started with the debug tools.</summary>
internal static class JourneyDebugTools
{
    extension(Journey journey)
    {
        public void OpenDebugHudPanel()
        {
            journey.ClosePopups();
            journey.Tap("DebugArea/Debug");
        }

        /// <summary>Goes from the map or from the debug screen's menu to a panel.</summary>
        public void OpenDebugPanel(string id)
        {
            if (!journey.IsOn(ScreenType.DebugScreen))
            {
                journey.OpenDebugHudPanel();
                journey.Tap("Debug screen");
                journey.WaitForScreen(ScreenType.DebugScreen);
            }

            journey.Tap($"Panels/Debug/{id}");
        }

        /// <summary>Closes the open panel, and then the debug screen.</summary>
        public void LeaveDebugScreen()
        {
            journey.Tap("Back");
            journey.Tap("Back");
            journey.WaitForScreen(ScreenType.Map);
        }
    }
}
