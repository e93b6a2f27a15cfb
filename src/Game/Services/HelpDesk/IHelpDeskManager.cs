namespace Tilewind.Services.HelpDesk;

/// <summary>The player's conversation with customer support.</summary>
public interface IHelpDeskManager
{
    /// <summary>Opens the conversation with support if there is one, and the help centre otherwise.</summary>
    Task ShowTicketOrHelp();

    /// <summary>Sets the one handler that is told the number of unread replies; null clears it.</summary>
    void SetUnreadCountChangedHandler(Action<int>? handler);

    /// <summary>Returns the number of unread replies. The handler is told of later changes.</summary>
    Task<int> GetUnreadCountAsync(Action<int>? handler);

    Task ShowHelpCenter();
}
