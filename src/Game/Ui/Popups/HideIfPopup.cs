/*
 * Switches an object on or off each frame, by whether the modals manager reports a modal on the
 * screen.
 */
using Tilewind.Core.Components;
using Tilewind.Ui.Modals;

namespace Tilewind.Ui.Popups;

/// <summary>Hides an object while a modal shows.</summary>
public sealed class HideIfPopup : QzvComponent
{
    [Authored]
    internal SceneObject _objectToHide = null!;

    private IModalsManager? _modalsManager;

    public void Init(IModalsManager modalsManager)
    {
        _modalsManager = modalsManager;
        _objectToHide.SetActive(false);
    }

    protected override void OnFrame()
    {
        // Before Init there is no manager to ask, and the object keeps its state.
        if (_modalsManager is not null)
            _objectToHide.SetActive(!_modalsManager.IsShowingAModal(includingQueue: false));
    }
}
