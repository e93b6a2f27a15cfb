namespace Tilewind.Ui.Modals;

/// <summary>What the modals manager needs of a modal's controller.</summary>
public interface IModalsController
{
    bool CanBypassTransition();

    void Setup(ModalSetupParamsBase? setupParams);

    /// <summary>Runs the actions that were waiting for the view.</summary>
    void TriggerDoWhenReady();
}
