/*
 * Ties the travel journal modal and the scenes notifier to a bottom bar tab.
 */
using Tilewind.App.Contexts;
using Tilewind.Meta.Episodes.Journal;
using Tilewind.Services.Notifiers;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Hud.BottomBar;

internal sealed class TravelJournalTab(IContext context) : BottomBarTab(context)
{
    public override BottomBarController.ButtonType Type => BottomBarController.ButtonType.Zazevovoziz;

    public override ModalsType Modal => ModalsType.ZazevovozizModal;

    public override INotifierStatus Notifier => Notifications.GetNotifierByType(NotifierType.ScenesNotifier);

    public override void ShowModal() => ModalsBuilder.ShowTravelJournal();

    /// <summary>
    /// Reaches the modal through its controller, asked for by Modal, so the type argument and that
    /// property must change together.
    /// </summary>
    public override void HideModal() => ModalsBuilder.CreateModalView<ZazevovozizModalController>(Modal)!.Hide();
}
