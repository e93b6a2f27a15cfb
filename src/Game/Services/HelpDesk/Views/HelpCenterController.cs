/*
 * Connects the help centre's write button to IHelpDeskManager. The presenter handles the articles
 * by itself and only reports the click through WriteClicked.
 */
using Tilewind.App.Contexts;
using Tilewind.Ui.Modals;

namespace Tilewind.Services.HelpDesk.Views;

/// <summary>Shows the articles, and leads on to the conversation with support.</summary>
public sealed class HelpCenterController : BaseModalsController<HelpCenterViewPresenter>
{
    private IHelpDeskManager _helpDeskManager = null!;

    protected override void OnInitializeByContext(IContext context)
    {
        base.OnInitializeByContext(context);
        _helpDeskManager = context.Resolve<IHelpDeskManager>();
    }

    protected override void OnShow()
    {
        base.OnShow();
        // Assigned rather than added, so showing the modal again doesn't open the conversation
        // twice. The click can't await the task, hence Forget.
        View!.WriteClicked = () => _helpDeskManager.ShowAllMyTickets().Forget();
    }
}
