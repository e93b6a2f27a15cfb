using Tilewind.Core.Components;

namespace Tilewind.Ui.Modals;

/// <summary>Answers the call that clips of modals make at their end, on objects that are none.</summary>
public sealed class OnShowAnimationFinishedStub : QzvComponent
{
    public void OnShowAnimationFinished()
    {
        // The clip's event only needs a receiver.
    }
}
