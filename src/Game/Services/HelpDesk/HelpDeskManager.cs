using Tilewind.App.Contexts;
using Tilewind.App.Links;

namespace Tilewind.Services.HelpDesk;

/// <summary>Sends the player to the support page; it holds no conversation.</summary>
public sealed class HelpDeskManager : IHelpDeskManager, IContextInitializable
{
    private IExternalLinksOpener _links = null!;

    public void InitializeByContext(IContext context) => _links = context.Resolve<IExternalLinksOpener>();

    public Task ShowTicketOrHelp() => ShowHelpCenter();

    public Task ShowHelpCenter()
    {
        _links.OpenSupport();
        return Task.CompletedTask;
    }

    public void SetUnreadCountChangedHandler(Action<int>? handler)
    {
        // The count never changes.
    }

    public Task<int> GetUnreadCountAsync(Action<int>? handler) => Task.FromResult(0);
}
