/*
 * Check IsSuccess before UnreadCount, which is 0 on failure by default.
 */
namespace Tilewind.Services.HelpDesk.Messaging;

public readonly record struct UnreadCountResult(
    bool IsSuccess, int UnreadCount = 0, UnreadCountError? Error = null, string? ErrorMessage = null);
