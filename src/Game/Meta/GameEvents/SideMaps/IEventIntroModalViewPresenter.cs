using Tilewind.Ui.Modals;

namespace Tilewind.Meta.GameEvents.SideMaps;

public interface IEventIntroModalViewPresenter : IModalsViewPresenter
{
    /// <summary>Brings the place for a floating text beside the button.</summary>
    event Action<Transform>? PlayButtonPressedEvent;

    void Refresh(GameEventBase gameEvent);
}
