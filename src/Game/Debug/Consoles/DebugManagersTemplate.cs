/*
 * Builds the debug console's window under its own root and hands the finished text, input field
 * and buttons to the InputConsoleView on it, which does the rest.
 */
using Tilewind.Ui.Look;
using Tilewind.Ui.Views;

namespace Tilewind.Debug.Consoles;

[Template("DebugManagers")]
internal static class DebugManagersTemplate
{
    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject root = ui.Root();
        SceneObject window = ui.Canvas(root, "Console", CanvasOrder.Popups);
        UiImage panel = ui.Panel(window, "Panel", new(960, 1400));
        window.Add<InputConsoleView>(console =>
        {
            console._consoleText = ui.Paragraph(
                panel.SceneObject, "History", "", TextStyle.Small, new(840, 1060), new(0, 90), TextAlignment.BottomLeft);
            console._inputField = ui.PlainInputField(panel.SceneObject, "Input", "Command", new(600, 90), new(-120, -560));
            console._enterButton = ui.Button(panel.SceneObject, "Enter", "GENERIC_OK", new(220, 90), new(310, -560));
            console._closeButtons = [ui.CloseButton(panel.SceneObject)];
        });
        // The window starts hidden, while the root stays active; the view toggles the window when
        // OpenConsoleClicked arrives.
        window.SetActive(false);
        return root;
    }
}
