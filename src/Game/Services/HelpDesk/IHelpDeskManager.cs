using Tilewind.App.Contexts;

namespace Tilewind.Services.HelpDesk;

/// <summary>Opens the help centre and the player's conversation with support, and counts unread replies.</summary>
/// <remarks>Offline, each of the three ways to show support opens the no-connection modal instead.</remarks>
public interface IHelpDeskManager
{
    /// <summary>
    /// Sets the single handler that receives the number of unread replies every few seconds. Null changes nothing.
    /// </summary>
    void SetUnreadCountChangedHandler(Action<int>? handler);

    /// <summary>Completes when the help centre is up.</summary>
    Task ShowHelpCenter();

    /// <summary>Completes when the conversation is up.</summary>
    Task ShowAllMyTickets();

    Task<bool> HasNewTicketResponse(Action<int>? handler);

    /// <summary>Returns the number of unread replies. The handler receives it too, and every later change.</summary>
    Task<int> GetUnreadCountAsync(Action<int>? handler);

    /// <summary>Opens the conversation if a reply is unread, and the help centre otherwise.</summary>
    Task ShowTicketOrHelp();

    void Init(IContext context);

    /// <summary>Stops the background work, and with <paramref name="logout"/> signs the player out of the help desk.</summary>
    void Restart(bool logout);
}
