/*
 * The contract that HelpDeskManager delegates to. The manager checks the connection and shows the
 * loading view before it calls the two Show methods, so those need only open their screen and
 * complete when done.
 */
using Tilewind.App.Contexts;

namespace Tilewind.Services.HelpDesk;

/// <summary>The help desk behind <see cref="HelpDeskManager"/>.</summary>
public interface IHelpDeskImpl
{
    void SetUnreadCountChangedHandler(Action<int>? handler);

    void Initialize(IContext context);

    bool IsInitialized();

    Task ShowHelpCenter();

    /// <summary>Shows the player's conversation.</summary>
    Task ShowRequestList();

    void AddTags(IReadOnlyList<string> tags);

    void ClearTags();

    /// <summary>
    /// The handler may be null: ShowTicketOrHelp passes none and uses only the result.
    /// </summary>
    Task<bool> HasUnreadMessage(Action<int>? handler);

    Task<int> GetUnreadCountAsync(Action<int>? handler);

    void Restart(bool logout);
}
