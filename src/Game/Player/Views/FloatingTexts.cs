using Tilewind.Ui.OverlayDialogs;

namespace Tilewind.Player.Views;

internal static class FloatingTexts
{
    /// <summary>Fills in a reusable request and shows it as a floating text at the target.</summary>
    public static void ShowFloatingText(
        this IOverlayDialogManager manager,
        OverlayDialogConfig config,
        string textId,
        Transform target,
        bool showBackground = true)
    {
        config.DisplayType = DisplayType.FloatingText;
        config.TextToDisplay = textId;
        config.TargetTransform = target;
        config.ShowBackground = showBackground;
        manager.ShowOverlayDialog(config);
    }
}
