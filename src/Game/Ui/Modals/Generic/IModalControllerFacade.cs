namespace Tilewind.Ui.Modals.Generic;

/// <summary>The controller operations that an info model can use.</summary>
public interface IModalControllerFacade
{
    /// <summary>Whether the modal is closing through its close button or its primary button.</summary>
    bool ClosedIntentionally { get; }

    /// <summary>Floats a text above the primary button.</summary>
    void ShowFloatingText(string textId, params object[] args);

    void Show(GenericInfoModel model, ShowMode showMode);

    void TriggerHide();
}
