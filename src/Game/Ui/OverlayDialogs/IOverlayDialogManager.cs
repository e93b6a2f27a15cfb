namespace Tilewind.Ui.OverlayDialogs;

/// <summary>Shows at most one bubble at a time.</summary>
public interface IOverlayDialogManager
{
    /// <summary>The bubble that is shown for a part of the screen, or null.</summary>
    IOverlayDialogController? GetOverlayDialog(Transform target);

    void ToggleOverlayDialog(OverlayDialogConfig config);

    void ShowOverlayDialog(OverlayDialogConfig config);

    void HideAllOverlayDialogs();
}
