namespace Tilewind.Ui.Modals;

/// <summary>A modal's controller, as the modals manager sees it.</summary>
public interface IModalsController
{
    bool CanBypassTransition();

    void Setup(ModalSetupParamsBase? setupParams);

    /// <summary>Runs the actions that were waiting for the view.</summary>
    void TriggerDoWhenReady();
}
