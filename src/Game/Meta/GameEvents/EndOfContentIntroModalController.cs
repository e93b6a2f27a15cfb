using Tilewind.Ui.Modals;
using Tilewind.Ui.Modals.Messages;

namespace Tilewind.Meta.GameEvents;

/// <summary>Introduces the levels that follow the last one of the main map.</summary>
public sealed class EndOfContentIntroModalController : BaseModalsController<IComingSoonModalViewPresenter>
{
    public void Setup(EndOfContentGameEvent gameEvent) => gameEvent.MarkIntroDone();
}
