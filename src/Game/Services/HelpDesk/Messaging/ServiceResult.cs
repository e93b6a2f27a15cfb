/*
 * Outcome of a call without data; HelpDeskSignIn logs ErrorMessage when Logout fails.
 */
namespace Tilewind.Services.HelpDesk.Messaging;

public readonly record struct ServiceResult(bool IsSuccess, string? ErrorMessage = null);
