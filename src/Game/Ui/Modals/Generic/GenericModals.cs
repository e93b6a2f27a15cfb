namespace Tilewind.Ui.Modals.Generic;

/// <summary>Opens the generic modals in one call.</summary>
public static class GenericModals
{
    /// <param name="onHide">Runs once after the modal has closed. Null keeps the model's own hide callback.</param>
    public static void ShowInfo(this IModalsBuilder modals, GenericInfoModel model, ShowMode showMode, Action? onHide = null)
    {
        if (onHide is not null)
            model.SetupHideCallback(onHide);

        modals.CreateModalView<GenericInfoModalController>(ModalsType.GenericInfoModal)!.SetupAndShow(model, showMode);
    }

    /// <param name="onHide">Runs once after the modal has closed. Null keeps the model's own hide callback.</param>
    public static void ShowTutorial(
        this IModalsBuilder modals, GenericTutorialModel model, ShowMode showMode, Action? onHide = null)
    {
        if (onHide is not null)
            model.SetupHideCallback(onHide);

        modals.CreateModalView<GenericTutorialModalController>(ModalsType.GenericTutorialModal)!.SetupAndShow(model, showMode);
    }
}
