/*
 * Forwards help desk calls to an IHelpDeskImpl and adds what the player sees around an opening.
 * Both ways to show support go through ShowAsync, which requires a connection and then keeps the
 * loading view up until the implementation's task ends. Init must run first, since it resolves the
 * two UI helpers and initialises the implementation.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Core.Connectivity;
using Tilewind.Meta.Hud;
using Tilewind.Ui.Modals;

namespace Tilewind.Services.HelpDesk;

/// <summary>Checks the connection and shows the loading view around each opening of the help desk.</summary>
public sealed class HelpDeskManager : IHelpDeskManager, IContextReleasable
{
    private readonly IHelpDeskImpl _helpDeskImpl;

    /// <summary>
    /// Null before Init and after ReleaseByContext, hence the null-conditional calls: an opening
    /// then goes on without a loading view.
    /// </summary>
    private GenericHudManager? _genericHudManager;
    private GenericModalFactory? _genericModalFactory;

    public HelpDeskManager(IHelpDeskImpl helpDeskImpl)
    {
        if (helpDeskImpl is null)
            QzvDebug.LogError(LogCat.HelpDesk, "Hep desk implementation is null");

        _helpDeskImpl = helpDeskImpl!;
    }

    public void Init(IContext context)
    {
        _genericHudManager = context.Resolve<GenericHudManager>();
        _genericModalFactory = context.Resolve<GenericModalFactory>();
        _helpDeskImpl.Initialize(context);
    }

    public void ReleaseByContext(IContext context) => (_genericHudManager, _genericModalFactory) = (null, null);

    public void Restart(bool logout) => _helpDeskImpl.Restart(logout);

    public void SetUnreadCountChangedHandler(Action<int>? handler) => _helpDeskImpl.SetUnreadCountChangedHandler(handler);

    public Task<bool> HasNewTicketResponse(Action<int>? handler) => _helpDeskImpl.HasUnreadMessage(handler);

    public Task<int> GetUnreadCountAsync(Action<int>? handler) => _helpDeskImpl.GetUnreadCountAsync(handler);

    public Task ShowHelpCenter() => ShowAsync(_helpDeskImpl.ShowHelpCenter);

    public Task ShowAllMyTickets() => ShowAsync(_helpDeskImpl.ShowRequestList);

    public async Task ShowTicketOrHelp()
    {
        // The check comes first so that no unread count is asked for offline. ShowAsync checks
        // again, which covers a connection lost during that query.
        if (RequireConnection())
            await (await HasNewTicketResponse(handler: null) ? ShowAllMyTickets() : ShowHelpCenter());
    }

    private bool RequireConnection()
    {
        if (ConnectivityStatusManager.ConnectivityReachable)
            return true;

        _genericModalFactory?.ShowNoConnectionModal();
        return false;
    }

    private async Task ShowAsync(Func<Task> show)
    {
        if (!RequireConnection())
            return;

        _genericHudManager?.SetLoadingViewVisibility(true);
        try
        {
            await show();
        }
        finally
        {
            // Runs also when the opening throws, so the loading view can't stay over the game. The
            // exception still reaches the caller.
            _genericHudManager?.SetLoadingViewVisibility(false);
        }
    }
}
