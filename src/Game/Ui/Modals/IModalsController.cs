namespace Tilewind.Ui.Modals;

/// <summary>A modal's controller, as the modals manager sees it.</summary>
public interface IModalsController
{
    /// <summary>
    /// True if only the player may close the modal, because it would lose something unasked. It stays when all others hide.
    /// </summary>
    bool MustBeAnswered { get; }

    bool CanBypassTransition();

    void Setup(ModalSetupParamsBase? setupParams);

    /// <summary>Runs the actions that were waiting for the view.</summary>
    void TriggerDoWhenReady();
}
