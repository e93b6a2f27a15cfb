using Tilewind.Ui.OverlayDialogs;

namespace Tilewind.Meta.Hud;

/// <summary>Shows what several buttons of the HUD answer with.</summary>
internal static class HudModals
{
    /// <summary>Shows a text on a dark plate above a part of the HUD.</summary>
    public static void ShowFloatingText(
        this IOverlayDialogManager manager, OverlayDialogConfig request, Transform target, string textId, params object[] args)
    {
        request.DisplayType = DisplayType.FloatingText;
        request.TargetTransform = target;
        request.TextToDisplay = textId;
        request.ShowBackground = true;
        request.TextArgs = args;
        request.DisableClickToHide = true;
        manager.ShowOverlayDialog(request);
    }
}
