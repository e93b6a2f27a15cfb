using Tilewind.App.Contexts;

namespace Tilewind.Ui.OverlayDialogs;

/// <summary>A small bubble that points at a part of the screen. Its callbacks receive the bubble and that target.</summary>
public interface IOverlayDialogController
{
    event Action<Transform, IOverlayDialogController>? Destroyed;

    /// <summary>Raised with true when the bubble is shown and with false when it is hidden.</summary>
    event Action<bool>? Shown;

    void Init(IContext context);

    void ShowOverlayDialog(OverlayDialogConfig config, Action<IOverlayDialogController, Transform?>? onHidden);

    /// <summary>Hides a bubble that is shown and shows one that isn't.</summary>
    void ToggleOverlayDialog(OverlayDialogConfig config, Action<IOverlayDialogController, Transform?>? onHidden);

    void HideRewardInfo(Action<IOverlayDialogController, Transform?>? onHidden, bool hideFast);
}
